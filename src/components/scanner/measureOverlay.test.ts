import { measureOverlay } from './measureOverlay';

test('the finder takes four fifths of the width', () => {
  expect(measureOverlay(400, 800)).toEqual({
    rectDimensions: 320,
    rectBorderWidth: 2,
    topOverlayHeight: 192,
    bottomOverlayHeight: 312,
  });
});
