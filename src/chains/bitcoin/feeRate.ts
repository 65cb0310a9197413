import { btcToSatoshi } from '@/coins/dust';
import { queryTransactionFeePerByte } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { BigNumber } from '@/utils/decimal';

/** No network takes as little of its smallest unit for a byte. */
const MOST_COINS = 0.0001;

/** In the smallest unit per byte. The backend may also answer in coins. */
export async function fetchFeeRate(coinSymbol: string): Promise<string> {
  const rate = await queryTransactionFeePerByte({ type: TxType.transfer, coinSymbol });
  return new BigNumber(rate).lt(MOST_COINS) ? btcToSatoshi(rate).toFixed() : rate;
}
