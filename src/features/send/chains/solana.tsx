import { findChain } from '@/chains/chains';
import { findRecipientAccount } from '@/chains/solana/recipientAccount';
import type { RawData } from '@/chains/wallet/rawData';
import { isToken } from '@/coins/coinType';
import { selectCurrentCardType } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardType } from '@/utils/cardId';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';
import { Reminder } from './Reminder';

interface Recipient {
  isRevealed?: boolean;
  /** The recipient's account for this token. */
  tokenAddress?: string;
}

const UNKNOWN: Recipient = {};

/**
 * Whether the recipient has an account for the coin or token. Undefined if the address is invalid, and until
 * the node has responded.
 */
export function useCheckIsSolRevealedUseCase({
  rawData: { coinType, toAddress },
}: {
  rawData: Pick<RawData, 'coinType' | 'toAddress'>;
}): Recipient {
  const { data } = useAnswer(
    async (): Promise<Recipient> => {
      if (!findChain(coinType)?.isAddress(toAddress)) return UNKNOWN;
      const { revealed, tokenAccount } = await findRecipientAccount(coinType, toAddress);
      return { isRevealed: revealed, tokenAddress: tokenAccount };
    },
    [coinType, toAddress],
    { initialData: UNKNOWN },
  );
  return data;
}

/** Some cards only show the address of the recipient's token account, so the form shows it, too. */
export function SolSendContainer() {
  const { wallet, toAddress } = useSendContext();
  const { coinType } = wallet;
  const { isRevealed, tokenAddress } = useCheckIsSolRevealedUseCase({ rawData: { coinType, toAddress } });
  const isUvo = useTypedSelector(selectCurrentCardType) === CardType.UVO;
  return (
    <WalletSendContainer
      isRevealed={isRevealed}
      toAddressReminderElement={
        isUvo && isRevealed && tokenAddress && isToken(coinType) ? (
          <SolAddressReminder splTokenAccount={tokenAddress} />
        ) : undefined
      }
    />
  );
}

export function SolAddressReminder({ splTokenAccount }: { splTokenAccount: string }) {
  const { t } = useTranslation();
  return (
    <Reminder>{t('sd_sol_reminder_cardDisplay_tokenAccount_rn', { tokenAccount: splTokenAccount })}</Reminder>
  );
}
