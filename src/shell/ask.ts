import { shared } from '../ui/shared';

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

// Puts a question over the screen and waits. Going back without a choice answers nothing.
export function ask<Answer>(asked: Question<Answer>): Promise<Answer | undefined> {
  question.get()?.reply();
  return new Promise(resolve => {
    const reply = (answer?: unknown) => {
      if (question.get()?.reply === reply) question.set(undefined);
      resolve(answer as Answer | undefined);
    };
    question.set({ ...asked, reply });
  });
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
