import { cutLongText } from '@/base/cutLongText';
import { readMessage } from '@/base/messageText';
import { siteLimits } from '@/base/siteLimits';
import { MetaInfo } from '@/components/rows/MetaInfo';
import type { EvmSignatureMethod, EvmSignatureRequest } from '@/core/messages/records/confirmations';
import { i18n } from '@/i18n/i18n';
import { cutBranches } from './cutBranches';
import { TypedDataTree } from './TypedDataTree';

const methodNames: Record<EvmSignatureMethod, string> = {
  eth_sign: 'ETH Sign',
  personal_sign: 'Personal Sign',
  eth_signTypedData: 'Sign Typed Data',
  eth_signTypedData_v1: 'Sign Typed Data V1',
  eth_signTypedData_v3: 'Sign Typed Data V3',
  eth_signTypedData_v4: 'Sign Typed Data V4',
};

/** All of a message that an EVM account is to sign. */
export function EvmMessageDetail({ payload }: { payload: EvmSignatureRequest }) {
  const methodName = methodNames[payload.type];
  return (
    <MetaInfo>
      {!!methodName && <MetaInfo.DisplayType label={i18n.common.signMethod} typeName={methodName} />}
      <Message message={payload.payload} />
    </MetaInfo>
  );
}

function Message({ message }: { message: EvmSignatureRequest['payload'] }) {
  if (typeof message === 'string')
    return <MetaInfo.Data label={i18n.common.message}>{cutLongText(readMessage(message))}</MetaInfo.Data>;
  if (Array.isArray(message))
    return (
      <MetaInfo.Data label={i18n.common.rawData}>
        {(cutBranches(message.map(({ value }) => value)) as unknown[]).map((value, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- two values may share a name
          <MetaInfo.Default
            key={index}
            label={index < siteLimits.drawn.entries ? cutLongText(message[index]?.name ?? '') : ''}
            labelAlign="top"
          >
            <TypedDataTree value={value} />
          </MetaInfo.Default>
        ))}
      </MetaInfo.Data>
    );
  const { message: content } = message;
  return (
    <MetaInfo.Data label={i18n.common.rawData}>
      <TypedDataTree value={cutBranches({ message: content })} />
    </MetaInfo.Data>
  );
}
