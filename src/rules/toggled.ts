// What is ticked, in the order of the presses.
export const toggled = (ticked: string[], pressed: string) =>
  ticked.includes(pressed) ? ticked.filter(one => one !== pressed) : [...ticked, pressed];
