import { Fragment } from 'react';
import type { ParsedSubstrateTransaction } from '@/core/messages/records/qrSigner';
import { i18n } from '@/i18n/i18n';
import { DetailGroup, DetailItem, DetailRow } from './DetailGroup';

export interface SubstrateTransactionDetailProps {
  transaction: ParsedSubstrateTransaction;
  rawPayload: string;
  signedData: string;
}

export function SubstrateTransactionDetail({ transaction, rawPayload, signedData }: SubstrateTransactionDetailProps) {
  const { era, nonce, tip, method } = transaction;
  const { signingAction } = i18n;
  return (
    <>
      <DetailGroup title={signingAction.basic}>
        <DetailItem label={signingAction.method} value={rawPayload} />
        {typeof era === 'string' ? (
          <DetailItem label={signingAction.era} value={era} />
        ) : (
          <DetailRow>
            <DetailItem isHalf label={signingAction.phase} value={era.phase} />
            <DetailItem isHalf label={signingAction.period} value={era.period} />
          </DetailRow>
        )}
        <DetailRow>
          <DetailItem isHalf label={signingAction.nonce} value={nonce} />
          <DetailItem isHalf label={signingAction.tip} value={tip} />
        </DetailRow>
        <DetailItem label={signingAction.signature} value={signedData} />
      </DetailGroup>
      {typeof method !== 'string' && method.length > 0 && (
        <DetailGroup title={signingAction.detail}>
          {method.map(({ methodName, args }, index) => (
            // oxlint-disable-next-line react/no-array-index-key -- a batch may hold the same call twice
            <Fragment key={index}>
              <DetailItem label={signingAction.method} value={methodName} />
              {args.map(({ argName, argValue }) => (
                <DetailItem
                  key={argName}
                  label={argName}
                  value={typeof argValue === 'string' ? argValue : argValue.join(', ')}
                />
              ))}
            </Fragment>
          ))}
        </DetailGroup>
      )}
    </>
  );
}
