import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchWithin } from './fetchWithin';

test.each([
  ['never comes', ''],
  ['begins and never ends', '[1, 2'],
])('the connection is given back when an answer %s', async (_, beginning) => {
  const server = createServer((_request, response) => {
    if (beginning) response.write(beginning);
  });
  const isClosed = new Promise((resolve) => server.on('connection', (socket) => socket.on('close', resolve)));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  await expect(fetchWithin(50, `http://127.0.0.1:${port}`)).rejects.toThrow('Network is disconnected');
  await isClosed;
  server.close();
});
