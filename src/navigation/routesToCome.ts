// Screens that something leads to already, though they are not built yet. Until then their presses don't show.
// The row of one that is built moves to `Routes`. At present there is none.
export type RoutesToCome = Record<never, never>;
