import { getMainCoin, isBtcCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenSymbol } from '@/coins/foreignToken';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { insertHistoryIfNeeded } from '@/services/history/insertHistory';
import { settleLost } from '@/services/history/settlePending';
import { txDeeds } from '@/services/history/txDeeds';
import { insist } from '@/services/http/unanswered';
import {
  type EarlierPayment,
  isSent,
  type NewPayment,
  type Sender,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
  signedPayments,
  type Whereabouts,
} from '@/services/payments/signedPayments';
import { findSentRow, forgetSent, noteSent } from '@/services/staking/sentMoney';
import { delay } from '@/utils/delay';
import { type AbortHandle, polling } from '@/utils/polling';
import { messageOf } from '@/utils/texts';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { type BaseApiAdapter, LONGEST_FUNDS_MS, type Piece, type TokenDetails } from './apiAdapter';
import type { AssetChange, MovedAssets, SimulateTxResult, TokenFacts } from './assetChange';
import { findCoinFacts } from './coinFacts';
import { type AssetChangeArguments, BaseDisplayAdapter, type ChangeOnCard } from './displayAdapter';
import {
  EarlierSentError,
  NetworkSilentError,
  SignedOtherwiseError,
  TransactionRefusedError,
} from './errors';
import { DefaultEventAdapter } from './eventAdapter';
import { judgeFailedBroadcast } from './failedBroadcast';
import { type CardDisplayType, type FeeAccessibility, type TxFlow, UiDisplayType } from './kinds';
import { readMovedMoney } from './movedMoney';
import { isPriceOver, type RawData, type SignRequest, type TxFee } from './rawData';
import { DefaultRawDataParser, type RawDataParser } from './rawDataParser';
import { requireConfirmed } from './readBack';
import type { BaseSdkAdapter, ColdWalletTransportType } from './sdkAdapter';
import type { ServiceAction, StakeAction } from './stakeAction';
import { FromTokenBalanceNotEnoughError, TxValidationUtils } from './validation';

interface Balance {
  /** The balance of the sent coin or token, in coin units. */
  fromBalance: string;
  /** The balance of the chain's own coin, if it was already requested. */
  coinBalance?: Promise<string>;
}

/** Runs the signing while an NFC card is held to the phone. */
export type HoldCard = (sign: () => Promise<string>) => Promise<string>;

const LOOK_UP_MS = 10 * SECOND;
/** Networks know a payment a moment after they have taken it. */
const UNTIL_LISTED_MS = 2 * SECOND;

/** Undefined when the network doesn't respond in time. */
const inTime = async <T>(answer?: Promise<T>): Promise<T | undefined> =>
  answer && timeout(answer, LOOK_UP_MS).catch(() => undefined);

/** Nonce and ID of everything signed since the app was started, by the signed data. */
const factsOfSigned = new Map<string, SignedFacts>();

/** What was broadcast since the app was started, by transaction ID, for a retry. */
const tried = new Map<string, [rawData: RawData, signedData: string]>();

