import { createContractNode, encode, question } from '../testing/contractNode';
import { readInkBalance, readInkContract } from './inkContract';

const TOKEN = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const OWNER = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

test('a token contract reports its facts and balances; an address without one is refused', async () => {
  // The numbers that the token standard gives its methods.
  const node = createContractNode({
    [TOKEN]: {
      [question('0x3d261bd4')]: encode('Option<Text>', 'Panorama'),
      [question('0x34205be5')]: encode('Option<Text>', null),
      [question('0x7271b782')]: encode('u8', 18),
      [question('0x6568382f', encode('AccountId', OWNER))]: encode('u128', 2n ** 100n),
    },
  });
  expect(await readInkContract(node, TOKEN, 'PSP22')).toEqual({ name: 'Panorama', symbol: '', decimals: 18 });
  expect(await readInkBalance(node, TOKEN, OWNER)).toBe(2n ** 100n);
  await expect(readInkBalance(node, OWNER, OWNER)).rejects.toThrow('not a contract of that kind');
});
