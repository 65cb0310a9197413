/*
 * Tells the user that more addresses are being searched for funds, and offers the card's own
 * search once the phone's part is over. Both notices follow one stored entry per card, read
 * through AddressSearches. An effect searches whenever loading ends and repeats with growing
 * pauses while the entry says that the search goes on. When it has ended and some coins still need
 * the card, the separately loaded CardSearchNotice takes over.
 */
import { memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCardById } from '@/database/cards/cardHooks';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { findCoinsToAskCardFor } from '@/services/wallets/addressesOnCard';
import { useMainCardId } from '@/state/currentCard';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { latePart } from '@/ui/late/latePart';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { space } from '@/ui/theme/scale';
import { CardTypeMapper } from '@/utils/cardId';
import { SECOND } from '@/utils/time';

const CardSearchNotice = latePart(async () => (await import('./CardSearchNotice')).default);

/** Shorter searches show no notice. */
const SHOWN_AFTER_MS = SECOND;
/** Doubled after each attempt. The wallet's own refresh also searches again. */
const RETRY_MS = 30 * SECOND;

async function search(cardId: string): Promise<void> {
  // Nothing due means that the search module isn't even loaded.
  if (!AddressSearches.findDue(cardId).length) return;
  try {
    const { searchAddresses } = await import('@/chains/addressSearch');
    await searchAddresses(cardId);
  } catch (error) {
    // The error ends here, so the caller goes on to plan its next attempt.
    console.warn('AddressSearchNotice >>> not searched', error);
  }
}

/** After each refresh, searches for funds on further addresses of a restored wallet. */
function useAddressSearch(cardId: string, isLoading: boolean): boolean {
  const isLooking = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(() => AddressSearches.isLooking(cardId), [cardId]),
  );
  // Not returned: its change from false to true restarts the effect below.
  const isDue = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(() => AddressSearches.findDue(cardId).length > 0, [cardId]),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new coin, or what another phone has paid, starts a new search
  useEffect(() => {
    if (isLoading) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    // The first attempt starts at once, the second 30 seconds after it ends, then the pauses are
    // 60, 120 and so on, because each timer hands twice its own pause to the next run.
    const run = async (pause: number) => {
      await search(cardId);
      if (!isOver && AddressSearches.isLooking(cardId)) timer = setTimeout(run, pause, 2 * pause);
    };
    void run(RETRY_MS);
    return () => {
      // An attempt may still be awaited here, with no timer to clear yet. The flag stops it from
      // setting one afterwards.
      isOver = true;
      clearTimeout(timer);
    };
  }, [cardId, isLoading, isLooking, isDue]);
  return isLooking;
}

/** Says that there may be more funds than shown, until the search has finished. */
export const AddressSearchNotice = memo(function AddressSearchNotice({ isLoading }: { isLoading: boolean }) {
  // Without a card this is '', which equals the initial offeredCardId. Hence the check of cardId
  // before the card notice is drawn.
  const cardId = useMainCardId() ?? '';
  const isLooking = useAddressSearch(cardId, isLoading);
  const needsCard = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(() => findCoinsToAskCardFor(cardId).length > 0, [cardId]),
  );
  // Then the search waits until the phone's wallet is restored.
  const lacksPhrase = useCardById(cardId)?.lostPairing === true && CardTypeMapper.isHotWallet(cardId);
  const isOffered = needsCard && !isLooking;
  const [offeredCardId, setOfferedCardId] = useState('');
  // Remembers the offer while rendering, so that CardSearchNotice stays mounted when isOffered
  // turns false again: its card connection may still be in use.
  if (isOffered && offeredCardId !== cardId) setOfferedCardId(cardId);
  return (
    <>
      {isLooking && !lacksPhrase && <LookingStrip />}
      {!!cardId && offeredCardId === cardId && (
        <CardSearchNotice key={cardId} cardId={cardId} isShown={isOffered} />
      )}
    </>
  );
});

function LookingStrip() {
  const { t } = useTranslation();
  const isLate = useIsLongerThan(SHOWN_AFTER_MS, true);
  if (!isLate) return null;
  return (
    <View style={styles.foot}>
      <NoticeStrip role="status" icon="search" text={t('wallet_con_des_lookingForAddresses')} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });
