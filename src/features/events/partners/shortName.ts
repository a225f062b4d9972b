/**
 * Cuts a name to `letters` characters and then adds three dots, so the result can exceed that
 * length: 'Priyanka' at 5 becomes 'Priya...'.
 */
export const shortName = (name: string, letters: number) =>
  name.length > letters ? `${name.slice(0, letters)}...` : name;
