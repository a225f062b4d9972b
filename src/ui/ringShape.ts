interface Ring {
  size: number; // across
  line: number;
  from?: number; // degrees clockwise from the top
  sweep: number;
}

// A part of a ring with round ends, as a shape for an Icon of that size.
export function ringShape({ size, line, from = 0, sweep }: Ring) {
  const width = (256 * line) / size;
  const [outer, inner, cap] = [128, 128 - width, width / 2];
  const at = (part: number, distance: number) => {
    const angle = ((from + part * sweep) * Math.PI) / 180;
    return `${128 + distance * Math.sin(angle)} ${128 - distance * Math.cos(angle)}`;
  };
  const bend = (radius: number, turn: 0 | 1, to: string) => `A${radius} ${radius} 0 0 ${turn} ${to}`;
  return [
    `M${at(0, outer)}`,
    bend(outer, 1, at(0.5, outer)),
    bend(outer, 1, at(1, outer)),
    bend(cap, 1, at(1, inner)),
    bend(inner, 0, at(0.5, inner)),
    bend(inner, 0, at(0, inner)),
    bend(cap, 1, at(0, outer)),
    'Z',
  ].join('');
}
