import { getChainAccess } from '@/services/nodes/chainAccess';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSent } from '@/services/payments/verdict';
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
  const isKnown = !payment || signedPayments.isLost(payment.txId);
  return isKnown || !!(await getChainAccess().findPayment(payment, cardId));
}

/**
 * The text and colour of an order's status. An unknown status is not shown. Providers say "in progress" before anybody has
 * paid, and "failed" whether or not somebody has: then, what this phone knows of its payment goes first. Without a record,
 * another phone has paid, or it was long ago.
 */
export function findShownStatus({ orderInfo }: ExchangeOrder): ShownStatus | undefined {
  const { status, txId } = orderInfo;
  const isInProgress = status === OrderStatus.InProgress;
  if (txId && (isInProgress || status === OrderStatus.Failed)) {
    if (signedPayments.isLost(txId)) return { ...ORDER_STATUS[OrderStatus.Failed], isUnpaid: true };
    const payment = signedPayments.find(txId);
    if (isInProgress && payment && !isSent(payment))
      return { textKey: 'tx_title_unclear', color: 'text3', isUnpaid: true };
  }
  return status && ORDER_STATUS[status];
}
