/*
 * Shows the prompt the phone is waiting on and sends the outcome back. The kind of the prompt
 * picks one of three bodies, whose buttons hand phone.answerPrompt a function that calls
 * prompt.answer, so the phone decides when the asker hears the result. The cancel buttons of the
 * biometrics and date prompts go through phone.dismissPrompt instead. A half-typed date is the one
 * piece of state kept here.
 */
import { useState, type ReactNode } from 'react';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import type { PhoneProps } from './phone';
import type { PhonePrompt } from './phoneState';
import './PromptSheet.css';

interface PromptSheetProps extends PhoneProps {
  readonly prompt: PhonePrompt;
}

/**
 * Picks the member of the PhonePrompt union with the given kind, so each body sees its own fields
 * and its own type of answer.
 */
type PromptOf<Kind extends PhonePrompt['kind']> = Extract<PhonePrompt, { kind: Kind }>;

interface ButtonProps {
  readonly onClick: () => void;
  readonly children: ReactNode;
}

function PromptButton({ onClick, children }: ButtonProps) {
  return (
    <button type="button" onClick={onClick}>
      {children}
    </button>
  );
}

function DialogPrompt({ phone, prompt }: PhoneProps & { prompt: PromptOf<'dialog'> }) {
  // Buttons are answered by position counted from 1: with "Yes" and "No", a press on "No" at index
  // 1 answers 2.
  return (
    <>
      <p>{prompt.message}</p>
      <div className="prompt__buttons">
        {prompt.buttons.map((button, index) => (
          <PromptButton
            key={button}
            onClick={() => phone.answerPrompt(() => prompt.answer(index + 1))}
          >
            {button}
          </PromptButton>
        ))}
      </div>
    </>
  );
}

function BiometricsPrompt({ phone, prompt }: PhoneProps & { prompt: PromptOf<'biometrics'> }) {
  // Takes the outcome first and returns the click handler, so nothing is answered while rendering.
  const answer = (outcome: 'recognised' | 'unknown') => () =>
    phone.answerPrompt(() => prompt.answer(outcome));
  return (
    <div className="prompt__buttons">
      <PromptButton onClick={answer('recognised')}>It is the parent</PromptButton>
      <PromptButton onClick={answer('unknown')}>It is somebody else</PromptButton>
      <PromptButton onClick={phone.dismissPrompt}>{prompt.cancelButton}</PromptButton>
    </div>
  );
}

const INPUT_TYPES = { time: 'time', date: 'date', datetime: 'datetime-local' } as const;

/** As the input writes it: the local time, without a zone. */
function toInputText(date: Date, mode: PromptOf<'date'>['mode']): string {
  // toISOString writes UTC, so the time is shifted first to make the UTC text read as local time.
  // At UTC+2 the offset is -120 minutes: 10:30 local is 08:30 UTC, two hours are added, and
  // characters 11 to 16 give "10:30".
  const local = new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString();
  if (mode === 'time') return local.slice(11, 16);
  return mode === 'date' ? local.slice(0, 10) : local.slice(0, 16);
}

function DatePrompt({ phone, prompt }: PhoneProps & { prompt: PromptOf<'date'> }) {
  const { mode, date } = prompt;
  const [text, setText] = useState(() => toInputText(date, mode));
  const choose = () => {
    // A time input yields hours and minutes alone, so the day comes from the date the prompt was
    // opened with. "07:45" on 5 March 2024 becomes "2024-03-05T07:45", which is read as local time
    // for want of a zone.
    const today = toInputText(date, 'date');
    const chosen = new Date(mode === 'time' ? `${today}T${text}` : text);
    // A field that was emptied gives an invalid date, whose getTime is NaN; the asker then gets
    // null rather than a broken Date.
    phone.answerPrompt(() => prompt.answer(Number.isNaN(chosen.getTime()) ? null : chosen));
  };
  return (
    <>
      <input
        type={INPUT_TYPES[mode]}
        aria-label={prompt.title || 'Date and time'}
        value={text}
        onChange={(event) => setText(event.currentTarget.value)}
      />
      <div className="prompt__buttons">
        <PromptButton onClick={choose}>{prompt.okText}</PromptButton>
        <PromptButton onClick={phone.dismissPrompt}>{prompt.cancelText}</PromptButton>
      </div>
    </>
  );
}

/** The phone's own dialogs, which lie over every app. */
export function PromptSheet({ phone, prompt }: PromptSheetProps) {
  // The open attribute shows the dialog without showModal, so the browser itself does not keep the
  // focus inside; the wrapper is there for that. The check of kind also narrows the prompt to the
  // type its body expects.
  return (
    <div className="prompt">
      <FocusTrap>
        <dialog open aria-modal aria-label={prompt.title || 'Dialog'} className="prompt__box">
          {prompt.title && <h2>{prompt.title}</h2>}
          {prompt.kind === 'dialog' && <DialogPrompt phone={phone} prompt={prompt} />}
          {prompt.kind === 'biometrics' && <BiometricsPrompt phone={phone} prompt={prompt} />}
          {prompt.kind === 'date' && <DatePrompt phone={phone} prompt={prompt} />}
        </dialog>
      </FocusTrap>
    </div>
  );
}
