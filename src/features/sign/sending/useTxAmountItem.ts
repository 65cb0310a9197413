import { StakingUiDisplayTypes, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { readDecimal } from '@/utils/amounts';
import { useAnswer } from '@/utils/hooks/useTask';
import { getAmountOfApprovalInfo } from '../confirmation/approval/approvalAmount';

interface AmountItem {
  symbol: string;
  displayAmount: string;
}

const NOTHING: AmountItem = { symbol: '', displayAmount: '' };

type Prepare = (coinType: CoinType, rawData: RawData, wallet: Wallet) => Promise<AmountItem>;

const symbolOf = async (coinType: CoinType, rawData: RawData, wallet: Wallet) =>
  rawData.tokenInfo?.symbol || (await wallet.getSymbol(coinType));

const prepApproveAmountItem: Prepare = async (coinType, rawData, wallet) => ({
  symbol: await symbolOf(coinType, rawData, wallet),
  displayAmount: getAmountOfApprovalInfo(
    await wallet.getDisplayApproveAmount(rawData, coinType),
    wallet.getDecimals(coinType) ?? Number(rawData.tokenInfo?.decimals ?? 0),
  ),
});

/** A collectible that is sent, and most calls of a contract, take none of the coin along. */
const prepTransferAmountItem: Prepare = async (coinType, rawData, wallet) => {
  const displayAmount = await wallet.getDisplayAmount(rawData, coinType);
  if (readDecimal(displayAmount)?.isZero()) return NOTHING;
  return { symbol: await symbolOf(coinType, rawData, wallet), displayAmount };
};

/** Of what is not a transfer, the coin that moves may be another one than the request's. */
const prepStakeAmountItem: Prepare = async (coinType, rawData, wallet) => {
  const [change] = await wallet.genAssetChanges({ coinType, rawData });
  return change ? { symbol: change.symbol, displayAmount: change.amount } : NOTHING;
};

const PREPARATIONS = new Map<UiDisplayType, Prepare>([
  [UiDisplayType.Approve, prepApproveAmountItem],
  [UiDisplayType.Transfer, prepTransferAmountItem],
  ...StakingUiDisplayTypes.map((type): [UiDisplayType, Prepare] => [type, prepStakeAmountItem]),
]);

/** What was sent, for the sent result; empty while it is unknown and where nothing moves. */
export function useTxAmountItem(rawData: RawData, coinType: CoinType, wallet: Wallet): AmountItem {
  const { data } = useAnswer(
    () => PREPARATIONS.get(wallet.getUiDisplayType(rawData))?.(coinType, rawData, wallet),
    [rawData, coinType, wallet],
    { initialData: NOTHING, keepsData: true },
  );
  return data;
}
