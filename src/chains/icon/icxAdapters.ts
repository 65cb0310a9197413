/*
 * Connects ICON to the shared wallet code: one class talks to the node, and three others sign, one
 * for each kind of card. A signer turns the request into a transfer with a fresh timestamp, has
 * the card sign it, and resolves to JSON text. The network class sends that text and calculates
 * the transaction ID from it. If the fate of a payment is unclear, it asks both the node and the
 * history, and the limited lifetime of a transfer decides when a missing one is given up.
 */
import { bytesToHex, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { SignatureType } from 'card-sdk/tx/signatureForms';
import { toRecoverable } from 'coin-packages/engine/recoverable';
import ICX from 'coin-packages/icon/icx';
import { digestOf, generateHashKey, type IcxTransfer } from 'coin-packages/icon/transaction';
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { Config } from '@/platform/config/config';
import { networkNow } from '@/services/backend/networkTime';
import { RPCFetcher } from '@/services/http/rpcFetcher';
import {
  ageOf,
  type SignedFacts,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import type { QDFlowType } from '@/utils/cardId';
import { readAnswer } from '@/utils/schema';
import { createSystemError } from '@/utils/systemError';
import { MINUTE } from '@/utils/time';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { codeOf, findInHistory, type Refusals, toRefusal, unlessInBlock } from '../wallet/broadcast';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { TransactionRefusedError } from '../wallet/errors';
import { MAccountSdkAdapter } from '../wallet/mAccountSdkAdapter';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { iconAccount } from './chain';
import { getTransactionFee, RoIcxTxBuilder } from './icxTransfer';
import { readBack } from './readBack';

const PATH = 'src/chains/icon/icxAdapters';

/** Nodes accept a transfer for five minutes after its timestamp. */
const LIFETIME = 5 * MINUTE;

export const REFUSALS: Refusals = [
  [/OutOfBalance/i, 'funds'],
  [/DuplicateTransaction/i, 'known'],
  [/Expired/i, 'expired'],
];

/** JSON-RPC codes of the node. */
const REFUSED = -31000;
/**
 * Tells a transaction that the node doesn't know from a call that failed.
 */
const NOT_FOUND = -31004;

/**
 * Made anew for each call, so the node's address is read from the configuration each time.
 */
const node = () => new RPCFetcher(Config.getIconNodeUrl(), {}, bytesToHex(randomBytes(8)));

/** The network side of ICON: a fixed fee, and a public node. */
export class IcxApiAdapter extends BaseApiAdapter {
  async estimateTxFee(_rawData: RawData): Promise<TxFee> {
    return { symbol: await this.getSymbol(), amount: getTransactionFee() };
  }

  async sendTransaction(_rawData: RawData, signedData: string): Promise<string> {
    // An answer that isn't a string fails inside this block as well, so it is reported like a
    // failed call.
    try {
      return readAnswer(
        v.string(),
        await node().call('icx_sendTransaction', JSON.parse(signedData)),
        "ICON's answer to a transaction",
      );
    } catch (error) {
      const cause = toRefusal(error, REFUSALS, REFUSED);
      // Refusals keep their class and reason, so callers can tell them from other failures, which
      // become system errors below.
      if (cause instanceof TransactionRefusedError)
        throw new TransactionRefusedError(
          `ICX sendTransaction error: [${REFUSED}]${cause.message}`,
          cause.reason,
        );
      throw createSystemError({
        domainCode: domainCode.ICX,
        stateCode: '100',
        error: cause,
        path: PATH,
        caller: 'sendTransaction',
      });
    }
  }

  /**
   * The inner name is the imported function, not this field, so it doesn't call itself.
   */
  readBack = async (confirmed: RawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  /**
   * Needs no node, so the ID is known even if the answer to sending gets lost.
   */
  override async readSignedData(_rawData: RawData, signedData: string): Promise<SignedFacts> {
    return { txId: digestOf(JSON.parse(signedData) as IcxTransfer) };
  }

  override findListed = findInHistory;

  /**
   * Both questions are asked at the same time; neither waits for the other.
   */
  override findPayment = (payment: SignedPayment): Promise<Found> =>
    unlessInBlock(this.#askNode(payment), findInHistory(payment));

  async #askNode(payment: SignedPayment): Promise<Whereabouts> {
    try {
      await node().call('icx_getTransactionByHash', { txHash: payment.txId });
      return 'sent';
    } catch (error) {
      // A node that can't be reached says nothing about the payment, so such errors must not count
      // as "not found".
      if (codeOf(error) !== NOT_FOUND) throw error;
      // Twice the lifetime leaves room for clocks that differ and nodes that lag. A payment
      // missing after 8 minutes is still open; after 11 minutes it counts as never sent.
      return ageOf(payment) > 2 * LIFETIME ? 'never' : 'open';
    }
  }
}

/**
 * Reads the time on each call, so two calls for one request give different digests. Signers call
 * it once and use that transfer for both the signature and the result.
 */
function toTransfer({ fromAddress, toAddress, amount, fee }: RawData): IcxTransfer {
  // Stops a request without a fee before the card is asked to sign. The transfer itself is built
  // without the fee.
  if (!fee?.amount) throw new Error('IcxSdkAdapter.signData fee.amount not found.');
  // Milliseconds to microseconds, the unit of ICON's timestamps.
  const timestampMicros = networkNow() * 1000;
  return RoIcxTxBuilder.buildTransfer({ fromAddress, toAddress, amount, timestampMicros });
}

/** Has a Uvo card sign transfers of ICX. */
export class IcxSdkAdapter extends CardAccountSdkAdapter<ICX> {
  constructor(flow: QDFlowType) {
    super(CoinType.ICX, flow, iconAccount, new ICX());
  }

  /** Resolves to the signed transfer as JSON. */
  async signData({ rawData, ...callbacks }: SignRequest): Promise<string> {
    const { fromAddress, toAddress, amount } = rawData;
    // One text for both the card and the error report, so the report shows exactly what was to be
    // signed.
    const transaction = JSON.stringify(toTransfer(rawData));
    const keyId = await this.getFromAddressKeyId(fromAddress);
    const inputData = { keyId, amount, toAddress, fromAddress };
    return withSigningFacts(
      { domainCode: domainCode.ICX, path: PATH, inputData, signingData: transaction },
      async () => {
        const request = await createSignTxData(getAddrIndexInDecimals(keyId), {
          ...callbacks,
          cardId: this.cardId,
          ...this.onlyFor(fromAddress),
        });
        // The card library returns an object; `sendTransaction` expects text that it can parse.
        return JSON.stringify(await this.sdkUvo.signTransaction({ ...request, transaction }));
      },
    );
  }
}

/** The same for the Ro card, which signs digests. */
export class RoIcxSdkAdapter extends RoAccountSdkAdapter {
  constructor() {
    super(CoinType.ICX, iconAccount);
  }

  protected override assertKeyOf(fromAddress: string, publicKey: string): void {
    RoIcxTxBuilder.assertPublicKeyMatchesAccount(publicKey, fromAddress);
  }

  async signData(request: SignRequest): Promise<string> {
    const transfer = toTransfer(request.rawData);
    // The digest and the serialized result have to come from the same `transfer`, or the signature
    // won't fit.
    const { r, s, yParity } = await this.signRecoverable(request, RoIcxTxBuilder.getDigest(transfer));
    // Drops the "0x", so "0xab…" becomes "ab…".
    const signature = { r: r.slice(2), s: s.slice(2) };
    return RoIcxTxBuilder.serializeSignedTransaction(transfer, signature, yParity);
  }
}

/** The same for the M card, which signs the serialized transfer. */
export class MIcxSdkAdapter extends MAccountSdkAdapter {
  constructor() {
    super(CoinType.ICX, iconAccount);
  }

  async signData({ rawData, ...callbacks }: SignRequest): Promise<string> {
    const transfer = toTransfer(rawData);
    return withSigningFacts(
      { domainCode: domainCode.ICX, path: PATH, inputData: rawData, signingData: transfer },
      async () => {
        // Opened first, because both the signature and the parity below depend on this key.
        const key = await this.openKey(rawData);
        // This card gets the text that is to be hashed, not its digest.
        const text = utf8ToBytes(generateHashKey(transfer));
        const signature = await this.signRecord(SignatureType.Canonical, key, '4A', text, callbacks);
        // The signature comes without the parity that the signed transaction needs. It is worked
        // out from the digest of the same transfer and the card's public key.
        const { yParity } = toRecoverable(digestOf(transfer), signature, key.publicKey);
        return RoIcxTxBuilder.serializeSignedTransaction(transfer, signature, yParity);
      },
    );
  }
}
