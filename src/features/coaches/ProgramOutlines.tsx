/*
 * Hands Outlines one card-shaped outline, 250 high, and leaves their number to it when no count is
 * given.
 */
import { Outline } from '../../ui/Outline';
import { Outlines } from '../../ui/Outlines';
import { radius } from '../../ui/theme';

export const ProgramOutlines = ({ count }: { count?: number }) => (
  <Outlines count={count}>
    <Outline height={250} round={radius.card} />
  </Outlines>
);
