// What another release has saved, and what the operator types, may be of any kind. It is measured by an example of what
// is expected, or by a function that judges it.
export type Like<Value> = ((value: unknown) => Value | undefined) | Example<Value>;

type Example<Value> = Value extends readonly (infer Row)[]
  ? readonly Like<Row>[]
  : Value extends object
    ? { readonly [Field in keyof Value]?: Like<Value[Field]> }
    : Value;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isKnown = (value: unknown) => value !== undefined;

// The part of `value` that is of the example's kind, of a record its fields and of a list its rows; undefined when it is
// something else. Null in the example, and a field that it doesn't name, take anything.
export function fitting<Value>(value: unknown, like: Like<Value>): Value | undefined;
export function fitting(value: unknown, like: unknown): unknown {
  if (typeof like === 'function') return like(value);
  if (like === undefined || like === null) return value;
  if (Array.isArray(like)) {
    if (!Array.isArray(value)) return undefined;
    return like.length ? value.map(row => fitting(row, like[0])).filter(isKnown) : value;
  }
  if (!isRecord(like)) return typeof value === typeof like ? value : undefined;
  if (!isRecord(value)) return value === null ? null : undefined;
  const fields = Object.entries(value).map(([name, part]) => [
    name,
    Object.hasOwn(like, name) ? fitting(part, like[name]) : part,
  ]);
  return Object.fromEntries(fields.filter(([, part]) => isKnown(part)));
}

// A record that is none without these fields.
export const needing =
  <Value extends object>(names: (keyof Value)[], like: Example<Value>) =>
  (value: unknown): Value | undefined => {
    const record = fitting<Value>(value, like as Like<Value>);
    return record && names.every(name => name in record) ? record : undefined;
  };
