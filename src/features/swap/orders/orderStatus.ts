import type { CoinType } from '@/coins/coinType.table';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { isSent, type SignedPayment, signedPayments } from '@/services/payments/signedPayments';
import { type ExchangeOrder, OrderStatus } from '@/state/exchangeOrder';
import type { TextKey } from '@/ui/i18n/translations';
import type { SolidColorRole } from '@/ui/theme/useColors';

interface ShownStatus {
  textKey: TextKey;
  color: SolidColorRole;
  /** As far as this phone knows, nothing was paid. */
  isUnpaid?: boolean;
}

const ORDER_STATUS: Readonly<Record<OrderStatus, ShownStatus>> = {
  [OrderStatus.InProgress]: { textKey: 'cmm_inProgress', color: 'text3' },
  [OrderStatus.Completed]: { textKey: 'cmm_completed', color: 'success' },
  [OrderStatus.Failed]: { textKey: 'cmm_failed', color: 'text3' },
  [OrderStatus.Pending]: { textKey: 'cmm_transactionPending', color: 'error' },
};

/**
 * Asks the chain what became of an order's payment: the application may have ended before it was in a block. Resolves to false
 * if the chain doesn't say.
 */
export async function askForPayment(
  { orderInfo: { txId, status } }: ExchangeOrder,
  cardId: string,
): Promise<boolean> {
  const payment = txId && status !== OrderStatus.Completed ? signedPayments.find(txId) : undefined;
  return !payment || !!payment.hasFailed || !!(await getChainAccess().findPayment(payment, cardId));
}

/** What the history says of a payment once it is in a block, or can't be any more. */
function findSettled(paid: CoinType, { mainCoinType, fromAddress, txId }: SignedPayment) {
  // The backend may have another name for a coin, such as Bitcoin.
  const wallets = [paid, mainCoinType].map(coinType => ({ coinType, addresses: [fromAddress] }));
  return getTransactionRepository().queryTxsByFilter({ wallets, isPending: false, txId, limit: 1 })[0];
}

/**
 * The text and colour of an order's status. An unknown status is not shown. Providers say "in progress" before anybody has
 * paid, and "failed" whether or not somebody has: then, what this phone knows of its payment goes first. Without a record,
 * another phone has paid, or it was long ago.
 */
export function findShownStatus({ fromCurrency, orderInfo }: ExchangeOrder): ShownStatus | undefined {
  const { status, txId } = orderInfo;
  const isInProgress = status === OrderStatus.InProgress;
  if (txId && (isInProgress || status === OrderStatus.Failed)) {
    const payment = signedPayments.find(txId);
    const settled = payment && findSettled(fromCurrency.coinType, payment);
    // A token's history doesn't have calls that have failed.
    const isLost = signedPayments.isGone(txId) || signedPayments.isReplaced(txId);
    if (payment ? payment.hasFailed || settled?.errorMessage : isLost)
      return { ...ORDER_STATUS[OrderStatus.Failed], isUnpaid: true };
    if (isInProgress && payment && !settled && !isSent(payment))
      return { textKey: 'tx_title_unclear', color: 'text3', isUnpaid: true };
  }
  return status && ORDER_STATUS[status];
}
