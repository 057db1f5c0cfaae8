import type { QrRequest } from '@/core/signing/codes/readPayload';
import { i18n } from '@/i18n/i18n';

/** A bare hash may be that of a transaction. */
export const isMessage = (request: QrRequest): boolean =>
  request.type === 'message' && (request.isEthereumStructure || !request.isHash);

export const getRequestTitle = (request: QrRequest): string =>
  isMessage(request) ? i18n.title.signMessage : i18n.title.signTransaction;
