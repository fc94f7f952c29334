/*
 * Answers the request for feature flags with a document built from the world's flags.
 */
import { makeFlagDocument } from '../flags';
import { json } from '../http';
import { route, type Route } from '../routes';

export const flagRoutes: readonly Route[] = [
  route('GET feature-flags/parents-app/flags.dcl', (_call, { flags }) =>
    json(makeFlagDocument(flags)),
  ),
];
