/*
 * Keeps options as key and text pairs in maps on the family: one map per account id, one shared by
 * the family, and one per profile uid. Each handler first finds its map and then reads or changes
 * it in place. The v2 paths share one set of routes and differ only in how they find the map.
 */
import type { AccountOptionsBody, OptionBody, OptionPayload } from '~/api/payloads/options';
import { check, checkedBody, shape, tableOf, text } from '../../checks';
import { json, noContent, type Call } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { authorized, notFound } from '../authorized';

type Options = Map<string, string>;

/**
 * Lists pairs in the order their keys were first set; overwriting a value keeps its place.
 */
function listOf(options: Options): OptionPayload[] {
  return [...options].map(([key, value]) => ({ key, value }));
}

/**
 * Stores a new map at once, so what a caller writes into the returned map is kept. Even a read
 * therefore leaves an empty map behind for a new key.
 */
function mapIn<Key>(maps: Map<Key, Options>, key: Key): Options {
  const options = maps.get(key) ?? new Map<string, string>();
  maps.set(key, options);
  return options;
}

function accountOptions(call: Call, world: World): Options {
  // Path parameters are text, and a Map treats '12' and 12 as different keys, hence the
  // conversion.
  return mapIn(world.family.accountOptions, Number(call.params['accountId']));
}

const jsonText = check((value) => {
  try {
    JSON.parse(String(value));
    // The number 5 gets through the parse as '5' but fails here, while the text '5' passes. Text
    // such as 'abc' throws and ends in the catch.
    return typeof value === 'string';
  } catch {
    return false;
  }
}, 'is no JSON text');

/** An option that is written by name, with JSON text for its value. */
function namedOptionRoutes(path: string, find: (call: Call, world: World) => Options): Route[] {
  const keyOf = (call: Call) => call.params['optionKey'] ?? '';
  return [
    route(
      `GET ${path}`,
      authorized((call, world) => json(listOf(find(call, world)))),
    ),
    route(
      `PUT ${path}/:optionKey`,
      authorized((call, world) => {
        const { value } = checkedBody<OptionBody>(call, shape<OptionBody>({ value: jsonText }));
        find(call, world).set(keyOf(call), value);
        return json({ key: keyOf(call), value });
      }),
    ),
    route(
      `DELETE ${path}/:optionKey`,
      authorized((call, world) => {
        // Removing a key that isn't there gets the same answer as removing one that is.
        find(call, world).delete(keyOf(call));
        return noContent();
      }),
    ),
  ];
}

export const optionRoutes: readonly Route[] = [
  route(
    'GET v1/accounts/:accountId/options',
    authorized((call, world) => json(listOf(accountOptions(call, world)))),
  ),
  route(
    'POST v1/accounts/:accountId/options',
    authorized((call, world) => {
      // Sent pairs are merged into the map: keys not named in the body keep their values, and the
      // answer lists them all.
      const options = accountOptions(call, world);
      for (const [key, value] of Object.entries(
        checkedBody<AccountOptionsBody>(call, tableOf(text)),
      )) {
        options.set(key, String(value));
      }
      return json(listOf(options));
    }),
  ),
  route(
    'GET v1/accounts/:accountId/options/:optionKey',
    authorized((call, world) => {
      const key = call.params['optionKey'] ?? '';
      const value = accountOptions(call, world).get(key);
      // Compares with undefined, so an option stored as empty text still counts as found.
      return value === undefined ? notFound('The option') : json({ key, value });
    }),
  ),
  route(
    'POST v1/accounts/:accountId/options/:optionKey',
    authorized((call, world) => {
      const key = call.params['optionKey'] ?? '';
      // Checked with text and not jsonText, so unlike the v2 routes this one doesn't ask for JSON.
      const { value } = checkedBody<OptionBody>(call, shape<OptionBody>({ value: text }));
      accountOptions(call, world).set(key, value);
      return json({ key, value });
    }),
  ),
  route(
    'DELETE v1/accounts/:accountId/options/:optionKey',
    authorized((call, world) => {
      accountOptions(call, world).delete(call.params['optionKey'] ?? '');
      return noContent();
    }),
  ),
  ...namedOptionRoutes(
    'v2/accounts/:accountUid/shared-options',
    (_call, world) => world.family.sharedOptions,
  ),
  ...namedOptionRoutes('v2/accounts/:accountUid/profiles/:profileUid/options', (call, world) =>
    mapIn(world.family.profileOptions, call.params['profileUid'] ?? ''),
  ),
];
