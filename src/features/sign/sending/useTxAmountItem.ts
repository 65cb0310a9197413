/*
 * Finds the symbol and amount that the result page shows for a request. The wallet names the
 * display type, `PREPARATIONS` picks the function for it, and `useAnswer` runs that function and
 * hands its result to the page. Types without an entry prepare nothing.
 */
import { StakingUiDisplayTypes, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { readDecimal } from '@/utils/amounts';
import { getAmountOfApprovalInfo } from '../confirmation/approval/approvalAmount';

export interface AmountItem {
  symbol: string;
  displayAmount: string;
}

/**
 * One object serves all empty results, so nobody may change it.
 */
const NOTHING: AmountItem = { symbol: '', displayAmount: '' };

type Prepare = (coinType: CoinType, rawData: RawData, wallet: Wallet) => Promise<AmountItem>;

/**
 * With `||`, an empty symbol in the request also leads to the wallet's own.
 */
const symbolOf = async (coinType: CoinType, rawData: RawData, wallet: Wallet) =>
  rawData.tokenInfo?.symbol || (await wallet.getSymbol(coinType));

/**
 * The wallet's decimals go first, even if they are 0. If it has none, a token with '6' gives 6,
 * and a request without token info gives 0.
 */
const prepApproveAmountItem: Prepare = async (coinType, rawData, wallet) => ({
  symbol: await symbolOf(coinType, rawData, wallet),
  displayAmount: getAmountOfApprovalInfo(
    await wallet.getDisplayApproveAmount(rawData, coinType),
    wallet.getDecimals(coinType) ?? Number(rawData.tokenInfo?.decimals ?? 0),
  ),
});

/** NFT transfers and most contract calls don't move the coin itself. */
const prepTransferAmountItem: Prepare = async (coinType, rawData, wallet) => {
  const displayAmount = await wallet.getDisplayAmount(rawData, coinType);
  // '0.00' counts as nothing, too. If `readDecimal` gives no number, the text is shown as it is.
  if (readDecimal(displayAmount)?.isZero()) return NOTHING;
  return { symbol: await symbolOf(coinType, rawData, wallet), displayAmount };
};

/** Other requests may move a different coin than their own. */
const prepStakeAmountItem: Prepare = async (coinType, rawData, wallet) => {
  // Only the first change is shown, even if the request moves several coins.
  const [change] = await wallet.genAssetChanges({ coinType, rawData });
  return change ? { symbol: change.symbol, displayAmount: change.amount } : NOTHING;
};

const PREPARATIONS = new Map<UiDisplayType, Prepare>([
  [UiDisplayType.Approve, prepApproveAmountItem],
  [UiDisplayType.Transfer, prepTransferAmountItem],
  ...StakingUiDisplayTypes.map((type): [UiDisplayType, Prepare] => [type, prepStakeAmountItem]),
]);

/** The sent amount for the result page. Empty while it is unknown, if nothing moves, and before the signature. */
export function useTxAmountItem(
  rawData: RawData | undefined,
  coinType: CoinType,
  wallet: Wallet,
): AmountItem {
  const { data } = useAnswer(
    () => rawData && PREPARATIONS.get(wallet.getUiDisplayType(rawData))?.(coinType, rawData, wallet),
    [rawData, coinType, wallet],
    { initialData: NOTHING, keepsData: true },
  );
  return data;
}
