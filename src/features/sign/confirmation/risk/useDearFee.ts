import { SolDataType } from '@/chains/solana/solanaRawData';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { useAnswer } from '@/utils/hooks/useTask';

/** Warns of a fee of ten times the usual one, if it is worth a dollar or more. */
const FACTOR = 10;
const LEAST_USD = 1;

/** A Solana transaction carries its own fee, so a plain transfer is estimated for comparison. */
const toPlain = (rawData: RawData): RawData =>
  getMainCoin(rawData.coinType) === CoinType.SOL
    ? { ...rawData, dataType: SolDataType.transfer, data: undefined, coinType: CoinType.SOL, fee: {} }
    : { ...rawData, fee: {} };

const isNamedByAsker = ({ dappInfo, fee }: RawData): boolean =>
  !!dappInfo && Object.values(fee ?? {}).some(Boolean);

/** The usual fee, if the one that the application has set is many times higher. */
export function useDearFee(
  wallet: Wallet,
  rawData: RawData,
  { fee, usdRate }: { fee?: TxFee; usdRate?: string },
): TxFee | undefined {
  const isAsked = isNamedByAsker(rawData);
  const { data: usual } = useAnswer(
    () => (isAsked ? wallet.estimateTxFee(toPlain(rawData)) : undefined),
    [wallet, rawData, isAsked],
  );
  if (!fee || !usual) return undefined;
  const isDear = new BigNumber(fee.amount).gt(new BigNumber(usual.amount).times(FACTOR));
  const isWorthAWord = !usdRate || new BigNumber(fee.amount).times(usdRate).gte(LEAST_USD);
  return isDear && isWorthAWord ? usual : undefined;
}
