/*
 * Estimates fees, numbers and sends transactions, and finds earlier payments for the Cosmos
 * family. An estimate returns the fee together with the gas, account number and sequence that a
 * signer needs. Right before signing, the sequence is replaced by a fresh one, and the signed data
 * is broadcast after a check of the funds. The transaction ID and the sequence are read from what
 * was signed, so that a payment can be looked up later.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { getFeeCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getLUNCStableCoinSymbol } from '@/coins/tokenMap';
import { TxType } from '@/services/backend/txType.table';
import { readSequence, type SignedFacts, type SignedPayment } from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { broadcast, findByNumber, findInHistory, type Refusals } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import {
  CosmosDataType,
  type CosmosFee,
  type CosmosRawData,
  CosmosRawDataUtils,
  type CosmosSignRequest,
} from './cosmosRawData';
import { CosmosWebService } from './cosmosWebService';
import { requireMember } from './members';
import { readBack } from './readBack';

/**
 * Sorts the messages of a node, in upper or lower case, into reasons. A transaction that the node
 * already has and a sequence that doesn't match have reasons of their own, apart from the general
 * 'other'.
 */
export const REFUSALS: Refusals = [
  [/insufficient funds/i, 'funds'],
  [/already (exists in cache|in mempool)/i, 'known'],
  [/account sequence mismatch/i, 'placeTaken'],
  [/insufficient fee/i, 'fee'],
  [
    /unauthorized|signature verification|out of gas|memo too large|invalid (address|coins|pubkey|request|type)/i,
    'other',
  ],
];

/**
 * The fields are texts, so "0" counts as present, as the sequence of a new account needs. Missing
 * or empty ones don't.
 */
const isComplete = (fee?: Partial<CosmosFee>): fee is CosmosFee =>
  !!(fee?.amount && fee.symbol && fee.gas && fee.accountNumber && fee.sequence);

/** The network side of the Cosmos family. All data come from the maker's backend. */
export class CosmosApiAdapter extends BaseApiAdapter {
  override readonly paysTokensLikeCoins = true;
  readonly #service: CosmosWebService;

  constructor(mainCoinType: CoinType, walletMode?: WalletMode) {
    super(mainCoinType, walletMode);
    this.#service = new CosmosWebService(requireMember(mainCoinType));
  }

  async estimateTxFee(rawData: CosmosRawData): Promise<CosmosFee> {
    const { fee, coinType, fromAddress, isMax } = rawData;
    // A fee that already has its account data is returned unchanged, without a request.
    if (isComplete(fee)) return fee;
    // Terra Classic takes a tax of each payment. What the fee doesn't cover of it is missing where the payment arrives.
    const isTaxed = coinType === CoinType.LUNC;
    // The tax depends on the amount, which isn't known yet when everything is to be sent. The
    // whole balance stands in for it, so the tax isn't estimated too low.
    const amount =
      isTaxed && isMax && !Number(rawData.amount)
        ? await this.getBalance(coinType, fromAddress)
        : rawData.amount;
    const { feeInfo, gas, accountNumber, sequence } = await this.#fetchParams({ ...rawData, amount });
    // A token's fee is paid in another coin, so the symbol is that of the fee coin.
    const symbol = fee?.symbol ?? (await this.getSymbol(getFeeCoinType(coinType)));
    const account = { gas, accountNumber, sequence };
    // The lower bound applies to LUNC itself. For the stable coins the tax is taken from the
    // payment, not from the fee.
    const leastAmount = isTaxed ? feeInfo.leastValue : undefined;
    // An amount already chosen is kept, while gas, account number and sequence come from the new
    // answer.
    return { amount: fee?.amount ?? feeInfo.value, leastAmount, symbol, ...account };
  }

  #fetchParams(rawData: CosmosRawData) {
    const { coinType, dataType = TxType.transfer, fromAddress, toAddress } = rawData;
    // When staking, toAddress is the validator, and the amount comes from the field that belongs
    // to the kind. "0" is accepted; a missing or empty amount throws before any request.
    const amount = CosmosRawDataUtils.getTxAmount(rawData);
    if (!amount) throw new Error('CosmosApiAdapter.estimateTxFee txAmount is nil');
    return this.#service.getTransactionParamsWithMutiplier({
      txType: dataType,
      fromAddress,
      toAddress,
      amount,
      tokenCoinType: coinType,
      feeCoinType: getFeeCoinType(coinType),
    });
  }

  /** Terra Classic's stable coins have no contracts, so their symbols aren't fetched. */
  override async getSymbol(coinType: CoinType = this.mainCoinType): Promise<string> {
    return getLUNCStableCoinSymbol(coinType) ?? super.getSymbol(coinType);
  }

  /** Updates the nonce: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: CosmosSignRequest): Promise<CosmosSignRequest> {
    const { rawData } = request;
    const { fromAddress, fee } = rawData;
    // The sequence is fetched inside the callback, when takeTurn asks for it, and not ahead of the
    // turn.
    const sequence = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () =>
      readSequence((await this.#fetchParams(rawData)).sequence),
    );
    // Replaces nothing but the sequence. The fee amount and the gas stay as they were confirmed.
    return { ...request, rawData: { ...rawData, fee: { ...fee, sequence: String(sequence) } } };
  }

  async sendTransaction(rawData: CosmosRawData, signedData: string): Promise<string> {
    // Comes before the broadcast, so when it throws, nothing has been sent.
    await this.requireFunds(rawData);
    const { dataType, fromAddress, toAddress } = rawData;
    // Passed on for delegations alone, although toAddress is a validator for the other staking
    // kinds too.
    const validatorAddress = dataType === CosmosDataType.delegate ? toAddress : undefined;
    return broadcast(this.mainCoinType, { fromAddress, validatorAddress }, signedData, REFUSALS);
  }

  readBack = async (confirmed: CosmosRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData({ fee }: CosmosRawData, signedData: string): Promise<SignedFacts> {
    // Cosmos chains identify a transaction by the SHA-256 of its bytes, in upper-case hex. The ID
    // can therefore be computed here, without asking the network.
    const txId = bytesToHex(sha256(base64.decode(signedData))).toUpperCase();
    // This is the signed number only if the raw data is the one that was updated before signing,
    // not the earlier estimate.
    return { txId, sequence: Number(fee?.sequence) };
  }

  override findListed = findInHistory;

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    findByNumber(payment, async address => {
      // A tiny transfer from the address to itself, which serves to learn the account's current
      // sequence. It is neither signed nor sent.
      const request = {
        txType: TxType.transfer,
        fromAddress: address,
        toAddress: address,
        amount: '0.000001',
      };
      return (await this.#service.getTransactionParams(request)).sequence;
    });
}
