/** Local entries for deposits and withdrawals, used until the partner lists them. */

import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { mayHaveArrived, SendTxError } from '@/features/sign/sending/sendTxError';
import { isSent, signedPayments } from '@/services/payments/signedPayments';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

const currentCard = () => requireCurrentCardId(getStore().getState(), 'sentNotes');

export interface SentNote {
  onTxSent: (txId: string) => void;
  onTxSentError: (error: Error) => void;
}

/** Stores an entry when a payment was sent, or may have been: a lost response doesn't mean that it failed. */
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

/** Removes the entries of payments that never reached the network. */
export function forgetWhatNeverCame(coinType: CoinType): void {
  const cardId = currentCard();
  const repository = getDelegationRepository();
  for (const row of repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType] })) {
    const { id, extra } = row;
    if (!id || !extra?.isUnclear) continue;
    const payment = signedPayments.find(id);
    if (!payment) repository.deleteDelegation(cardId, id);
    else if (isSent(payment))
      repository.saveDelegation(cardId, { ...row, extra: { ...extra, isUnclear: false } });
  }
}
