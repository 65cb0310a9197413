import type { StellarMemo, StellarTransaction } from 'coin-packages/stellar/transaction';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { DOMAIN_CODE, PATH } from '@/coins/stellar.table';
import { moveDecimal } from '@/coins/units';
import { createSystemError } from '@/utils/systemError';
import { requireConnection } from './horizon';
import { getMemoType, MemoType } from './memo';
import type { StellarRawData } from './stellarRawData';

export const lumenToStroop = (lumen: string): string => moveDecimal(lumen, 7);
export const stroopToLumen = (stroop: string): string => moveDecimal(stroop, -7);

/** The domain of the Kinesis networks in error reports; Stellar has its own. */
const KINESIS_DOMAIN_CODE = '42';

/** The memo: text, also when it is all digits. */
export function buildMemo({ coinType, memoType, memoOrTag }: StellarRawData): StellarMemo {
  const value = String(memoOrTag ?? '');
  try {
    const type = memoType ?? getMemoType(value);
    return type === MemoType.None ? { type } : { type, value };
  } catch (error) {
    throw createSystemError({
      domainCode: getMainCoin(coinType) === CoinType.XLM ? DOMAIN_CODE : KINESIS_DOMAIN_CODE,
      stateCode: '200',
      error,
      path: PATH,
      caller: 'buildMemo',
    });
  }
}

const NAME = 'StellarSdkAdapter.signData';

/** Builds the transaction of a request, for signing and for the broadcast. */
export function buildTransaction(rawData: StellarRawData): StellarTransaction {
  const { coinType, fromAddress, toAddress, amount, fee } = rawData;
  const { amount: feeAmount, sequence, toAccountExists } = fee ?? {};
  if (!feeAmount) throw new Error(`${NAME} >>> fee.amount is undefined.`);
  if (!sequence) throw new Error(`${NAME} >>> fee.sequence is undefined.`);
  if (toAccountExists === undefined) throw new Error(`${NAME} >>> fee.toAccountExists is undefined.`);
  const mainCoin = getMainCoin(coinType);
  return {
    networkPassphrase: requireConnection(mainCoin).networkPassphrase,
    source: fromAddress,
    fee: lumenToStroop(feeAmount),
    sequence: String(BigInt(sequence) + 1n),
    // As common wallets do it: unlimited time bounds on Stellar, none on Kinesis.
    hasTimeBounds: mainCoin === CoinType.XLM,
    memo: buildMemo(rawData),
    destination: toAddress,
    amount: lumenToStroop(amount),
    createsAccount: !toAccountExists,
  };
}
