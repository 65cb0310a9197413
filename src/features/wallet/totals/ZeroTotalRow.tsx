import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { useCardById } from '@/database/cards/cardHooks';
import { useLiveQuery } from '@/database/liveQuery';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { listsOnlySent } from '@/services/history/settlePending';
import { fetchVisibleTxs, visibleTxs } from '@/services/history/visibleHistory';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { findCoinsToAskCardFor } from '@/services/wallets/addressesOnCard';
import { useEmptiedCopies } from '@/services/wallets/emptiedCopies';
import { useIsOnlyCopy } from '@/services/wallets/onlyCopy';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { useIsVisibleAsset } from '@/state/wallet';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';
import { useTask } from '@/utils/hooks/useTask';
import { runAfterNextFrame } from '@/utils/interactions';
import { RECEIVE, useTransfer } from '../actions/TransferActionSheets';
import { CHANGE_ROW_HEIGHT } from './AssetChangeSummaryRow';

/** Hidden coins aren't in the history, and of some others, nobody knows what they have received. */
const mayHaveHeld = ({ enabled, coinType, addresses }: WalletEntity): boolean =>
  !enabled ||
  isDeprecatedCoin(coinType) ||
  listsOnlySent(coinType) ||
  addresses.some(({ balance }) => readDecimal(balance)?.gt(0));

const isNewSeed = (cardId: string): boolean => AddressSearches.read(cardId).isNewSeed === true;

/**
 * Whether the wallet has ever held anything. A phrase from elsewhere may, in coins that aren't added here. Undefined until all
 * of the wallet's payments were asked for.
 */
function useHasHeld(cardId: string): boolean | undefined {
  const isNew = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(() => isNewSeed(cardId), [cardId]),
  );
  const wallets = useCurrentWalletsByFilter({});
  const stakes = useCurrentUserDelegations({});
  const filter = { cardId, coinTypes: [], includeHiddenAddress: true };
  const payments = useLiveQuery(visibleTxs, { ...filter, limit: 1 });
  const hasHeld = !wallets.length || !!stakes.length || !!payments.length || wallets.some(mayHaveHeld);
  const question = hasHeld ? undefined : [cardId, ...wallets.map(({ coinType }) => coinType)].join();
  const { data, error, fetch } = useTask(() => fetchVisibleTxs(filter).then(() => question));
  // Also when the user comes back, and for any phrase: another phone may have received something meanwhile, perhaps at an
  // address that isn't known here.
  useInSightEffect(() => runAfterNextFrame(fetch), question);
  useRetryInSight(error, fetch);
  return !isNew || hasHeld || (data === question ? false : undefined);
}

/** What a restored wallet has on further addresses isn't in the total yet. */
const isSearching = (cardId: string): boolean =>
  AddressSearches.isLooking(cardId) || findCoinsToAskCardFor(cardId).length > 0;

/**
 * Below a total of zero. Says that the wallet is ready if it has never held anything, and else shows the change. Nothing
 * until that is certain.
 */
export default function ZeroTotalRow({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const cardId = useCardIdV2() ?? '';
  const hasHeld = useHasHeld(cardId);
  const isIncomplete = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(() => isSearching(cardId), [cardId]),
  );
  // Their owners have to do something else first.
  const { lostPairing, accountDigest20 } = useCardById(cardId) ?? {};
  const hasEmptiedCopies = useEmptiedCopies(accountDigest20).length > 0;
  const mayBeOnlyCopy = useIsOnlyCopy(cardId) || hasEmptiedCopies;
  const isVisibleAsset = useIsVisibleAsset();
  const receive = useTransfer(RECEIVE);
  if (hasHeld || mayBeOnlyCopy || lostPairing || !isVisibleAsset) return children;
  if (hasHeld === undefined || isIncomplete) return null;
  return (
    <View style={styles.row}>
      <Text variant="support" color="text2" style={styles.fill}>
        {t('wallet_con_ready')}
      </Text>
      <Touchable hitSlop={AppStyles.hitSlop} onPress={receive}>
        <Text variant="supportStrong" color="highlight">
          {t('wallet_btn_receive')}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: CHANGE_ROW_HEIGHT },
  fill: { flex: 1 },
});
