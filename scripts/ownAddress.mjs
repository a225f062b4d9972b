// What runs on an address of its own disturbs nothing else on the machine. A Mac answers on a single one: there all that
// wants one has to run by itself.
export const hasOneAddress = process.platform === 'darwin';

export const ownAddress = address => (hasOneAddress ? '127.0.0.1' : address);
