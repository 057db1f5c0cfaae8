import { browserName, RuntimeInfo } from './environment';
import * as services from './nftServices';
import { QLStorage } from './QLStorage';

export interface Gateway {
  provider: string;
  weight: number;
}

/** `protocol` is that of the page, absent where there is none. */
export function listGateways(browser: string, protocol: string | undefined): Gateway[] {
  const gateways: Gateway[] = [{ provider: services.CLOUDFLARE_PINATA_SERVER, weight: 10 }];

  if (browser.toLowerCase() === 'firefox') gateways.push({ provider: services.QUILLET_IPFS, weight: 5000 });
  if (!protocol?.startsWith('http')) {
    gateways.push(
      { provider: services.NFT_STORAGE_GATEWAY, weight: 50 },
      { provider: services.DWEB_LINK, weight: 5 },
      { provider: services.GATEWAY_IPFS_IO, weight: 5 },
    );
  } else if (protocol.startsWith('https')) {
    gateways.push(
      { provider: services.IPFS_FLEEK, weight: 4 },
      { provider: services.IPFS_GATEWAY_4EVERLAND, weight: 2 },
      { provider: services.IPFS_W3S_LINK, weight: 1 },
      { provider: services.CF_IPFS_GATEWAY, weight: 4 },
      { provider: services.PINATA_IPFS_GATEWAY, weight: 1 },
      { provider: services.IPFS_IO, weight: 5 },
    );
  }
  return gateways;
}

/** The gateway that `random` (0 to below 1) selects, each as likely as its weight says. */
export function pickGateway(gateways: Gateway[], random: number): string {
  const pool = gateways.flatMap(({ provider, weight }) => Array<string>(weight).fill(provider));
  return pool[Math.floor(random * pool.length)] ?? services.CLOUDFLARE_PINATA_SERVER;
}

const knownGateways = listGateways(QLStorage.instance.getItem('browserInfo') ?? browserName, RuntimeInfo.protocol);

export const getRandomIpfsGateway = (): string => pickGateway(knownGateways, Math.random());
