/*
 * Draws the token overview of the current account and connects its parts. The hooks deliver
 * balances by group and by single token, `sortByValue` turns both into ordered arrays, and
 * `TokensLayout` shows the groups while `TokenSearchModal` gets the single tokens. A press on a
 * row or on a search result ends in `openDetail`. The receive dialogs and the search are opened
 * through refs, the customization sheet through state held here. The same `isShowBalance` goes to
 * the rows and to the search, so both hide their figures together.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { SlidersHorizontalIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { Header } from '@/components/header/Header';
import { useGetConfirmationByScreen } from '@/components/remote-content/useGetConfirmationByScreen';
import { GradientBackgroundColorSet } from '@/components/screen-frame/GradientBackgroundColorSet';
import { ScreenContainer } from '@/components/screen-frame/ScreenContainer';
import { useAccountBalance } from '@/core/balances/useAccountBalance';
import { useTokenGroup } from '@/core/balances/useTokenGroup';
import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import type { RootStackParamList, TokensStackParamList } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { ReceiveDialogs, type ReceiveHandle } from '../receive/ReceiveDialogs';
import { CustomizationModal } from '../token-search/CustomizationModal';
import { TokenSearchModal } from '../token-search/TokenSearchModal';
import { LeftIconButton } from './LeftIconButton';
import { ListActions } from './ListActions';
import { getGroupItems, getSearchItems } from './sortByValue';
import { TokenGroupRow } from './TokenGroupRow';
import { TokenGroupsUpperBlock } from './TokenGroupsUpperBlock';
import { FIRST_ROWS, TokensLayout } from './TokensLayout';
import { useTransferActions } from './useTransferActions';

type Navigation = NativeStackNavigationProp<RootStackParamList & TokensStackParamList>;

/** What the current account holds, the most valuable first. */
export function TokenGroups() {
  const navigation = useNavigation<Navigation>();
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  // The group map has to come first, because `useAccountBalance` takes it to work out the
  // balances. The two sorted arrays decide which keys are looked up and how equal values are
  // ordered; a key without an entry in its balance map gets no row.
  const { tokenGroupMap, sortedTokenGroups, sortedTokenSlugs } = useTokenGroup(useGetChainSlugs());
  const { tokenGroupBalanceMap, tokenBalanceMap, totalBalanceInfo } = useAccountBalance(tokenGroupMap);
  const askFirst = useGetConfirmationByScreen('send-fund');
  // No `slug` is passed, so the transfer screens open without a chosen token. The check for a
  // read-only account runs before `askFirst`: such an account gets the toast and never sees the
  // confirmation.
  const transferActions = useTransferActions({ askFirst });
  const receive = useRef<ReceiveHandle>(null);
  // Empty until the modal has mounted, hence the `?.` at each use: a press that comes earlier does
  // nothing.
  const tokenSearchRef = useRef<ChooserHandle>(null);
  const [isCustomizing, setIsCustomizing] = useState(false);

  const { change, convertedValue, isUnknown } = totalBalanceInfo;
  // Every status other than 'decrease' counts as a rise, an unchanged value included. It picks
  // gradient 0 over gradient 1 here, and the plus sign and success colour in the upper block.
  const isPriceDecrease = change.status === 'decrease';
  const gradient = GradientBackgroundColorSet[isPriceDecrease ? 1 : 0];
  // The pressed row is drawn as such before the next screen takes the time.
  const openDetail = (slug: string) => requestAnimationFrame(() => navigation.navigate('TokenGroupsDetail', { slug }));

  return (
    <ScreenContainer gradientBackground={gradient}>
      <Header />
      <TokensLayout
        items={getGroupItems(tokenGroupBalanceMap, sortedTokenGroups)}
        renderItem={({ item, index }) => (
          <TokenGroupRow group={item} isLate={index >= FIRST_ROWS} isShowBalance={isShowBalance} onOpen={openDetail} />
        )}
        layoutHeader={
          <TokenGroupsUpperBlock
            totalValue={isUnknown ? undefined : convertedValue}
            totalChangeValue={change.value}
            totalChangePercent={change.percent}
            isPriceDecrease={isPriceDecrease}
            onOpenReceive={() => receive.current?.open()}
            {...transferActions}
          />
        }
        listActions={
          <ListActions
            onSearch={() => tokenSearchRef.current?.onOpenModal()}
            onCustomize={() => setIsCustomizing(true)}
          />
        }
        stickyBackground={gradient}
        layoutFooter={
          <LeftIconButton
            icon={SlidersHorizontalIcon}
            title={i18n.buttonTitles.manageTokens}
            style={styles.manageButton}
            onPress={() => navigation.navigate('CustomTokenSetting')}
          />
        }
      />
      <ReceiveDialogs ref={receive} />
      <TokenSearchModal
        items={getSearchItems(tokenBalanceMap, sortedTokenSlugs)}
        isShowBalance={isShowBalance}
        tokenSearchRef={tokenSearchRef}
        onSelectItem={({ slug }) => {
          // This only books the navigation for the next animation frame, so `closeModal` below
          // still runs before it. If `openDetail` ever navigates at once, the two calls have to
          // change places to keep that order.
          openDetail(slug);
          tokenSearchRef.current?.closeModal();
        }}
      />
      <CustomizationModal modalVisible={isCustomizing} setVisible={setIsCustomizing} />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  manageButton: { alignSelf: 'center' },
});
