import { listGateways, pickGateway } from './ipfsGateways';

test.each([
  ['Firefox', 'https:', 5027],
  ['Chrome', 'https:', 27],
  ['Chrome', 'http:', 10],
  ['', undefined, 70],
])('gateways in "%s" at %s', (browser, protocol, total) => {
  const gateways = listGateways(browser, protocol);
  expect(gateways.reduce((sum, { weight }) => sum + weight, 0)).toBe(total);
});

test('a gateway is drawn by its weight', () => {
  const gateways = [
    { provider: 'one', weight: 1 },
    { provider: 'three', weight: 3 },
  ];
  expect([0, 0.24, 0.25, 0.99].map((random) => pickGateway(gateways, random))).toEqual([
    'one',
    'one',
    'three',
    'three',
  ]);
});
