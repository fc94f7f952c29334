/*
 * Lists, adds and removes the contacts in family.contacts. A new one has its body checked against
 * isContact, then gets its id and its first status here, whatever the caller sent for them.
 */
import type { ContactPayload } from '~/api/payloads/account';
import { filledText, number, oneOf, optional, shape, text, checkedBody } from '../../checks';
import { takeId } from '../../family/takeId';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';

/**
 * Id and status may be sent, but adding a contact replaces both.
 */
export const isContact = shape<ContactPayload>({
  id: optional(number),
  name: text,
  contact: filledText,
  type: oneOf('PHONE', 'EMAIL'),
  status: optional(oneOf('PENDING', 'VERIFIED')),
});

const CONTACTS = 'v1/accounts/:accountId/contacts';

/** The people who are told when a child presses the panic button. */
export const contactRoutes: readonly Route[] = [
  route(
    `GET ${CONTACTS}`,
    authorized((_call, { family }) => json(family.contacts)),
  ),
  route(
    `POST ${CONTACTS}`,
    authorized((call, { family }) => {
      const body = checkedBody<ContactPayload>(call, isContact);
      // Nobody is a trusted contact before they have agreed to it.
      const contact: ContactPayload = { ...body, id: takeId(family), status: 'PENDING' };
      family.contacts.push(contact);
      return json(contact, 201);
    }),
  ),
  route(
    `DELETE ${CONTACTS}/:contactId`,
    authorized((call, { family }) => {
      // The id is a number and the path holds text, so without String the two would never be
      // equal.
      const contact = family.contacts.find(({ id }) => String(id) === call.params['contactId']);
      // With no match the list keeps its content, and the answer below is "not found".
      family.contacts = family.contacts.filter((other) => other !== contact);
      return contact ? noContent() : notFound('The contact');
    }),
  ),
];
