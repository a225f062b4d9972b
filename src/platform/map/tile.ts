import { MAPSTYLE } from '../../ui/theme';

// Where the map's pictures come from: 'https://tiles.example/{z}/{x}/{y}.png'. Dark ones suit the app.
const tiles = process.env.EXPO_PUBLIC_MAP_TILES;

interface Tile {
  zoom: number;
  column: number;
  row: number;
}

export const tileAddress = ({ zoom, column, row }: Tile) =>
  tiles?.replace('{z}', `${zoom}`).replace('{x}', `${column}`).replace('{y}', `${row}`) ??
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" fill="none" viewBox="${(column % 2) * 256} ${(row % 2) * 256} 256 256">${town}</svg>`,
  )}`;

const colorOf = (feature?: string, element = 'geometry') =>
  MAPSTYLE.find(rule => rule.elementType === element && rule.featureType === feature)?.stylers[0]?.color;

const streets = (path: string, feature: string, width: number) =>
  `<path d="${path}" stroke="${colorOf(feature, 'geometry.stroke')}" stroke-width="${width + 3}"/>` +
  `<path d="${path}" stroke="${colorOf(feature)}" stroke-width="${width}"/>`;

// Without an address the map shows streets that nobody has built, so that one sees it move. Two tiles wide and high,
// they go on at every edge.
const town = [
  `<path d="M0 0h512v512H0z" fill="${colorOf()}"/>`,
  `<path d="M306 118l92-8 6 78-96 6zM60 360l84 10-8 66-78-4z" fill="${colorOf('poi.park')}"/>`,
  `<path d="M420 300c40-10 70 20 64 56s-50 50-74 26-30-72 10-82z" fill="${colorOf('water')}"/>`,
  streets('M182 96l-4 108M300 96l-6 108M410 92l4 112M180 150l116 6M80 204l-4 86M250 290l-4 166', 'road', 5),
  streets('M146 456v56M146 0v96M330 290l-8 166M76 340h172M248 370l78 4M404 456v56M404 0v96', 'road', 5),
  streets('M0 96c80 0 120-12 200-8s200 8 312 8M0 204c90 0 140-10 230-4s190 4 282 4', 'road', 7),
  streets('M0 456c100 0 150 8 250 4s170-4 262-4M76 0c0 90 10 150 2 250s-2 180-2 262', 'road', 7),
  streets('M0 290c110 0 170 14 260 8s160-8 252-8', 'road.highway', 10),
].join('');