/** The wallet of one chain, with the same functions for all chains, cards and the software wallet. */
export class Wallet {
  readonly #api: BaseApiAdapter;
  readonly #sdk: BaseSdkAdapter;
  readonly #display: BaseDisplayAdapter;
  readonly #parser: RawDataParser;
  readonly #events: DefaultEventAdapter;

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
    const request = signRequest.rawData.isRehearsal ? signRequest : await this.#askBeforeSigning(signRequest);
    const signedData = await hold(() => this.#sdk.signData(request));
    const readBack = await this.#api.readBack(signRequest.rawData, signedData);
    if (readBack) requireConfirmed(signRequest.rawData, readBack);
    const { rawData } = request;
    const facts = await this.#api.readSignedData(rawData, signedData);
    if (facts) {
      // These are the same bytes as an earlier payment's. The network would report it as sent, but no money would move.
      const earlier = signedPayments.find(facts.txId);
      if (earlier && isSent(earlier) && (await this.#findPayment(earlier)) === 'sent')
        throw new NetworkSilentError(`${facts.txId} has been sent before: its place is taken`);
      factsOfSigned.set(signedData, facts);
    }
    return signedData;
  }

  async #askBeforeSigning(request: SignRequest): Promise<SignRequest> {
    const enriched = await this.#askNetwork(request);
    const { rawData } = request;
    const isPaid = ![UiDisplayType.Message, UiDisplayType.TypedData].includes(this.getUiDisplayType(rawData));
    // `findEarlierPayments` tells of those that were sent before.
    const [unheard] = isPaid ? signedPayments.findUntold(this.#senderOf(rawData)) : [];
    if (unheard) throw new EarlierSentError(`${unheard.txId} went through meanwhile`);
    return enriched;
  }

  async #askNetwork(request: SignRequest): Promise<SignRequest> {
    const tokens = this.#api.findTokens(request.rawData);
    try {
      const [enriched] = await insist(() =>
        Promise.all([
          this.#api.enrichSignRequestBeforeSigning(request),
          ...tokens.map(token => this.requireTokenDecimals(token, findCoinFacts(token)?.decimals)),
        ]),
      );
      return enriched;
    } catch (error) {
      const isTold = error instanceof UtxoPendingError || error instanceof SignedOtherwiseError;
      throw isTold ? error : new NetworkSilentError(messageOf(error), { cause: error });
    }
  }

  /**
   * Wrong decimals would turn the amount on the screen into another one on the chain. Official tokens have theirs in the
   * coin list; for any other token, they are compared with its contract.
   */
  async requireTokenDecimals(coinType: CoinType, decimals: number | undefined): Promise<void> {
    if (decimals === undefined || findCoin(coinType)) return;
    const told = await this.#api.fetchTokenDecimals(coinType);
    if (told !== undefined && told !== decimals)
      throw new SignedOtherwiseError(`${coinType} has ${told} decimals, and not ${decimals}`);
  }

  // The network

  getSymbol = async (coinType?: CoinType): Promise<string> =>
    readTokenSymbol(await this.#api.getSymbol(coinType));

  /** Undefined for a token that is neither official nor on the current card. */
  getDecimals = (coinType: CoinType): number | undefined => findCoinFacts(coinType)?.decimals;

  getBalance = (coinType: CoinType, address: string, extra?: unknown): Promise<string> =>
    this.#api.getBalance(coinType, address, extra);

  getMinCoinStandard = (): string => this.#api.getMinCoinStandard();

  estimateTxFee = (rawData: RawData): Promise<TxFee> => this.#api.estimateTxFee(rawData);

  /** What an address must hold for a fee. */
  getNeededFee = (fee: Partial<TxFee>): string | undefined => this.#api.getNeededFee(fee);

  estimateMaxAmount = (rawData: RawData, balance: Balance): Promise<string> =>
    this.#api.estimateMaxAmount(rawData, balance);

  simulateTx = (rawData: RawData): Promise<Partial<SimulateTxResult> | undefined> =>
    this.#api.simulateTx(rawData);

  /** Undefined for messages, and if only the network knows the ID. */
  getTransactionId = async (rawData: RawData, signedData: string): Promise<string | undefined> =>
    (await this.#readFacts(rawData, signedData))?.txId;

  #readFacts = async (rawData: RawData, signedData: string): Promise<SignedFacts | undefined> =>
    factsOfSigned.get(signedData) ?? this.#api.readSignedData(rawData, signedData);

  /**
   * Broadcasts, and resolves to the transaction ID once the network has it; also when the broadcast failed, but the network
   * turns out to have the transaction anyway.
   */
  async sendSignedTransaction(rawData: RawData, signedData: string): Promise<string> {
    if (rawData.isRehearsal) throw new Error('Wallet.sendSignedTransaction >>> a rehearsal is never sent');
    const facts = await this.#readFacts(rawData, signedData);
    if (!facts) return this.#api.sendTransaction(rawData, signedData);
    const payment = this.#toPayment(rawData, facts);
    const earlier = signedPayments.find(facts.txId);
    const isRetry = !!earlier && earlier.state !== 'late';
    const overdue = isPriceOver(rawData) && new TransactionRefusedError('The price has expired', 'priceOver');
    if (overdue && !earlier) throw overdue;
    signedPayments.add(payment);
    if (!earlier) await this.#noteSending(rawData, payment);
    tried.set(facts.txId, [rawData, signedData]);
    try {
      // An earlier try may still arrive, so that one is looked for.
      if (overdue) throw overdue;
      await this.#requireTokens(rawData);
      // The ID comes from the signed bytes, not from the response of a node or the backend.
      await this.#api.sendTransaction(rawData, signedData);
      this.#noteSent(facts.txId);
      return facts.txId;
    } catch (error) {
      const refusal = error instanceof TransactionRefusedError ? error.reason : undefined;
      if (refusal === 'placeTaken') signedPayments.note(facts.txId, 'placeTaken');
      const find = () =>
        this.#findPayment(
          signedPayments.find(facts.txId) ?? { ...payment, signedAt: Date.now(), state: 'signed' },
        );
      let is = await find();
      if (!refusal && is && is !== 'sent' && is !== 'never') {
        await delay(UNTIL_LISTED_MS);
        is = (await find()) ?? is;
      }
      if (is === 'sent') {
        if (await this.#api.hasFailed?.(payment).catch(() => false)) {
          signedPayments.note(facts.txId, 'told');
          throw new TransactionRefusedError(messageOf(error), 'failed');
        }
        return facts.txId;
      }
      signedPayments.leaveToNext(facts.txId);
      const { record, told } = judgeFailedBroadcast({ refusal, is, isRetry });
      if (record === 'nothing') this.#forget(facts.txId);
      if (record === 'unclear') signedPayments.note(facts.txId, 'noAnswer');
      const sender = this.#senderOf(rawData);
      const rivals = [...signedPayments.findUnclear(sender), ...signedPayments.findUntold(sender)].filter(
        ({ txId, sequence }) => txId !== facts.txId && sequence === facts.sequence,
      );
      const found = await Promise.all(rivals.map(rival => this.#findPayment(rival)));
      const winner = rivals[found.indexOf('sent')];
      const reason = winner ? 'earlierSent' : told === 'outdated' ? told : undefined;
      // Nothing has happened, and the person was told.
      if (!isRetry && (reason || record === 'nothing')) {
        getTransactionRepository().deleteTx(facts.txId);
        txDeeds.forget([facts.txId]);
      }
      if (reason) throw new TransactionRefusedError(messageOf(error), reason, winner?.txId);
      throw told === 'unknown' ? new Error(messageOf(error)) : error;
    }
  }

  /** Most networks take a token payment that the balance no longer covers: it fails in a block, and costs its fee. */
  async #requireTokens(rawData: RawData): Promise<void> {
    const { coinType, fromAddress } = rawData;
    const isPayment = this.#api.paysTokensLikeCoins || !!this.getTokenTransferToAddress(rawData);
    if (!isToken(coinType) || !isPayment) return;
    const balance = timeout(this.getBalance(coinType, fromAddress), LONGEST_FUNDS_MS);
    const check = balance.then(found => this.#checkTokenBalance(rawData, found));
    await check.catch(error => {
      if (error instanceof FromTokenBalanceNotEnoughError)
        throw new TransactionRefusedError(error.message, 'funds');
    });
  }

  async #checkTokenBalance(rawData: RawData, balance: string): Promise<void> {
    const amount = await this.getDisplayAmount(rawData, rawData.coinType);
    TxValidationUtils.checkRemainingTokenBalance(balance, this.#api.getSpentAmount(rawData, amount));
  }

  /**
   * Only before the first broadcast: the application may end before the answer, and by the next one, the payment may be listed
   * already.
   */
  async #noteSending(rawData: RawData, payment: NewPayment): Promise<void> {
    try {
      insertHistoryIfNeeded(rawData, payment.txId);
      const { coinType } = rawData;
      const replaced = signedPayments.findReplaced(payment);
      const position = rawData.position ?? (replaced && findSentRow(replaced.txId));
      const changes = await this.#display.genAssetChanges({ rawData, coinType });
      noteSent({ ...payment, replaces: replaced?.txId }, readMovedMoney(changes), position);
    } catch (error) {
      console.warn('Wallet.noteSending >>> not noted:', error);
    }
  }

  /** What a Bitcoin payment has taken the place of may be the same one with a higher fee: the history finds that out. */
  #noteSent(txId: string): void {
    for (const lost of signedPayments.note(txId, 'sent'))
      if (!isBtcCoin(lost.mainCoinType)) settleLost(lost.txId);
  }

  #forget(txId: string): void {
    settleLost(txId);
    signedPayments.forget(txId);
    forgetSent(txId);
  }

  /** Broadcasts the same bytes again, which can't pay twice. Undefined after a restart, and once the price is over. */
  findSendingAgain({ txId }: SentPayment): (() => Promise<string>) | undefined {
    const last = tried.get(txId);
    return last && !isPriceOver(last[0]) ? () => this.sendSignedTransaction(...last) : undefined;
  }

  /**
   * The sender's payments with an unknown outcome, each with what it means for the next one. Check them before the next
   * payment. Those that were mined in the meantime come as sent until the person was told, and so do those that were sent
   * just before the app ended.
   */
  async findEarlierPayments(rawData: RawData): Promise<EarlierPayment[]> {
    const sender = this.#senderOf(rawData);
    const found = await Promise.all(
      signedPayments.findUnclear(sender).map(async payment => {
        const is = await this.#findPayment(payment);
        // Whoever asked may have left by now.
        if (is === 'sent') signedPayments.leaveToNext(payment.txId);
        return { payment, is };
      }),
    );
    const sent = signedPayments.findUntold(sender).map(payment => ({ ...payment, fate: 'sent' }) as const);
    // Once a payment is mined, others with its nonce are settled too.
    const left = new Set(signedPayments.findUnclear(sender).map(({ txId }) => txId));
    const unclear = found.flatMap(({ payment, is }) =>
      is === 'sent' || !left.has(payment.txId)
        ? []
        : signedPayments.tell(payment, is === 'never' ? undefined : is),
    );
    return [...sent, ...unclear];
  }

  /**
   * Where a payment is, also one that was sent long ago. Undefined when the network doesn't respond in time. That it was
   * sent isn't recorded here: before the next payment, the person still has to be told.
   */
  async findPayment(payment: SignedPayment): Promise<Whereabouts | 'mined' | 'failed' | undefined> {
    const [is, hasFailed] = await Promise.all([
      this.#locate(payment),
      inTime(this.#api.hasFailed?.(payment)),
    ]);
    if (hasFailed !== undefined) return hasFailed ? 'failed' : 'mined';
    if (is === 'never') this.#forget(payment.txId);
    return is;
  }

  async #findPayment(payment: SignedPayment): Promise<Whereabouts | undefined> {
    const is = await this.#locate(payment);
    if (is === 'sent') this.#noteSent(payment.txId);
    if (is === 'never') this.#forget(payment.txId);
    return is;
  }

  async #locate(payment: SignedPayment): Promise<Whereabouts | undefined> {
    const told = await inTime(this.#api.findPayment(payment));
    return told === 'open' && payment.state === 'late' ? 'never' : told;
  }

  #toPayment = (rawData: RawData, facts: SignedFacts): NewPayment => ({
    ...facts,
    ...this.#senderOf(rawData),
    recipient: this.getTokenTransferToAddress(rawData) || rawData.toAddress,
  });

  #senderOf = ({ fromAddress }: RawData): Sender => ({ mainCoinType: this.getMainCoinType(), fromAddress });

  /** Polls for up to two minutes; a transaction that isn't in a block by then counts as successful. */
  async hasFailed(rawData: RawData, txId: string): Promise<boolean> {
    const payment = { txId, ...this.#senderOf(rawData) };
    const ask = async () => this.#api.hasFailed?.(payment).catch(() => undefined) ?? false;
    const answer = polling(ask, known => known !== undefined, { interval: 5 * SECOND, timeout: 2 * MINUTE });
    return !!(await answer.catch(() => false));
  }

  waitUntilMined = (rawData: RawData, txId: string, abort?: AbortHandle): Promise<unknown> | undefined =>
    this.#api.waitUntilMined(rawData, txId, abort);

  getTokenDetails = (contractAddress: string, tokenId?: string): Promise<TokenDetails | undefined> =>
    this.#api.getTokenDetails(contractAddress, tokenId);

  ownsPiece = (piece: Piece): Promise<boolean> => this.#api.ownsPiece(piece);

  /** Throws the reason why a transfer can't be made. A token's fee is paid from the main coin at the same address. */
  async validateTxInputs(rawData: RawData, { fromBalance, coinBalance: asked }: Balance): Promise<void> {
    const { coinType, fromAddress, toAddress, memoOrTag } = rawData;
    const api = this.#api;
    const mainCoinType = getMainCoin(coinType);
    TxValidationUtils.validateFee(rawData.fee?.amount, api.canFeeBeZero());
    const fee = TxValidationUtils.validateFee(api.getNeededFee(rawData.fee ?? {}), api.canFeeBeZero());
    await api.validateMinSentAmount({ rawData });
    this.#sdk.validate(rawData);

    const sendsToken = isToken(coinType);
    if (sendsToken) await this.#checkTokenBalance(rawData, fromBalance);
    const coinAmount = sendsToken ? '0' : rawData.amount;
    const coinBalance = sendsToken ? await (asked ?? api.getBalance(mainCoinType, fromAddress)) : fromBalance;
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
      return told && { ...told, symbol: readTokenSymbol(told.symbol) };
    }
    return { symbol: await this.getSymbol(coinType), decimals };
  };

  // Tracking

  getTxFlow = (rawData: RawData): TxFlow => this.#parser.getTxFlow(rawData);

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
