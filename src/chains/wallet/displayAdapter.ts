import type { CoinType } from '@/coins/coinType.table';
import {
  type AssetChange,
  AssetChangeType,
  type MovedAssets,
  type TokenFacts,
  TokenType,
} from './assetChange';
import { findCoinFacts } from './coinFacts';
import { CardDisplayType, FeeAccessibility, UiDisplayType } from './kinds';
import type { RawData } from './rawData';

export interface AssetChangeArguments {
  rawData: RawData;
  /** The coin or token that moves. */
  coinType: CoinType;
  /** What the confirmation shows; the request's own amount when absent. */
  amount?: string;
  logoUrl?: string | null;
}

/** How the confirmation and the card present what is to be signed. */
export class BaseDisplayAdapter {
  getFeeAccessibility(_rawData: RawData): FeeAccessibility {
    return FeeAccessibility.NONE;
  }

  getCardDisplayType(_rawData: RawData): CardDisplayType {
    return CardDisplayType.CoinSymbol;
  }

  getUiDisplayType(_rawData: RawData): UiDisplayType {
    return UiDisplayType.Transfer;
  }

  /** The decimals are those of the coin that is shown. */
  async getDisplayAmount(rawData: RawData, _decimals: number): Promise<string> {
    return rawData.amount;
  }

  /** What an approval grants, in the token's smallest unit. */
  getDisplayApproveAmount(_rawData: RawData): string {
    return '0';
  }

  getDisplayMessage(_rawData: RawData): string {
    return '';
  }

  getDisplayMemos({ memoOrTag }: RawData): string[] {
    return memoOrTag === undefined || memoOrTag === '' ? [] : [String(memoOrTag)];
  }

  /** A note under the details. */
  async fetchNote(_rawData: RawData): Promise<string | undefined> {
    return undefined;
  }

  shouldGenAssetChanges(_rawData: RawData): boolean {
    return true;
  }

  /** Why this wallet can't sign the request, however well it may be meant. */
  findObstacle(_rawData: RawData): Error | undefined {
    return undefined;
  }

  /** With `findToken`, a token is asked what it is; nothing comes back where that is none. */
  async readMovedAssets(
    args: AssetChangeArguments,
    _findToken: (coinType: CoinType) => Promise<TokenFacts | undefined>,
  ): Promise<MovedAssets> {
    const assetChanges = this.shouldGenAssetChanges(args.rawData) ? await this.genAssetChanges(args) : [];
    return { assetChanges, isOpaque: false };
  }

  /** What a card shows in the recipient's place, where it can't know the recipient. */
  findAccountOnCard(_rawData: RawData): string | undefined {
    return undefined;
  }

  /** An address as people copy it. */
  toCopied(address: string): string {
    return address;
  }

  /** The one thing that a plain transfer does: it sends its amount. */
  async genAssetChanges({
    rawData,
    coinType,
    amount,
    logoUrl,
  }: AssetChangeArguments): Promise<AssetChange[]> {
    const coin = findCoinFacts(coinType);
    return [
      {
        coinType,
        symbol: coin?.symbol ?? '',
        amount: amount ?? (coin ? await this.getDisplayAmount(rawData, coin.decimals) : rawData.amount),
        logoUrl: logoUrl ?? null,
        changeType: AssetChangeType.Send,
        tokenType: TokenType.Coin,
      },
    ];
  }
}
