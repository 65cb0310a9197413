/*
 * Finds out whether a TON recipient has a contract, and on UVO cards shows the recipient's address
 * in the format that fits the answer. The hook asks the node and writes the result to the shared
 * reveal status instead of returning it. The container gets it from there with the next render,
 * then passes it to the form and to getTonAddress.
 */
import { AddressValidator } from '@/chains/addressValidator';
import { getHttpProvider, isDeployed } from '@/chains/ton/tonHttpProvider';
import { getTonAddress, TonTxMapper } from '@/chains/ton/tonTxMapper';
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isRevealed, RevealedStatus, useDispatchRevealStatusChanged, useRevealStatus } from '@/state/address';
import { selectCurrentCardType, useCardIdV2 } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardType } from '@/utils/cardId';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';
import { Reminder } from './Reminder';

/** Whether the recipient has a contract. Tokens are always sent to an existing contract. */
export function useCheckIsTonRevealed({
  rawData: { coinType, toAddress },
}: {
  rawData: Pick<RawData, 'coinType' | 'toAddress'>;
}): { isRevealed: boolean | undefined } {
  const status = useRevealStatus(toAddress);
  const changeRevealStatus = useDispatchRevealStatusChanged();
  // Only a positive status ends the questions, since a contract can still be deployed to an
  // address without one. The validation keeps half-typed addresses away from the node.
  const mustAsk =
    getMainCoin(coinType) === CoinType.TON &&
    status !== RevealedStatus.HAS_REVEALED &&
    !!toAddress &&
    AddressValidator.validate(coinType, toAddress);
  const ask = async () => {
    console.log(`checkRevealedStatus >>> checkAddress=${toAddress}`);
    const hasContract = isDeployed(await getHttpProvider().getWalletInfo(toAddress));
    console.log(`checkRevealedStatus >>> revealed=${hasContract}`);
    const revealStatus = hasContract ? RevealedStatus.HAS_REVEALED : RevealedStatus.NOT_REVEAL;
    // Stored under the address that was asked about, so an answer that arrives after the recipient
    // was edited can't be taken for the new recipient's.
    changeRevealStatus({ address: toAddress, revealStatus });
  };
  // The return value isn't needed, as `ask` reports through the shared status. After a failure
  // that status stays as it was, so an unknown recipient remains unknown instead of counting as
  // one without a contract.
  useAnswer(() => (mustAsk ? ask() : undefined), [mustAsk, toAddress], {
    toError(error) {
      console.log('checkRevealedStatusEffect >>> check TON reveal failed error = ', error);
      return error;
    },
  });
  const isAlwaysThere = isToken(coinType) && TonTxMapper.IS_TOKEN_TRANSFER_BOUNCEABLE;
  return { isRevealed: isAlwaysThere || isRevealed(status) };
}

/** Each address has two formats. Cards show the one that is used for transfers. */
export function TonSendContainer() {
  const { wallet, toAddress } = useSendContext();
  const { coinType } = wallet;
  const revealed = useCheckIsTonRevealed({ rawData: { coinType, toAddress } }).isRevealed;
  const cardId = useCardIdV2();
  const isUvo = useTypedSelector(selectCurrentCardType) === CardType.UVO;
  // `revealed` may be false here but not undefined: either answer decides the address format,
  // while without one the reminder could show the wrong format.
  const isKnown =
    isUvo && revealed !== undefined && !!toAddress && AddressValidator.validate(coinType, toAddress, cardId);
  return (
    <WalletSendContainer
      isRevealed={revealed}
      toAddressReminderElement={
        isKnown ? <TonAddressReminder displayAddress={getTonAddress(toAddress, revealed)} /> : undefined
      }
    />
  );
}

export function TonAddressReminder({ displayAddress }: { displayAddress: string }) {
  const { t } = useTranslation();
  return <Reminder>{t('sd_ton_reminder_cardDisplay', { address: displayAddress })}</Reminder>;
}
