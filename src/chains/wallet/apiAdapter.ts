import { getApiCoinSymbol, getCurrencyType, getTokenIdForApi } from '@/coins/backendSymbols';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getBalances } from '@/services/backend/walletQueries';
import { requireCoin } from '@/services/coins/coinLookup';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import type { AbortHandle } from '@/utils/polling';
import type { SimulateTxResult, TokenFacts } from './assetChange';
import { findCoinFacts } from './coinFacts';
import type { RawData, SignRequest, TxFee } from './rawData';
import type { ReadBack } from './readBack';
import type { SentPayment, SignedFacts, SignedPayment, Whereabouts } from './signedPayments';
import { TxValidationUtils } from './validation';

export interface TokenDetails {
  standard?: 'ERC721' | 'ERC1155';
  name?: string;
  symbol?: string;
  imageUrl?: string;
}

export interface ReceivedPayment {
  coinOrTokenType: CoinType;
  toAddress: string;
  /** Nothing of the chain's own coin comes with a token. */
  coinAmount: string;
  memoOrTag?: RawData['memoOrTag'];
}

/** The largest amount that leaves the fee, and what the account must keep. Never below zero. */
function subtract(balance: string, ...parts: (string | undefined)[]): string {
  const rest = parts.reduce((left, part) => left.minus(part || 0), new BigNumber(balance || 0));
  return BigNumber.max(rest, 0).toFixed();
}

/** One piece of a collection, or several editions of it. */
export interface Piece {
  contractAddress: string;
  standard: 'ERC721' | 'ERC1155';
  tokenId: string;
  owner: string;
  amount: string;
}

/** What a chain's network answers: fees, balances, broadcast, and the chain's own rules for a transfer. */
export abstract class BaseApiAdapter {
  constructor(
    protected readonly mainCoinType: CoinType,
    protected readonly walletMode?: WalletMode,
  ) {}

  abstract estimateTxFee(rawData: RawData): Promise<TxFee>;

  /** Resolves to the transaction ID. */
  abstract sendTransaction(rawData: RawData, signedData: string): Promise<string>;

  /**
   * What signed bytes say, read by nothing but the chain's rules, beside what a request has said. Nothing for a message, and
   * for what others have made and nobody here can read.
   */
  abstract readBack(confirmed: RawData, signedData: string): Promise<ReadBack | undefined>;

  /**
   * What a signed transaction is called and which place it takes, so that a lost answer never makes anybody pay twice.
   * Nothing for what is signed and never sent.
   */
  async readSignedData(_rawData: RawData, _signedData: string): Promise<SignedFacts | undefined> {
    return undefined;
  }

  /** What became of a payment whose broadcast got no answer. Throws when the network can't be asked. */
  async findPayment(_payment: SignedPayment): Promise<Whereabouts> {
    return 'open';
  }

  /**
   * Whether a transaction was carried out and came to nothing but its fee: networks take some that fail in the end. Nothing
   * while that is open.
   */
  async hasFailed(_payment: SentPayment): Promise<boolean | undefined> {
    return false;
  }

  /** For what comes after a transaction and relies on it; nothing where nothing does. */
  waitUntilMined(_rawData: RawData, _txId: string, _abort?: AbortHandle): Promise<unknown> | undefined {
    return undefined;
  }

  /** What a contract says that it is; nothing for one that is no collection. */
  async getTokenDetails(_contractAddress: string, _tokenId?: string): Promise<TokenDetails | undefined> {
    return undefined;
  }

  /** Whether the chain knows somebody as the owner of a piece, or of so many editions of it. */
  async ownsPiece(_piece: Piece): Promise<boolean> {
    return false;
  }

  /** What a token says of itself that this wallet has never seen; nothing for what is no token. */
  async findTokenFacts(_coinType: CoinType): Promise<TokenFacts | undefined> {
    return undefined;
  }

  /** The tokens whose amounts a request may tell. */
  findTokens({ coinType }: RawData): CoinType[] {
    return isToken(coinType) ? [coinType] : [];
  }

  /**
   * Read from the token's own contract, since a wrong number would multiply the amount that is sent. Undefined where
   * the chain doesn't store it.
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
    const balance = answer?.infoList?.[0]?.balance;
    if (balance === undefined || balance === null)
      throw new Error(`getBalance >>> no balance of coinType=${coinType}`);
    return String(balance);
  }

  async getSymbol(coinType: CoinType = this.mainCoinType): Promise<string> {
    return (findCoinFacts(coinType) ?? requireCoin(coinType, 'getSymbol')).symbol;
  }

  /** The least balance that the chain makes an account keep. */
  getMinCoinStandard(): string {
    return '0';
  }

  canCoinBalanceBeZero(): boolean {
    return true;
  }

  /** What the sender must have for the fee: less than the most that it can be, where the rest is seldom asked for. */
  getNeededFee({ fee }: RawData): string | undefined {
    return fee?.amount;
  }

  canFeeBeZero(): boolean {
    return false;
  }

  /** Whether the chain removes an account that falls below the least balance, with what is left on it. */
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

  /** What the recipient must have or be told, or the network turns the payment down. */
  async validateReceiverMinBalance(_payment: ReceivedPayment): Promise<void> {}

  /** For chains where an account begins with what it must keep. */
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

  /** A token can be sent whole: its fee is paid in the chain's own coin. */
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
