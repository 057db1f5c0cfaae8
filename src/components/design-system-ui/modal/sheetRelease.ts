const SLACK = 10;

/** Where a sheet goes when the finger lets it go. The offsets grow downwards: 0 is below the window. */
export function getSheetRelease(offset: number, dragStart: number, openOffset: number): 'close' | 'open' | 'stay' {
  'worklet';
  if (offset > openOffset + SLACK) return 'close';
  return offset < dragStart - SLACK ? 'open' : 'stay';
}
