/** How requests on Solana are read and shown. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { isToken } from '@/coins/coinType';
import { messageOf } from '@/utils/texts';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { UnreadableRequestError } from '../wallet/errors';
import { CardDisplayType, FeeAccessibility, TxFlow, UiDisplayType } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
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

const UI_TYPES: Partial<Record<string, UiDisplayType>> = {
  [SolDataType.delegate]: UiDisplayType.Stake,
  [SolDataType.undelegate]: UiDisplayType.Unstake,
  [SolDataType.withdraw]: UiDisplayType.Withdraw,
  [SolDataType.message]: UiDisplayType.Message,
  [SolDataType.in]: UiDisplayType.Message,
};

const CARD_TYPES: Partial<Record<string, CardDisplayType>> = {
  [SolDataType.delegate]: CardDisplayType.Delegate,
  [SolDataType.undelegate]: CardDisplayType.Undelegate,
  [SolDataType.withdraw]: CardDisplayType.Withdraw,
  [SolDataType.message]: CardDisplayType.Message,
  [SolDataType.in]: CardDisplayType.SignIn,
  [SolDataType.transaction]: CardDisplayType.Smart,
  [SolDataType.transactions]: CardDisplayType.Smart,
  [SolDataType.sendSmartTransaction]: CardDisplayType.Smart,
  [SolDataType.payTransaction]: CardDisplayType.Smart,
};

export class SolanaDisplayAdapter extends BaseDisplayAdapter {
  override getUiDisplayType({ dataType = '' }: SolanaRawData): UiDisplayType {
    return UI_TYPES[dataType] ?? UiDisplayType.Transfer;
  }

  override getCardDisplayType({ dataType = '', coinType }: SolanaRawData): CardDisplayType {
    return (
      CARD_TYPES[dataType] ?? (isToken(coinType) ? CardDisplayType.TokenSymbol : CardDisplayType.CoinSymbol)
    );
  }

  /** What others have made moves what only a trial can tell. */
  override async readMovedAssets(...args: Parameters<BaseDisplayAdapter['readMovedAssets']>) {
    const [{ rawData }] = args;
    if (CARD_TYPES[rawData.dataType ?? ''] !== CardDisplayType.Smart) return super.readMovedAssets(...args);
    return { assetChanges: [], isOpaque: true };
  }

  override shouldGenAssetChanges({ dataType = '' }: SolanaRawData): boolean {
    return UI_TYPES[dataType] !== UiDisplayType.Message && CARD_TYPES[dataType] !== CardDisplayType.Smart;
  }

  /** Whoever sends all there is has counted on this very fee: what a lower one left would be too little to stay. */
  override getFeeAccessibility({ dataType, coinType, isMax }: SolanaRawData): FeeAccessibility {
    const isFixed = dataType !== SolDataType.transfer || (isMax && !isToken(coinType));
    return isFixed ? FeeAccessibility.NONE : FeeAccessibility.BASED;
  }

  /** A payment with a token names nothing but the account that keeps it, unless it makes that account. */
  override findAccountOnCard(rawData: SolanaRawData): string | undefined {
    const { dataType, coinType, fee } = rawData;
    if (dataType !== SolDataType.transfer || !isToken(coinType) || !fee?.blockhash) return undefined;
    const own = toOwnTransaction(rawData);
    return own?.kind === 'SplTokenTransfer' && own.record.toTokenAccount !== rawData.toAddress
      ? own.record.toTokenAccount
      : undefined;
  }

  /** Exactly what is signed. Bytes that are no text stay as they are. */
  override getDisplayMessage(rawData: SolanaRawData): string {
    const message = readMessage(rawData);
    if (!message) return '';
    try {
      return new TextDecoder('utf-8', { fatal: true }).decode(message);
    } catch {
      return bytesToHex(message);
    }
  }

  /** Such as a payment that calls itself a message. */
  override findObstacle(rawData: SolanaRawData): Error | undefined {
    try {
      readMessage(rawData);
      return undefined;
    } catch (error) {
      return new UnreadableRequestError(messageOf(error));
    }
  }
}
