import { pageInUse } from '../ui/layers/navigation';
import { shared } from '../ui/shared';
import { moveTime } from '../ui/theme';

interface Choice<Answer> {
  title: string;
  answer: Answer;
  look?: 'primary' | 'danger' | 'outline';
}

interface Question<Answer> {
  title?: string;
  description: string;
  note?: string;
  choices: Choice<Answer>[];
}

interface Asked extends Question<unknown> {
  reply: (answer?: unknown) => void;
}

const question = shared<Asked | undefined>(undefined);

export const useQuestion = question.useValue;

let leaving: Promise<void> | undefined; // ends when the last question has left the screen

// Puts a question over the screen and waits. Going back without a choice answers nothing. One that comes while another is
// open waits for it, or it would take the press that is meant for that. Only the same question takes its place. Who has left
// the page meanwhile isn't asked, only told.
export async function ask<Answer>(asked: Question<Answer>): Promise<Answer | undefined> {
  const page = pageInUse().at(-1);
  while (leaving && question.get()?.description !== asked.description) await leaving;
  if (asked.choices.length > 1 && pageInUse().at(-1) !== page) return undefined;
  question.get()?.reply();
  const answer = new Promise<Answer | undefined>(resolve => {
    const reply = (given?: unknown) => {
      if (question.get()?.reply === reply) question.set(undefined);
      resolve(given as Answer | undefined);
    };
    question.set({ ...asked, reply });
  });
  const left = answer
    .then(() => new Promise(done => setTimeout(done, moveTime)))
    .then(() => {
      if (leaving === left) leaving = undefined;
    });
  leaving = left;
  return answer;
}

// Something that the player must have read before going on.
export async function tell(description: string, title?: string) {
  await ask({ title, description, choices: [{ title: 'OK', answer: true }] });
}

export interface Confirmation extends Omit<Question<boolean>, 'choices'> {
  yes?: string;
  no?: string;
  look?: Choice<boolean>['look']; // of the yes
}

// Is the player sure? Going back is a no.
export async function confirm({ yes = 'Yes', no = 'Cancel', look, ...words }: Confirmation) {
  const choices: Choice<boolean>[] = [
    { title: yes, answer: true, look },
    { title: no, answer: false, look: 'outline' },
  ];
  return (await ask({ ...words, choices })) ?? false;
}
