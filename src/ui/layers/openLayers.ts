import { shared } from '../shared';

// The open layers, the topmost last.
export const openLayers = shared<string[]>([]);
