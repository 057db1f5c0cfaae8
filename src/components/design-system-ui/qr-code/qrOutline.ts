import type { LogoArea, QrSymbol } from './qrSymbol';

const EYE_SIDE = 7;
const INNER_EYE_SIDE = 3;
const INNER_EYE_SCALE = 0.85;

/** Radii of the corners, clockwise from the top left. */
type Corners = [number, number, number, number];

function roundedRect(x: number, y: number, side: number, corners: Corners): string {
  const [a, b, c, d] = corners.map((radius) => Math.min(radius, side / 2)) as Corners;
  return (
    `M${x + a} ${y}H${x + side - b}A${b} ${b} 0 0 1 ${x + side} ${y + b}V${y + side - c}` +
    `A${c} ${c} 0 0 1 ${x + side - c} ${y + side}H${x + d}A${d} ${d} 0 0 1 ${x} ${y + side - d}V${y + a}` +
    `A${a} ${a} 0 0 1 ${x + a} ${y}Z`
  );
}

export interface QrOutlineStyle {
  /** Points per square of the symbol. */
  squareSize: number;
  squareRadius: number;
  outerEyeRadius: number;
  innerEyeRadius: number;
}

/** The corner that faces the symbol's middle stays square. */
function drawEye(x: number, y: number, squareCorner: number, style: QrOutlineStyle): string {
  const { squareSize, outerEyeRadius, innerEyeRadius } = style;
  const cornersOf = (radius: number) =>
    [0, 1, 2, 3].map((corner) => (corner === squareCorner ? 0 : Math.max(0, radius))) as Corners;
  const side = EYE_SIDE * squareSize;
  const ring =
    roundedRect(x, y, side, cornersOf(outerEyeRadius)) +
    roundedRect(x + squareSize, y + squareSize, side - 2 * squareSize, cornersOf(outerEyeRadius - squareSize));

  const innerSide = INNER_EYE_SIDE * squareSize * INNER_EYE_SCALE;
  const inset = (side - innerSide) / 2;
  const innerRadius = innerEyeRadius * INNER_EYE_SCALE;
  return ring + roundedRect(x + inset, y + inset, innerSide, [innerRadius, innerRadius, innerRadius, innerRadius]);
}

/**
 * The whole symbol as one outline for the even-odd fill rule, without the squares of the logo's area.
 * One shape instead of a thousand: screens with a code open without a pause.
 */
export function drawQrOutline({ side, isDark }: QrSymbol, logo: LogoArea, style: QrOutlineStyle): string {
  const { squareSize, squareRadius } = style;
  const farEye = side - EYE_SIDE;
  const isEye = (x: number, y: number) =>
    (x < EYE_SIDE && (y < EYE_SIDE || y >= farEye)) || (x >= farEye && y < EYE_SIDE);
  const isUnderLogo = (x: number, y: number) =>
    x >= logo.x && x < logo.x + logo.width && y >= logo.y && y < logo.y + logo.height;
  const corners: Corners = [squareRadius, squareRadius, squareRadius, squareRadius];

  let outline =
    drawEye(0, 0, 2, style) + drawEye(farEye * squareSize, 0, 3, style) + drawEye(0, farEye * squareSize, 1, style);
  for (let y = 0; y < side; y++) {
    for (let x = 0; x < side; x++) {
      if (isDark(x, y) && !isEye(x, y) && !isUnderLogo(x, y)) {
        outline += roundedRect(x * squareSize, y * squareSize, squareSize, corners);
      }
    }
  }
  return outline;
}

/** The symbol with plain squares, a point each: one shape, whose rows are drawn in as few strokes as they have. */
export function drawPlainQrOutline({ side, isDark }: QrSymbol): string {
  let outline = '';
  for (let y = 0; y < side; y++) {
    for (let x = 0; x < side; x++) {
      const start = x;
      while (x < side && isDark(x, y)) x++;
      if (x > start) outline += `M${start} ${y}h${x - start}v1h${start - x}z`;
    }
  }
  return outline;
}
