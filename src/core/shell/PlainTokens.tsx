import { Header } from '@/components/header/Header';
import { ScreenContainer } from '@/components/screen-containers/ScreenContainer';
import { PlainScreen } from './PlainScreen';

/** Stands for the token list: its header is the way to the accounts. */
export const PlainTokens = () => (
  <ScreenContainer>
    <Header />
    <PlainScreen />
  </ScreenContainer>
);
