import { acceptInvitation, isOpen, JOIN_PATH } from '../calls/account/parents';
import { formOf, html, redirect, type Call } from '../http';
import { route, type Route } from '../routes';
import type { World } from '../world';
import { drawSignOnPage } from './signOnPage';

function findInvitation({ family }: World, call: Call) {
  return family.invitations.find(({ uid }) => uid === call.params['invitationUid']);
}

function drawInvitation(call: Call, world: World): Response {
  const { family, now } = world;
  const invitation = findInvitation(world, call);
  const app = { text: 'Open the app', address: '/' };
  if (invitation?.status === 'accepted') {
    const hint = `Log in as ${invitation.invitation_email} with the password that you chose.`;
    return html(drawSignOnPage({ title: 'You have joined', hint, fields: [], other: app }));
  }
  if (!invitation || !isOpen(invitation, now())) {
    const hint = 'Ask for another one.';
    const page = { title: 'This invitation is no longer valid', hint, fields: [] };
    return html(drawSignOnPage(page), 410);
  }
  return html(
    drawSignOnPage({
      title: `Join ${family.account.name}'s family`,
      hint: `Your account will be ${invitation.invitation_email}.`,
      fields: [
        { name: 'name', label: 'Name', type: 'text', autocomplete: 'given-name', value: '' },
        {
          name: 'password',
          label: 'Password',
          type: 'password',
          autocomplete: 'new-password',
          value: '',
        },
      ],
      submit: 'Join',
    }),
  );
}

function join(call: Call, world: World): Response {
  const { family, now } = world;
  const invitation = findInvitation(world, call);
  const form = formOf(call);
  const [name, password] = [form.get('name')?.trim(), form.get('password')];
  if (invitation && isOpen(invitation, now()) && name && password) {
    acceptInvitation(family, invitation, { name, password }, now);
  }
  return redirect(call.path);
}

/** Where the link of an invitation leads. */
export const joinRoutes: readonly Route[] = [
  route(`GET ${JOIN_PATH}/:invitationUid`, drawInvitation),
  route(`POST ${JOIN_PATH}/:invitationUid`, join),
];
