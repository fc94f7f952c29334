// Starts the app with the sandbox service behind it.
import { serve } from './serve.mjs';

const address = await serve({ what: 'The app', command: 'npm start', port: '5173' });
console.log(`
  The app       ${address}
  On a phone    ${address}/phone.html
  Its messages  ${address}/inbox.html
  Sign in as    katharina@brevanta.example with the password family-demo
`);
