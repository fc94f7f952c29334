/**
 * Shows names and values as a description list; the name is also the React key, so the rows of one
 * table need distinct names.
 */
interface ValueRow {
  readonly icon?: string;
  readonly name: string;
  readonly value: string;
  /** What kind of value it is. */
  readonly type?: string;
}

export function ValueTable({ rows }: { readonly rows: readonly ValueRow[] }) {
  return (
    <dl className="par-diagnostics__values">
      {rows.map(({ icon, name, value, type }) => (
        <div key={name}>
          <dt>
            {icon && <span aria-hidden>{icon}</span>}
            {name}
          </dt>
          <dd>
            {value}
            {type && <small>{type}</small>}
          </dd>
        </div>
      ))}
    </dl>
  );
}
