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

/** On Solana, a transaction says itself what it costs: a plain transfer tells what is usual. */
const toPlain = (rawData: RawData): RawData =>
  getMainCoin(rawData.coinType) === CoinType.SOL
    ? { ...rawData, dataType: SolDataType.transfer, data: undefined, coinType: CoinType.SOL, fee: {} }
    : { ...rawData, fee: {} };

const isNamedByAsker = ({ dappInfo, fee }: RawData): boolean =>
  !!dappInfo && Object.values(fee ?? {}).some(Boolean);

/** What the network would usually take, where whoever asks for the signature has named many times as much. */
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
