import { useEffect } from 'react';
import { TezosAPI } from '@/chains/tezos/tezosAPI';
import { XtzDataType } from '@/chains/tezos/xtzRawData';
import { CoinType } from '@/coins/coinType.table';
import { isRevealed, RevealedStatus, useDispatchRevealStatusChanged, useRevealStatus } from '@/state/address';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SECOND } from '@/utils/time';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';
import { Reminder } from './Reminder';

/**
 * Whether the sender's public key is published on the chain. Until then, an address can't send anything. Asked whenever
 * the form opens, because an address that was emptied loses its key.
 */
export function useCheckIsXtzRevealedUseCase({
  coinType,
  fromAddress,
}: {
  coinType: CoinType;
  fromAddress: string;
}): boolean | undefined {
  const revealStatus = useRevealStatus(fromAddress);
  const changeRevealStatus = useDispatchRevealStatusChanged();
  useEffect(() => {
    if (coinType !== CoinType.XTZ || !fromAddress) return;
    TezosAPI.getAddressRevealStatus(fromAddress)
      .then(revealed =>
        changeRevealStatus({
          address: fromAddress,
          revealStatus: revealed ? RevealedStatus.HAS_REVEALED : RevealedStatus.NOT_REVEAL,
        }),
      )
      // The fee's estimate says it, too.
      .catch(error =>
        console.log('useCheckIsRevealedUseCase.checkIsReveal >>> check XTZ reveal failed error = ', error),
      );
  }, [coinType, fromAddress, changeRevealStatus]);
  return isRevealed(revealStatus);
}

/** The time until the next block: the network only accepts one operation per address and block. */
const SENT_DELAY_MS = 30 * SECOND;

/** The first transfer publishes the key. The form then stays open for the actual payment. */
export function XtzSendContainer() {
  const { t } = useTranslation();
  const { wallet, fromAddress } = useSendContext();
  const isKnown = useCheckIsXtzRevealedUseCase({
    coinType: wallet.coinType,
    fromAddress: fromAddress.address,
  });
  return (
    <WalletSendContainer
      isRevealed={isKnown}
      toAddressReminderElement={
        isKnown === false ? <Reminder>{t('sd_xtz_reminder_reveal')}</Reminder> : undefined
      }
      pay={async (rawData, signAndSend) => {
        if (rawData.dataType !== XtzDataType.reveal)
          return signAndSend(rawData, { sentTxDelayInMils: SENT_DELAY_MS });
        await signAndSend(rawData, { completeCTA: t('btn_next') });
      }}
    />
  );
}
