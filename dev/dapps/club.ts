import { ApiPromise, WsProvider } from '@polkadot/api';
import { SignClient } from '@walletconnect/sign-client';
import { toCanvas } from 'qrcode';
import { localWorld, substrateChains } from '../world/settings.ts';
import { addButton, openPage } from './page.ts';

const show = openPage('Lamp club', 'For friends of lamps, with a wallet anywhere. By WalletConnect.');

const { port, genesisHash } = substrateChains.halvernDevelopment;
const halvern = `polkadot:${genesisHash.slice(2, 34)}`;
const ethereum = 'eip155:11155111';
/** The club's purse. Nobody has its key. */
const purse = '5EYCAe5h7fYH1wDj7QyAAf9939uG5USKX1MiqJgy7qTZ2Nry';

const opening = SignClient.init({
  relayUrl: `ws://localhost:${localWorld.relayPort}`,
  projectId: '0123456789abcdef0123456789abcdef',
  metadata: { name: 'Lamp club', description: 'For friends of lamps', url: location.origin, icons: [] },
  logger: 'error',
  telemetryEnabled: false,
});

async function findSession() {
  const session = (await opening).session.getAll().at(-1);
  if (!session) throw new Error('Nobody has joined');
  return session;
}

async function showMembers() {
  const accounts = await findSession().then(
    ({ namespaces }) => Object.values(namespaces).flatMap((namespace) => namespace.accounts),
    () => [],
  );
  show(accounts.length > 0 ? `Members: ${accounts.join(', ')}` : 'Nobody has joined');
}

const link = document.createElement('a');
link.setAttribute('style', 'display: block; overflow-wrap: anywhere');
const code = document.createElement('canvas');
document.body.append(link, code);

const methods = {
  eip155: ['eth_sendTransaction', 'personal_sign'],
  polkadot: ['polkadot_signTransaction', 'polkadot_signMessage'],
};

async function invite(chains: Partial<Record<keyof typeof methods, string[]>>) {
  const optionalNamespaces = Object.fromEntries(
    Object.entries(chains).map(([kind, ids]) => [
      kind,
      { chains: ids, methods: methods[kind as keyof typeof methods], events: [] },
    ]),
  );
  const { uri = '', approval } = await (await opening).connect({ optionalNamespaces });
  link.textContent = uri;
  link.href = uri;
  await toCanvas(code, uri);
  await approval();
  await showMembers();
  return 'Welcome';
}

addButton('Join', () => invite({ eip155: [ethereum], polkadot: [halvern] }));
addButton('Join with Ethereum', () => invite({ eip155: [ethereum, 'eip155:1', 'eip155:424242'] }));

addButton('Pay the fee', async () => {
  const { topic, namespaces } = await findSession();
  const address = namespaces['polkadot']?.accounts[0]?.split(':')[2] ?? '';
  const api = await ApiPromise.create({ provider: new WsProvider(`ws://127.0.0.1:${port}`), noInitWarn: true });
  const signPayload = async (transactionPayload: unknown) => {
    const request = { method: 'polkadot_signTransaction', params: { address, transactionPayload } };
    const { signature } = await (
      await opening
    ).request<{ signature: `0x${string}` }>({ topic, chainId: halvern, request });
    return { id: 1, signature };
  };
  return new Promise((resolve, reject) => {
    api.tx.balances
      .transferKeepAlive(purse, 1_000_000_000_000n)
      .signAndSend(address, { signer: { signPayload } }, ({ status, dispatchError }) => {
        if (!status.isFinalized) return; // the news of the block itself may be passed over
        void api.disconnect();
        if (dispatchError) reject(new Error(dispatchError.toString()));
        else resolve(`The fee is in block ${status.asFinalized.toHex()}`);
      })
      .catch(reject);
  });
});

addButton('Sign the guest book', async () => {
  const { topic, namespaces } = await findSession();
  const address = namespaces['eip155']?.accounts[0]?.split(':')[2] ?? '';
  const request = { method: 'personal_sign', params: ['0x6c616d70', address] };
  return (await opening).request({ topic, chainId: ethereum, request });
});

addButton('Leave', async () => {
  const { topic } = await findSession();
  await (await opening).disconnect({ topic, reason: { code: 6000, message: 'The member has left' } });
  await showMembers();
  return 'Good bye';
});

void opening.then((client) => {
  client.on('session_delete', () => void showMembers());
  client.on('session_update', () => void showMembers());
  return showMembers();
});
