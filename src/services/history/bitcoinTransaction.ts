import { ask } from '@/services/backend/call';
import { requireData } from '@/services/backend/gqlErrors';
import { readAnswer } from '@/utils/schema';
import {
  type BitcoinTransactionDetail,
  knownTransactionAnswer,
  TX_DETAIL_QUERY,
  transactionDetailAnswer,
} from './historyQuery';

const NAME = 'fetchBitcoinTransaction';

/** One transaction with its inputs and outputs; `currency` is the backend's name of the coin. */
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

/** Whether the network has it, in a block or waiting for one. */
export const isBitcoinTransactionKnown = (currency: string, txId: string): Promise<boolean> =>
  ask({
    name: 'isBitcoinTransactionKnown',
    document: TX_DETAIL_QUERY,
    variables: { currency, txId },
    pick: reply =>
      !!readAnswer(knownTransactionAnswer, requireData(reply), 'isBitcoinTransactionKnown')
        .getTransactionDetail?.BTC,
  });
