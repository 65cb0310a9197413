/*
 * Puts one set of functions in front of the adapters of a chain: one for the network, one for the
 * keys, one for what is displayed, one that parses requests and one for events. Most calls are
 * passed straight on. The code of its own lies in signing, which asks the network first, then
 * signs, compares the bytes and notes them, and in the checks before a transfer. From the
 * signature on, `WalletPayments` takes over; it holds this wallet and calls back into it.
 */
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenSymbol } from '@/coins/foreignToken';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { findCoin } from '@/services/coins/coinLookup';
import { insist } from '@/services/http/unanswered';
import type { SentPayment, SignedPayment, Whereabouts } from '@/services/payments/paymentFacts';
import type { EarlierPayment } from '@/services/payments/signedPayments';
import type { AbortHandle } from '@/utils/polling';
import { messageOf } from '@/utils/texts';
import type { BaseApiAdapter, Piece, TokenDetails } from './apiAdapter';
import type { AssetChange, MovedAssets, SimulateTxResult, TokenFacts } from './assetChange';
import { findCoinFacts } from './coinFacts';
import { type AssetChangeArguments, BaseDisplayAdapter, type ChangeOnCard } from './displayAdapter';
import { NetworkSilentError, SignedOtherwiseError } from './errors';
import { DefaultEventAdapter } from './eventAdapter';
import { type CardDisplayType, type FeeAccessibility, type TxFlow, UiDisplayType } from './kinds';
import type { RawData, SignRequest, TxFee } from './rawData';
import { DefaultRawDataParser, type RawDataParser } from './rawDataParser';
import { requireConfirmed } from './readBack';
import type { BaseSdkAdapter, ColdWalletTransportType } from './sdkAdapter';
import type { ServiceAction, StakeAction } from './stakeAction';
import { TxValidationUtils } from './validation';
import { WalletPayments } from './walletPayments';

interface Balance {
  /** The balance of the sent coin or token, in coin units. */
  fromBalance: string;
  /** The balance of the chain's own coin, if it was already requested. */
  coinBalance?: Promise<string>;
}

/** Runs the signing while an NFC card is held to the phone. */
export type HoldCard = (sign: () => Promise<string>) => Promise<string>;

/** The wallet of one chain, with the same functions for all chains, cards and the software wallet. */
export class Wallet {
  readonly #api: BaseApiAdapter;
  readonly #sdk: BaseSdkAdapter;
  readonly #display: BaseDisplayAdapter;
  readonly #parser: RawDataParser;
  readonly #events: DefaultEventAdapter;
  readonly #payments: WalletPayments;

  /**
   * Defaults are made anew for each wallet. That matters for the display adapter, which is given
   * the card ID of its wallet.
   */
  constructor(
    apiAdapter: BaseApiAdapter,
    sdkAdapter: BaseSdkAdapter,
    displayAdapter: BaseDisplayAdapter = new BaseDisplayAdapter(),
    rawDataParser: RawDataParser = new DefaultRawDataParser(),
    eventAdapter: DefaultEventAdapter = new DefaultEventAdapter(),
  ) {
    this.#api = apiAdapter;
    this.#sdk = sdkAdapter;
    this.#display = displayAdapter;
    this.#parser = rawDataParser;
    this.#events = eventAdapter;
    // Made last, since it is handed the wallet itself: the adapters are in place by then, and so
    // are the functions defined as fields.
    this.#payments = new WalletPayments(this, apiAdapter);
  }

  /** The card that it was made for, or the phone’s own wallet. Another one may be open by the time that it answers. */
  get cardId(): string {
    // Read from one adapter only, as the setter gives the same ID to all that take one.
    return this.#sdk.cardId;
  }

