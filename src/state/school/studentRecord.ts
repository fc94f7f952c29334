export interface StudentRecord {
  readonly id: number;
  readonly uid: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly school: { readonly name: string };
  readonly status: string;
}
