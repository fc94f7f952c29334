/*
 * Lists the waiting notifications as buttons above the app's icon, and leaves what a tap does to
 * the phone: a notification goes back to it as the whole message object, while the icon calls
 * enter without any message.
 */
import type { PhoneViewProps } from './phone';
import './HomeScreen.css';

/** What the phone shows while the app is away. */
export function HomeScreen({ phone, state: { notifications } }: PhoneViewProps) {
  return (
    <div className="home-screen">
      <ul className="home-screen__notifications" aria-label="Notifications">
        {notifications.map((message) => (
          <li key={message.title}>
            <button type="button" onClick={() => phone.openNotification(message)}>
              <strong>{message.title}</strong>
              {message.text}
            </button>
          </li>
        ))}
      </ul>
      <button type="button" className="home-screen__app" onClick={phone.enter}>
        <span>
          <img src="/logo-mark.svg" alt="" width={40} height={40} />
        </span>
        Brevanta
      </button>
    </div>
  );
}
