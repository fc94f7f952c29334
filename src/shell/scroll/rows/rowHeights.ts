/** How high a row was when it was last drawn. A page that comes back is as long as it was left. */
const drawnHeights = new WeakMap<object, number>();

export type Range = readonly [first: number, end: number];

/** What a row is about. Rows that may get others before them have a key. */
export interface RowSubject {
  readonly key?: string;
}

interface RowHeightsOptions<Row> {
  readonly rows: readonly Row[];
  readonly rowsInPart: number;
  readonly rowHeight: number;
  /** Tells a row again when the list has changed. */
  readonly getSubject: (row: Row) => RowSubject;
}

const NO_SUBJECT: RowSubject = {};

/** Where the parts of a long list stand, drawn or not. */
export class RowHeights<Row> {
  readonly parts: readonly (readonly Row[])[];
  /** What the first row of each part is about. */
  private readonly subjects: readonly RowSubject[];
  private readonly heights: number[];

  constructor({ rows, rowsInPart, rowHeight, getSubject }: RowHeightsOptions<Row>) {
    const count = Math.ceil(rows.length / rowsInPart);
    this.parts = Array.from({ length: count }, (_, part) =>
      rows.slice(part * rowsInPart, (part + 1) * rowsInPart),
    );
    this.subjects = this.parts.flatMap((part) => part.slice(0, 1).map(getSubject));
    this.heights = this.parts.map(
      ({ length }, index) => length * (drawnHeights.get(this.getSubject(index)) ?? rowHeight),
    );
  }

  getSubject(index: number): RowSubject {
    return this.subjects[index] ?? NO_SUBJECT;
  }

  findSubject(subject: RowSubject | undefined): number {
    return subject ? this.subjects.indexOf(subject) : -1;
  }

  sum(first: number, end = this.heights.length): number {
    let sum = 0;
    for (let index = first; index < end; index += 1) sum += this.heights[index] ?? 0;
    return sum;
  }

  /** Gives how much higher the part is than was thought. */
  measure(index: number, height: number): number {
    const growth = height - (this.heights[index] ?? 0);
    if (height === 0 || Math.abs(growth) < 0.5) return 0;
    this.heights[index] = height;
    drawnHeights.set(this.getSubject(index), height / (this.parts[index]?.length ?? 1));
    return growth;
  }

  /** The parts that lie, if only in part, between two distances from the top of the list. */
  findBetween(top: number, bottom: number): Range {
    let first = 0;
    let offset = 0;
    while (first < this.heights.length && offset + (this.heights[first] ?? 0) <= top) {
      offset += this.heights[first] ?? 0;
      first += 1;
    }
    let end = first;
    while (end < this.heights.length && offset < bottom) {
      offset += this.heights[end] ?? 0;
      end += 1;
    }
    return [first, end];
  }
}
