const picture = (width: number, height: number, shapes: string, from = '0 0') =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${from} ${width} ${height}" preserveAspectRatio="none">${shapes}</svg>`,
  )}`;

export const navy = '#111E4A';
export const orange = '#F17121';

// The logo for white paper.
export const logo = picture(
  302,
  89,
  `<path fill="${navy}" d="M83.59 59.68a40 40 0 1 0-23.91 23.91 18 18 0 0 1-.59-13.75 20.5 20.5 0 1 1 10.75-10.75 18 18 0 0 1 13.75.59"/><circle cx="76" cy="76" r="13.5" fill="${orange}"/><path fill="${navy}" d="M121.3 85.9q-7.1 0-12.6-3t-8.6-8.3T97 62.3V31.2h14.6v30.7q0 3.4 1.2 5.8 1.1 2.3 3.3 3.6 2.2 1.2 5.2 1.2 4.6 0 7.1-2.8 2.6-2.8 2.6-7.8V31.2h14.5v31.1q0 7.1-3.1 12.4-3 5.3-8.5 8.3-5.5 2.9-12.6 2.9m52.9-1.1h-14.7V31.2h14.7zm-7.3-62.3q-3.6 0-5.9-2.4-2.3-2.3-2.3-5.9 0-3.4 2.3-5.9 2.3-2.4 5.9-2.4t5.9 2.4q2.3 2.5 2.3 5.9 0 3.6-2.3 5.9-2.3 2.4-5.9 2.4m37.2 62.3h-14.5V4.5h14.5M234 84.8h-14.5V4.5H234m40.6 81.4q-8.1 0-14.6-3.7t-10.3-10.1-3.8-14.3 3.7-14.1q3.8-6.3 10.4-10 6.5-3.7 14.5-3.7 8.2 0 14.7 3.7t10.3 10q3.7 6.2 3.7 14.1t-3.7 14.3q-3.8 6.4-10.3 10.1t-14.6 3.7m-.1-13.5q4.1 0 7.3-1.9 3.1-1.8 4.8-5.1 1.8-3.2 1.8-7.5 0-4.2-1.8-7.4t-4.9-5q-3.1-1.9-7.2-1.9-4 0-7.1 1.9-3.1 1.8-4.9 5t-1.8 7.4q0 4.3 1.8 7.5 1.8 3.3 4.9 5.1 3.1 1.9 7.1 1.9"/>`,
  '6 3',
);

const wave = 'M0 0H850V60C690 150 560 20 380 70S90 160 0 96Z';
export const topWave = picture(850, 151, `<path fill="${navy}" d="${wave}"/>`);
export const bottomWave = picture(
  850,
  151,
  `<path fill="${navy}" transform="rotate(180 425 75.5)" d="${wave}"/>`,
);
export const arrow = picture(60, 64, `<path fill="${navy}" d="M60 0H24L0 32l24 32h36Z"/>`);
