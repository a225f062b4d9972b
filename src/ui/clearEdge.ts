// Text that scrolls in its field runs over a padding, but never over a border.
export const clearEdge = (height: number) => ({
  paddingVertical: 0,
  borderTopWidth: height,
  borderBottomWidth: height,
  borderColor: 'transparent',
});
