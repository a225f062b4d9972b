// Some players have no last name.
export const nameOf = ({ firstname, lastname }: { firstname?: string; lastname?: string }) =>
  [firstname, lastname].filter(Boolean).join(' ');
