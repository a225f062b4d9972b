// The services write null into some fields that nobody filled in, and leave others out. The app reads both as missing, and
// so do the record types. Each kind of record has one in the demo world with such fields, and one with a very long name.
export const blank = null as unknown as undefined;
