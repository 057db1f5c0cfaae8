import { getRandomIpfsGateway } from '@/base/ipfsGateways';
import { QUILLET_IPFS } from '@/base/nftServices';
import { isUrl } from './isUrl';

const between = (text: string, mark: string) => text.split(mark)[1] ?? '';

function contentPath(reference: string): string {
  if (reference.startsWith('/ipfs/')) return between(reference, '/ipfs/');
  if (!reference.includes('ipfs://')) return reference;
  return between(reference, reference.includes('ipfs://ipfs/') ? 'ipfs://ipfs/' : 'ipfs://');
}

/** Where to load what a link, an IPFS link or a bare content id refers to. A gateway ends in "/". */
export function baseParseIPFSUrl(reference: string | undefined, gateway?: string): string | undefined {
  if (!reference) return undefined;
  if (isUrl(reference) || reference.includes('http')) return reference;
  return (gateway || getRandomIpfsGateway()) + contentPath(reference);
}

export const qlParseIPFSUrl = (reference: string | undefined): string | undefined =>
  baseParseIPFSUrl(reference, QUILLET_IPFS);

export const parseIpfsLink = (link: string): string =>
  link.includes('ipfs://ipfs/') ? between(link, 'ipfs://ipfs/') : link;
