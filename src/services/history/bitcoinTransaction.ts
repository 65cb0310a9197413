import { ask } from '@/services/backend/call';
import { GqlErrors, requireData } from '@/services/backend/gqlErrors';
import { readAnswer } from '@/utils/schema';
import {
  type BitcoinTransactionDetail,
  knownTransactionAnswer,
  TX_DETAIL_QUERY,
  transactionDetailAnswer,
} from './historyQuery';

const NAME = 'fetchBitcoinTransaction';

/** One transaction with its inputs and outputs. `currency` is the backend's name of the coin. */
export function fetchBitcoinTransaction(currency: string, txId: string): Promise<BitcoinTransactionDetail> {
  const variables = { currency, txId };
  return ask({
    name: NAME,
    document: TX_DETAIL_QUERY,
    variables,
    pick(reply) {
      const detail = readAnswer(transactionDetailAnswer, requireData(reply), NAME).getTransactionDetail?.BTC;
      if (!detail) throw new Error(`${NAME} result not found. variables=${JSON.stringify(variables)}`);
      return detail;
    },
  });
}

/** Whether the network knows the transaction, mined or pending. */
export const isBitcoinTransactionKnown = (currency: string, txId: string): Promise<boolean> =>
  ask({
    name: 'isBitcoinTransactionKnown',
    document: TX_DETAIL_QUERY,
    variables: { currency, txId },
    pick(reply) {
      const { getTransactionDetail } = readAnswer(
        knownTransactionAnswer,
        requireData(reply),
        'isBitcoinTransactionKnown',
      );
      // An error without data means that the lookup failed, not that the transaction is unknown: treating it as unknown
      // could lead to a second payment.
      if (!getTransactionDetail?.BTC && reply.errors?.length) throw new GqlErrors(reply.errors);
      return !!getTransactionDetail?.BTC;
    },
  });
