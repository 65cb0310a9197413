import { getDefaultCoinTypes } from '@/chains/recoverWallets';
import { isSameCoinType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { MissingCoin } from '@/features/coinRecovery/MissingCoin';
import { useRootNavigation } from '@/features/navigation/hooks';
import { NoCoinFound } from '@/features/selectCoin/CoinListView';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { LiveView } from '@/ui/status/Live';
import { getDisplayItems } from './displayItems';
import { TokenHint } from './TokenHint';
import { type UiAddCoinItem, useUiCoinItems } from './useUiCoinItems';

const NONE: readonly CoinType[] = [];

/** For a search that finds no coin in the wallet: what can be added for it. Not hidden ones, which it has. */
export function MissingCoins({ searchText }: { searchText: string }) {
  const navigation = useRootNavigation();
  const cardId = useCardIdV2() ?? '';
  const all = useUiCoinItems(NONE, searchText);
  const found = getDisplayItems(all, { searchText });
  const wallets = useCurrentWalletsByFilter({});
  const isOwn = (item: UiAddCoinItem) =>
    wallets.some(own => !own.lacksAddresses && isSameCoinType(own.coinType, item.coinType));
  const searched = searchText.trim().toLowerCase();
  const named = found.filter(
    ({ coinType, coinName, coinSymbol, chainLabel, searchKeywords }) =>
      !isToken(coinType) &&
      [coinName, coinSymbol, chainLabel, searchKeywords.split('\n')[0]].some(
        name => name?.toLowerCase() === searched,
      ),
  );
  const meant = named.length ? named : found;
  const possible = meant.filter(({ itemStatus }) => itemStatus !== Status.CannotSelect_UvoOnly);
  // Several coins are called BTC or ETH: the one that new wallets have is meant, or else the first.
  const defaults = getDefaultCoinTypes(cardId);
  const first = possible.find(({ coinType }) => defaults.includes(coinType)) ?? possible[0];
  // On another network, the wallet may have it.
  const isElsewhere = all.some(item => isOwn(item) && item.coinSymbol === first?.coinSymbol);
  const openList = () => navigation.navigate('ADD_COIN_TOKENS', { searchText });
  const choice = { symbol: isElsewhere ? undefined : first?.coinSymbol, onPress: openList };
  return (
    <>
      {!first || meant.some(isOwn) ? (
        <NoCoinFound />
      ) : (
        <LiveView role="status">
          <MissingCoin coinType={first.coinType} {...(!named.length && choice)} />
        </LiveView>
      )}
      <TokenHint onPress={openList} />
    </>
  );
}
