import { getApiCoinSymbol, getCurrencyType, getTokenIdForApi } from '@/coins/backendSymbols';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getBalances } from '@/services/backend/walletQueries';
import { requireCoin } from '@/services/coins/coinLookup';
import { requireAnswer } from '@/services/http/unanswered';
import type { SentPayment, SignedFacts, SignedPayment, Whereabouts } from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import type { AbortHandle } from '@/utils/polling';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import type { SimulateTxResult, TokenFacts } from './assetChange';
import { findCoinFacts } from './coinFacts';
import { TransactionRefusedError } from './errors';
import type { RawData, SignRequest, TxFee } from './rawData';
import type { ReadBack } from './readBack';
import { TxValidationUtils } from './validation';
import { WalletAdapter } from './walletAdapter';

export interface TokenDetails {
  standard?: 'ERC721' | 'ERC1155';
  name?: string;
  symbol?: string;
  imageUrl?: string;
}

export interface ReceivedPayment {
  coinOrTokenType: CoinType;
  fromAddress: string;
  toAddress: string;
  /** Zero for token transfers. */
  coinAmount: string;
  memoOrTag?: RawData['memoOrTag'];
}

/** The balance minus fee and minimum balance; never below zero. */
function subtract(balance: string, ...parts: (string | undefined)[]): string {
  const rest = parts.reduce((left, part) => left.minus(part || 0), new BigNumber(balance || 0));
  return BigNumber.max(rest, 0).toFixed();
}

/** An NFT, or several editions of it. */
export interface Piece {
  contractAddress: string;
  standard: 'ERC721' | 'ERC1155';
  tokenId: string;
  owner: string;
  amount: string;
}

/** What the network says of a payment that it has. In a block, it may have failed, and only cost its fee. */
export type Progress = 'sent' | 'mined' | 'failed';

export type Found = Whereabouts | Progress;

/** How long a signed payment waits for the balance that has to cover it. Some expire within half a minute. */
export const LONGEST_FUNDS_MS = 3 * SECOND;

/** The network side of a chain: fees, balances, broadcast, and the rules that a transfer has to meet. */
export abstract class BaseApiAdapter extends WalletAdapter {
  constructor(
    protected readonly mainCoinType: CoinType,
    protected readonly walletMode?: WalletMode,
  ) {
    super();
  }

  abstract estimateTxFee(rawData: RawData): Promise<TxFee>;

  /**
   * Resolves to the transaction ID.
   *
   * @param onTaken called as soon as a node has taken what will always have this ID, if that is long before the answer
   */
  abstract sendTransaction(
    rawData: RawData,
    signedData: string,
    onTaken?: (txId: string) => void,
  ): Promise<string>;

  /**
   * Decodes the signed bytes, to compare them with what was confirmed. Undefined for messages, and for transactions of dApps
   * that can't be decoded.
   */
  abstract readBack(confirmed: RawData, signedData: string): Promise<ReadBack | undefined>;

  /**
   * ID and nonce of a signed transaction. They keep the money from being sent twice when the response to a broadcast gets
   * lost. Undefined for messages.
   */
  async readSignedData(_rawData: RawData, _signedData: string): Promise<SignedFacts | undefined> {
    return undefined;
  }

  /** The network's words for a request that it would refuse by now, so that its sender has to make a new one. */
  async findExpiry(_rawData: RawData): Promise<string | undefined> {
    return undefined;
  }

  /** Where a payment is, as exactly as the chain tells it. Throws when the network can't be reached. */
  async findPayment(_payment: SignedPayment): Promise<Found> {
    return 'open';
  }

  /**
   * The part of `findPayment` that tells what a block has: whoever waits for one asks it again and again. Chains that only take
   * into a block what succeeds leave it out.
   */
  findListed?(payment: SentPayment): Promise<Progress | undefined>;

  /** Notes what the network had, and has dropped, if the request's estimate hasn't done so yet. */
  noteDropped?(rawData: RawData): Promise<void>;

  /** For steps that need the transaction to be in a block. Undefined on chains without such steps. */
  waitUntilMined(_rawData: RawData, _txId: string, _abort?: AbortHandle): Promise<unknown> | undefined {
    return undefined;
  }

  /** Name and standard of an NFT contract; undefined for any other contract. */
  async getTokenDetails(_contractAddress: string, _tokenId?: string): Promise<TokenDetails | undefined> {
    return undefined;
  }

  /** Whether the chain lists somebody as the owner of an NFT, or of that many editions of it. */
  async ownsPiece(_piece: Piece): Promise<boolean> {
    return false;
  }

  /** Reads an unknown token's symbol and decimals from its contract; undefined when that is no token. */
  async findTokenFacts(_coinType: CoinType): Promise<TokenFacts | undefined> {
    return undefined;
  }

