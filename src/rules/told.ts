// The services write the text "null" for what somebody has not told.
export const told = (text: unknown) => (typeof text === 'string' && text !== 'null' ? text.trim() : '');
