import { createRoot } from 'react-dom/client';
import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import { createPhone, type Phone } from './phone';
import { PhonePage } from './PhonePage';

declare global {
  /** Each page inside the phone reports here before its own scripts run. */
  var sandboxPhone: Phone | undefined;
}

const root = document.getElementById('root');
if (!root) throw new Error('The page has no #root');
const phone = createPhone();
globalThis.sandboxPhone = phone;
createRoot(root).render(<PhonePage phone={phone} />);
