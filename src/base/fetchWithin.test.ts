import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Readable } from 'node:stream';
import { fetchWithin } from './fetchWithin';

function* repeat(part: string) {
  for (;;) yield part;
}

test.each([
  ['never comes', 50, []],
  ['begins and never ends', 50, ['[1, 2']],
  ['would fill the memory', 60_000, repeat('x'.repeat(1_000_000))],
])('the connection is given back when an answer %s', async (_, limit, parts) => {
  const server = createServer((_request, response) => void Readable.from(parts).pipe(response, { end: false }));
  const isClosed = new Promise((resolve) => server.on('connection', (socket) => socket.on('close', resolve)));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  await expect(fetchWithin(limit, `http://127.0.0.1:${port}`)).rejects.toThrow('Network is disconnected');
  await isClosed;
  server.close();
});
