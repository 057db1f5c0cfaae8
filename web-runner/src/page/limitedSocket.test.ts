import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import './limitedSocket';

test('an endless message reaches nobody, and its sender is left alone for a while; long ones get through', async () => {
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1', perMessageDeflate: true });
  server.on('connection', (socket) => socket.on('message', (length) => socket.send('x'.repeat(Number(length)))));
  await new Promise((resolve) => server.on('listening', resolve));
  const { port } = server.address() as AddressInfo;
  const open = (path: string) => new WebSocket(`ws://127.0.0.1:${port}/${path}`);

  /** The lengths of what is heard of messages of these lengths. */
  const listen = (socket: WebSocket, ...lengths: number[]) =>
    new Promise<number[]>((resolve) => {
      const heard: number[] = [];
      socket.onopen = () => lengths.forEach((length) => socket.send(String(length)));
      socket.onmessage = ({ data }) => {
        if (heard.push(String(data).length) === lengths.length) resolve(heard);
      };
      socket.onclose = () => resolve(heard);
    });

  expect(await listen(open('node'), 1, 10_000_000, 30_000_001, 1)).toEqual([1, 10_000_000]);
  expect(() => open('node')).toThrow('too long');
  expect(() => open('node?key=2')).toThrow('too long');
  expect(await listen(open('other'), 1, 0, 1)).toEqual([1]);
  // Not a single one is too long.
  const many = Array.from({ length: 12 }, () => 29_000_000);
  expect(await listen(open('third'), ...many)).toHaveLength(10);
  expect(await listen(open('third'), 1)).toEqual([1]);
  server.clients.forEach((client) => client.terminate());
  server.close();
});
