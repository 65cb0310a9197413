/*
 * Tells whether a payment that is still pending has been dropped or replaced. The entry has to be
 * pending, its signed payment still open and more than a day old; only then is the chain access
 * asked. The answer is turned into the key of a text, and whatever gives no reason for a notice
 * becomes undefined.
 */
import { isEvm } from '@/coins/coinType';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { ageOf } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { useCardIdV2 } from '@/state/currentCard';
import { useAnswer } from '@/ui/hooks/useAnswer';
import type { TextKey } from '@/ui/i18n/translations';
import { DAY } from '@/utils/time';
import { statusOf, UiHistoryTransactionStatus } from '../historyItem';

/**
 * On EVM and UTXO chains, payments never expire: one that nodes have dropped is pending for good, until its nonce or its coins are
 * used.
 */
export function useDroppedText(entity: HistoryEntity): TextKey | undefined {
  const isPending = statusOf(entity) === UiHistoryTransactionStatus.Pending;
  const payment = isPending ? signedPayments.findOpen(entity.txId) : undefined;
  // Payments that list the coins they spend are covered by this, whatever their chain.
  const isLasting = isEvm(entity.coinType) || !!payment?.spends;
  const asked = payment && isLasting && ageOf(payment) > DAY ? payment : undefined;
  const cardId = useCardIdV2() ?? '';
  // Without a payment to ask about, this ends without a request. A missing answer is thrown, so
  // that it counts as a failure and not as a result. The txId is the dependency, so the same
  // payment in a new object isn't asked about again.
  const { data: is } = useAnswer(async () => {
    const answer = asked && (await getChainAccess().findPayment(asked, cardId));
    if (asked && !answer) throw new Error('useDroppedText >>> no answer');
    return answer;
  }, [asked?.txId]);
  // Checked before the answer is read, so an earlier answer can't outlast the question.
  if (!asked) return undefined;
  if (is === 'replaced') return 'history_des_replaceable';
  return is === 'open' || is === 'beside' ? 'history_des_dropped' : undefined;
}
