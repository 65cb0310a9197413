/** Rows for what was sent to a partner, or is on its way back, until the partner shows it. */
import { signedPayments } from '@/chains/wallet/signedPayments';
import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { mayHaveArrived, SendTxError } from '@/features/sign/sending/sendTxError';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** Marks a deposit: it counts from the moment that the balance lacks it, until the partner shows it. */
export const DEPOSIT_NOTE = { direction: GauntletUsdcRefundDirection.Deposit, isOwed: true } as const;

const currentCard = () => requireCurrentCardId(getStore().getState(), 'sentNotes');

export interface SentNote {
  onTxSent: (txId: string) => void;
  onTxSentError: (error: Error) => void;
}

/** Writes a row when a payment was sent, or may have been: a lost answer doesn't mean that it failed. */
export function noteSent(toRow: (txId: string) => UserDelegation): SentNote {
  const cardId = currentCard();
  const repository = getDelegationRepository();
  const save = (txId: string, isUnclear: boolean) => {
    const row = toRow(txId);
    repository.saveDelegation(cardId, { ...row, extra: { ...row.extra, isUnclear } });
  };
  return {
    onTxSent: txId => save(txId, false),
    onTxSentError(error) {
      if (!(error instanceof SendTxError) || !error.txId) return;
      if (mayHaveArrived(error)) save(error.txId, true);
      else repository.deleteDelegation(cardId, error.txId);
    },
  };
}

/** The wallet forgets a payment that its network never got. What was noted of it goes, too. */
export function forgetWhatNeverCame(coinType: CoinType): void {
  const cardId = currentCard();
  const repository = getDelegationRepository();
  for (const row of repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType] })) {
    const { id, extra } = row;
    if (!id || !extra?.isUnclear) continue;
    const payment = signedPayments.find(id);
    if (!payment) repository.deleteDelegation(cardId, id);
    else if (payment.sentAt)
      repository.saveDelegation(cardId, { ...row, extra: { ...extra, isUnclear: false } });
  }
}
