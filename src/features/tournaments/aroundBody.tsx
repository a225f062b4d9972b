import { createContext, use, type ReactNode } from 'react';

import { shared } from '../../ui/shared';
import { newPlace, Put } from './places';

const still = () => ({
  over: newPlace(),
  grip: shared<'free' | 'not down' | 'held'>('free'), // 'not down': a pull at its top loads nothing anew
});

export const newAround = () => ({ ...still(), moves: shared(0) });

interface Around extends ReturnType<typeof newAround> {
  begin: () => void; // scrolls to where the tab opens: something else stands there now
}

// What a tab's body knows of the page that scrolls around it. Other screens don't tell how they move.
export const AroundBody = createContext<ReturnType<typeof still> & Partial<Around>>(still());

// Stays over the page while that scrolls: a floating button.
export const OverPage = ({ children }: { children: ReactNode }) => (
  <Put at={use(AroundBody).over}>{children}</Put>
);
