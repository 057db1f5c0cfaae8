import { measureOverlay } from './measureOverlay';

test('the finder takes four fifths of the width', () => {
  expect(measureOverlay({ width: 400, height: 800 })).toEqual({
    rectDimensions: 320,
    rectBorderWidth: 2,
    topOverlayHeight: 192,
  });
});
