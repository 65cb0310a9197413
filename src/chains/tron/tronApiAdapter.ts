import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  ageOf,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { MINUTE, SECOND } from '@/utils/time';
import { BaseApiAdapter, type Found, type Progress } from '../wallet/apiAdapter';
import type { TokenFacts } from '../wallet/assetChange';
import { broadcast, type Refusals, unlessInBlock } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { readBack, readExpiration } from './readBack';
import { TronDataType, type TronFee, type TronRawData, type TronSignRequest } from './tronRawData';
import { TronUtils } from './tronUtils';
import type { TronWebClient } from './tronWebClient';
import { TRX_DECIMALS, toTrxRequest } from './trxContracts';

/** A transaction's lifetime after signing: long enough for a slow connection. */
const LIFETIME = 5 * MINUTE;
/** Nodes may be some blocks apart. */
const NODES_AGREE_MS = MINUTE;
/** Regardless of its expiration, a transaction is only valid while its reference block is one of the last 65,536. */
const LONGEST_LIFE = 65_536 * 3 * SECOND;

/** Nodes give a code, a text, or both. */
export const REFUSALS: Refusals = [
  [/balance is not sufficient|resource insufficient|insufficient balance|no OwnerAccount/i, 'funds'],
  [/dup.?transaction|transaction already exists|already in block/i, 'known'],
  [/transaction.?expir|tapos|expired/i, 'expired'],
  [/sigerror|validate signature|contract.?(validate|exe|execute).?error|too.?big/i, 'other'],
];

const isComplete = (fee?: Partial<TronFee>): fee is TronFee =>
  !!(fee?.amount && fee.symbol && fee.refBlockBytes && fee.refBlockHash && fee.timestamp && fee.expiration);

/** The network side of Tron. */
export class TronApiAdapter extends BaseApiAdapter {
  constructor(
    mainCoinType: CoinType,
    private readonly client: TronWebClient,
    walletMode?: WalletMode,
  ) {
    super(mainCoinType, walletMode);
  }

  /** Tokens are asked of their contract: a payment that isn't covered fails there, and costs its fee. */
  override async getBalance(coinType: CoinType, address: string): Promise<string> {
    return isToken(coinType)
      ? this.client.getTokenBalance(coinType, address)
      : super.getBalance(coinType, address);
  }

  /** Less than the fee limit, which is rarely used up; energy reduces it further. */
  override getNeededFee({ expectedAmount, amount }: Partial<TronFee>): string | undefined {
    return expectedAmount ?? amount;
  }

  /** Accounts have free bandwidth every day. */
  override canFeeBeZero(): boolean {
    return true;
  }

  async estimateTxFee(rawData: TronRawData): Promise<TronFee> {
    const { fee, coinType } = rawData;
    if (isComplete(fee)) return fee;
    const estimated = isToken(coinType)
      ? await this.#estimateToken(rawData)
      : await this.#estimateCoin(rawData);
    const { timestamp } = estimated;
    return {
      ...estimated,
      expiration: timestamp + LIFETIME,
      symbol: await this.getSymbol(),
    };
  }

  async #estimateCoin(rawData: TronRawData) {
    const { amount, dataType, fromAddress } = rawData;
    // The fee depends on the size, which depends on the amount. Without an amount, the whole balance is assumed.
    const isAll = dataType === TronDataType.transfer && !Number(amount);
    const { fee, refBlockBytes, refBlockHash, timestamp } = await this.client.estimateTrxTxFee({
      ...toTrxRequest(rawData),
      amount: isAll ? await this.client.getBalance(fromAddress) : amount || '0',
    });
    return { amount: fee, refBlockBytes, refBlockHash, timestamp };
  }

  async #estimateToken(rawData: TronRawData) {
    const { coinType, fromAddress, tokenTransferToAddress, amount } = rawData;
    const [cost, tokenInfo] = await Promise.all([
      this.client.getTrc20TxFee({
        coinType,
        amount: amount || '0',
        fromAddress,
        toAddress: tokenTransferToAddress || fromAddress,
      }),
      this.client.getTokenInfo(coinType),
    ]);
    // Shown and sent amount must use the same decimals.
    const shown = Number(rawData.tokenInfo?.decimals ?? tokenInfo.decimals);
    if (shown !== tokenInfo.decimals) {
      this.client.tokenInfoCache.clear();
      throw new Error(
        `TronApiAdapter >>> decimals of ${coinType}: ${shown} here, ${tokenInfo.decimals} there`,
      );
    }
    const { fee, feeLimit, refBlockBytes, refBlockHash, timestamp } = cost;
    const { txCostBandwidth, bandwidthRate } = cost;
    return {
      // The limit plus full bandwidth: a call may use more than its simulation.
      amount: new BigNumber(feeLimit)
        .plus(bandwidthRate * txCostBandwidth)
        .decimalPlaces(TRX_DECIMALS)
        .toFixed(),
      expectedAmount: fee,
      feeLimit,
      ...{ refBlockBytes, refBlockHash, timestamp, tokenInfo },
    };
  }

  /** Sets reference block and expiration right before signing, by the network's clock. */
  override async enrichSignRequestBeforeSigning(request: TronSignRequest): Promise<TronSignRequest> {
    const { rawData } = request;
    const { fee } = rawData;
    if (!fee?.timestamp || rawData.fullTransaction) return request;
    const block = await this.client.getSettledReference();
    const times = { ...block, expiration: block.timestamp + LIFETIME };
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...times } } };
  }

  sendTransaction = (rawData: TronRawData, signedData: string): Promise<string> =>
    broadcast(this.mainCoinType, rawData, signedData, REFUSALS);

  readBack = async (confirmed: TronRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData(_rawData: TronRawData, signedData: string): Promise<SignedFacts> {
    const { rawDataHex } = TronUtils.decodeProtobufSignedTxHex(signedData);
    return { txId: TronUtils.decodeTxIdFromRawDataHex(rawDataHex), expiresAt: readExpiration(signedData) };
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const hasFailed = await this.client.hasTransactionFailed(txId);
    return hasFailed === undefined ? undefined : hasFailed ? 'failed' : 'mined';
  }

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    unlessInBlock(this.#findByExpiry(payment), this.findListed(payment));

  /** Expired only if both the phone's clock and the node say so: one of them may be wrong. */
  async #findByExpiry(payment: SignedPayment): Promise<Whereabouts> {
    const { txId, expiresAt = 0 } = payment;
    if (await this.client.hasTransaction(txId)) return 'sent';
    const { timestamp } = await this.client.getBlockReference();
    const age = ageOf(payment);
    const isOver = timestamp > expiresAt + NODES_AGREE_MS && age > LIFETIME;
    return isOver || age > LONGEST_LIFE ? 'never' : 'open';
  }

  override async fetchTokenDecimals(coinType: CoinType): Promise<number> {
    return (await this.client.getTokenInfo(coinType)).decimals;
  }

  override async findTokenFacts(coinType: CoinType): Promise<TokenFacts | undefined> {
    return isToken(coinType) ? this.client.getTokenInfo(coinType) : undefined;
  }
}
