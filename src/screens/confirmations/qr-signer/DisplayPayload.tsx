import { hexToBytes } from '@noble/hashes/utils.js';
import { QrPayload, type QrPayloadProps } from '@/components/qr-payload/QrPayload';
import { ETHEREUM_ACTION, SUBSTRATE_ACTION } from '@/core/signing/codes/format';
import { createEvmSignPayload, createSignPayload } from '@/core/signing/codes/writePayload';

export interface DisplayPayloadProps extends Pick<QrPayloadProps, 'size' | 'style'> {
  address: string;
  isEthereum: boolean;
  isMessage: boolean;
  /** The payload is the hash of what is signed. */
  isHash?: boolean;
  /** The bytes to be signed as "0x" hex. */
  hashPayload: string;
  /** Of the network; not needed for EVM accounts. */
  genesisHash?: string;
}

function chooseAction({ isEthereum, isMessage, isHash }: DisplayPayloadProps): number {
  if (isEthereum) {
    if (!isMessage) return ETHEREUM_ACTION.SIGN_TRANSACTION;
    return isHash ? ETHEREUM_ACTION.SIGN_HASH : ETHEREUM_ACTION.SIGN_MESSAGE;
  }
  if (isMessage) return SUBSTRATE_ACTION.SIGN_MSG;
  return isHash ? SUBSTRATE_ACTION.SIGN_HASH : SUBSTRATE_ACTION.SIGN_IMMORTAL;
}

/** What a cold device is asked to sign, as its camera reads it. */
export function DisplayPayload(props: DisplayPayloadProps) {
  const { address, isEthereum, hashPayload, genesisHash = '', size, style } = props;
  if (!address) return null;
  const action = chooseAction(props);
  const bytes = hexToBytes(hashPayload.replace(/^0x/, ''));
  const value = isEthereum
    ? createEvmSignPayload(address, action, bytes)
    : createSignPayload(address, action, bytes, genesisHash);
  return <QrPayload value={value} size={size} style={style} />;
}

export const EvmQr = (props: Pick<DisplayPayloadProps, 'address' | 'hashPayload' | 'isMessage'>) => (
  <DisplayPayload {...props} isEthereum />
);

export const SubstrateQr = (
  props: Pick<DisplayPayloadProps, 'address' | 'hashPayload' | 'isMessage' | 'genesisHash'>,
) => <DisplayPayload {...props} isEthereum={false} />;
