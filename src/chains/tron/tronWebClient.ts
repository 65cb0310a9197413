/*
 * Asks Tron nodes for accounts, prices, tokens, blocks and transactions, and estimates what a
 * transfer or staking request will cost. All requests go through one method, which turns error
 * answers into exceptions and checks the rest against a schema. Estimates combine the chain's
 * prices, the sender's resources and the size of an encoded transaction, and for tokens also the
 * energy of a simulated call. Chain parameters and token info are cached in the client, and
 * simultaneous questions about one transaction share an answer.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { encode } from 'coin-packages/tron/trx';
import * as v from 'valibot';
import { getTokenAddress, isTRC20 } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenDecimals, readTokenSymbol } from '@/coins/foreignToken';
import { moveDecimal, readUnits } from '@/coins/units';
import { type AxiosFetcher, FetcherError } from '@/services/http/axiosFetcher';
import { isOfGateway } from '@/services/http/unanswered';
import { createNodeRestFetcher } from '@/services/nodes/nodeProxyFetcher';
import { BigNumber } from '@/utils/decimal';
import { figure, orNothing, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { HOUR } from '@/utils/time';
import { encodeAddress, readText } from './abi';
import { type ReadContract, TronBlacklistChecker } from './blacklist';
import { TronDataType } from './tronRawData';
import { TronUtils } from './tronUtils';
import { encodeTrx, TRX_DECIMALS, type TrxTransactionRequest } from './trxContracts';

/**
 * Converts a price, not a payment, so a floating-point number is enough here: 1000 sun become
 * 0.001.
 */
const toTrx = (sun: number): number => Number(moveDecimal(sun, -TRX_DECIMALS));

/** Prices in TRX: per byte, per unit of energy, and for a new account. */
export interface TronFeeRate {
  bandwidthRate: number;
  energyRate: number;
  accountActivationFee: number;
}

export interface TronAccountResources {
  accountOwnBandwidth: number;
  /** Its two parts, of staked TRX and free. One of them has to cover a whole transaction. */
  bandwidths: readonly number[];
  accountOwnEnergy: number;
}

/**
 * Names a recent block for a transaction. Block 50000000 is 2faf080 in hex, so its refBlockBytes
 * are f080.
 */
interface BlockReference {
  refBlockBytes: string;
  refBlockHash: string;
  timestamp: number;
}

export interface UnsignedTronTransaction extends BlockReference {
  rawData: Uint8Array;
}

/**
 * The fee is in TRX, and includes the activation of a new recipient. The block fields come along
 * so that the caller can use them for the transaction.
 */
export interface TrxTxFee extends BlockReference {
  fee: string;
  txBandwidth: number;
}

export interface Trc20Request {
  coinType: CoinType;
  /** In token units. */
  amount: string;
  toAddress: string;
  fromAddress: string;
}

/**
 * Here fee is the expected cost after the sender's own resources, while feeLimit is the ceiling
 * for the contract call. Both are in TRX.
 */
export interface Trc20TxFee extends BlockReference, TronAccountResources {
  txCostEnergy: number;
  txCostBandwidth: number;
  fee: string;
  feeLimit: string;
  bandwidthRate: number;
}

export interface TronTokenInfo {
  symbol: string;
  decimals: number;
}

/**
 * All fields may be missing, since a refused call has no result. The checks are left to the
 * methods that use the answer.
 */
const constantCall = v.object({
  energy_used: orNothing(figure),
  constant_result: orNothing(v.array(v.string())),
  result: orNothing(v.object({ result: orNothing(v.boolean()), message: orNothing(v.string()) })),
});
type ConstantCall = Read<typeof constantCall>;

/** A node's response if it fails. */
const failure = v.object({ Error: v.string() });

/** Nodes leave out fields that are zero. */
const orZero = v.optional(figure, 0);
/**
 * Fresh accounts lack most of these fields, so each one defaults to zero instead of failing the
 * schema.
 */
