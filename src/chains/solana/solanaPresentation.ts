/** How requests on Solana are decoded and presented. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { isToken } from '@/coins/coinType';
import { i18n } from '@/ui/i18n/i18n';
import { messageOf } from '@/utils/texts';
import { AssetChangeType, TokenType } from '../wallet/assetChange';
import { type BaseDisplayAdapter, TableDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { UnreadableRequestError } from '../wallet/errors';
import { CardDisplayType, FeeAccessibility, TxFlow, UiDisplayType } from '../wallet/kinds';
import type { Kind, Kinds } from '../wallet/presentation';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { asksForRights, neverExpires } from './simulation/rights';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { readMessage, toOwnTransaction } from './solanaSigning';

const NAME = 'SolanaRawDataParser';

export class SolanaRawDataParser extends DefaultRawDataParser {
  override getTxFlow({ coinType }: SolanaRawData): TxFlow {
    if (!coinType) throw new Error(`${NAME}.getTxFlow >>> solanaRawData.coinType is undefined`);
    return isToken(coinType) ? TxFlow.Token : TxFlow.Coin;
  }

  override getTokenTransferToAddress({ coinType, dataType, toAddress }: SolanaRawData): string {
    if (!coinType)
      throw new Error(`${NAME}.getTokenTransferToAddress >>> solanaRawData.coinType is undefined`);
    return dataType !== SolDataType.payTransaction && isToken(coinType) ? toAddress : '';
  }
}

/** The dApp broadcasts these itself, at any time. */
const SENT_BY_OTHERS: readonly (string | undefined)[] = [
  SolDataType.transaction,
  SolDataType.transactions,
  SolDataType.payTransaction,
];

/** Transactions created by dApps and services. */
const foreign: Kind<SolanaRawData> = { ...TRANSFER, card: CardDisplayType.Smart };

const KINDS: Kinds<SolDataType, SolanaRawData> = {
  [SolDataType.transfer]: TRANSFER,
  [SolDataType.delegate]: {
    ui: UiDisplayType.Stake,
    card: CardDisplayType.Delegate,
    amount: ({ amount }) => amount,
    validators: ({ toAddress }) => [toAddress],
  },
  [SolDataType.undelegate]: {
    ui: UiDisplayType.Unstake,
    card: CardDisplayType.Undelegate,
    amount: ({ amount }) => amount,
  },
  // Returns stake and rewards.
  [SolDataType.withdraw]: {
    ui: UiDisplayType.TrxWithdraw,
    card: CardDisplayType.Withdraw,
    amount: ({ withdrawAmount, amount }) => withdrawAmount ?? amount,
  },
  [SolDataType.message]: { ui: UiDisplayType.Message, card: CardDisplayType.Message },
  [SolDataType.in]: { ui: UiDisplayType.Message, card: CardDisplayType.SignIn },
  [SolDataType.transaction]: foreign,
  [SolDataType.transactions]: foreign,
  [SolDataType.sendSmartTransaction]: foreign,
  [SolDataType.payTransaction]: foreign,
};

export class SolanaDisplayAdapter extends TableDisplayAdapter<SolanaRawData> {
  constructor() {
    super(KINDS);
  }

  /**
   * Only a simulation shows what transactions of others move, unless they have been checked. Nothing shows what a hash
   * is for: exchanges pay out what they keep for somebody who has signed its digits.
   */
  override async readMovedAssets(...args: Parameters<BaseDisplayAdapter['readMovedAssets']>) {
    const rawData: SolanaRawData = args[0].rawData;
    const { payment } = rawData;
    if (payment) {
      const kind = { logoUrl: null, changeType: AssetChangeType.Send, tokenType: TokenType.Coin };
      return { assetChanges: [{ ...payment, ...kind }], isOpaque: false };
    }
    const isHash = /^(0x)?[\da-f]{64}$/i.test(this.getDisplayMessage(rawData));
    const isOpaque = isHash || this.getCardDisplayType(rawData) === CardDisplayType.Smart;
    return isOpaque ? { assetChanges: [], isOpaque } : super.readMovedAssets(...args);
  }

  /** When everything is sent, the fee is fixed: with a lower one, the rest would be below the minimum balance. */
  override getFeeAccessibility({ dataType, coinType, isMax }: SolanaRawData): FeeAccessibility {
    const isFixed = dataType !== SolDataType.transfer || (isMax && !isToken(coinType));
    return isFixed ? FeeAccessibility.NONE : FeeAccessibility.BASED;
  }

  override expiresSoon(rawData: SolanaRawData): boolean {
    const isForeign = this.getCardDisplayType(rawData) === CardDisplayType.Smart;
    return this.getUiDisplayType(rawData) !== UiDisplayType.Message && !(isForeign && neverExpires(rawData));
  }

  /** A token payment to an existing token account only names that account, so the card displays it. */
  override findAccountOnCard(rawData: SolanaRawData): string | undefined {
    const { dataType, coinType, fee } = rawData;
    if (dataType !== SolDataType.transfer || !isToken(coinType) || !fee?.blockhash) return undefined;
    const own = toOwnTransaction(rawData);
    return own?.kind === 'SplTokenTransfer' && own.record.toTokenAccount !== rawData.toAddress
      ? own.record.toTokenAccount
      : undefined;
  }

  /** The message exactly as it is signed; unchanged if it is no text, or can't be signed. */
  override getDisplayMessage(rawData: SolanaRawData): string {
    let shown = rawData.data ?? '';
    try {
      const message = readMessage(rawData);
      if (!message) return '';
      shown = bytesToHex(message);
      return new TextDecoder('utf-8', { fatal: true }).decode(message);
    } catch {
      return shown;
    }
  }

  override async fetchNote(rawData: SolanaRawData): Promise<string | undefined> {
    return SENT_BY_OTHERS.includes(rawData.dataType) && neverExpires(rawData)
      ? i18n.t('tx_des_neverExpires')
      : super.fetchNote(rawData);
  }

  override givesRights(rawData: SolanaRawData): boolean {
    return this.getCardDisplayType(rawData) === CardDisplayType.Smart && asksForRights(rawData);
  }

  /** For example, a transaction that is disguised as a message. */
  override findObstacle(rawData: SolanaRawData): Error | undefined {
    try {
      readMessage(rawData);
      return undefined;
    } catch (error) {
      return new UnreadableRequestError(messageOf(error));
    }
  }
}
