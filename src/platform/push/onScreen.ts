import type { Push, PushData } from './records';

// Each tells whether a screen in front shows what a push is about. Such a push arrives without a notice.
export const onScreen = new Set<(data: PushData, title?: string) => boolean>();

export const isOnScreen = ({ data, title }: Push) => [...onScreen].some(shows => shows(data, title));
