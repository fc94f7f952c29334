/*
 * Asks a question in a React root of its own and settles a promise with the answer. A pressed
 * button, the modal's closing and a change in the history all end in the same answer function,
 * which cleans up before it resolves.
 */
import { createRoot } from 'react-dom/client';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Modal } from '~/kit/overlay/modal/Modal';
import type { RouterHistory } from '~/state/navigation/history';

interface Question {
  readonly title: string;
  readonly message: string;
  readonly buttons: readonly string[];
}

interface QuestionModalProps extends Question {
  readonly onAnswer: (button: number) => void;
}

function QuestionModal({ title, message, buttons, onAnswer }: QuestionModalProps) {
  // With two buttons the first is primary and answers 1, the second is plain and answers 2. The
  // texts serve as keys, so they must differ.
  return (
    <Modal
      size="small"
      title={title}
      hideCloseButton
      onClickClose={() => onAnswer(0)}
      buttons={buttons.map((text, index) => (
        <Button
          key={text}
          block
          size={ButtonSize.medium}
          buttonType={index === 0 ? ButtonType.primary : ButtonType.plain}
          onClick={() => onAnswer(index + 1)}
        >
          {text}
        </Button>
      ))}
    >
      {message}
    </Modal>
  );
}

/**
 * Gives the number of the pressed button, counted from 1, or 0 when the parent leaves the question or
 * the page that it stands over.
 */
export function showQuestion(
  question: Question,
  history: Pick<RouterHistory, 'listen'>,
): Promise<number> {
  return new Promise((resolve) => {
    // The element is not attached to the document, so Modal has to place its own content there.
    // Contexts of the app's tree don't reach into this root.
    const root = createRoot(document.createElement('div'));
    // Listening stops first, so that a later navigation can't answer a question that is already
    // gone.
    const answer = (button: number) => {
      stopListening();
      root.unmount();
      resolve(button);
    };
    const stopListening = history.listen(() => answer(0));
    root.render(<QuestionModal {...question} onAnswer={answer} />);
  });
}