  /** Where tokens are coins of the chain itself, so that no contract names their recipient (Terra Classic). */
  readonly paysTokensLikeCoins: boolean = false;

  /** The tokens that a request moves: their decimals are verified before signing. */
  findTokens({ coinType }: RawData): CoinType[] {
    return isToken(coinType) ? [coinType] : [];
  }

  /**
   * Read from the token's own contract, because wrong decimals would multiply the amount that is sent. Undefined if the
   * chain doesn't store them.
   */
  async fetchTokenDecimals(_coinType: CoinType): Promise<number | undefined> {
    return undefined;
  }

  /** In coin units, as the backend knows it. The address need not be the user's own. */
  async getBalance(coinType: CoinType, address: string, _extra?: unknown): Promise<string> {
    const asset = {
      cryptoCurrency: getApiCoinSymbol(coinType),
      tokenId: getTokenIdForApi(coinType) ?? null,
      currencyType: getCurrencyType(coinType),
      addresses: [address],
    };
    const [answer] = await getBalances([asset], false);
    return requireAnswer(answer?.infoList?.[0]?.balance ?? undefined, `the balance of ${coinType}`);
  }

  async getSymbol(coinType: CoinType = this.mainCoinType): Promise<string> {
    return (findCoinFacts(coinType, this.cardId) ?? requireCoin(coinType, 'getSymbol')).symbol;
  }

  /** The minimum balance of an account. */
  getMinCoinStandard(): string {
    return '0';
  }

  canCoinBalanceBeZero(): boolean {
    return true;
  }

  /** The balance that is required for the fee. May be less than the fee limit, which is rarely used up. */
  getNeededFee({ amount }: Partial<TxFee>): string | undefined {
    return amount;
  }

  canFeeBeZero(): boolean {
    return false;
  }

  /** Whether the chain deletes an account below the minimum balance, and burns the rest. */
  lessThanMinCoinBalanceWillBurn(): boolean {
    return false;
  }

  async validateMinSentAmount(_args: { rawData: RawData }): Promise<void> {}

  async validateBalanceEnoughForFee(args: {
    rawData: RawData;
    coinBalance: string;
    coinAmount: string;
    fee: string;
  }): Promise<void> {
    TxValidationUtils.checkBalanceEnoughForFee(args);
  }

  /**
   * Refuses a payment that the balance no longer covers, as the nodes of most networks do. For networks that take it all the
   * same: it would fail in a block, and cost its fee. An unknown balance counts as sufficient. Resolves to the balance.
   */
  protected async requireFunds(
    rawData: RawData,
    asked: Promise<string | undefined> = this.getBalance(this.mainCoinType, rawData.fromAddress),
  ): Promise<string | undefined> {
    const coinBalance = await timeout(asked, LONGEST_FUNDS_MS).catch(() => undefined);
    if (coinBalance === undefined) return undefined;
    const coinAmount = isToken(rawData.coinType) ? '0' : rawData.amount || '0';
    const fee = this.getNeededFee(rawData.fee ?? {}) ?? '0';
    try {
      await this.validateBalanceEnoughForFee({ rawData, coinBalance, coinAmount, fee });
    } catch (error) {
      throw new TransactionRefusedError(messageOf(error), 'funds');
    }
    return coinBalance;
  }

  /** Throws when the network would reject the payment because of the recipient: minimum balance, trust line, memo. */
  async validateReceiverMinBalance(_payment: ReceivedPayment): Promise<void> {}

  /** For chains where the first payment to a new account has to cover the minimum balance. */
  protected async requireReceiverMinimum({
    toAddress,
    coinAmount,
  }: Pick<ReceivedPayment, 'toAddress' | 'coinAmount'>): Promise<void> {
    TxValidationUtils.checkRemainingToCoinBalance({
      coinAmount,
      coinBalance: await this.getBalance(this.mainCoinType, toAddress),
      minCoinStandard: this.getMinCoinStandard(),
      canCoinBalanceBeZero: false,
    });
  }

  /** What leaves the sender for `amount` to arrive. Some issuers of tokens take a share of each payment. */
  getSpentAmount(_rawData: RawData, amount: string): string {
    return amount;
  }

  /** A token's whole balance can be sent: the fee is paid in the main coin. */
  async estimateMaxAmount(
    { coinType, fee }: RawData,
    { fromBalance }: { fromBalance: string },
  ): Promise<string> {
    if (isToken(coinType)) return fromBalance;
    return subtract(
      fromBalance,
      fee?.amount,
      this.canCoinBalanceBeZero() ? undefined : this.getMinCoinStandard(),
    );
  }

  async simulateTx(_rawData: RawData): Promise<Partial<SimulateTxResult> | undefined> {
    return undefined;
  }

  async enrichSignRequestBeforeSigning(signRequest: SignRequest): Promise<SignRequest> {
    return signRequest;
  }
}
