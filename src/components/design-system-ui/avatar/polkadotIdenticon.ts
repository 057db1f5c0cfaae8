/*
 * Turns a public key into coloured dots. The key is hashed and the hash of 32 zero bytes is
 * subtracted byte by byte; the resulting bytes become the palette, and four of them also set the
 * rotation, the saturation and the colour scheme. The positions are computed once, when the module
 * loads, and the schemes rely on their order.
 */
import { blake2b } from '@noble/hashes/blake2.js';

/**
 * The public Polkadot identicon: 19 dots in a box of 64, in six arms around a middle. Its numbers must stay as
 * they are, so that an account has the same face in every wallet.
 */

const CENTRE = 32;
const RADIUS = 24;
const DOT_RADIUS = 5;

/** Which colour of the palette each dot takes, and how often a scheme is chosen. */
const schemes = [
  { frequency: 1, colors: [0, 28, 0, 0, 28, 0, 0, 28, 0, 0, 28, 0, 0, 28, 0, 0, 28, 0, 1] },
  { frequency: 20, colors: [0, 1, 3, 2, 4, 3, 0, 1, 3, 2, 4, 3, 0, 1, 3, 2, 4, 3, 5] },
  { frequency: 16, colors: [1, 2, 3, 1, 2, 4, 5, 5, 4, 1, 2, 3, 1, 2, 4, 5, 5, 4, 0] },
  { frequency: 32, colors: [0, 1, 2, 0, 1, 2, 0, 1, 2, 0, 1, 2, 0, 1, 2, 0, 1, 2, 3] },
  { frequency: 32, colors: [0, 1, 2, 3, 4, 5, 0, 1, 2, 3, 4, 5, 0, 1, 2, 3, 4, 5, 6] },
  { frequency: 128, colors: [0, 1, 2, 3, 4, 5, 3, 4, 2, 0, 1, 6, 7, 8, 9, 7, 8, 6, 10] },
  { frequency: 128, colors: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 8, 6, 7, 5, 3, 4, 2, 11] },
];
const frequencyTotal = schemes.reduce((total, { frequency }) => total + frequency, 0);

function chooseScheme(lot: number): number[] {
  // The running total grows as find walks along, and the first scheme whose total exceeds the lot
  // wins: 25 passes 1 and 21 and stops at 37, the third scheme.
  let passed = 0;
  const chosen = schemes.find(({ frequency }) => lot < (passed += frequency));
  return chosen?.colors ?? [];
}

/**
 * The y axis of SVG points down, hence the minus: 90 degrees at distance 24 gives the top dot at
 * 32, 8.
 */
const atAngle = (degrees: number, distance: number) => ({
  cx: CENTRE + distance * Math.cos((degrees * Math.PI) / 180),
  cy: CENTRE - distance * Math.sin((degrees * Math.PI) / 180),
});

/**
 * Each arm gives an outer dot, an inner dot and one halfway to the next arm; the middle follows at
 * index 18.
 */
const dots = [
  ...[90, 150, 210, 270, 330, 390].flatMap((angle) => [
    atAngle(angle, RADIUS),
    atAngle(angle, RADIUS / 2),
    atAngle(angle + 30, (RADIUS * Math.sqrt(3)) / 2),
  ]),
  { cx: CENTRE, cy: CENTRE },
];

/**
 * Byte 212 leaves 20 when divided by 64, which gives hue 112, and its quarter, 3, gives lightness
 * 75.
 */
function toColor(byte: number, saturation: number): string {
  if (byte === 0) return '#444';
  if (byte === 255) return 'transparent';
  const hue = Math.floor(((byte % 64) * 360) / 64);
  const lightness = [53, 15, 35, 75][Math.floor(byte / 64)];
  return `hsl(${hue}, ${saturation}%, ${lightness}%)`;
}

export interface Dot {
  cx: number;
  cy: number;
  r: number;
  fill: string;
}

let zeroHash: Uint8Array | undefined;

export function drawPolkadotIdenticon(publicKey: Uint8Array): Dot[] {
  const origin = (zeroHash ??= blake2b(new Uint8Array(32)));
  // Adding 256 before the subtraction keeps the remainder from being negative.
  const id = Array.from(blake2b(publicKey), (byte, index) => (byte + 256 - (origin[index] ?? 0)) % 256);
  const [turn = 0, fullness = 0, lotLow = 0, lotHigh = 0] = id.slice(28, 32);

  const colors = chooseScheme((lotLow + lotHigh * 256) % frequencyTotal);
  const saturation = (Math.floor((fullness * 70) / 256 + 26) % 80) + 30;
  const palette = id.map((byte, index) => toColor((byte + (index % 28) * 58) % 256, saturation));

  return dots.map((dot, index) => {
    // Shifts the colours by whole arms of three: with a turn of 1, dot 0 takes place 3 and dot 17
    // wraps round to place 2. The middle dot keeps its own place.
    const place = index < 18 ? (index + (turn % 6) * 3) % 18 : 18;
    return { ...dot, r: DOT_RADIUS, fill: palette[colors[place] ?? 0] ?? '#444' };
  });
}
