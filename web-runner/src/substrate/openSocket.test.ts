import { createServer, type AddressInfo } from 'node:net';
import { openSocket } from './openSocket';

test('an attempt that was given up before it began connects to nobody', async () => {
  const onConnection = jest.fn();
  const server = createServer(onConnection);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const attempt = new AbortController();
  attempt.abort();
  await expect(openSocket(`ws://127.0.0.1:${port}`, attempt.signal)).rejects.toThrow('no longer');
  await new Promise((resolve) => server.close(resolve));
  expect(onConnection).not.toHaveBeenCalled();
});
