import { useCallback, useEffect } from 'react';
import { TezosAPI } from '@/chains/tezos/tezosAPI';
import { CoinType } from '@/coins/coinType.table';
import { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { isRevealed, RevealedStatus, useDispatchRevealStatusChanged, useRevealStatus } from '@/state/address';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SECOND } from '@/utils/time';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';
import { Reminder } from './Reminder';

/** Whether the sender's public key is published on the chain. Until then, an address can't send anything. */
export function useCheckIsXtzRevealedUseCase({
  coinType,
  fromAddress,
}: {
  coinType: CoinType;
  fromAddress: string;
}) {
  const revealStatus = useRevealStatus(fromAddress);
  const changeRevealStatus = useDispatchRevealStatusChanged();
  const revealed = isRevealed(revealStatus);
  const isDone = !!revealed;
  useEffect(() => {
    if (coinType !== CoinType.XTZ || !fromAddress || isDone) return;
    TezosAPI.getAddressRevealStatus(fromAddress)
      .then(revealed =>
        changeRevealStatus({
          address: fromAddress,
          revealStatus: revealed ? RevealedStatus.HAS_REVEALED : RevealedStatus.NOT_REVEAL,
        }),
      )
      .catch(error =>
        console.log('useCheckIsRevealedUseCase.checkIsReveal >>> check XTZ reveal failed error = ', error),
      );
  }, [coinType, fromAddress, isDone, changeRevealStatus]);
  const hasRevealed = useCallback(
    () => changeRevealStatus({ address: fromAddress, revealStatus: RevealedStatus.HAS_REVEALED }),
    [fromAddress, changeRevealStatus],
  );
  return { revealStatus, isRevealed: revealed, hasRevealed };
}

/** The time until the next block: the network only accepts one operation per address and block. */
const SENT_DELAY_MS = 30 * SECOND;

/** The first transfer publishes the key. The form then stays open for the actual payment. */
export function XtzSendContainer() {
  const { t } = useTranslation();
  const { wallet, fromAddress } = useSendContext();
  const { revealStatus, isRevealed, hasRevealed } = useCheckIsXtzRevealedUseCase({
    coinType: wallet.coinType,
    fromAddress: fromAddress.address,
  });
  const wasRevealed = revealStatus === RevealedStatus.WAS_REVEALED;
  return (
    <WalletSendContainer
      isRevealed={isRevealed}
      toAddressReminderElement={
        isRevealed === false ? <Reminder>{t('sd_xtz_reminder_reveal')}</Reminder> : undefined
      }
      renderSendTransactionContainer={props => (
        <SendTransactionContainer
          {...props}
          sentTxDelayInMils={isRevealed ? SENT_DELAY_MS : undefined}
          onTxCompleted={() => {
            props.onTxCompleted(wasRevealed ? { skipPopToWallet: true } : undefined);
            if (wasRevealed) hasRevealed();
          }}
          onDataSignCanceled={error => {
            if (wasRevealed) hasRevealed();
            else props.onDataSignCanceled?.(error);
          }}
        />
      )}
    />
  );
}
