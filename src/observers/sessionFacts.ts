/** What reports and events say about who is signed in and what is on screen. */
export interface SessionFacts {
  readonly accountUid: string;
  /** Of an additional parent: the account whose family they help to look after. */
  readonly masterAccountId: number | null;
  readonly masterAccountUid: string | null;
  readonly schoolLinkedStatus: string | null;
  readonly pathname: string;
  readonly query: Readonly<Record<string, unknown>>;
  /** The name of the drawer on top. */
  readonly drawer: string | null;
}

let readFacts: () => SessionFacts = () => ({
  accountUid: '',
  masterAccountId: null,
  masterAccountUid: null,
  schoolLinkedStatus: null,
  pathname: '',
  query: {},
  drawer: null,
});

export function installSessionFacts(reader: () => SessionFacts): void {
  readFacts = reader;
}

export function getSessionFacts(): SessionFacts {
  return readFacts();
}
