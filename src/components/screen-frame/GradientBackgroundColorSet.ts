/** Tint at the top, then clear. Green: the total value holds or rises; red: it falls; blue: one token. */
export const GradientBackgroundColorSet: [top: string, bottom: string][] = [
  ['rgba(76, 234, 172, 0.15)', 'rgba(217, 217, 217, 0)'],
  ['rgba(234, 76, 76, 0.15)', 'rgba(217, 217, 217, 0)'],
  ['rgba(0, 75, 255, 0.15)', 'rgba(217, 217, 217, 0)'],
];
