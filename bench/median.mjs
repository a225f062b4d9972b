/**
 * Sorts a copy and takes the middle, the upper one of two: [4, 1, 3, 2] gives 3.
 */
export const median = list => list.toSorted((a, b) => a - b)[Math.floor(list.length / 2)];
