import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { WAITING_DAYS } from '@/services/staking/waitingDays';
import { i18n } from '@/ui/i18n/i18n';
import { BigNumber } from '@/utils/decimal';
import { type AssetChange, type MovedAssets, type TokenFacts, TokenType } from './assetChange';
import { findCoinFacts } from './coinFacts';
import { CardDisplayType, FeeAccessibility, UiDisplayType } from './kinds';
import { type Kind, type Kinds, PRESENTATIONS } from './presentation';
import type { RawData } from './rawData';

export interface AssetChangeArguments {
  rawData: RawData;
  /** The coin or token that moves. */
  coinType: CoinType;
  /** What the confirmation shows; the request's own amount when absent. */
  amount?: string;
  logoUrl?: string | null;
}

export const TRANSFER: Kind = {
  ui: UiDisplayType.Transfer,
  card: CardDisplayType.CoinSymbol,
  amount: ({ amount }) => amount,
};

/** Staked coins that somebody wants back. The chain holds them for a while. */
const LEAVING: readonly UiDisplayType[] = [
  UiDisplayType.Unbond,
  UiDisplayType.Unfreeze,
  UiDisplayType.UnfreezeV2,
];

export interface ChangeOnCard {
  /** In coin units. */
  amount: string;
  address: string;
}

/** How the confirmation and the card present what is to be signed. */
export class BaseDisplayAdapter {
  /** What kind of request it is. Most chains know but one. */
  protected findKind(_rawData: RawData, _caller: string): Kind {
    return TRANSFER;
  }

  getFeeAccessibility(_rawData: RawData): FeeAccessibility {
    return FeeAccessibility.NONE;
  }

  getCardDisplayType(rawData: RawData): CardDisplayType {
    return this.findKind(rawData, 'getCardDisplayType').card;
  }

  getUiDisplayType(rawData: RawData): UiDisplayType {
    return this.findKind(rawData, 'getUiDisplayType').ui;
  }

  /** Empty where there is none to tell. The decimals are those of the coin that is shown. */
  async getDisplayAmount(rawData: RawData, _decimals: number): Promise<string> {
    return String(this.findKind(rawData, 'getDisplayAmount').amount?.(rawData) ?? '');
  }

  /** Who gets the stake or the vote. */
  findValidators(rawData: RawData): readonly string[] {
    return this.findKind(rawData, 'findValidators').validators?.(rawData).filter(Boolean) ?? [];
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
  async fetchNote(rawData: RawData): Promise<string | undefined> {
    const { note, ui } = this.findKind(rawData, 'fetchNote');
    if (note) return i18n.t(note);
    const days = LEAVING.includes(ui) && WAITING_DAYS[rawData.coinType];
    return days ? i18n.t('staking_back_days', { days }) : undefined;
  }

  shouldGenAssetChanges(rawData: RawData): boolean {
    return !!PRESENTATIONS[this.getUiDisplayType(rawData)].change;
  }

  /** Why this wallet can't sign the request, however well it may be meant. */
  findObstacle(_rawData: RawData): Error | undefined {
    return undefined;
  }

  /** Whether the request itself asks for power over the signer's accounts that nothing in the confirmation names. */
  givesRights(_rawData: RawData): boolean {
    return false;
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

  /** What a card shows as a second payment: the rest of what is spent, which comes back. */
  findChangeOnCard(_rawData: RawData): ChangeOnCard | undefined {
    return undefined;
  }

  /** An address as people copy it. */
  toCopied(address: string): string {
    return address;
  }

  /** The one thing that a request does with its amount. Only a transfer tells that it moves nothing. */
  async genAssetChanges({
    rawData,
    coinType,
    amount: givenAmount,
    logoUrl,
  }: AssetChangeArguments): Promise<AssetChange[]> {
    const ui = this.getUiDisplayType(rawData);
    const changeType = this.findKind(rawData, 'genAssetChanges').change ?? PRESENTATIONS[ui].change;
    const coin = findCoinFacts(coinType);
    const amount = givenAmount ?? (await this.getDisplayAmount(rawData, coin?.decimals ?? 0));
    if (!changeType || !amount || (ui !== UiDisplayType.Transfer && new BigNumber(amount).isZero()))
      return [];
    return [
      {
        coinType,
        symbol: coin?.symbol ?? '',
        amount,
        logoUrl: logoUrl ?? null,
        changeType,
        tokenType: TokenType.Coin,
      },
    ];
  }
}

/** For chains that know several kinds of requests. One that doesn't name its kind is a transfer. */
export class TableDisplayAdapter<Data extends RawData> extends BaseDisplayAdapter {
  protected readonly name: string = 'TableDisplayAdapter';

  constructor(
    private readonly kinds: Kinds<string, Data>,
    private readonly feeAccessibility = FeeAccessibility.NONE,
  ) {
    super();
  }

  override getFeeAccessibility(_rawData: RawData): FeeAccessibility {
    return this.feeAccessibility;
  }

  protected override findKind({ dataType, coinType }: RawData, caller: string): Kind {
    const kind = dataType ? this.kinds[dataType] : TRANSFER;
    if (!kind) throw new Error(`${this.name}.${caller} unsupported dataType:${dataType}`);
    const isTokenTransfer = kind.card === CardDisplayType.CoinSymbol && isToken(coinType);
    return isTokenTransfer ? { ...kind, card: CardDisplayType.TokenSymbol } : kind;
  }
}
