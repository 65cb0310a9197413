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
import { WalletAdapter } from './walletAdapter';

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

/** Unstaking: the coins can be withdrawn after a waiting period. */
const LEAVING: readonly UiDisplayType[] = [UiDisplayType.Unbond, UiDisplayType.UnfreezeV2];

export interface ChangeOnCard {
  /** In coin units. */
  amount: string;
  address: string;
}

/** How the confirmation sheet and the card present a signing request. */
export class BaseDisplayAdapter extends WalletAdapter {
  /** Most chains have a single kind of request. */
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

  /** Empty where nothing moves or the amount is unknown. `_decimals` belongs to the coin that is shown. */
  async getDisplayAmount(rawData: RawData, _decimals: number): Promise<string> {
    return String(this.findKind(rawData, 'getDisplayAmount').amount?.(rawData) ?? '');
  }

  /** The validators that receive the stake or the vote. */
  findValidators(rawData: RawData): readonly string[] {
    return this.findKind(rawData, 'findValidators').validators?.(rawData).filter(Boolean) ?? [];
  }

  /** The approved amount, in the token's smallest unit. */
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

  /** Why this wallet can't sign the request; undefined when it can. */
  findObstacle(_rawData: RawData): Error | undefined {
    return undefined;
  }

  /** Whether the request would give others control over the signer's accounts, without the sheet showing it. */
  givesRights(_rawData: RawData): boolean {
    return false;
  }

  /** @param _findToken reads a token's symbol and decimals; undefined for a contract that is no token */
  async readMovedAssets(
    args: AssetChangeArguments,
    _findToken: (coinType: CoinType) => Promise<TokenFacts | undefined>,
  ): Promise<MovedAssets> {
    const assetChanges = this.shouldGenAssetChanges(args.rawData) ? await this.genAssetChanges(args) : [];
    return { assetChanges, isOpaque: false };
  }

  /** Whether the network only takes the signature within half a minute. */
  expiresSoon(_rawData: RawData): boolean {
    return false;
  }

  /** The address that the card's screen shows, where that differs from the recipient as entered. */
  findAccountOnCard(_rawData: RawData): string | undefined {
    return undefined;
  }

  /** The change output, where the card's screen shows it like a second payment. */
  findChangeOnCard(_rawData: RawData): ChangeOnCard | undefined {
    return undefined;
  }

  /** An address in the form in which it is shown and copied. */
  toCopied(address: string): string {
    return address;
  }

  /** One entry for the request's amount. Amounts of zero are listed for transfers only. */
  async genAssetChanges({
    rawData,
    coinType,
    amount: givenAmount,
    logoUrl,
  }: AssetChangeArguments): Promise<AssetChange[]> {
    const ui = this.getUiDisplayType(rawData);
    const changeType = this.findKind(rawData, 'genAssetChanges').change ?? PRESENTATIONS[ui].change;
    const coin = findCoinFacts(coinType, this.cardId);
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

/** For chains with several kinds of requests. Without a `dataType`, a request is a transfer. */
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
