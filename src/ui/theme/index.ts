export { Colors } from './colors';
export { Fonts } from './fonts';
export { MAPSTYLE } from './map';
export { edge, height, moveTime, radius, space, textLooks, textTones } from './steps';
