import { createContext } from 'react';

// Whether what is drawn here lies in a card whose picture is taken.
export const Captured = createContext(false);
