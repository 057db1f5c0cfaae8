/*
 * Shows the tokens of one group, or a single token, with the total value and the actions above
 * them and banners below. The slug from the route picks the tokens out of the computed balances,
 * and the same slug narrows the transfer actions, the receive dialogs and the banners. Pressing a
 * row stores that token and opens the detail modal, which looks its amounts up in the same
 * balances.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Header } from '@/components/header/Header';
import { GradientBackgroundColorSet } from '@/components/screen-frame/GradientBackgroundColorSet';
import { ScreenContainer } from '@/components/screen-frame/ScreenContainer';
import { useAccountBalance } from '@/core/balances/useAccountBalance';
import { useTokenGroup } from '@/core/balances/useTokenGroup';
import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import type { TokensStackParamList } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { ColorMap } from '@/theme/colorMap';
import { ReceiveDialogs, type ReceiveHandle } from '../receive/ReceiveDialogs';
import { TokensLayout } from '../token-list/TokensLayout';
import { useTransferActions } from '../token-list/useTransferActions';
import { itemWrapperStyle } from '../token-rows/itemWrapperStyle';
import { TokenBalanceItem } from '../token-rows/TokenBalanceItem';
import { TokenBanners } from './TokenBanners';
import { type CurrentTokenInfo, TokenDetailModal } from './TokenDetailModal';
import { getGroupSymbol, getGroupTokens, getGroupValue } from './tokenGroupDetail';
import { TokenGroupsDetailUpperBlock } from './TokenGroupsDetailUpperBlock';

type TokenGroupsDetailProps = NativeStackScreenProps<TokensStackParamList, 'TokenGroupsDetail'>;

/** What the current account holds of one token group, or of one token. */
export function TokenGroupsDetail({ route, navigation }: TokenGroupsDetailProps) {
  // May name a group or a single token. The helpers of tokenGroupDetail try the group first and
  // then fall back to the token.
  const slug = route.params?.slug ?? '';
  const { assetRegistry, multiChainAssetMap } = useAppSelector((state) => state.assetRegistry);
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  // At once: lazy balances would first be computed for no tokens, and the list would show empty for a moment.
  const { tokenGroupMap } = useTokenGroup(useGetChainSlugs());
  // One result feeds the rows, the figure in the head and the modal, so the three cannot disagree
  // about a balance.
  const accountBalance = useAccountBalance(tokenGroupMap, true);
  // The dialogs are opened through this handle and not by a prop. Until they are mounted the
  // handle is null, and the optional call then does nothing.
  const receive = useRef<ReceiveHandle>(null);
  const transferActions = useTransferActions({ slug });
  // Kept apart from the visibility, so closing the modal leaves the last token in place and its
  // content does not go blank on the way out.
  const [currentTokenInfo, setCurrentTokenInfo] = useState<CurrentTokenInfo>();
  const [isDetailVisible, setIsDetailVisible] = useState(false);

  // The pressed token's slug is renamed because the screen's own slug is in scope and may name the
  // whole group. Only slug and symbol are copied, since a stored balance would go stale while the
  // modal is open. React batches the two updates, so the modal does not open with the previous
  // token.
  const openDetail = ({ slug: tokenSlug, symbol }: CurrentTokenInfo) => {
    setCurrentTokenInfo({ slug: tokenSlug, symbol });
    setIsDetailVisible(true);
  };
  // The modal and the receive dialogs stand beside the list and not inside a row, so one instance
  // of each serves all the tokens.
  return (
    <ScreenContainer gradientBackground={GradientBackgroundColorSet[2]}>
      <Header />
      <TokensLayout
        loading={accountBalance.isComputing}
        items={getGroupTokens(slug, tokenGroupMap, accountBalance)}
        renderItem={({ item }) => (
          <View style={styles.item}>
            <TokenBalanceItem {...item} isShowBalance={isShowBalance} onPress={() => openDetail(item)} />
          </View>
        )}
        layoutHeader={
          <TokenGroupsDetailUpperBlock
            onClickBack={() => navigation.goBack()}
            groupSymbol={getGroupSymbol(slug, multiChainAssetMap, assetRegistry)}
            balanceValue={getGroupValue(slug, accountBalance)}
            onOpenReceive={() => receive.current?.open()}
            {...transferActions}
          />
        }
        layoutFooter={<TokenBanners slug={slug} />}
      />
      <TokenDetailModal
        modalVisible={isDetailVisible}
        setVisible={setIsDetailVisible}
        currentTokenInfo={currentTokenInfo}
        tokenBalanceMap={accountBalance.tokenBalanceMap}
      />
      <ReceiveDialogs ref={receive} tokenGroupSlug={slug} />
    </ScreenContainer>
  );
}

/**
 * The colour follows the spread so that it wins over a background in the shared style.
 */
const styles = StyleSheet.create({
  item: { ...itemWrapperStyle, backgroundColor: ColorMap.backgroundSecondary },
});
