import http from 'node:http';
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

test('of a node that is asked by HTTP an endless answer is not read', async () => {
  let length = 1;
  const server = http.createServer((_, response) =>
    response.end(JSON.stringify({ jsonrpc: '2.0', id: 1, result: 'x'.repeat(length) })),
  );
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const { rpc } = await openSocket(`http://127.0.0.1:${port}`, new AbortController().signal);
  await expect(rpc.send('system_chain', [])).resolves.toBe('x');
  length = 30_000_001;
  await expect(rpc.send('system_chain', [])).rejects.toThrow('Network is disconnected');
  server.close();
});
