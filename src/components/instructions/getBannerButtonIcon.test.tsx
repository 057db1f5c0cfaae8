import { render } from '@testing-library/react-native';
import { CoinsIcon, type Icon } from 'phosphor-react-native';
import { getBannerButtonIcon } from './getBannerButtonIcon';

const outlineOf = async (Drawn?: Icon) =>
  Drawn && /"d":"[^"]+"/.exec(JSON.stringify((await render(<Drawn weight="fill" />)).toJSON()))?.[0];

test('an icon is found by its name, with the same outline as in the set', async () => {
  const Coins = await getBannerButtonIcon('Coins');
  expect(await getBannerButtonIcon('Coins')).toBe(Coins);
  expect(await outlineOf(Coins)).toContain('M');
  expect(await outlineOf(Coins)).toBe(await outlineOf(CoinsIcon));
});

test.each(['', 'Icon', 'IconProps', 'IconWeight', 'IconContext', 'coins', 'constructor'])(
  '%j names no icon',
  async (name) => expect(await getBannerButtonIcon(name)).toBeUndefined(),
);
