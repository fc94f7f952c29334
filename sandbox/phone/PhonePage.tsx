import { useSyncExternalStore } from 'react';
import { ControlPanel } from './ControlPanel';
import type { PhoneProps } from './phone';
import { PhoneFrame } from './PhoneFrame';
import './PhonePage.css';

/** The app on a phone, and beside it everything that can happen to the phone. */
export function PhonePage({ phone }: PhoneProps) {
  const state = useSyncExternalStore(phone.subscribe, phone.getState);
  return (
    <main className="phone-page">
      <PhoneFrame phone={phone} state={state} />
      <ControlPanel phone={phone} state={state} />
    </main>
  );
}
