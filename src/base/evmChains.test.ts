import { getEVMChainInfo } from './evmChains';

test('the list is loaded once, and again after a failure', async () => {
  const moonbeam = { chainId: 1284, name: 'Moonbeam' };
  const download = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(Response.json([], { status: 502 }))
    .mockResolvedValueOnce(Response.json([moonbeam]));

  await expect(getEVMChainInfo(1284)).rejects.toThrow('502');
  expect(await getEVMChainInfo(1284)).toEqual(moonbeam);
  expect(await getEVMChainInfo(7)).toBeUndefined();
  expect(download).toHaveBeenCalledTimes(2);
});
