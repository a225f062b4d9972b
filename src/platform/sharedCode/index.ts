// A phone carries all of its code.
export function loadSharedCodeWithFirstDoor() {}
export function fetchSharedCode() {}
