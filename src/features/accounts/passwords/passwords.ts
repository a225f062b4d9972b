// 8 to 16 characters, with at least one of each kind and nothing else.
const ruleWith = (signs: string) =>
  new RegExp(`^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9])(?=.*[${signs}])[A-Za-z0-9${signs}]{8,16}$`);

const resetRule = ruleWith('!-/:-@\\[\\]^-`{-~'); // all signs but the backslash
const creationRule = ruleWith('#$@!%&*?');

export const canBeReset = (password: string) => resetRule.test(password);
export const canBeCreated = (password: string) => creationRule.test(password);
