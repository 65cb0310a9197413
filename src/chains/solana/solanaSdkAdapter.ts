/*
 * Sorts a Solana signing request into one of three shapes and passes it to the matching card call.
 * A transaction built here from the request's fields goes to the call its kind maps to, a message
 * or sign-in goes out as bytes or decoded input, and finished transactions go out as a list. All
 * decoding comes before the card request is created, so malformed data throws first.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import Solana from 'coin-packages/solana/solana';
import type { TransactionKind } from 'coin-packages/solana/transaction';
import { CoinType } from '@/coins/coinType.table';
import type { QDFlowType } from '@/utils/cardId';
import { createSignTxData } from '../wallet/cardCoins';
import { CardSeedSdkAdapter } from '../wallet/cardSeedSdkAdapter';
import { decodeSignInInput } from './signInCodec';
import { type SolanaSignRequest, SolDataType } from './solanaRawData';
import { readMessage, readWholeMessages, toOwnTransaction } from './solanaSigning';

/**
 * Typed so that a transaction kind without an entry, or one naming no method of the library, fails
 * to compile.
 */
const CALLS = {
  Transfer: 'signTransferTransaction',
  SplTokenTransfer: 'signTransferSplTokenTransaction',
  CreateAndTransferSplToken: 'signCreateAndTransferSPLToken',
  Undelegate: 'signUndelegate',
  DelegateAndCreateAccountWithSeed: 'signDelegateAndCreateAccountWithSeed',
  StakingWithdraw: 'signStackingWithdrawTransaction',
} as const satisfies Record<TransactionKind, keyof Solana>;

/** Signs for Solana on the Uvo and Ro cards. */
export class SolanaSdkAdapter extends CardSeedSdkAdapter<Solana> {
  constructor(flow: QDFlowType) {
    super(CoinType.SOL, flow, new Solana());
  }

  /** Resolves to the signed transaction in hex, to a list of such as JSON, or to the signature of a message. */
  async signData({ rawData, latestBlockhashProvider, ...callbacks }: SolanaSignRequest): Promise<string> {
    const { dataType, fromAddress, index, data = '' } = rawData;
    const own = toOwnTransaction(rawData);
    const message = readMessage(rawData);
    // Empty when another branch handles the request, since its data need not hold a transaction.
    const whole = own || message ? [] : readWholeMessages(rawData);
    const addressIndex = await this.getFromAddressIndex(fromAddress, index);
    const request = await createSignTxData(addressIndex, { ...callbacks, cardId: this.cardId });
    // Must precede the message branch: readMessage returns bytes for sign-ins too, and they would
    // be signed as a plain message.
    if (dataType === SolDataType.in)
      return this.sdkUvo.signSignInMessage({ ...request, message: decodeSignInInput(fromAddress, data) });
    if (message) return this.sdkUvo.signMessage({ ...request, message: bytesToHex(message) });
    const fetchBlockhash = latestBlockhashProvider?.fetchBlockhash;
    const late = { ...request, fetchBlockhash };
    if (own) return this.sdkUvo[CALLS[own.kind]]({ ...late, transaction: own.record as never });
    const signed = await this.sdkUvo.signAllTransactions({ ...late, transaction: whole });
    // A list stays a JSON list even with one entry.
    return dataType === SolDataType.transactions ? JSON.stringify(signed) : (signed[0] ?? '');
  }
}
