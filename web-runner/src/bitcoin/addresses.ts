import { HDKey } from '@scure/bip32';
import { Address, NETWORK, p2pkh, p2tr, p2wpkh, TEST_NETWORK } from '@scure/btc-signer';

export interface BitcoinAddresses {
  legacy: string;
  segwit: string;
  taproot: string;
}

export interface BitcoinAddressesByNetwork {
  mainnet: BitcoinAddresses;
  testnet: BitcoinAddresses;
}

const networks = {
  mainnet: { coin: 0, form: NETWORK },
  testnet: { coin: 1, form: TEST_NETWORK },
};

/** The three keys of a Bitcoin account: the first ones of BIP-44, BIP-84 and BIP-86. */
export function bitcoinKeys(seed: Uint8Array, network: keyof BitcoinAddressesByNetwork) {
  const root = HDKey.fromMasterSeed(seed);
  const first = (purpose: number) => root.derive(`m/${purpose}'/${networks[network].coin}'/0'/0/0`);
  return { legacy: first(44), segwit: first(84), taproot: first(86) };
}

function addressesOn(seed: Uint8Array, network: keyof BitcoinAddressesByNetwork): BitcoinAddresses {
  const { legacy, segwit, taproot } = bitcoinKeys(seed, network);
  const { form } = networks[network];
  return {
    legacy: p2pkh(legacy.publicKey!, form).address,
    segwit: p2wpkh(segwit.publicKey!, form).address,
    // Taproot keys leave out the byte for the sign.
    taproot: p2tr(taproot.publicKey!.slice(1), undefined, form).address,
  };
}

export function bitcoinAddresses(seed: Uint8Array): BitcoinAddressesByNetwork {
  return { mainnet: addressesOn(seed, 'mainnet'), testnet: addressesOn(seed, 'testnet') };
}

export function isAddressOn(network: keyof BitcoinAddressesByNetwork, text: string): boolean {
  try {
    return Boolean(Address(networks[network].form).decode(text));
  } catch {
    return false;
  }
}

export const isBitcoinRecipient = (text: string): boolean =>
  isAddressOn('mainnet', text) || isAddressOn('testnet', text);
