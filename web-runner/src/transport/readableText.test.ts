import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { estimateGas } from 'viem/actions';
import { WebSocketServer } from 'ws';
import { openEsplora } from '../connections/esplora';
import { openEvm } from '../evm/openEvm';
import { openSocket } from '../substrate/openSocket';
import { readableText } from './readableText';

const page = '<html>Bad gateway</html>';
/** What the node answers from now on: status and body; null hangs up. */
let answer: [status: number, body: string] | null;

const server = createServer((request, response) => {
  if (answer) response.writeHead(answer[0]).end(answer[1]);
  else request.socket.destroy();
});
let endpoint = '';
beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  endpoint = `http://127.0.0.1:${(server.address() as AddressInfo).port}/secret-key`;
});
afterAll(() => server.close());

const messageOf = (failure: Promise<unknown>) => failure.then(() => 'nothing', readableText);
const refusal = JSON.stringify({ jsonrpc: '2.0', id: 1, error: { code: 3, message: 'execution reverted: paused' } });

test.each([
  ['hangs up', null, 'Network is disconnected'],
  ['is behind a gateway that has lost it', [502, page], 'Network is disconnected'],
  ['refuses', [200, refusal], 'execution reverted: paused'],
] as const)('an EVM node that %s', async (_, later, message) => {
  answer = [200, JSON.stringify({ jsonrpc: '2.0', id: 0, result: '0x1' })];
  const { client, close } = await openEvm(endpoint, 1);
  answer = later && [...later];
  const account = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
  expect(await messageOf(estimateGas(client, { account, to: account }))).toBe(message);
  close();
});

test.each([
  ['hangs up', null, 'Network is disconnected'],
  ['is away', [503, 'Service Unavailable'], 'Network is disconnected'],
  ['is behind somebody who sends pages', [403, page], 'Network is disconnected'],
  ['refuses', [400, 'Invalid Bitcoin address'], 'Invalid Bitcoin address'],
] as const)('a Bitcoin service that %s', async (_, later, message) => {
  answer = [200, '7'];
  const { get, close } = await openEsplora(endpoint);
  answer = later && [...later];
  expect(await messageOf(get('/address/x/utxo'))).toBe(message);
  close();
});

test('a Substrate node that refuses, and then hangs up', async () => {
  const node = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  node.on('connection', (socket) =>
    socket.on('message', (data: Buffer) => {
      const { id, method } = JSON.parse(data.toString());
      if (method === 'hang_up') socket.terminate();
      else socket.send(JSON.stringify({ jsonrpc: '2.0', id, error: { code: 1010, message: 'Invalid Transaction' } }));
    }),
  );
  await new Promise((resolve) => node.on('listening', resolve));
  const url = `ws://127.0.0.1:${(node.address() as AddressInfo).port}`;
  const { rpc, close } = await openSocket(url, new AbortController().signal);
  expect(await messageOf(rpc.send('refuse', []))).toBe('1010: Invalid Transaction');
  expect(await messageOf(rpc.send('hang_up', []))).toBe('Network is disconnected');
  close();
  node.close();
});
