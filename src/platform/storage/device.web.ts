import { createMMKV } from 'react-native-mmkv';

export const device = createMMKV();
