import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { searchAddresses } from '@/chains/addressSearch';
import { readMoreAddresses } from '@/chains/cardAddresses';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findCoinsToAskCardFor } from '@/services/wallets/addressesOnCard';
import { selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { space } from '@/ui/theme/scale';
import { useShowToast } from '@/ui/toast/useShowToast';
import { CardTypeMapper } from '@/utils/cardId';

const countAddresses = (cardId: string): number =>
  getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .reduce((count, { addresses }) => count + addresses.length, 0);

/** Another wallet may have been opened since: of that one, it would be wrong. */
const isOpen = (cardId: string): boolean => selectMainCardId(getStore().getState()) === cardId;

const isDone = (cardId: string): boolean =>
  !AddressSearches.isLooking(cardId) && !findCoinsToAskCardFor(cardId).length;

interface Props {
  cardId: string;
  /** Hides the notice but keeps the connection: its sheet may still be closing, or show an error. */
  isShown: boolean;
}

/** Offers to search for funds on addresses that only the card can derive. Each press takes a few seconds. */
export default function CardSearchNotice({ cardId, isShown }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { setLoading } = useRootLoadingView();
  const executeRef = useExecuteCardCommandsRef();
  const [isBusy, setIsBusy] = useState(false);

  const search = async () => {
    const before = countAddresses(cardId);
    setIsBusy(true);
    try {
      await executeRef.current(
        () => {
          // The spinner would cover the NFC sheet.
          if (!CardTypeMapper.isRoCard(cardId)) setLoading(true);
          // The spinner must not cover the question whether to try again.
          return readMoreAddresses(cardId).finally(() => setLoading(false));
        },
        { cardId, disconnectBleCardWhenDone: true },
      );
      await searchAddresses(cardId);
      if (isOpen(cardId) && isDone(cardId) && countAddresses(cardId) === before)
        showToast(t('wallet_toast_noMoreMoneyFound'));
    } catch (error) {
      // The connection has already shown the error.
      console.warn('CardSearchNotice >>>', error);
    } finally {
      setLoading(false);
      setIsBusy(false);
    }
  };

  return (
    <>
      {isShown && (
        <View style={styles.foot}>
          <NoticeStrip
            role="status"
            icon="search"
            text={t('wallet_con_des_addressesOnCard')}
            buttonText={t('wallet_btn_searchWithCard')}
            onPress={search}
            disabled={isBusy}
          />
        </View>
      )}
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
    </>
  );
}

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });
