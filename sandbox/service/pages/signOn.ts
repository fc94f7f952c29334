import { loadTenant } from '~/config/tenant';
import { DEMO_PARENT } from '../family/makeAccount';
import { findParent } from '../guests';
import { formOf, html, redirect, type Call } from '../http';
import { route, type Route } from '../routes';
import type { World } from '../world';
import { drawSignOnPage, type SignOnField } from './signOnPage';

const LOGIN = 'sign-on/login';
const SIGN_UP = 'sign-on/sign-up';
const FORGOT_PASSWORD = 'sign-on/forgot-password';
const CLOSE = 'sign-on/mobile/close';

const EMAIL: SignOnField = {
  name: 'email',
  label: 'Email address',
  type: 'email',
  autocomplete: 'username',
  value: DEMO_PARENT.email,
};
const PASSWORD: SignOnField = {
  name: 'password',
  label: 'Password',
  type: 'password',
  autocomplete: 'current-password',
  value: DEMO_PARENT.password,
};

/** A code goes only to the address that its client is registered with, letter for letter. */
function isRegistered(call: Call): boolean {
  const { platforms, parents_app_link } = loadTenant('browser', call.origin).tenant.parents_app;
  const clientId = call.query.get('client_id');
  const registered =
    clientId === platforms.web.client_id ? platforms.web.redirect_uri : parents_app_link;
  return call.query.get('redirect_uri') === registered;
}

/** The app says in the address whether the parent needs a way back to it. */
function getWayBack(call: Call): string | undefined {
  const conf = JSON.parse(atob(call.query.get('conf') ?? btoa('{}'))) as {
    showBackButton?: boolean;
  };
  return conf.showBackButton ? `/${CLOSE}` : undefined;
}

function drawRefusal(): Response {
  const page = { title: 'This link is not valid', fields: [], submit: 'Close' };
  return html(drawSignOnPage({ ...page, hint: 'Open the app again to sign in.' }), 400);
}

/** Fills in whoever the account belongs to by now: the parent may have signed up or changed it. */
function drawLogin(call: Call, { family }: World, error?: string): Response {
  const email = formOf(call).get('email') ?? family.account.email;
  const page = drawSignOnPage({
    title: 'Log in',
    hint: 'The demo parent is filled in.',
    fields: [
      { ...EMAIL, value: email },
      { ...PASSWORD, value: family.password },
    ],
    submit: 'Log in',
    error,
    back: getWayBack(call),
    other: { text: 'Create an account', address: `/${SIGN_UP}?${call.query.toString()}` },
  });
  return html(page, error ? 401 : 200);
}

function drawSignUp(call: Call): Response {
  return html(
    drawSignOnPage({
      title: 'Create your account',
      hint: 'The new family starts without children.',
      fields: [{ ...EMAIL, value: 'new@brevanta.example' }, PASSWORD],
      submit: 'Sign up',
      back: getWayBack(call),
      other: { text: 'I have an account', address: `/${LOGIN}?${call.query.toString()}` },
    }),
  );
}

function returnToApp(call: Call, world: World, isNewAccount: boolean): Response {
  const redirectUri = call.query.get('redirect_uri') ?? '';
  const address = new URL(redirectUri);
  const code = world.sessions.createCode(call.query.get('client_id') ?? '', redirectUri);
  address.searchParams.set('code', code);
  address.searchParams.set('state', call.query.get('state') ?? '');
  if (isNewAccount) address.searchParams.set('isNewAccount', 'true');
  return redirect(address.href);
}

function logIn(call: Call, world: World): Response {
  const form = formOf(call);
  const parent = findParent(world, form.get('email') ?? '', form.get('password') ?? '');
  return parent
    ? returnToApp(call, parent, false)
    : drawLogin(call, world, 'Email address or password is wrong.');
}

function signUp(call: Call, world: World): Response {
  const form = formOf(call);
  world.reset('empty');
  world.family.account.email = form.get('email')?.trim().toLowerCase() ?? '';
  world.family.password = form.get('password') ?? '';
  return returnToApp(call, world, true);
}

function drawForgotPassword(hint: string): Response {
  const page = { title: 'Reset your password', hint, fields: [EMAIL], submit: 'Send a link' };
  return html(drawSignOnPage(page));
}

export const signOnRoutes: readonly Route[] = [
  route(`GET ${LOGIN}`, (call, world) =>
    isRegistered(call) ? drawLogin(call, world) : drawRefusal(),
  ),
  route(`POST ${LOGIN}`, (call, world) =>
    isRegistered(call) ? logIn(call, world) : drawRefusal(),
  ),
  route(`GET ${SIGN_UP}`, (call) => (isRegistered(call) ? drawSignUp(call) : drawRefusal())),
  route(`POST ${SIGN_UP}`, (call, world) =>
    isRegistered(call) ? signUp(call, world) : drawRefusal(),
  ),
  route(`GET ${FORGOT_PASSWORD}`, () => drawForgotPassword('We send a link to this address.')),
  route(`POST ${FORGOT_PASSWORD}`, () => drawForgotPassword('The sandbox sends no email.')),
  route(`GET ${CLOSE}`, () => html('')),
  route('GET dashboard/account-auth/logout', () => html('')),
];
