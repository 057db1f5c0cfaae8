import { deferredPicture } from './deferredPicture';

const loadLogo = async () => (await import('./pictures/Logo')).Logo;

/** The app's vector pictures: components that take a width, a height, a colour and a style. */
export const SVGImages = {
  Logo: deferredPicture(loadLogo, '100%'),
  QuilletStyled: deferredPicture(async () => (await import('./pictures/QuilletStyled')).QuilletStyled, 139, 23),
  CheckBoxIcon: deferredPicture(async () => (await import('./pictures/CheckBoxes')).CheckBoxIcon, 20),
  CheckBoxWithBorderIcon: deferredPicture(
    async () => (await import('./pictures/CheckBoxes')).CheckBoxWithBorderIcon,
    20,
  ),
  CheckBoxFilledIcon: deferredPicture(async () => (await import('./pictures/CheckBoxes')).CheckBoxFilledIcon, 20),
  NftIcon: deferredPicture(async () => (await import('./pictures/NftIcon')).NftIcon, 80),
  SignalIcon: deferredPicture(async () => (await import('./pictures/Signals')).SignalIcon, 18, 12),
  SignalSplashIcon: deferredPicture(async () => (await import('./pictures/Signals')).SignalSplashIcon, 20, 16),
  MenuBarLogo: deferredPicture(async () => (await import('./pictures/MenuBarLogo')).MenuBarLogo, 24),
  IcHalfSquare: deferredPicture(async () => (await import('./pictures/IcHalfSquare')).IcHalfSquare, 16),
  WalletConnect: deferredPicture(async () => (await import('./pictures/WalletConnect')).WalletConnect, 28),
  TwitterLogo: deferredPicture(async () => (await import('./pictures/TwitterLogo')).TwitterLogo, 16),
  QuilletCircleLogo: deferredPicture(async () => (await import('./pictures/QuilletCircleLogo')).QuilletCircleLogo, 24),
  Fingerprint: deferredPicture(async () => (await import('./pictures/Fingerprint')).Fingerprint, 21, 20),
  LogoGradient: deferredPicture(loadLogo, '100%'),
} as const;
