import { type AssetChange, type AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { toShortContract } from '@/chains/wallet/coinFacts';
import type { CoinType } from '@/coins/coinType.table';
import { findCoin } from '@/services/coins/coinLookup';
import { hasKnownSymbol } from '@/services/coins/namesakes';
import { LoadingStatus } from '@/state/wallet';
import { i18n } from '@/ui/i18n/i18n';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { convertAmountToFiat } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { ASSET_CHANGES } from './assetChanges.table';
import type { UiAssetChangeItem } from './transactionInfo';

/** The sender's balance and the price of one coin. */
export interface WalletInfo {
  coinType: CoinType;
  /** In coin units. Undefined while it loads, and if it couldn't be fetched. */
  balance?: string;
  usdRate?: string;
  loadingStatus: LoadingStatus;
}

export type WalletInfoMap = Readonly<Record<CoinType, WalletInfo>>;

/** Whether the balance must cover an amount of this kind. */
export const isNeedCheckBalance = (type: AssetChangeType): boolean => ASSET_CHANGES[type].direction < 0;

export const getAssetChangeTitle = (type: AssetChangeType): string => i18n.t(ASSET_CHANGES[type].title);

/** The title for other people's assets, which are neither the user's gain nor loss. */
export function getOthersChangeTitle(type: AssetChangeType): string {
  const { direction } = ASSET_CHANGES[type];
  if (!direction) return getAssetChangeTitle(type);
  return i18n.t(direction > 0 ? 'assetChange_otherReceives' : 'assetChange_otherSends');
}

/** The sign before an amount, with a thin space. Empty if the balance doesn't change. */
export function signOfChange(amount: string, type: AssetChangeType): string {
  const { direction } = ASSET_CHANGES[type];
  if (!direction || new BigNumber(amount).isZero()) return '';
  return direction > 0 ? '+\u202f' : '−\u202f';
}

export const useAssetChangeAmountSign = signOfChange;

/** Incoming amounts may be green. Outgoing ones are never red. */
export const useAssetChangeAmountColor = (type: AssetChangeType, isZero: boolean): 'success' | 'text1' =>
  ASSET_CHANGES[type].direction > 0 && !isZero ? 'success' : 'text1';

/** The total gain, or the loss if negative. */
export const getAssetChangeTotalFiatAmount = (items: readonly UiAssetChangeItem[]): BigNumber =>
  items.reduce(
    (total, { fiatAmountInfo, transactionType }) =>
      total.plus(new BigNumber(fiatAmountInfo?.amount || 0).times(ASSET_CHANGES[transactionType].direction)),
    new BigNumber(0),
  );

interface Context {
  walletInfoMap: WalletInfoMap;
  fiatSymbol: string;
  fiatRate?: string;
  shouldCheckBalance: boolean;
}

/**
 * Anybody can make a token that is called "USDT", with its picture. Honest ones share known names, too: a price tells them
 * apart. Without `loadingStatus`, nobody asks for one.
 */
const isCopy = (
  { coinType, symbol, changeType }: AssetChange,
  { loadingStatus, usdRate }: Partial<WalletInfo>,
) =>
  ASSET_CHANGES[changeType].direction > 0 &&
  !!loadingStatus &&
  !Number(usdRate) &&
  !findCoin(coinType) &&
  hasKnownSymbol(symbol);

/** `nameToken` may have added the contract before. */
function addContract(symbol: string, coinType: CoinType): string {
  const contract = toShortContract(coinType);
  return symbol.includes(contract) ? symbol : `${symbol} (${contract})`;
}

export function mapAssetChangeItem(change: AssetChange, context: Context): UiAssetChangeItem {
  const { coinType, tokenType, nftId, logoUrl, amount, symbol, changeType, inReturn = [] } = change;
  const gains = inReturn.map(
    gain =>
      `${signOfChange(gain.amount, gain.changeType)}${stringToLocalForDisplay(gain.amount)} ${gain.symbol}`,
  );
  const item: UiAssetChangeItem = {
    coinType,
    tokenType,
    nftId,
    iconUrl: logoUrl || undefined,
    amountInfo: { amount, symbol },
    inReturn: gains.length ? `(${gains.join(', ')})` : undefined,
    transactionType: changeType,
  };
  if (tokenType !== TokenType.Coin) return item;
  const info: Partial<WalletInfo> = context.walletInfoMap[coinType] ?? {};
  const { balance, usdRate, loadingStatus } = info;
  const isTooMuch =
    context.shouldCheckBalance && isNeedCheckBalance(changeType) && !!balance && isMore(amount, balance);
  return {
    ...item,
    ...(isCopy(change, info) && {
      iconUrl: undefined,
      amountInfo: { amount, symbol: addContract(symbol, coinType) },
    }),
    fiatAmountInfo: {
      // Empty while the price or exchange rate is unknown, and if the coin has no price.
      amount: (Number(usdRate) && convertAmountToFiat(amount, usdRate, context.fiatRate, false)) || '',
      symbol: context.fiatSymbol,
      loadingStatus: loadingStatus ?? LoadingStatus.Idle,
    },
    errorMessage: isTooMuch ? i18n.t('cmm_insufficientBalance') : undefined,
  };
}

export const isMore = (amount: string | BigNumber, balance: string): boolean =>
  new BigNumber(amount).gt(balance);
