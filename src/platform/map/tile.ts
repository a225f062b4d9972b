import { MAPSTYLE } from '../../ui/theme';

// Where the map's pictures come from: 'https://tiles.example/{z}/{x}/{y}.png'. Dark ones suit the app.
const tiles = process.env.EXPO_PUBLIC_MAP_TILES;

export const tileAddress = ({ zoom, column, row }: { zoom: number; column: number; row: number }) =>
  tiles?.replace('{z}', `${zoom}`).replace('{x}', `${column}`).replace('{y}', `${row}`) ?? drawn;

const colorOf = (feature?: string, element = 'geometry') =>
  MAPSTYLE.find(rule => rule.elementType === element && rule.featureType === feature)?.stylers[0]?.color;

const streets = (path: string, feature: string, width: number) =>
  `<path d="${path}" stroke="${colorOf(feature, 'geometry.stroke')}" stroke-width="${width + 3}"/>` +
  `<path d="${path}" stroke="${colorOf(feature)}" stroke-width="${width}"/>`;

// Without an address the map shows streets that nobody has built, so that one sees it move. They go on at every edge.
const drawn = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256" fill="none">` +
    `<path d="M0 0h256v256H0z" fill="${colorOf()}"/>` +
    `<path d="M150 122l58-6 4 54-66 4z" fill="${colorOf('poi.park')}"/>` +
    streets('M0 52C80 40 150 66 256 52M0 180C90 190 160 170 256 180M44 0C54 90 36 170 44 256', 'road', 7) +
    streets('M140 0C134 60 146 110 138 180M214 52C208 110 222 190 214 256M214 0v52M44 116L142 112', 'road', 5) +
    streets('M0 226C90 206 170 240 256 226', 'road.highway', 9) +
    `</svg>`,
)}`;
