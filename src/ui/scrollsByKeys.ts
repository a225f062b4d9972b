import { Platform } from 'react-native';

// For what scrolls and may hold no button: only with the focus on it do a browser's arrow keys move it.
export const scrollsByKeys = Platform.OS === 'web' && { tabIndex: 0 as const };