  set cardId(cardId: string) {
    // The parser and the event adapter get no ID. Each of the three must be new for this wallet,
    // because an adapter that belongs to one card refuses the ID of another.
    for (const adapter of [this.#api, this.#sdk, this.#display]) adapter.cardId = cardId;
  }

  // Keys and signatures

  getMainCoinType = (): CoinType => this.#sdk.getMainCoinType();

  getColdWalletTransportType = (): ColdWalletTransportType | undefined =>
    this.#sdk.getColdWalletTransportType();

  getExtendedKey = (): Promise<string> => this.#sdk.getExtendedKey();

  getAddressByExtendedKey = (args: { extendedKey: string; index: number }): Promise<string> =>
    this.#sdk.getAddressByExtendedKey(args);

  getAddressBySeed = (index: number, protocol?: string): Promise<string> =>
    this.#sdk.getAddressBySeed(index, protocol);

  getAddressesBySeed = (indexes: readonly number[]): Promise<string[]> =>
    this.#sdk.getAddressesBySeed(indexes);

  /**
   * Signs, and compares the signed bytes with what was confirmed. `hold` runs the signing while an NFC card is held to the
   * phone: all network requests come before it.
   */
  async signData(signRequest: SignRequest, hold: HoldCard = sign => sign()): Promise<string> {
    // A rehearsal skips the network and goes to the signer as it is.
    const request = signRequest.rawData.isRehearsal ? signRequest : await this.#askBeforeSigning(signRequest);
    // Only the signing itself runs inside `hold`. Anything slow added here would have to finish
    // while the card is held to the phone.
    const signedData = await hold(() => this.#sdk.signData(request));
    // Compared with the request as it came in, not with the enriched one: otherwise, a value
    // changed by the enrichment would be compared with itself.
    const readBack = await this.#api.readBack(signRequest.rawData, signedData);
    // Without a read-back there is nothing to compare, and signing goes on.
    if (readBack) requireConfirmed(signRequest.rawData, readBack);
    // Takes the enriched request, the one that was signed. It can still throw, for instance if the
    // same transaction was sent before; the signed data is then not returned.
    await this.#payments.noteSigned(request.rawData, signedData);
    return signedData;
  }

  async #askBeforeSigning(request: SignRequest): Promise<SignRequest> {
    const { rawData } = request;
    // Messages and typed data aren't payments, so earlier payments don't hold them up.
    const isPaid = ![UiDisplayType.Message, UiDisplayType.TypedData].includes(this.getUiDisplayType(rawData));
    const enriched = await this.#askNetwork(request);
    // Outside the `try` of `#askNetwork`, so that its errors reach the caller unchanged and not as
    // a silent network. `WalletPayments.noteSigned` repeats the check, as things may change while
    // the card is asking.
    if (isPaid) await this.#payments.requireAllTold(rawData);
    return enriched;
  }

  async #askNetwork(request: SignRequest): Promise<SignRequest> {
    // Tokens whose decimals have to be right for this request. An error here is thrown as it is,
    // being outside the `try`.
    const tokens = this.#api.findTokens(request.rawData);
    try {
      // Enrichment and token checks run side by side, and one failure fails them all. Only the
      // first result is kept: the token checks return nothing and matter by throwing.
      const [enriched] = await insist(() =>
        Promise.all([
          this.#api.enrichSignRequestBeforeSigning(request),
          ...tokens.map(token => this.requireTokenDecimals(token, this.getDecimals(token))),
        ]),
      );
      return enriched;
    } catch (error) {
      // These two say something definite, pending coins or decimals that differ, and keep their
      // class. Any other error becomes a `NetworkSilentError`, with the first one as its cause.
      const isTold = error instanceof UtxoPendingError || error instanceof SignedOtherwiseError;
      throw isTold ? error : new NetworkSilentError(messageOf(error), { cause: error });
    }
  }

  /**
   * Wrong decimals would turn the amount on the screen into another one on the chain. Official tokens have theirs in the
   * coin list; for any other token, they are compared with its contract.
   */
  async requireTokenDecimals(coinType: CoinType, decimals: number | undefined): Promise<void> {
    // Without known decimals there is nothing to compare, and a coin in the list needs no request.
    if (decimals === undefined || findCoin(coinType)) return;
    const told = await this.#api.fetchTokenDecimals(coinType);
    // No answer is not a mismatch. A real one matters: 1 token at 6 decimals is 1000000 units,
    // which at 18 decimals is only 0.000000000001.
    if (told !== undefined && told !== decimals)
      throw new SignedOtherwiseError(`${coinType} has ${told} decimals, and not ${decimals}`);
  }

  // The network

  getSymbol = async (coinType?: CoinType): Promise<string> =>
    readTokenSymbol(await this.#api.getSymbol(coinType));

  /** Undefined for a token that is neither official nor in this wallet. */
  getDecimals = (coinType: CoinType): number | undefined => findCoinFacts(coinType, this.cardId)?.decimals;

  getBalance = (coinType: CoinType, address: string, extra?: unknown): Promise<string> =>
    this.#api.getBalance(coinType, address, extra);

  getMinCoinStandard = (): string => this.#api.getMinCoinStandard();

  estimateTxFee = (rawData: RawData): Promise<TxFee> => this.#api.estimateTxFee(rawData);

  /** What an address must hold for a fee. */
  getNeededFee = (fee: Partial<TxFee>): string | undefined => this.#api.getNeededFee(fee);

  canFeeBeZero = (): boolean => this.#api.canFeeBeZero();

  estimateMaxAmount = (rawData: RawData, balance: Balance): Promise<string> =>
    this.#api.estimateMaxAmount(rawData, balance);

  simulateTx = (rawData: RawData): Promise<Partial<SimulateTxResult> | undefined> =>
    this.#api.simulateTx(rawData);

  findExpiry = (rawData: RawData): Promise<string | undefined> => this.#api.findExpiry(rawData);

  // What was signed: `WalletPayments` says more

  /** Undefined for messages, and if only the network knows the ID. */
  getTransactionId = (rawData: RawData, signedData: string): Promise<string | undefined> =>
    this.#payments.getTransactionId(rawData, signedData);

  sendSignedTransaction(
    rawData: RawData,
    signedData: string,
    onTaken?: (txId: string) => void,
  ): Promise<string> {
    // Resolves to the ID from the signed bytes where they can be read, and throws for a rehearsal.
    return this.#payments.send(rawData, signedData, onTaken);
  }

  /**
   * Gives a function and sends nothing yet. Undefined means that sending again is not possible,
   * for example after a restart.
   */
  findSendingAgain(payment: SentPayment): (() => Promise<string>) | undefined {
    return this.#payments.findSendingAgain(payment);
  }

  findEarlierPayments(rawData: RawData): Promise<EarlierPayment[]> {
    return this.#payments.findEarlier(rawData);
  }

  findPayment(payment: SignedPayment): Promise<Whereabouts | 'mined' | 'failed' | undefined> {
    return this.#payments.find(payment);
  }

  hasFailed(rawData: RawData, txId: string): Promise<boolean> {
    return this.#payments.hasFailed(rawData, txId);
  }

  /**
   * Can return undefined in place of a promise, so callers must check before they chain on it.
   */
  waitUntilMined = (rawData: RawData, txId: string, abort?: AbortHandle): Promise<unknown> | undefined =>
    this.#api.waitUntilMined(rawData, txId, abort);

  getTokenDetails = (contractAddress: string, tokenId?: string): Promise<TokenDetails | undefined> =>
    this.#api.getTokenDetails(contractAddress, tokenId);

  ownsPiece = (piece: Piece): Promise<boolean> => this.#api.ownsPiece(piece);

  /** Throws if the balance doesn't cover what leaves it. */
  async checkTokenBalance(rawData: RawData, balance: string): Promise<void> {
    const amount = await this.getDisplayAmount(rawData, rawData.coinType);
    // The adapter turns the displayed amount into what really leaves the balance. `WalletPayments`
    // also calls this before a broadcast, and tells a shortfall from other failures by the class
    // of the error.
    TxValidationUtils.checkRemainingTokenBalance(balance, this.#api.getSpentAmount(rawData, amount));
  }

  /** Throws the reason why a transfer can't be made. A token's fee is paid from the main coin at the same address. */
  async validateTxInputs(rawData: RawData, { fromBalance, coinBalance: asked }: Balance): Promise<void> {
    const { coinType, fromAddress, toAddress, memoOrTag } = rawData;
    const api = this.#api;
    const mainCoinType = getMainCoin(coinType);
    // A missing fee throws here, so the `?? {}` below serves only the types.
    TxValidationUtils.validateFee(rawData.fee?.amount, api.canFeeBeZero());
    // Checked separately, because what must be held for the fee can differ from the fee itself.
    // This value, not the first, is used in the balance checks below.
    const fee = TxValidationUtils.validateFee(api.getNeededFee(rawData.fee ?? {}), api.canFeeBeZero());
    await api.validateMinSentAmount({ rawData });
    this.#sdk.validate(rawData);

    const sendsToken = isToken(coinType);
    if (sendsToken) await this.checkTokenBalance(rawData, fromBalance);
    // A token transfer takes only the fee from the main coin. Sending 100 tokens with 0.02 coins
    // and a fee of 0.01 leaves 0.01 coins; taking off the 100 would refuse it.
    const coinAmount = sendsToken ? '0' : rawData.amount;
    // Uses the request that is already under way, if there is one, and so saves a second one. For
    // a coin, the balance passed in is the right one already.
    const coinBalance = sendsToken ? await (asked ?? api.getBalance(mainCoinType, fromAddress)) : fromBalance;
    // Before the minimum balance, since a rest below zero would otherwise be reported as one below
    // the minimum.
    await api.validateBalanceEnoughForFee({ rawData, coinBalance, coinAmount, fee });
    TxValidationUtils.checkRemainingFromCoinMinStandard({
      mainCoinType,
      coinAmount,
      fee,
      coinBalance,
      minCoinStandard: api.getMinCoinStandard(),
      canCoinBalanceBeZero: api.canCoinBalanceBeZero(),
      lessThanMinCoinBalanceWillBurn: api.lessThanMinCoinBalanceWillBurn(),
    });
    // For a token, `coinAmount` is '0' here as well: the recipient's coin balance doesn't grow.
    await api.validateReceiverMinBalance({
      coinOrTokenType: coinType,
      ...{ fromAddress, toAddress, coinAmount, memoOrTag },
    });
  }

  // Presentation

  getUiDisplayType = (rawData: RawData): UiDisplayType => this.#display.getUiDisplayType(rawData);

  getCardDisplayType = (rawData: RawData): CardDisplayType => this.#display.getCardDisplayType(rawData);

  getFeeAccessibility = (rawData: RawData): FeeAccessibility => this.#display.getFeeAccessibility(rawData);

  async getDisplayAmount(rawData: RawData, coinType: CoinType): Promise<string> {
    const decimals = this.getDecimals(coinType);
    // Throws instead of guessing, since an amount with the wrong decimals would be off by powers
    // of ten.
    if (decimals === undefined)
      throw new Error(`Wallet.getDisplayAmount >>> no decimals of coinType=${coinType}`);
    return this.#display.getDisplayAmount(rawData, decimals);
  }

  getDisplayApproveAmount = (rawData: RawData, _tokenCoinType?: CoinType): string =>
    this.#display.getDisplayApproveAmount(rawData);

  findValidators = (rawData: RawData): readonly string[] => this.#display.findValidators(rawData);

  getDisplayMessage = (rawData: RawData): string => this.#display.getDisplayMessage(rawData);

  getDisplayMemos = (rawData: RawData): string[] => this.#display.getDisplayMemos(rawData);

  fetchNote = (rawData: RawData): Promise<string | undefined> => this.#display.fetchNote(rawData);

  shouldGenAssetChanges = (rawData: RawData): boolean => this.#display.shouldGenAssetChanges(rawData);

  genAssetChanges = (args: AssetChangeArguments): Promise<AssetChange[]> =>
    this.#display.genAssetChanges(args);

  /**
   * `findTokenFacts` is passed by itself, which works because it is an arrow function and keeps
   * its `this`.
   */
  readMovedAssets = (args: AssetChangeArguments): Promise<MovedAssets> =>
    this.#display.readMovedAssets(args, this.findTokenFacts);

  findObstacle = (rawData: RawData): Error | undefined => this.#display.findObstacle(rawData);

  givesRights = (rawData: RawData): boolean => this.#display.givesRights(rawData);

  expiresSoon = (rawData: RawData): boolean => this.#display.expiresSoon(rawData);

  findAccountOnCard = (rawData: RawData): string | undefined => this.#display.findAccountOnCard(rawData);

  findChangeOnCard = (rawData: RawData): ChangeOnCard | undefined => this.#display.findChangeOnCard(rawData);

  toCopied = (address: string): string => this.#display.toCopied(address);

  /** Tokens that this wallet doesn't know are read from the network. */
  findTokenFacts = async (coinType: CoinType): Promise<TokenFacts | undefined> => {
    const decimals = this.getDecimals(coinType);
    if (decimals === undefined) {
      const told = await this.#api.findTokenFacts(coinType);
      // Undefined stays undefined. The symbol goes through `readTokenSymbol`, as it does in
      // `getSymbol`, so both ways give it in the same form.
      return told && { ...told, symbol: readTokenSymbol(told.symbol) };
    }
    return { symbol: await this.getSymbol(coinType), decimals };
  };

  // Tracking

  getTxFlow = (rawData: RawData): TxFlow => this.#parser.getTxFlow(rawData);

  /**
   * `WalletPayments` takes an empty answer to mean that no token is transferred, and then uses
   * `toAddress` as the recipient.
   */
  getTokenTransferToAddress = (rawData: RawData): string => this.#parser.getTokenTransferToAddress(rawData);

  getTokenApproveSpenderAddress = (rawData: RawData): string =>
    this.#parser.getTokenApproveSpenderAddress(rawData);

  getNftApproveTokenId = (rawData: RawData): string | undefined => this.#parser.getNftApproveTokenId(rawData);

  getServiceAction = (stakeAction: StakeAction): ServiceAction => this.#events.getServiceAction(stakeAction);

  getTxSentAmount = (rawData: RawData, amount: string): string =>
    this.#events.getTxSentAmount(rawData, amount);
}

/** Typed data moves nothing by itself: its amount is not checked against the balance. */
export const isEvmSignTypedData = (rawData: RawData, wallet: Wallet): boolean =>
  wallet.getUiDisplayType(rawData) === UiDisplayType.TypedData;
