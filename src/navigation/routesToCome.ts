// Screens that something leads to already, though they are not built yet. Until then their presses don't show.
// The row of one that is built moves to `Routes`.
export interface RoutesToCome {
  editUgt: { id: string };
}
