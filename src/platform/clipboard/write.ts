export { setStringAsync as write } from 'expo-clipboard';
