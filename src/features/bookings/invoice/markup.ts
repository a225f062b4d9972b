// HTML whose texts can't do harm: whatever is put into it is escaped, unless it is markup itself.
export class Markup {
  constructor(readonly text: string) {}
}

const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

type Value = string | number | Markup | Markup[] | false | undefined;

function written(value: Value): string {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(written).join('');
  return value === false || value === undefined
    ? ''
    : String(value).replace(/[&<>"']/g, sign => escapes[sign] ?? sign);
}

export const markup = (texts: TemplateStringsArray, ...values: Value[]) =>
  new Markup(String.raw({ raw: texts }, ...values.map(written)));
