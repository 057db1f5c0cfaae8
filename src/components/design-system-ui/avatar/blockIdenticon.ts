/**
 * The public block identicon of Ethereum addresses: 8 by 8 cells, the right half mirrors the left. Its numbers must
 * stay as they are, so that an account has the same face in every wallet.
 */

export const BLOCKS_PER_SIDE = 8;

/** Fractions from 0 to 1 that follow from the seed alone. */
function createGenerator(seed: string): () => number {
  const state: [number, number, number, number] = [0, 0, 0, 0];
  for (let index = 0; index < seed.length; index++) {
    const slot = index % 4;
    state[slot] = (state[slot]! << 5) - state[slot]! + seed.charCodeAt(index);
  }
  return () => {
    const mixed = state[0] ^ (state[0] << 11);
    state[0] = state[1];
    state[1] = state[2];
    state[2] = state[3];
    state[3] = state[3] ^ (state[3] >> 19) ^ mixed ^ (mixed >> 8);
    return (state[3] >>> 0) / 2 ** 31;
  };
}

export interface BlockIdenticon {
  background: string;
  /** For each of the two inks the cells that it fills, as one outline in a box of 8 by 8. */
  inks: { color: string; outline: string }[];
}

export function drawBlockIdenticon(address: string): BlockIdenticon {
  const next = createGenerator(address.toLowerCase());
  const nextColor = () => {
    const hue = Math.floor(next() * 360);
    const saturation = next() * 60 + 40;
    const lightness = (next() + next() + next() + next()) * 25;
    return `hsl(${hue}, ${saturation.toFixed(1)}%, ${lightness.toFixed(1)}%)`;
  };
  const color = nextColor();
  const background = nextColor();
  const spotColor = nextColor();

  const outlines = ['', ''];
  for (let y = 0; y < BLOCKS_PER_SIDE; y++) {
    for (let x = 0; x < BLOCKS_PER_SIDE / 2; x++) {
      const ink = Math.floor(next() * 2.3) - 1;
      if (ink >= 0) outlines[ink] += `M${x} ${y}h1v1h-1zM${BLOCKS_PER_SIDE - 1 - x} ${y}h1v1h-1z`;
    }
  }
  return {
    background,
    inks: [
      { color, outline: outlines[0] ?? '' },
      { color: spotColor, outline: outlines[1] ?? '' },
    ],
  };
}
