import { useQuestion } from '../shell/ask';
import { Dialog } from '../ui/layers/Dialog';

// Draws what `ask` asks.
export function Questions() {
  const question = useQuestion();
  return (
    <Dialog
      isOpen={question !== undefined}
      title={question?.title}
      description={question?.description ?? ''}
      note={question?.note}
      buttons={
        question?.choices.map(({ title, look, answer }) => ({
          title,
          look,
          onPress: () => question.reply(answer),
        })) ?? []
      }
      onClose={() => question?.reply(undefined)}
    />
  );
}