const resources = v.object({
  NetLimit: orZero,
  NetUsed: orZero,
  freeNetLimit: orZero,
  freeNetUsed: orZero,
  EnergyLimit: orZero,
  EnergyUsed: orZero,
});
/**
 * An address that the network doesn't know yields an object without an address. It passes this
 * schema with a zero balance and nothing frozen. A frozen entry without a type stands for
 * bandwidth.
 */
const account = v.object({
  address: orNothing(v.string()),
  type: orNothing(v.string()),
  balance: orZero,
  frozenV2: v.optional(v.array(v.object({ type: v.optional(v.string(), 'BANDWIDTH'), amount: orZero })), []),
});
const block = v.object({
  blockID: v.string(),
  block_header: v.object({ raw_data: v.object({ number: figure, timestamp: figure }) }),
});
const chainParameters = v.object({
  chainParameter: v.array(v.object({ key: v.string(), value: orNothing(figure) })),
});
type ChainParameters = Read<typeof chainParameters>['chainParameter'];
const transaction = v.object({
  txID: orNothing(v.string()),
  ret: orNothing(v.array(v.object({ contractRet: orNothing(v.string()) }))),
});

/** A minute: nodes have agreed on it by then. */
const SETTLED_BLOCKS = 20;

/** Bytes 6 and 7 of a block's number, and bytes 8 to 15 of its ID. */
const toReference = ({ blockID, block_header }: Read<typeof block>): BlockReference => ({
  refBlockBytes: block_header.raw_data.number.toString(16).padStart(16, '0').slice(-4),
  refBlockHash: blockID.slice(16, 32),
  timestamp: block_header.raw_data.timestamp,
});

/** The network counts this many bytes more for the result. */
const RESULT_BYTES = 64;
/**
 * Only its length matters: a signature has 65 bytes, so the measured size is that of the signed
 * transaction.
 */
const NO_SIGNATURE = '00'.repeat(65);
/** A fixed fee limit for size estimates, so that the fee doesn't depend on itself. */
const MEASURED_FEE_LIMIT = 100_000_000;
/** A call may cost more than its simulation. */
const FEE_LIMIT_MARGIN = 1.5;

/** Some nodes give it in hex. */
const readMessage = (message = ''): string =>
  /^([\da-f]{2})*$/i.test(message) ? new TextDecoder().decode(hexToBytes(message)) : message;

/** A client for Tron nodes: resources, fees, tokens and reference blocks. */
export class TronWebClient {
  readonly #node: AxiosFetcher;
  readonly tokenInfoCache = new Map<string, TronTokenInfo>();
  /**
   * Holds the promise and not its value, so that calls made while the request is running share it.
   */
  #parameters?: { value: Promise<ChainParameters>; readAt: number };

  constructor(node: AxiosFetcher) {
    this.#node = node;
  }

