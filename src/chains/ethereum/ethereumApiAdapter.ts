import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { Contract, isError, Transaction, type TransactionRequest } from 'ethers';
import { getMainCoin, getTokenAddress, getTokenType, isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { ethToWei, readUnits, weiToEth } from '@/coins/units';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import {
  readSequence,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isOnlyRelayed, isRefused } from '@/services/payments/verdict';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { delay } from '@/utils/delay';
import { type AbortHandle, polling } from '@/utils/polling';
import { DAY, MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import {
  BaseApiAdapter,
  type Found,
  LONGEST_FUNDS_MS,
  type Piece,
  type Progress,
  type TokenDetails,
} from '../wallet/apiAdapter';
import type { SimulateTxResult, TokenFacts } from '../wallet/assetChange';
import { judgeByNumber, type Refusals, toRefusal, unlessInBlock } from '../wallet/broadcast';
import { findCoinFacts } from '../wallet/coinFacts';
import { TransactionRefusedError } from '../wallet/errors';
import { TxOrigin } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { takeNextFree } from '../wallet/takeTurn';
import { ERC20_ABI } from './abis.table';
import { EvmBlacklistChecker } from './blacklist';
import { findCollection, ownsPiece } from './collection';
import { isErc20Approve } from './erc20';
import {
  EthDataType,
  type EvmFee,
  type EvmRawData,
  type EvmSignRequest,
  type EvmTokenInfo,
} from './evmRawData';
import { type EvmFeeData, getExpectedFee, getFeeDataWithDynamicMaxPriorityFeePerGas } from './feeData';
import { findGasReserve } from './gasReserve';
import { createOracleFeeSource, OracleFeeService } from './l1DataFee';
import { parseAbi } from './parsedAbi';
import {
  ethersProviderFactoryByUrl,
  getEthersProvider,
  getEvmProviderRegistry,
  type MrvJsonRpcProvider,
} from './provider';
import { readBack } from './readBack';
import { getTxSimulator } from './simulation/txSimulator';
import { findTokenInfo } from './tokenContract';
import { buildTransaction, type EvmTransactionFields, highestFeeOf } from './transaction';

const isTransaction = (dataType?: string) =>
  dataType === EthDataType.SmartContract || dataType === EthDataType.Transfer;

const isMessage = (dataType?: string) =>
  dataType === EthDataType.Message || dataType === EthDataType.TypedData;

/** A failed gas estimate means that the transaction would revert. That is no network error. */
function toEstimateError(error: unknown): unknown {
  if (isError(error, 'INSUFFICIENT_FUNDS')) return new TransactionWouldFailError(error.shortMessage, true);
  if (!isError(error, 'CALL_EXCEPTION')) return error;
  // Prefer the contract's revert reason to the node's message.
  const { error: answer } = (error.info ?? {}) as { error?: { message?: string } };
  return new TransactionWouldFailError(error.reason ?? answer?.message ?? error.shortMessage);
}

/** The price for a unit of gas is below that of the block, or of the node. */
const PRICE_TOO_LOW = /underpriced|less than block base fee|below (configured )?minimum|fee ?too ?low/i;

const BROKEN_RULES =
  /invalid|underpriced|intrinsic gas|gas (limit|price|fee|required)|(max|priority|tx|base) fee|oversized|not supported|replay-protected|rlp|chain ?id|does not match/i;

export const REFUSALS: Refusals = [
  [/insufficient funds|base fee exceeds gas limit|upfront cost exceeds/i, 'funds'],
  [/already (known|imported)/i, 'known'],
  [/nonce.*too low/i, 'placeTaken'],
  // Nodes keep one transaction at a time for accounts that have become contracts (EIP-7702).
  [/replacement.*underpriced|delegated accounts/i, 'placeWaiting'],
  [PRICE_TOO_LOW, 'fee'],
  [BROKEN_RULES, 'other'],
];

/** The library puts the node's reply into different places, depending on whether it knows the error. */
function toBroadcastError(error: unknown): unknown {
  type Reply = { error?: { message?: unknown } };
  const { error: unknownError, info } = (error ?? {}) as Reply & { info?: Reply };
  const words = (unknownError ?? info?.error)?.message;
  const refusal = typeof words === 'string' && toRefusal(new Error(words), REFUSALS);
  return refusal instanceof TransactionRefusedError ? refusal : error;
}

/** Nodes behind a load balancer may be some blocks apart: a transaction can exist although one of them doesn't know it. */
const NODES_AGREE_MS = 10 * MINUTE;

/** A node that miscounts, or is behind the others, is right a moment later, or another one answers. */
const COUNTED_MS = 2 * SECOND;

/** Of gas limits that somebody has named, and estimates. */
const toHighest = (gas: string, other = '0'): string => (new BigNumber(other).gt(gas) ? other : gas);

/** A complete estimate isn't repeated: the maximum amount was calculated with it. */
const isComplete = (fee?: Partial<EvmFee>): fee is EvmFee =>
  !!(fee?.amount && fee.symbol && fee.gasLimit && fee.nonce && (fee.gasPrice || fee.maxFeePerGas));

function requireHash(signedTransaction: string): string {
  const { hash } = Transaction.from(signedTransaction);
  if (!hash) throw new Error('EthereumApiAdapter: the transaction is not signed');
  return hash;
}

/** The network side of all EVM chains, custom networks included. */
export class EthereumApiAdapter extends BaseApiAdapter {
  /** Fees include this margin, because the L1 fee may rise before the transaction is in a block. */
  static readonly L1_FEE_BUFFER_MULTIPLIER = 1.2;
  /** The margin when the whole balance is sent. */
  static readonly MAX_AMOUNT_L1_FEE_MULTIPLIER = 1.5;

  private readonly oracleFeeService: OracleFeeService;

  constructor(
    private readonly qDFlowType: QDFlowType,
    private readonly config: EvmConfig,
    walletMode: WalletMode,
  ) {
    super(config.mainCoinType, walletMode);
    this.oracleFeeService = new OracleFeeService(createOracleFeeSource(config), config);
  }

  private get ethersProvider(): MrvJsonRpcProvider {
    return getEvmProviderRegistry().getOrCreateByUrl(this.config.rpcUrl);
  }

  /** Signatures may be for another network than the selected one. */
  #getProviderOf = (coinType: CoinType): MrvJsonRpcProvider =>
    getMainCoin(coinType) === this.mainCoinType ? this.ethersProvider : getEthersProvider(coinType);

  // Balances

  override async getBalance(coinType: CoinType, address: string): Promise<string> {
    const provider = this.#getProviderOf(coinType);
    if (!isToken(coinType)) return readUnits(await provider.getBalance(address), 18);
    const contract = new Contract(getTokenAddress(coinType), parseAbi(ERC20_ABI), provider);
    const [balance, decimals] = await Promise.all([
      contract.getFunction('balanceOf')(address),
      this.fetchTokenDecimals(coinType),
    ]);
    return readUnits(balance, decimals);
  }

  /** Custom networks may be free. */
  override canFeeBeZero(): boolean {
    return isCustomEvm(this.mainCoinType);
  }

  override async estimateMaxAmount(rawData: EvmRawData, balance: { fromBalance: string }): Promise<string> {
    const maxAmount = await super.estimateMaxAmount(rawData, balance);
    return isToken(rawData.coinType) ? maxAmount : this.reserveExtraL1FeeMargin(maxAmount, rawData.fee);
  }

  // Fees

  async estimateTxFee(rawData: EvmRawData): Promise<EvmFee> {
    if (isTransaction(rawData.dataType)) return this.estimateSmartContractTxFee(rawData);
    if (isMessage(rawData.dataType)) return this.estimateMessageTxFee();
    throw new Error(`EthereumApiAdapter.estimateTxFee unsupported dataType:${rawData.dataType}`);
  }

  /** Signing a message is free. */
  private async estimateMessageTxFee(): Promise<EvmFee> {
    return { amount: '0', symbol: this.config.symbol ?? '', gasLimit: '0', nonce: '0x0' };
  }

  /** Uses the fields that are set, and fetches the others from the chain. */
  private async estimateSmartContractTxFee(rawData: EvmRawData): Promise<EvmFee> {
    const { fromAddress, toAddress, data, fee } = rawData;
    if (!toAddress) throw new Error('EthereumApiAdapter.estimateSmartContractTxFee: toAddress is required');
    if (isComplete(fee)) return fee;
    const tokenContract = isErc20Transfer(data) ? toAddress : rawData.tokenContractAddress;
    // An order is tried each time, as its price may have fallen since its gas was named.
    const namedGas = rawData.txOrigin === TxOrigin.Order ? undefined : fee?.gasLimit;
    const reserve = findGasReserve(rawData);
    const [nonce, estimatedGas, feeData, tokenInfo, balance] = await Promise.all([
      this.fetchDefaultNonce(fromAddress, fee?.nonce),
      this.fetchDefaultEstimatedGas(rawData, namedGas),
      this.fetchDefaultFeeData(fee),
      this.enrichWithERC20TokenInfo(tokenContract),
      reserve > 1 && timeout(this.ethersProvider.getBalance(fromAddress), LONGEST_FUNDS_MS).catch(() => 0n),
    ]);
    const neededGas = toHighest(estimatedGas, fee?.gasLimit);
    const prices = this.toSignedPrices(feeData);
    const l1Fee = await this.estimateL1DataFeeInWei({
      nonce,
      gasLimit: neededGas,
      toAddress,
      value: ethToWei(rawData.amount || 0),
      data,
      ...prices,
    });
    const toAmount = (gas: string) =>
      this.addL1DataFeeWithBuffer(this.calculateFeeAmount(prices, gas), l1Fee);
    const wishedGas = toHighest(new BigNumber(estimatedGas).times(reserve).toFixed(0), neededGas);
    const isCovered =
      balance && new BigNumber(toAmount(wishedGas)).plus(rawData.amount || 0).lte(weiToEth(String(balance)));
    const gasLimit = isCovered ? wishedGas : neededGas;
    const amount = toAmount(gasLimit);
    const lastBaseFeePerGas = feeData.lastBaseFeePerGas ?? fee?.lastBaseFeePerGas;
    // "Max" of a stake comes with its own fee, and the reserve in it.
    const likelyGas = (namedGas && fee?.neededGas) || neededGas;
    return {
      amount,
      expectedAmount: getExpectedFee({
        ...prices,
        amount,
        gasLimit,
        neededGas: likelyGas,
        lastBaseFeePerGas,
      }),
      lastBaseFeePerGas,
      symbol: this.config.symbol ?? '',
      nonce,
      isNonceEstimated: fee?.nonce ? fee.isNonceEstimated : true,
      gasLimit,
      neededGas: likelyGas,
      ...prices,
      l1FeeFromOracle: weiToEth(l1Fee),
      tokenInfo,
    };
  }

  /** Counts pending transactions in, so that a new one doesn't replace them. */
  async fetchDefaultNonce(fromAddress: string, nonce?: string): Promise<string> {
    if (nonce) return nonce;
    return `0x${(await this.ethersProvider.getTransactionCount(fromAddress, 'pending')).toString(16)}`;
  }

  async fetchDefaultEstimatedGas(rawData: EvmRawData, gasLimit?: string): Promise<string> {
    const { fromAddress, toAddress, amount, data, isMax, gasMultiplier } = rawData;
    if (gasLimit) return gasLimit;
    const transaction: TransactionRequest = {
      from: fromAddress,
      to: toAddress,
      // "Max" isn't known before its fee, and a payment of nothing needs less gas (EIP-2780).
      value: isMax && !Number(amount) ? 1 : ethToWei(amount || 0),
      data: data || '0x',
    };
    try {
      const gas = String(await this.ethersProvider.estimateGas(transaction));
      return new BigNumber(gas).times(gasMultiplier || 1).toFixed(0, BigNumber.ROUND_FLOOR);
    } catch (error) {
      if (isErc20Transfer(data))
        await new EvmBlacklistChecker(this.ethersProvider).throwIfBlacklisted(toAddress, fromAddress);
      throw toEstimateError(error);
    }
  }

  async fetchDefaultFeeData(fee?: Partial<EvmFee>): Promise<EvmFeeData> {
    const isGiven = (value?: string) => value !== undefined && value !== null;
    if (fee && (isGiven(fee.gasPrice) || (isGiven(fee.maxFeePerGas) && isGiven(fee.maxPriorityFeePerGas))))
      return fee;
    return getFeeDataWithDynamicMaxPriorityFeePerGas(this.ethersProvider);
  }

  /** A legacy transaction without a gas price uses `maxFeePerGas`. The M card signs legacy transactions only. */
  private toSignedPrices({ gasPrice, maxFeePerGas, maxPriorityFeePerGas }: EvmFeeData): EvmFeeData {
    const caps = this.qDFlowType === QDFlowType.QDMFlow ? {} : { maxFeePerGas, maxPriorityFeePerGas };
    return { gasPrice: gasPrice || maxFeePerGas, ...caps };
  }

  /** In coin units, for the transaction as it will be signed. */
  calculateFeeAmount(feeData: EvmFeeData, gasLimit: string): string {
    const fields = { ...this.toSignedPrices(feeData), gasLimit, toAddress: '', value: '0' };
    return highestFeeOf(buildTransaction(this.config.chainId, fields));
  }

  estimateL1DataFeeInWei = (fields: EvmTransactionFields): Promise<string> =>
    this.oracleFeeService.estimateFeeInWei(fields);

  addL1DataFeeWithBuffer(feeAmount: string, l1FeeInWei: string): string {
    const buffered = new BigNumber(l1FeeInWei).times(EthereumApiAdapter.L1_FEE_BUFFER_MULTIPLIER);
    return new BigNumber(feeAmount).plus(weiToEth(buffered.integerValue(BigNumber.ROUND_CEIL))).toFixed();
  }

  reserveExtraL1FeeMargin(maxAmount: string, fee?: Partial<EvmFee>): string {
    const l1Fee = new BigNumber(fee?.l1FeeFromOracle || 0);
    if (l1Fee.isZero()) return maxAmount;
    const { MAX_AMOUNT_L1_FEE_MULTIPLIER, L1_FEE_BUFFER_MULTIPLIER } = EthereumApiAdapter;
    const share = new BigNumber(MAX_AMOUNT_L1_FEE_MULTIPLIER).minus(L1_FEE_BUFFER_MULTIPLIER);
    const margin = new BigNumber(ethToWei(l1Fee.times(share))).integerValue(BigNumber.ROUND_CEIL);
    return weiToEth(BigNumber.max(new BigNumber(ethToWei(maxAmount)).minus(margin), 0));
  }

  async enrichWithERC20TokenInfo(contractAddress?: string): Promise<EvmTokenInfo | undefined> {
    return contractAddress
      ? findTokenInfo(this.mainCoinType, contractAddress, this.ethersProvider)
      : undefined;
  }

  // Sending

  async sendTransaction(rawData: EvmRawData, signedTransaction: string): Promise<string> {
    if (isTransaction(rawData.dataType)) {
      await this.requireOwnPlace(rawData, signedTransaction);
      return this.sendSmartContractTransaction(rawData, signedTransaction);
    }
    if (isMessage(rawData.dataType)) return '';
    throw new Error(`EthereumApiAdapter.sendTransaction unsupported dataType:${rawData.dataType}`);
  }

  /**
   * People take their time with a card, and another phone may have paid with it since the nonce was chosen. With a higher fee,
   * this payment would cancel that one. This phone's own payments are only replaced on purpose.
   */
  protected async requireOwnPlace(
    { fromAddress, fee }: EvmRawData,
    signedTransaction: string,
  ): Promise<void> {
    if (this.walletMode !== WalletMode.Hardware || !fee?.isNonceEstimated) return;
    const { nonce } = Transaction.from(signedTransaction);
    const [own, ...others] = signedPayments
      .findAll({ mainCoinType: this.mainCoinType, fromAddress })
      .filter(payment => payment.sequence === nonce && !isRefused(payment));
    // Only before the first broadcast: later, it may be this very payment that has the place.
    if (!own || own.heard || others.length) return;
    const isTaken = async () => {
      const next = timeout(this.fetchDefaultNonce(fromAddress), LONGEST_FUNDS_MS).catch(() => nonce);
      return Number(await next) > nonce;
    };
    if (!(await isTaken())) return;
    await delay(COUNTED_MS);
    if (await isTaken())
      throw new TransactionRefusedError(`Nonce ${nonce} has been used meanwhile`, 'outdated');
  }

  private async sendSmartContractTransaction(
    { txRpcUrl }: EvmRawData,
    signedTransaction: string,
  ): Promise<string> {
    const provider = txRpcUrl ? ethersProviderFactoryByUrl(txRpcUrl) : this.ethersProvider;
    try {
      if (txRpcUrl) await this.requireSameChain(provider);
      await provider.send('eth_sendRawTransaction', [signedTransaction]);
      // The hash of the signed bytes, not the one in the response.
      return requireHash(signedTransaction);
    } catch (error) {
      const failure = toBroadcastError(error);
      // An earlier broadcast was successful.
      if (failure instanceof TransactionRefusedError && failure.reason === 'known')
        return requireHash(signedTransaction);
      throw failure;
    } finally {
      if (txRpcUrl) provider.destroy();
    }
  }

  /** Transactions after an approval need it to be mined first, and each node behind the same address to know that block. */
  override waitUntilMined(
    { data, waitForTransactionConfirmed }: EvmRawData,
    txId: string,
    abort?: AbortHandle,
  ): Promise<unknown> | undefined {
    if (!txId || !(isErc20Approve(data) || waitForTransactionConfirmed)) return undefined;
    // Polls, because the library's own waiting starts with the next block and may miss the transaction.
    const ask = () => this.ethersProvider.getTransactionReceipt(txId).catch(() => null);
    const isKnown = async (receipt: unknown) => !!receipt && delay(COUNTED_MS).then(() => true);
    return polling(ask, isKnown, { interval: SECOND, timeout: DAY }, abort);
  }

  async readBack(confirmed: EvmRawData, signedTransaction: string): Promise<ReadBack | undefined> {
    return isTransaction(confirmed.dataType)
      ? readBack(confirmed, signedTransaction, this.config.chainId)
      : undefined;
  }

  override async readSignedData(
    { dataType }: EvmRawData,
    signedTransaction: string,
  ): Promise<SignedFacts | undefined> {
    if (!isTransaction(dataType)) return undefined;
    return { txId: requireHash(signedTransaction), sequence: Transaction.from(signedTransaction).nonce };
  }

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    unlessInBlock(this.#findByNonce(payment), this.findListed(payment));

  async #findByNonce(payment: SignedPayment): Promise<Whereabouts> {
    const [transaction, settled] = await Promise.all([
      this.ethersProvider.getTransaction(payment.txId),
      this.fetchSettled(payment.fromAddress),
    ]);
    return transaction ? 'sent' : judgeByNumber(payment, settled, NODES_AGREE_MS);
  }

  /** The nonce without pending transactions. */
  protected fetchSettled = (address: string): Promise<number> =>
    this.ethersProvider.getTransactionCount(address, 'latest');

  protected chooseNonce = (fromAddress: string, fetchNext: () => Promise<number>): Promise<number> =>
    takeNextFree({ mainCoinType: this.mainCoinType, fromAddress }, async () => {
      const [next, settled] = await Promise.all([fetchNext(), this.fetchSettled(fromAddress)]);
      return [readSequence(next), settled];
    });

  /** The receipt alone. */
  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const receipt = await this.ethersProvider.getTransactionReceipt(txId);
    return receipt ? (receipt.status === 0 ? 'failed' : 'mined') : undefined;
  }

  /** Updates the nonce: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: EvmSignRequest): Promise<EvmSignRequest> {
    const { rawData } = request;
    const { fee, fromAddress } = rawData;
    if (!isTransaction(rawData.dataType) || !fee?.isNonceEstimated) return request;
    const nonce = await this.chooseNonce(fromAddress, async () =>
      Number(await this.fetchDefaultNonce(fromAddress)),
    );
    // No block has had what a relay said yes to long ago, or its number would be used: the next sheet says so first.
    const isGivenAgain = (payment: SignedPayment) => isOnlyRelayed(payment) && payment.sequence === nonce;
    const sender = { mainCoinType: this.mainCoinType, fromAddress };
    for (const { txId } of signedPayments.findAll(sender).filter(isGivenAgain))
      signedPayments.note(txId, 'dropped');
    return { ...request, rawData: { ...rawData, fee: { ...fee, nonce: `0x${nonce.toString(16)}` } } };
  }

  /** Messages aren't simulated. */
  override async simulateTx(rawData: EvmRawData): Promise<SimulateTxResult | undefined> {
    if (rawData.dataType === EthDataType.Message) return undefined;
    return getTxSimulator().simulateTx(rawData, this.walletMode);
  }

  override async findTokenFacts(coinType: CoinType): Promise<TokenFacts | undefined> {
    if (!isToken(coinType)) return undefined;
    const contract = getTokenAddress(coinType);
    const info = await findTokenInfo(getMainCoin(coinType), contract, this.#getProviderOf(coinType));
    return info && { symbol: info.symbol, decimals: Number(info.decimals) };
  }

  /** Includes the called contract: it may be a token. */
  override findTokens({ coinType, toAddress, tokenContractAddress }: EvmRawData): CoinType[] {
    if (isToken(coinType)) return [coinType];
    return [toAddress, tokenContractAddress].flatMap(contract =>
      contract ? getTokenType(this.mainCoinType, contract.toLowerCase()) : [],
    );
  }

  override async fetchTokenDecimals(coinType: CoinType): Promise<number> {
    const provider = this.#getProviderOf(coinType);
    const contract = new Contract(getTokenAddress(coinType), parseAbi(ERC20_ABI), provider);
    return Number(await contract.getFunction('decimals')());
  }

  override ownsPiece(piece: Piece): Promise<boolean> {
    return ownsPiece(piece, this.ethersProvider);
  }

  override async getTokenDetails(contractAddress: string): Promise<TokenDetails | undefined> {
    const coinType = getTokenType(this.mainCoinType, contractAddress.toLowerCase());
    return findCoinFacts(coinType, this.cardId)
      ? undefined
      : findCollection(contractAddress, this.ethersProvider);
  }

  private async requireSameChain(provider: MrvJsonRpcProvider): Promise<void> {
    const { chainId } = await provider.getNetwork();
    if (Number(chainId) !== this.config.chainId)
      throw new Error(
        `EthereumApiAdapter.sendSmartContractTransaction >>> NetworkChainID(${chainId}) does not match OriginChainID(${this.config.chainId})`,
      );
  }
}
