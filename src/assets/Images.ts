import avatarPlaceholder from './avatar-placeholder.png';
import circleRobot from './circle-robot.png';
import { ImageLogosMap } from './ImageLogosMap';
import { packagedPicture } from './packagedPicture';
import backgroundImg from './quillet-background-img.png';
import QuilletLogoGradient from './quillet-logo-gradient.png';
import squircleBorder from './squircleBorder.png';
import symbolBackground from './symbol-background.png';
import historyEmpty from './transaction-history-coming-soon.png';
import walletIcon from './wallet-icon.png';

/** Every entry of `ImageLogosMap`, and the pictures of whole screens, frames and placeholders. */
export const Images = {
  ...ImageLogosMap,
  QuilletLogoGradient: packagedPicture(QuilletLogoGradient),
  backgroundImg: packagedPicture(backgroundImg),
  historyEmpty: packagedPicture(historyEmpty),
  squircleBorder: packagedPicture(squircleBorder),
  avatarPlaceholder: packagedPicture(avatarPlaceholder),
  circleRobot: packagedPicture(circleRobot),
  walletIcon: packagedPicture(walletIcon),
  symbolBackground: packagedPicture(symbolBackground),
} as const;