  /**
   * Posts to the node and checks the answer. An answer with an Error field throws before the
   * schema is applied, because the schemas with defaults would accept it.
   */
  async #ask<S extends v.GenericSchema>(schema: S, operation: string, body: object = {}): Promise<Read<S>> {
    const answer = await this.#node.post(`/wallet/${operation}`, body);
    // Errors have HTTP status 200. Without this check, they would look like an empty account or a missing transaction.
    if (v.is(failure, answer)) {
      // Errors of the gateway get the fetcher's error class, so that callers can tell them from
      // errors of the node itself.
      const Failure = isOfGateway(answer.Error) ? FetcherError : Error;
      throw new Failure(`Tron's ${operation} >>> ${answer.Error}`);
    }
    return readAnswer(schema, answer, `Tron's ${operation}`);
  }

  async getAccountResources(address: string): Promise<TronAccountResources> {
    const { NetLimit, NetUsed, freeNetLimit, freeNetUsed, EnergyLimit, EnergyUsed } = await this.#ask(
      resources,
      'getaccountresource',
      { address, visible: true },
    );
    // Usage can exceed a limit, for example after unstaking, so each part stops at zero. With no
    // staked bandwidth and 200 of 600 free bytes used, the parts are 0 and 400. They stay
    // separate, because the sum says nothing about whether one transaction is covered.
    const bandwidths = [Math.max(0, NetLimit - NetUsed), Math.max(0, freeNetLimit - freeNetUsed)];
    return {
      accountOwnBandwidth: bandwidths.reduce((sum, part) => sum + part, 0),
      bandwidths,
      accountOwnEnergy: Math.max(0, EnergyLimit - EnergyUsed),
    };
  }

  /** Cached: these parameters change every few months. */
  getChainParametersWithCache(): Promise<ChainParameters> {
    const known = this.#parameters;
    // The absolute value also ends the cache if the clock has been set back by an hour or more.
    // Otherwise the entry would stay valid until the clock caught up.
    if (known && Math.abs(Date.now() - known.readAt) < HOUR) return known.value;
    const value = this.#ask(chainParameters, 'getchainparameters').then(
      ({ chainParameter }) => chainParameter,
    );
    this.#parameters = { value, readAt: Date.now() };
    // A failed request is removed, so the next call asks again instead of getting the same error
    // for an hour. Callers still see the rejection, as they hold the promise itself.
    value.catch(() => {
      this.#parameters = undefined;
    });
    return value;
  }

  /**
   * Undefined stands both for an unknown key and for a parameter that the node lists without a
   * value.
   */
  getChainValue = (parameters: ChainParameters, key: string): number | undefined =>
    parameters.find(parameter => parameter.key === key)?.value;

  async getFeeRate(): Promise<TronFeeRate> {
    const parameters = await this.getChainParametersWithCache();
    // The names on the left have to keep the order of the keys in the list.
    const [transaction, energy, account, systemAccount] = [
      'getTransactionFee',
      'getEnergyFee',
      'getCreateAccountFee',
      'getCreateNewAccountFeeInSystemContract',
    ].map(key => this.getChainValue(parameters, key));
    // Compares with undefined, because a price of zero is valid.
    if (
      transaction === undefined ||
      energy === undefined ||
      account === undefined ||
      systemAccount === undefined
    )
      throw new Error('TronWebClient.getFeeRate >>> failed to get fee rates from chain parameters');
    // The chain states prices in sun. A new account costs both fees together: 100000 and 1000000
    // sun make 1.1 TRX.
    return {
      bandwidthRate: toTrx(transaction),
      energyRate: toTrx(energy),
      accountActivationFee: toTrx(account + systemAccount),
    };
  }

  /** In TRX. */
  async getBalance(address: string): Promise<string> {
    const { balance } = await this.#ask(account, 'getaccount', { address, visible: true });
    return readUnits(balance, TRX_DECIMALS);
  }

  /**
   * An account exists on the network once the node returns its address, so an account with a zero
   * balance can still be activated.
   */
  async isAddressActivated(address: string): Promise<boolean> {
    const found = await this.#ask(account, 'getaccount', { address, visible: true });
    return !!found.address;
  }

  async isContract(address: string): Promise<boolean> {
    const { type } = await this.#ask(account, 'getaccount', { address, visible: true });
    return type === 'Contract';
  }

  /** Frozen TRX by resource, in sun, largest first. */
  async getFrozen(address: string): Promise<{ resource: string; amount: number }[]> {
    const { frozenV2 } = await this.#ask(account, 'getaccount', { address, visible: true });
    return frozenV2
      .map(({ type, amount }) => ({ resource: type, amount }))
      .sort((a, b) => b.amount - a.amount);
  }

  /**
   * Without an argument the node gives its newest block. Details are turned off, since the header
   * is all that is read.
   */
  #askBlock = (which?: { id_or_num: string }) => this.#ask(block, 'getblock', { detail: false, ...which });

  /** The newest block. */
  async getBlockReference(): Promise<BlockReference> {
    return toReference(await this.#askBlock());
  }

  /** For what is sent: the node that takes it may be some blocks behind. The time is that of the newest block. */
  async getSettledReference(): Promise<BlockReference> {
    const { number, timestamp } = (await this.#askBlock()).block_header.raw_data;
    // Has to wait for the first answer, which has the number to count back from: with 1000 as the
    // newest block, this asks for 980.
    const settled = await this.#askBlock({ id_or_num: String(number - SETTLED_BLOCKS) });
    // The timestamp comes last, so that it replaces the one of the older block.
    return { ...toReference(settled), timestamp };
  }

  /**
   * Builds a transaction for measuring. Its expiration equals the block's time, which is enough
   * for the size: current times in milliseconds take six varint bytes, and so does a slightly
   * later one.
   */
  async buildTrxTransaction(request: TrxTransactionRequest): Promise<UnsignedTronTransaction> {
    const block = await this.getBlockReference();
    return { ...block, rawData: encodeTrx(request, { ...block, expiration: block.timestamp }) };
  }

  /**
   * Adds the signature, the field headers and the result to the raw data. For 200 bytes of raw
   * data that is 203 + 67 + 64 = 334.
   */
  getBandwidthCost = ({ rawData }: UnsignedTronTransaction): number =>
    TronUtils.encodeToProtobufSignedTxHex(bytesToHex(rawData), NO_SIGNATURE).length / 2 + RESULT_BYTES;

  async estimateTrxTxFee(request: TrxTransactionRequest): Promise<TrxTxFee> {
    const { dataType, from, to } = request;
    // The four questions don't depend on each other and are asked in parallel. Whether the
    // recipient is new is asked for transfers alone, since other requests don't activate an
    // account.
    const [{ bandwidthRate, accountActivationFee }, { bandwidths }, transaction, isNewAccount] =
      await Promise.all([
        this.getFeeRate(),
        this.getAccountResources(from),
        this.buildTrxTransaction(request),
        dataType === TronDataType.transfer && to
          ? this.isAddressActivated(to).then(isActivated => !isActivated)
          : false,
      ]);
    // The larger part of the bandwidth decides. With parts of 200 and 200, a transaction of 268
    // bytes is paid for in full, at 0.001 TRX per byte 0.268 TRX, although the sum would be
    // enough.
    const txBandwidth = this.getBandwidthCost(transaction);
    // Without enough bandwidth, all bytes are paid for, not just the missing ones.
    const burned = Math.max(...bandwidths) < txBandwidth ? bandwidthRate * txBandwidth : 0;
    // Multiplying floating-point numbers can leave stray digits beyond one sun, so the product is
    // rounded.
    const fee = new BigNumber(burned).decimalPlaces(TRX_DECIMALS, BigNumber.ROUND_HALF_UP);
    const { refBlockBytes, refBlockHash, timestamp } = transaction;
    return {
      fee: fee.plus(isNewAccount ? accountActivationFee : 0).toFixed(),
      txBandwidth,
      refBlockBytes,
      refBlockHash,
      timestamp,
    };
  }

  /** A reverted simulation is reported as successful: only its message shows the failure. */
  async #call(contract: string, method: string, parameter: string, caller: string): Promise<ConstantCall> {
    // The node runs the call without putting it on the chain. The caller matters, because a
    // transfer is simulated with that account's balance.
    const answer = await this.#ask(constantCall, 'triggerconstantcontract', {
      owner_address: caller,
      contract_address: contract,
      function_selector: method,
      parameter,
      visible: true,
    });
    // An answer without a result object counts as refused, as isDone is then undefined.
    const { result: isDone, message } = answer.result ?? {};
    if (isDone && !message) return answer;
    throw new Error(`TronWebClient >>> ${method}: ${readMessage(message) || 'the contract refuses'}`);
  }

  /** A call's first result, in hex. */
  #read: ReadContract = async (...question) => (await this.#call(...question)).constant_result?.[0];

  /**
   * Runs the transfer on a node to learn its energy, and encodes the same transfer to learn its
   * size. Both use the same amount in the token's smallest units.
   */
  async simulateTrc20Transfer(request: Trc20Request) {
    const { coinType, amount, toAddress, fromAddress } = request;
    if (!isTRC20(coinType)) throw new Error('simulateTrc20Transfer only supports TRC20 tokens');
    const contract = getTokenAddress(coinType);
    const { symbol, decimals } = await this.getTokenInfo(coinType);
    // Gives plain digits without an exponent, as BigInt needs them. An amount of 1.5 with 6
    // decimals becomes 1500000.
    const units = new BigNumber(amount).shiftedBy(decimals).toFixed(0, BigNumber.ROUND_HALF_UP);
    // Contract arguments are 32 bytes each, in hex: 1500000 is 16e360, padded with zeros to 64
    // digits.
    const parameter = encodeAddress(toAddress) + BigInt(units).toString(16).padStart(64, '0');
    const [{ energy_used: energyUsed }, block] = await Promise.all([
      this.#call(contract, 'transfer(address,uint256)', parameter, fromAddress).catch(async error => {
        // A blocked sender is a clearer reason than the contract's own refusal, so it is looked up
        // first. If the sender isn't on a blacklist, the original error goes on to the caller.
        await new TronBlacklistChecker(this.#read).throwIfBlacklisted(contract, fromAddress);
        throw error;
      }),
      this.getBlockReference(),
    ]);
    // Without energy, the fee limit would be too low, and the transfer would fail.
    if (!energyUsed) throw new Error('TronWebClient >>> the node names no energy for the transfer');
    // Mirrors the transaction that will be signed, but with a fixed fee limit and the block's time
    // as expiration. It serves to count bytes.
    const rawData = encode.token({
      ...block,
      expiration: block.timestamp,
      feeLimit: MEASURED_FEE_LIMIT,
      contract: {
        ownerAddress: TronUtils.toHexAddress(fromAddress),
        contractAddress: TronUtils.toHexAddress(contract),
        receiverAddress: TronUtils.toHexAddress(toAddress),
        amount: units,
      },
      option: { info: { symbol, decimals } },
    });
    const transaction: UnsignedTronTransaction = { ...block, rawData };
    return { ...block, energyUsed, rawDataHex: bytesToHex(rawData), transaction };
  }

  async getTrc20TxResourcesCost(request: Trc20Request) {
    const { energyUsed, transaction, refBlockBytes, refBlockHash, timestamp } =
      await this.simulateTrc20Transfer(request);
    const txCostBandwidth = this.getBandwidthCost(transaction);
    return { txCostEnergy: energyUsed, txCostBandwidth, refBlockBytes, refBlockHash, timestamp };
  }

  /**
   * Bandwidth is paid for in full or not at all, but energy only as far as the sender's own falls
   * short. Take 345 bytes at 0.001 TRX without enough bandwidth, and 65000 energy at 0.0001 TRX
   * with 15000 available: the fee is 0.345 + 5 = 5.345 TRX.
   */
  async getTrc20TxFee(request: Trc20Request): Promise<Trc20TxFee> {
    const [{ bandwidthRate, energyRate }, resources, cost] = await Promise.all([
      this.getFeeRate(),
      this.getAccountResources(request.fromAddress),
      this.getTrc20TxResourcesCost(request),
    ]);
    const { txCostBandwidth, txCostEnergy } = cost;
    const { bandwidths, accountOwnEnergy } = resources;
    const bandwidth = Math.max(...bandwidths) < txCostBandwidth ? txCostBandwidth : 0;
    const energy = Math.max(0, txCostEnergy - accountOwnEnergy);
    const fee = new BigNumber(bandwidth).times(bandwidthRate).plus(new BigNumber(energy).times(energyRate));
    // Starts from the whole energy of the call, without deducting what the sender has. With 65000
    // energy at 0.0001 TRX and the margin of 1.5, the limit is 9.75 TRX.
    const feeLimit = new BigNumber(txCostEnergy).times(energyRate).times(FEE_LIMIT_MARGIN);
    return {
      ...resources,
      ...cost,
      bandwidthRate,
      fee: fee.decimalPlaces(TRX_DECIMALS, BigNumber.ROUND_HALF_UP).toFixed(),
      feeLimit: feeLimit.toFixed(TRX_DECIMALS, BigNumber.ROUND_HALF_UP),
    };
  }

  /** A token's symbol and decimals, cached until the app is restarted. */
  async getTokenInfo(coinType: CoinType): Promise<TronTokenInfo> {
    const contract = getTokenAddress(coinType);
    const known = this.tokenInfoCache.get(contract);
    if (known) return known;
    // Neither question depends on an account, so the contract itself is given as the caller.
    const [symbol, answer] = await Promise.all(
      ['symbol()', 'decimals()'].map(method => this.#read(contract, method, '', contract)),
    );
    // A missing or empty answer is passed on as it is, because BigInt would throw a syntax error
    // for a bare 0x.
    const decimals = readTokenDecimals(answer && BigInt(`0x${answer}`));
    if (decimals === undefined)
      throw new Error(`TronWebClient.getTokenInfo >>> ${contract} tells no decimals`);
    const info = { symbol: readTokenSymbol(readText(symbol)), decimals };
    // Stored after both answers have been read, so a failure isn't cached and the next call tries
    // again.
    this.tokenInfoCache.set(contract, info);
    return info;
  }

  async getTokenBalance(coinType: CoinType, address: string): Promise<string> {
    const contract = getTokenAddress(coinType);
    const [{ decimals }, units] = await Promise.all([
      this.getTokenInfo(coinType),
      this.#read(contract, 'balanceOf(address)', encodeAddress(address), address),
    ]);
    // A balance of zero comes as a word of zeros, which is not empty. An empty answer therefore
    // means that the contract gave none, and must not be shown as zero.
    if (!units) throw new Error(`TronWebClient.getTokenBalance >>> ${contract} tells no balance`);
    return readUnits(BigInt(`0x${units}`), decimals);
  }

  /**
   * Requests by transaction ID. An entry lasts until a second caller takes it or the current
   * synchronous code has finished, so later polling gets a new answer.
   */
  readonly #asked = new Map<string, Promise<Read<typeof transaction>>>();

  /** The two questions below are asked at the same moment. One response has both answers, and nobody else waits for it. */
  #findTransaction(txId: string): Promise<Read<typeof transaction>> {
    const asked = this.#asked.get(txId);
    const answer = asked ?? this.#ask(transaction, 'gettransactionbyid', { value: txId });
    const forget = () => this.#asked.delete(txId);
    // The second caller takes the promise and removes the entry, so a third one starts a request
    // of its own.
    if (asked) forget();
    else this.#asked.set(txId, answer);
    // Runs as a microtask, after both methods have had the chance to ask in the same synchronous
    // step. It clears the entry if no second caller came.
    void Promise.resolve().then(forget);
    return answer;
  }

  /**
   * For an unknown ID the answer has no txID, which gives false. Failed requests throw instead, so
   * they aren't mistaken for a missing transaction.
   */
  async hasTransaction(txId: string): Promise<boolean> {
    return !!(await this.#findTransaction(txId)).txID;
  }

  /** Whether a transaction has reverted; undefined until it is in a block. */
  async hasTransactionFailed(txId: string): Promise<boolean | undefined> {
    // A transaction without a result yet leads to undefined at one of these steps, and the next
    // line keeps that apart from success.
    const result = (await this.#findTransaction(txId)).ret?.[0]?.contractRet;
    return result ? result !== 'SUCCESS' : undefined;
  }
}

/**
 * Both caches and the shared transaction requests belong to the instance, so callers profit from
 * them only if they use the same client.
 */
export const getTronWebClient = lazy(() => new TronWebClient(createNodeRestFetcher('tron')));
