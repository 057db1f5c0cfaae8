import quillet from './logo/00.quillet.png';
import keystone from './logo/202.keystone.png';
import qrCode from './logo/203.__qr_code__.png';
import parity from './logo/207.vault.png';
import banxa from './logo/banxa.png';
import chainflip from './logo/chainflip-mainnet.png';
import coinbase from './logo/coinbase.png';
import currencyBrl from './logo/CurrencyBRL.png';
import currencyCny from './logo/CurrencyCNY.png';
import currencyHkd from './logo/CurrencyHKD.png';
import currencyVnd from './logo/CurrencyVND.png';
import defaultLogo from './logo/default.png';
import hydradx from './logo/hydradx.png';
import moonpay from './logo/moonpay.png';
import onramper from './logo/onramper.png';
import stellaswap from './logo/stellaswap.png';
import transak from './logo/transak.png';
import { packagedPicture } from './packagedPicture';

/**
 * The logos that are picture files. This table draws nothing and needs no component library,
 * so the store can read its default logos here.
 */
export const packagedLogos = {
  parity: packagedPicture(parity),
  keystone: packagedPicture(keystone),
  quillet: packagedPicture(quillet),
  __qr_code__: packagedPicture(qrCode),
  transak: packagedPicture(transak),
  moonpay: packagedPicture(moonpay),
  onramper: packagedPicture(onramper),
  default: packagedPicture(defaultLogo),
  banxa: packagedPicture(banxa),
  coinbase: packagedPicture(coinbase),
  stellaswap: packagedPicture(stellaswap),
  chain_flip_mainnet: packagedPicture(chainflip),
  chain_flip_testnet: packagedPicture(chainflip),
  hydradx_mainnet: packagedPicture(hydradx),
  hydradx_testnet: packagedPicture(hydradx),
  currency_brl: packagedPicture(currencyBrl),
  currency_cny: packagedPicture(currencyCny),
  currency_hkd: packagedPicture(currencyHkd),
  currency_vnd: packagedPicture(currencyVnd),
} as const;
