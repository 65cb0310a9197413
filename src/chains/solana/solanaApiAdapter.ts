import { hexToBytes } from '@noble/hashes/utils.js';
import { TOKEN_2022_PROGRAM_ID, toBase58 } from 'coin-packages/solana/keys';
import type { AnyMessage } from 'coin-packages/solana/message';
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import { getTokenAddress, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { SOL_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import { InvalidFeeError } from '@/coins/transactionErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { steadyNow } from '@/platform/steadyClock';
import { getSingleTokenInfoWithoutBase64Icon } from '@/services/backend/tokenInfo';
import type { SentPayment, SignedFacts, SignedPayment, Whereabouts } from '@/services/payments/paymentFacts';
import { FeatureKey, selectFeatureFlag } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { delay } from '@/utils/delay';
import { ObjectUtils } from '@/utils/objects';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { BaseApiAdapter, type Found, type Progress } from '../wallet/apiAdapter';
import type { SimulateTxResult, TokenFacts } from '../wallet/assetChange';
import { broadcast, type Refusals, toRefusal, unlessInBlock } from '../wallet/broadcast';
import { findCoinFacts } from '../wallet/coinFacts';
import { SolanaBlockhashExpiredError, TransactionRefusedError } from '../wallet/errors';
import { isPriceOver } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { TxValidationUtils } from '../wallet/validation';
import { blockhashSlotCache } from './blockhashSlotCache';
import { FailedSimulationError, getConnection, getSolanaNode } from './connection';
import { LatestBlockhashProvider } from './latestBlockhashProvider';
import { feeOfMessage, readBack } from './readBack';
import { findRecipientAccount } from './recipientAccount';
import { asksForRights } from './simulation/rights';
import { multipleSimulationAggregator, simulateTransaction } from './simulation/simulator';
import { hasExpired, keepsBlockhash, readSiteBlockhashes } from './siteBlockhash';
import { type SolanaFee, type SolanaRawData, type SolanaSignRequest, SolDataType } from './solanaRawData';
import {
  compileOwnTransaction,
  decodeVersionedTransaction,
  shouldCreateRecipientTokenAccount,
  toOwnTransaction,
} from './solanaSigning';
import {
  readSignedTransaction,
  type SolanaTxReference,
  SolanaTxVerdict,
  verifySolanaTransaction,
} from './solanaTxVerifier';
import { toSol } from './solanaUnits';
import { fetchMintDecimals, findTokenAccount, getTokenProgramId } from './tokenAccounts';

const NAME = 'SolanaApiAdapter';

const CONFIRMATION_TIMEOUT_MS = 90 * SECOND;
const FIRST_POLL_DELAY_MS = SECOND / 2;
const POLL_INTERVAL_MS = 2 * SECOND;
/** After this, a broadcast is repeated though nobody has answered it. */
const LONGEST_ANSWER_MS = 6 * SECOND;

export const REFUSALS: Refusals = [
  [/insufficient (funds|lamports)|no record of a prior credit|custom program error: 0x1\b/i, 'funds'],
  [/already (been )?processed|AlreadyProcessed/i, 'known'],
  [/signature verification|SignatureFailure|InstructionError|custom program error|SanitizeFailure/i, 'other'],
];

/** Each program has error codes of its own. These are the stake program's. */
const STAKE_REFUSALS: Refusals = [[/custom program error: 0xc\b/i, 'tooSmall'], ...REFUSALS];

/** By these words, sites know that they have to make a new transaction. */
const EXPIRED = 'Blockhash not found';

/** Fallback for when the fee service doesn't respond. */
const FALLBACK = { computeUnitPrice: '120000', computeUnitLimit: '200000' };

/** The size of a token account in bytes. */
const TOKEN_ACCOUNT_BYTES = 165;
const TOKEN_2022_ACCOUNT_BYTES = 182;

/** The kinds that this wallet broadcasts. All others are broadcast by the dApp. */
const SENT_KINDS: readonly (string | undefined)[] = [
  SolDataType.transfer,
  SolDataType.delegate,
  SolDataType.undelegate,
  SolDataType.withdraw,
  SolDataType.sendSmartTransaction,
];
const REFRESHED_KINDS: readonly (string | undefined)[] = [
  ...SENT_KINDS,
  SolDataType.transaction,
  SolDataType.transactions,
];

const TRIED_KINDS: readonly (string | undefined)[] = [
  SolDataType.transaction,
  SolDataType.sendSmartTransaction,
  SolDataType.payTransaction,
];

/** A site may ask for its next step before each node knows of the last one. */
const UNTIL_KNOWN_MS = 2.5 * SECOND;
/** Since the beginning. The confirmation waits for a warning for 4 seconds, and can then be pressed without it. */
const FAILURE_TOLD_MS = 3.5 * SECOND;

/** After silence, the confirmation asks again, and has waited for long: a failure is then told at once. */
const asked = new WeakSet<SolanaRawData>();

async function tryTwice<T>(simulate: () => Promise<T>): Promise<T> {
  const began = steadyNow();
  return simulate().catch(async error => {
    const pause = began + UNTIL_KNOWN_MS - steadyNow();
    if (!(error instanceof FailedSimulationError) || pause < 0) throw error;
    await delay(pause);
    return timeout(simulate(), began + FAILURE_TOLD_MS - steadyNow()).catch(() => {
      throw error;
    });
  });
}

type ComputeBudget = Pick<SolanaFee, 'computeUnitPrice' | 'computeUnitLimit'>;

/** The rent of an account without data, in SOL. The network lowers it in steps, so each estimate asks for it. */
let leastBalance = SOL_MINIMUM_REMAINING_BALANCE;

async function updateLeastBalance(): Promise<void> {
  try {
    leastBalance = toSol(await getSolanaNode().getMinimumBalanceForRentExemption());
  } catch (error) {
    console.log(`${NAME}.updateLeastBalance >>>`, error);
  }
}

/**
 * A broadcast to be repeated until the payment has landed or expired: the next node may not know its block hash yet, and leaders
 * drop what they have taken. The same bytes can't pay twice. Throws once no node can have it.
 */
function toRepeatable(rawData: SolanaRawData, refusals: Refusals, submit: () => Promise<unknown>) {
  let tries = 0;
  let mayBeTaken = false;
  let isRefused = false;
  return async (): Promise<void> => {
    if (isRefused || isPriceOver(rawData)) return;
    tries += 1;
    try {
      await Promise.race([submit(), delay(LONGEST_ANSWER_MS)]);
      mayBeTaken = true;
    } catch (error) {
      if (/blockhash not found/i.test(messageOf(error))) return;
      const failure = toRefusal(error, refusals);
      const reason = failure instanceof TransactionRefusedError && failure.reason;
      isRefused = !!reason;
      mayBeTaken ||= reason ? reason === 'known' : tries > 1;
      if (!mayBeTaken) throw failure;
    }
  };
}

/** The network side of Solana. */
export class SolanaApiAdapter extends BaseApiAdapter {
  constructor(walletMode?: WalletMode) {
    super(CoinType.SOL, walletMode);
  }

  // Fees

  async estimateTxFee(rawData: SolanaRawData): Promise<SolanaFee> {
    const { fee, dataType } = rawData;
    if (fee?.amount) return fee as SolanaFee;
    if (dataType === SolDataType.payTransaction) return this.estimatePayTransactionFee(rawData);
    // From here on, this phone's clock knows how old they are at least.
    for (const hash of readSiteBlockhashes(rawData)) blockhashSlotCache.getOrAdd(hash);
    if (SENT_KINDS.includes(dataType)) return this.estimateSmartContractTxFee(rawData);
    throw new InvalidFeeError(`${NAME}.estimateTxFee unsupported dataType:${dataType}`);
  }

  /** The first signer pays the fee. */
  async estimatePayTransactionFee({ fee, data = '', dataEncoding, fromAddress }: SolanaRawData) {
    ObjectUtils.checkNotNil(fee, `${NAME}.estimatePayTransactionFee >> payTransaction requires a fee`);
    const { message } = decodeVersionedTransaction(data, dataEncoding);
    const isPayer = toBase58(message.accountKeys[0] ?? '') === fromAddress;
    const amount = isPayer ? await this.fetchEstimatedFeeForMessage(message) : '0';
    return { ...fee, amount } as SolanaFee;
  }

  async estimateSmartContractTxFee(rawData: SolanaRawData): Promise<SolanaFee> {
    const { coinType, dataType, toAddress, fromAddress, fee: given } = rawData;
    const movesToken = dataType === SolDataType.transfer && isToken(coinType);
    const recipient = toAddress || fromAddress;
    const [tokenProgramId, tokenInfo] = movesToken
      ? await Promise.all([getTokenProgramId(getTokenAddress(coinType)), this.#getTokenInfo(rawData)])
      : [];
    const [latest, { revealed, isToAddressTokenAccount }, budget, symbol] = await Promise.all([
      getSolanaNode().queryLatestBlockhash(),
      findRecipientAccount(movesToken ? coinType : this.mainCoinType, recipient),
      this.fetchDefaultEstimatedComputeBudget(given),
      this.getSymbol(),
      updateLeastBalance(),
    ]);
    const fee = {
      amount: '',
      symbol,
      tokenProgramId,
      tokenInfo,
      revealed,
      isToAddressTokenAccount,
      ...latest,
      ...budget,
    };
    const message = this.getVersionedMessage({ ...rawData, fee });
    const [networkFee, rent] = await Promise.all([
      this.fetchEstimatedFeeForMessage(message),
      shouldCreateRecipientTokenAccount(fee) ? getTokenAccountRent(tokenProgramId) : '0',
    ]);
    return { ...fee, amount: new BigNumber(networkFee).plus(rent).toFixed() };
  }

  async #getTokenInfo({ coinType, tokenInfo }: SolanaRawData): Promise<SolanaFee['tokenInfo']> {
    const contractAddress = getTokenAddress(coinType);
    const { symbol, decimals } = tokenInfo ?? (await askForToken(contractAddress));
    return { symbol, decimals: Number(decimals), contractAddress };
  }

  /** Keeps the fields that are set; the others follow current network prices. */
  async fetchDefaultEstimatedComputeBudget(fee?: Partial<SolanaFee>): Promise<ComputeBudget> {
    const levels = selectFeatureFlag(getStore().getState(), FeatureKey.PriorityFeeLevels);
    const medium = (levels as { medium?: Partial<ComputeBudget> } | undefined)?.medium;
    const choose = (name: keyof ComputeBudget) => String(fee?.[name] || medium?.[name] || FALLBACK[name]);
    return { computeUnitPrice: choose('computeUnitPrice'), computeUnitLimit: choose('computeUnitLimit') };
  }

  /** The higher of the calculated fee and the node's estimate. */
  async fetchEstimatedFeeForMessage(message: AnyMessage): Promise<string> {
    try {
      const told = toSol(await getSolanaNode().getFeeForMessage(message.serialize()));
      return BigNumber.max(told, feeOfMessage(message)).toFixed();
    } catch (error) {
      throw new InvalidFeeError(
        `${NAME}.fetchEstimatedFeeForMessage >>> message=${JSON.stringify(message, null, 2)}, error=${error}`,
        { cause: error },
      );
    }
  }

  /** The message to sign, except for its block hash. */
  getVersionedMessage(rawData: SolanaRawData): AnyMessage {
    const { dataType, data = '', dataEncoding, fromAddress } = rawData;
    if (dataType === SolDataType.sendSmartTransaction)
      return decodeVersionedTransaction(data, dataEncoding).message;
    const own = toOwnTransaction(rawData);
    if (!own) throw new InvalidFeeError(`${NAME}.getVersionedMessage unsupported dataType:${dataType}`);
    return compileOwnTransaction(own, fromAddress);
  }

  // Accounts and balances

  override getMinCoinStandard(): string {
    return leastBalance;
  }

  /** The first payment to a new account has to cover its rent. For token accounts, the rent is part of the fee. */
  override async validateMinSentAmount({ rawData }: { rawData: SolanaRawData }): Promise<void> {
    const { coinType, amount, isRevealed, fee } = rawData;
    const isNew = isRevealed === false || fee?.revealed === false;
    if (isNew && rawData.dataType === SolDataType.transfer && !isToken(coinType))
      TxValidationUtils.validateCoinSentAmount(amount, this.getMinCoinStandard());
  }

  /** Tokens are in separate token accounts. */
  override async getBalance(coinType: CoinType, address: string): Promise<string> {
    return super.getBalance(
      coinType,
      isToken(coinType) ? await findTokenAccount(coinType, address) : address,
    );
  }

  override async getSymbol(coinType: CoinType = this.mainCoinType): Promise<string> {
    if (!isToken(coinType) || findCoinFacts(coinType, this.cardId)) return super.getSymbol(coinType);
    return (await askForToken(getTokenAddress(coinType))).symbol;
  }

  override fetchTokenDecimals(coinType: CoinType): Promise<number> {
    return fetchMintDecimals(getTokenAddress(coinType));
  }

  override async findTokenFacts(coinType: CoinType): Promise<TokenFacts | undefined> {
    if (!isToken(coinType)) return undefined;
    const { symbol, decimals } = await askForToken(getTokenAddress(coinType));
    return { symbol, decimals: Number(decimals) };
  }

  /** Undefined for transactions that this app has built: they need no simulation. */
  override async simulateTx(rawData: SolanaRawData): Promise<Partial<SimulateTxResult> | undefined> {
    const { data, dataType, dataEncoding, fromAddress, dappInfo } = rawData;
    if (!data) return undefined;
    const simulate = (text: string) =>
      simulateTransaction(decodeVersionedTransaction(text, dataEncoding), fromAddress, this.cardId);
    const isList = dataType === SolDataType.transactions;
    if (!isList && !TRIED_KINDS.includes(dataType)) return undefined;
    const texts: string[] = isList ? JSON.parse(data) : [data];
    const [only] = texts;
    const isTriedTwice = !!dappInfo && !asked.has(rawData);
    asked.add(rawData);
    if (only !== undefined && texts.length === 1)
      return (isTriedTwice ? tryTwice(() => simulate(only)) : simulate(only)).catch(error => {
        const isSentHere = SENT_KINDS.includes(dataType);
        if (isSentHere || !(error instanceof FailedSimulationError)) throw error;
        return { revertedError: error.message, isSentByOthers: true };
      });
    const trials = await Promise.allSettled(texts.map(simulate));
    const result = {
      ...multipleSimulationAggregator(
        trials.flatMap(trial => (trial.status === 'fulfilled' ? trial.value : [])),
      ),
      isSeveral: trials.length > 1,
    };
    if (trials.every(({ status }) => status === 'fulfilled')) return result;
    return { ...result, isPartial: true, givesRights: result.givesRights || asksForRights(rawData) };
  }

  // Broadcast

  override async enrichSignRequestBeforeSigning(request: SolanaSignRequest): Promise<SolanaSignRequest> {
    const { rawData } = request;
    if (!REFRESHED_KINDS.includes(rawData.dataType)) return request;
    // The estimate has put another one there.
    if (keepsBlockhash(rawData))
      return { ...request, rawData: { ...rawData, fee: { ...rawData.fee, blockhash: undefined } } };
    const latest = await getSolanaNode().queryLatestBlockhash();
    const { blockhash, lastValidBlockHeight } = latest;
    return {
      ...request,
      rawData: { ...rawData, fee: { ...rawData.fee, blockhash, lastValidBlockHeight } },
      latestBlockhashProvider: new LatestBlockhashProvider(latest),
    };
  }

  override async findExpiry(rawData: SolanaRawData): Promise<string | undefined> {
    return (await hasExpired(rawData)) ? EXPIRED : undefined;
  }

  async sendTransaction(
    rawData: SolanaRawData,
    signedData: string,
    onTaken?: (txId: string) => void,
  ): Promise<string> {
    const { dataType, fromAddress, toAddress, txRpcUrl } = rawData;
    if (!SENT_KINDS.includes(dataType)) return '';
    const reference = readSignedTransaction(signedData);
    const refusals = dataType === SolDataType.delegate ? STAKE_REFUSALS : REFUSALS;
    const validatorAddress = dataType === SolDataType.delegate ? toAddress : undefined;
    const send = toRepeatable(rawData, refusals, async () => {
      await (txRpcUrl
        ? getConnection(txRpcUrl).sendTransaction(hexToBytes(signedData))
        : broadcast(this.mainCoinType, { fromAddress, validatorAddress }, signedData, refusals));
      // With a newer block hash, it could be signed again, and both be paid.
      if (keepsBlockhash(rawData)) onTaken?.(reference.signature);
    });
    const wait = () => this.waitForTransactionVerdict(reference, send);
    const recover = (failure: unknown) => this.recoverFromSendFailure(reference, failure);
    await send()
      .then(wait, recover)
      .catch(error => {
        // Signed again, it would be the same: only the site can make a new one.
        const isOfSite = readSiteBlockhashes(rawData).includes(reference.recentBlockhash);
        throw error instanceof SolanaBlockhashExpiredError && isOfSite
          ? new TransactionRefusedError(EXPIRED, 'requestEnded')
          : error;
      });
    return reference.signature;
  }

  /** A failed broadcast doesn't prove that the network doesn't have the transaction, so this looks it up. */
  async recoverFromSendFailure(reference: SolanaTxReference, failure: unknown): Promise<string> {
    const verdict = await this.verifySafely(reference);
    if (verdict === SolanaTxVerdict.Landed) return reference.signature;
    if (verdict === SolanaTxVerdict.Pending) throw failure;
    throw new SolanaBlockhashExpiredError(
      `${NAME}.sendTransaction >>> blockhash expired, transaction never landed`,
    );
  }

  /** @param sendAgain called as long as the network doesn't have it */
  async waitForTransactionVerdict(
    reference: SolanaTxReference,
    sendAgain: () => Promise<void>,
  ): Promise<void> {
    const caller = `${NAME}.waitForTransactionVerdict`;
    const deadline = Date.now() + CONFIRMATION_TIMEOUT_MS;
    while (Date.now() < deadline) {
      await delay(FIRST_POLL_DELAY_MS);
      const verdict = await this.verifySafely(reference);
      if (verdict === SolanaTxVerdict.Landed) return;
      // A site reads this. With the signature, it could still send what never expires.
      if (verdict === SolanaTxVerdict.Expired)
        throw new SolanaBlockhashExpiredError(`${caller} >>> the transaction never landed`);
      await delay(POLL_INTERVAL_MS - FIRST_POLL_DELAY_MS);
      await sendAgain();
    }
    SentryWrapper.reportMessage('Solana transaction not confirmed before the fuse', {
      domain: SentryDomain.Transaction,
      caller,
      name: 'solanaTxNotConfirmed',
      level: 'info',
      tags: { tx_id: reference.signature },
    });
    // What was taken may have been dropped: nobody has said that it went through.
    throw new Error(`${caller} >>> nobody knows ${reference.signature}`);
  }

  /** Without a response, the outcome stays unknown. */
  async verifySafely(reference: SolanaTxReference): Promise<SolanaTxVerdict> {
    try {
      return await verifySolanaTransaction(reference);
    } catch (error) {
      console.log(`${NAME}.verifySafely >>>`, error);
      return SolanaTxVerdict.Pending;
    }
  }

  async readBack(confirmed: SolanaRawData, signedData: string): Promise<ReadBack | undefined> {
    return SENT_KINDS.includes(confirmed.dataType) ? readBack(confirmed, signedData) : undefined;
  }

  override async readSignedData(
    { dataType }: SolanaRawData,
    signedData: string,
  ): Promise<SignedFacts | undefined> {
    if (!SENT_KINDS.includes(dataType)) return undefined;
    const { signature, recentBlockhash } = readSignedTransaction(signedData);
    const { slot } = blockhashSlotCache.getOrAdd(recentBlockhash);
    return { txId: signature, builtOn: { hash: recentBlockhash, height: slot } };
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const { value } = await getSolanaNode().getSignatureStatus(txId, true);
    return value ? (value.err ? 'failed' : 'mined') : undefined;
  }

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    unlessInBlock(this.#findByBlockhash(payment), this.findListed(payment));

  async #findByBlockhash({ txId, builtOn, signedAt }: SignedPayment): Promise<Whereabouts> {
    if (!builtOn) return 'open';
    const { hash, height = 0 } = builtOn;
    // The app may have been restarted since.
    if (!blockhashSlotCache.find(hash)) blockhashSlotCache.record(hash, height, signedAt);
    const verdict = await verifySolanaTransaction({ signature: txId, recentBlockhash: hash });
    if (verdict === SolanaTxVerdict.Landed) return 'sent';
    return verdict === SolanaTxVerdict.Expired ? 'never' : 'open';
  }
}

const askForToken = (address: string) =>
  getSingleTokenInfoWithoutBase64Icon({ address, network: TokenInfoNetwork.SOL });

/** The rent of a new token account, in SOL. */
async function getTokenAccountRent(tokenProgramId: string | undefined): Promise<string> {
  const length = tokenProgramId === TOKEN_2022_PROGRAM_ID ? TOKEN_2022_ACCOUNT_BYTES : TOKEN_ACCOUNT_BYTES;
  return toSol(await getSolanaNode().getMinimumBalanceForRentExemption(length));
}
