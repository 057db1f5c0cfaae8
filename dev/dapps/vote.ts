import { ApiPromise, WsProvider } from '@polkadot/api';
import { web3Accounts, web3Enable, web3FromAddress } from '@polkadot/extension-dapp';
import { signatureVerify } from '@polkadot/util-crypto';
import { substrateChains } from '../world/settings.ts';
import { addButton, openPage } from './page.ts';

const show = openPage('Lamp vote', 'Shall the street get more lamps? By the Polkadot libraries.');

const endpoint = `ws://127.0.0.1:${substrateChains.halvernDevelopment.port}`;

async function findVoter() {
  const wallets = await web3Enable('Lamp vote');
  const [voter] = await web3Accounts();
  if (!voter) throw new Error('There is no account');
  show(`Voter: ${voter.address}; wallets: ${wallets.map(({ name }) => name).join(', ')}`);
  const { signer } = await web3FromAddress(voter.address);
  return { address: voter.address, signer };
}

addButton('Vote for lamps', async () => {
  const { address, signer } = await findVoter();
  const api = await ApiPromise.create({ provider: new WsProvider(endpoint), noInitWarn: true });
  const vote = api.tx.system.remark('More lamps');
  return new Promise((resolve, reject) => {
    vote
      .signAndSend(address, { signer }, ({ status, dispatchError }) => {
        if (!status.isInBlock) return;
        void api.disconnect();
        if (dispatchError) reject(new Error(dispatchError.toString()));
        else resolve(`The vote is in block ${status.asInBlock.toHex()}`);
      })
      .catch(reject);
  });
});

addButton('Sign the petition', async () => {
  const { address, signer } = await findVoter();
  const signed = await signer.signRaw!({ address, data: 'More lamps', type: 'bytes' });
  const { isValid } = signatureVerify('<Bytes>More lamps</Bytes>', signed.signature, address);
  return isValid ? 'The signature is valid' : 'The signature is false';
});
