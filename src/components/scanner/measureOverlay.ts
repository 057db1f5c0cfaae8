/** The measures of a scanner's overlay in a window: the square finder, and the panel above it. */
export function measureOverlay({ width, height }: { width: number; height: number }) {
  const rectDimensions = Math.round(width * 0.8);
  return {
    rectDimensions,
    rectBorderWidth: width * 0.005,
    topOverlayHeight: (height - rectDimensions) * 0.4,
  };
}
