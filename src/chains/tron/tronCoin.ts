/*
 * Signs Tron payments on cards. The adapter turns a request into a payment: it takes the fee from
 * the raw data, looks up the sender's key ID, and chooses one of three signing methods by data
 * type. Each signing method checks its input and builds the transaction before it prepares the
 * card data, so an incomplete payment is refused before the SDK is called. Staking requests go
 * through the shared TRX request, since they have no recipient and amount to check in the same
 * way.
 */
import TRX from 'coin-packages/tron/trx';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { getAddress } from '@/coins/units';
import type { QDFlowType } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { type CardRequest, createSignTxData, UvoECDSACoin } from '../wallet/cardCoins';
import { tronAccount } from './chain';
import { TronDataType, type TronFee, type TronRawData, type TronSignRequest } from './tronRawData';
import {
  encodeRequest,
  feeOf,
  requireBaseFee,
  requireTokenFee,
  toTokenTransfer,
  toTransfer,
} from './tronSigning';
import { TronUtils } from './tronUtils';
import { findMissing, isTrxKind, signTrxOnCard, TRX_DECIMALS, toTrxRequest } from './trxContracts';

interface CardPayment extends CardRequest {
  /** An address, or a list whose first one counts. */
  tx?: { from: string | string[]; to: string | string[]; amount?: string };
  /**
   * Converted to a decimal address index before it goes into the card data.
   */
  keyId: string;
  fee?: Partial<TronFee>;
}

/** Signs payments on the cards, which build the transaction themselves from the displayed values. */
export class Tron extends UvoECDSACoin<TRX> {
  readonly decimals = TRX_DECIMALS;

  constructor() {
    super(new TRX());
  }

  getAddressHex = TronUtils.toHexAddress;

  /**
   * Refuses a missing or empty amount and reduces address lists to one address. The caller's name
   * goes into the message, since both kinds of transfer share this check.
   */
  #requirePayment({ tx }: CardPayment, caller: string) {
    if (!tx?.amount) throw new Error(`${caller} >>> Unable to sign with empty amount: ${tx?.amount}`);
    return { from: getAddress(tx.from), to: getAddress(tx.to), amount: tx.amount };
  }

  /**
   * Gives back the four block and time fields alone, so a token's fee limit doesn't end up in a
   * plain transfer.
   */
  assertBaseFee = (fee: Partial<TronFee> | undefined, caller: string) =>
    requireBaseFee(fee, name => `${caller} >>> ${name} is undefined.`);

  assertTokenFee = requireTokenFee;

  async signTransaction(payment: CardPayment): Promise<string> {
    const caller = 'Tron.signTransaction';
    const { from, to, amount } = this.#requirePayment(payment, caller);
    const transaction = toTransfer({ from, to, amount }, this.assertBaseFee(payment.fee, caller));
    const signTxData = await createSignTxData(getAddrIndexInDecimals(payment.keyId), payment);
    return this.sdk.signTransaction({ ...signTxData, transaction });
  }

  async signTRC20Transfer(payment: CardPayment & { contractAddress: string }): Promise<string> {
    const caller = 'Tron.signTRC20Transfer';
    const transfer = this.#requirePayment(payment, caller);
    const fee = this.assertBaseFee(payment.fee, caller);
    const tokenFee = this.assertTokenFee(payment.fee, caller);
    // Needs both halves of the fee: the base fields for the transaction's frame, and the limit and
    // token info for the contract call.
    const transaction = toTokenTransfer(transfer, payment.contractAddress, fee, tokenFee);
    const signTxData = await createSignTxData(getAddrIndexInDecimals(payment.keyId), payment);
    return this.sdk.signTRC20Transfer({ ...signTxData, transaction });
  }

  /** For staking, votes and other requests without a recipient. */
  async signStaking(rawData: TronRawData, payment: Omit<CardPayment, 'tx'>): Promise<string> {
    const caller = 'Tron.signStaking';
    const request = toTrxRequest(rawData);
    // The name of the first problem found goes straight into the message. Staking kinds need
    // different fields, so there is no fixed list here.
    const missing = findMissing(request);
    if (missing) throw new Error(`${caller} >>> ${missing} is undefined.`);
    const fee = this.assertBaseFee(payment.fee, caller);
    const signTxData = await createSignTxData(getAddrIndexInDecimals(payment.keyId), payment);
    return signTrxOnCard(this.sdk, request, fee, signTxData);
  }
}

export class TronSdkAdapter extends CardAccountSdkAdapter<Tron> {
  constructor(flow: QDFlowType) {
    super(CoinType.TRX, flow, tronAccount, new Tron());
  }

  /** Resolves to the signed transaction in hex. */
  async signData({ rawData, ...given }: TronSignRequest): Promise<string> {
    const { dataType, fromAddress: from, toAddress, tokenTransferToAddress = '', amount } = rawData;
    const request = { ...given, cardId: this.cardId, ...this.onlyFor(from) };
    const fee = feeOf(rawData);
    // The encoded bytes are dropped: the call is here for its error. It throws if the prepared
    // transaction's ID differs from that of the confirmed values, and does so before the card is
    // asked to sign.
    if (rawData.fullTransaction) encodeRequest(rawData);
    const keyId = await this.getFromAddressKeyId(from);
    switch (dataType) {
      case TronDataType.transfer:
        return this.sdkUvo.signTransaction({ ...request, keyId, fee, tx: { from, to: toAddress, amount } });
      case TronDataType.trc20Transfer: {
        // For tokens the raw data's toAddress is the contract, so the recipient comes from the
        // separate field.
        const tx = { from, to: tokenTransferToAddress, amount };
        return this.sdkUvo.signTRC20Transfer({ ...request, keyId, fee, tx, contractAddress: toAddress });
      }
      default:
        // Plain transfers have returned above, so this takes the remaining TRX kinds. It passes
        // the whole raw data, because each kind reads other fields of it.
        if (isTrxKind(dataType)) return this.sdkUvo.signStaking(rawData, { ...request, keyId, fee });
        throw new Error(`TronSdkAdapter.signData unsupported dataType:${dataType}`);
    }
  }
}
