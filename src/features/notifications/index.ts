export { useHasNews } from './useNotifications';
