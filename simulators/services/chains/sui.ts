/**
 * Sui and its node. Money lies in coin objects with versions, and each payment names the ones it spends; or it lies at the
 * address itself, and payments withdraw it. The chain's own library reads and verifies signed transactions; their commands
 * are executed here one by one.
 */
import { randomInt } from 'node:crypto';
import { bcs } from '@mysten/sui/bcs';
import { GrpcStatusCode, GrpcTypes, parseGrpcTransactionResponse } from '@mysten/sui/grpc';
import { Transaction, TransactionDataBuilder } from '@mysten/sui/transactions';
import {
  fromBase58,
  fromBase64,
  fromHex,
  normalizeStructTag,
  normalizeSuiAddress,
  toBase58,
  toBase64,
} from '@mysten/sui/utils';
import { verifyTransactionSignature } from '@mysten/sui/verify';
import { messageOf } from '@/utils/texts';
import { findAsset, tokensOf } from '../coin/assets';
import { seededHash } from '../coin/random';
import { readGrpcMessage, replyWithMessage, replyWithStatus } from '../nodes/grpcWeb';
import { getLedger, type Ledger } from '../nodes/ledger';
import type { ServiceReply, ServiceRequest } from '../server';
import type { Move } from './chain';

const { SimulateTransactionRequest_TransactionChecks: Checks } = GrpcTypes;

/**
 * Normalized to the full-length address, because types are compared as plain strings. Other types
 * must go through `normalizeStructTag` before they are compared with it.
 */
const SUI = normalizeStructTag('0x2::sui::SUI');
/** In the smallest unit, for each unit of work. */
const GAS_PRICE = 495n;
/**
 * The computation cost of every transaction, whatever its commands: 1000 × 495 = 495,000.
 */
const WORK = 1000n * GAS_PRICE;
/** For keeping a coin; most of it comes back when the coin is replaced or spent. */
const STORAGE = 988_000n;
/**
 * 99 percent of the storage cost, so replacing a coin by its next version costs 9,880.
 */
const REBATE = 978_120n;
/** The balance that a simulation assumes where no gas coins are given. */
const ENOUGH = 10n ** 18n;
const FIRST_VERSION = 400_000_000n;
/**
 * Stays the same as long as the simulator runs. Reservations and validity windows are built from
 * it and checked against it.
 */
const EPOCH = 900n;
/** Real nodes put up to 1000 objects on a page. Here, few coins already need several. */
const PAGE_LENGTH = 2;
/** What may pay for gas, and for a payment of SUI. */
const MOST_GAS_COINS = 256;
const CHAIN = '4btiuiMPvEENsttpZC7CZ53DruC3MAgfznDbASZ7DR6S';

type Data = ReturnType<Transaction['getData']>;
/**
 * A loose view of the library's argument type: which of the numbers is set depends on `$kind`.
 */
type Argument = { $kind: string; Input?: number; Result?: number; NestedResult?: [number, number] };

/**
 * A working copy while commands run. They change `units` and set `isGone` once the coin is merged,
 * moved or redeemed, so it must not be the object that the world has stored.
 */
interface Coin {
  /** Absent for one that was only just split off. */
  id?: string;
  type: string;
  units: bigint;
  isGone?: boolean;
}

interface OwnedCoin extends Required<Pick<Coin, 'id' | 'type' | 'units'>> {
  owner: string;
  version: bigint;
}

/**
 * Depends on the version, so a reference to a coin's earlier state no longer matches once the coin
 * has been rewritten.
 */
const digestOf = ({ id, version }: OwnedCoin): string => toBase58(fromHex(seededHash(`${id}/${version}`)));

/**
 * Where coins pay for gas, this stands for what lies at the address. Its digest holds the amount and the epoch, and ends
 * with 20 bytes "ac".
 */
function reserve(owner: string, units: bigint) {
  // Bytes 0 to 7 become the amount and 8 to 11 the epoch, both little-endian. The other 20 keep
  // the filler by which `isReservation` recognizes them.
  const digest = new Uint8Array(32).fill(0xac);
  const view = new DataView(digest.buffer);
  view.setBigUint64(0, units, true);
  view.setUint32(8, Number(EPOCH), true);
  return { objectId: `0x${seededHash(`reservation ${owner}`)}`, version: '0', digest: toBase58(digest) };
}

const isReservation = ({ digest }: { digest: string }): boolean =>
  fromBase58(digest)
    .slice(12)
    .every(byte => byte === 0xac);
const readReserved = ({ digest }: { digest: string }): bigint =>
  new DataView(fromBase58(digest).buffer).getBigUint64(0, true);

/** The transaction fails while it is executed: the network still takes the fee. */
class ExecutionError extends Error {}

interface Outcome {
  moves: Move[];
  gasCoin: Coin;
  /** The remaining value of the spent coins, and the new owner. */
  kept: { coin: Coin; owner: string }[];
  /**
   * The coins as they were before, both gas coins and inputs. `execute` deletes them and needs
   * their versions to number the successors.
   */
  spent: OwnedCoin[];
  gas: { computationCost: bigint; storageCost: bigint; storageRebate: bigint };
  error?: string;
}

/**
 * The ledger knows how much an address has; this knows which part of it lies in coin objects. The
 * difference lies at the address itself and is never stored, so every change must reach both sides
 * together.
 */
class World {
  readonly #coins = new Map<string, OwnedCoin>();
  /**
   * Ledger entries whose coins already exist, or that were executed here. Without it, each look at
   * a balance would create the coins anew and bring spent ones back.
   */
  readonly #counted = new Set<string>();

  constructor(readonly ledger: Ledger) {}

  /** A coin, or a token's package. */
  hasObject = (id: string): boolean =>
    this.#coins.has(id) ||
    tokensOf('SUI').some(({ contractAddress }) => contractAddress.startsWith(`${id}::`));

  /** Creates coin objects for balances that a test has given to the address. */
  coinsOf(owner: string, type: string): OwnedCoin[] {
    // The ledger keeps SUI as the main balance, which has no token id.
    const tokenId = type === SUI ? undefined : type;
    for (const { txId, receivers } of this.ledger.getEntries(owner, tokenId)) {
      if (this.#counted.has(txId)) continue;
      this.#counted.add(txId);
      for (const [index, { address, amount }] of receivers.entries())
        this.#keep(
          { id: `0x${seededHash(`${txId}/${index}`)}`, type, units: amount },
          address,
          FIRST_VERSION,
        );
    }
    return [...this.#coins.values()].filter(coin => coin.owner === owner && coin.type === type);
  }

  /** What lies at the address itself. */
  looseOf(owner: string, type: string): bigint {
    // For example, a balance of 10 with coins of 3 and 4 leaves 3 at the address. Funds that
    // arrive through `send_funds` show up here, since no coin is made for them.
    const balance = this.ledger.getBalance(owner, type === SUI ? undefined : type);
    return balance - sumOf(this.coinsOf(owner, type));
  }

  /** Refuses to withdraw more than there is, for all withdrawals of a transaction together. */
  #requireLoose({ sender, gasData, inputs }: Data): void {
    // An empty payment list means that the fee comes from the address, so the whole budget is
    // claimed. A reservation claims its own amount instead, and ordinary gas coins claim nothing.
    const [reservation] = gasData.payment?.filter(isReservation) ?? [];
    const budget = gasData.payment?.length === 0 ? BigInt(gasData.budget ?? 0) : 0n;
    const asked = new Map([[SUI, reservation ? readReserved(reservation) : budget]]);
    for (const { FundsWithdrawal: funds } of inputs) {
      if (!funds) continue;
      const type = normalizeStructTag(funds.typeArg.Balance);
      // Summed by type: withdrawals of 3 and 4 of one token need 7, even if each alone would be
      // covered.
      asked.set(type, (asked.get(type) ?? 0n) + BigInt(funds.reservation.MaxAmountU64));
    }
    for (const [type, units] of asked) {
      const loose = this.looseOf(sender ?? '', type);
      if (units > loose)
        throw new Error(`Available amount in account is less than requested: ${loose} < ${units}`);
    }
  }

  #keep({ id, type, units }: Omit<OwnedCoin, 'owner' | 'version'>, owner: string, version: bigint): void {
    this.#coins.set(id, { id, type, units, owner, version });
  }

  /**
   * Checks a reference and returns the stored coin, but removes nothing. Callers must copy the
   * coin before they change it; deleting is left to `execute`.
   */
  take(owner: string, { objectId, version, digest }: { objectId: string; version: unknown; digest: string }) {
    const coin = this.#coins.get(objectId);
    if (!coin || coin.version !== BigInt(String(version)) || digestOf(coin) !== digest)
      throw new Error(
        `Transaction needs to be rebuilt because object ${objectId} version ${version} is unavailable for consumption, current version: ${coin?.version}`,
      );
    if (coin.owner !== owner) throw new Error(`Transaction was not signed by the correct sender: ${owner}`);
    return coin;
  }

  /** Executes a transaction's commands without changing anything. Without gas coins, a trial assumes that there is enough. */
  run({ sender, gasData, inputs, commands }: Data, isTrial = false): Outcome {
    const from = sender ?? '';
    const [first] = gasData.payment ?? [];
    // Reservations have no stored object, so `take` would refuse them.
    const payment = (gasData.payment ?? [])
      .filter(reference => !isReservation(reference))
      .map(reference => this.take(from, reference));
    const spent = [...payment];
    const reserved = first && isReservation(first) ? readReserved(first) : 0n;
    // All gas coins melt into one, which keeps the id of the first. With a reservation in front
    // there is no id, so the rest isn't written as a coin and counts as lying at the address
    // again.
    const gasCoin: Coin = {
      // What is left goes to where the first part came from.
      id: reserved ? undefined : payment[0]?.id,
      type: SUI,
      units: !first && isTrial ? ENOUGH : reserved + sumOf(payment),
    };
    // Keeps the positions of the inputs, because arguments refer to them by index; inputs that
    // aren't coins become `undefined`. A withdrawal acts as a coin without an id.
    const objects = inputs.map(input => {
      if (input.$kind === 'FundsWithdrawal') {
        const { reservation, typeArg } = input.FundsWithdrawal;
        return { type: normalizeStructTag(typeArg.Balance), units: BigInt(reservation.MaxAmountU64) } as Coin;
      }
      if (input.$kind !== 'Object' || input.Object.$kind !== 'ImmOrOwnedObject') return undefined;
      const coin = this.take(from, input.Object.ImmOrOwnedObject);
      spent.push(coin);
      // Copied because commands reduce the units, while the stored coin must stay as it is in
      // trials and for a second run after a failure.
      const { id, type, units } = coin;
      return { id, type, units } as Coin;
    });
    // What each command has made, by the command's index. Arguments of later commands point into
    // it.
    const results: Coin[][] = [];
    const coinAt = (argument: Argument): Coin => {
      // `Result` 2 is read as `NestedResult` [2, 0], the first coin that command 2 made. The
      // default of -1 matches nothing, so a missing index ends in the error below.
      const { Input = -1, Result = -1, NestedResult: [command, index] = [Result, 0] } = argument;
      const coin = argument.$kind === 'GasCoin' ? gasCoin : (objects[Input] ?? results[command]?.[index]);
      if (!coin || coin.isGone) throw new ExecutionError('InvalidValueUsage');
      return coin;
    };
    const valueAt = ({ Input = -1 }: Argument): Uint8Array => {
      const input = inputs[Input];
      if (input?.$kind !== 'Pure') throw new ExecutionError('InvalidBCSBytes');
      return fromBase64(input.Pure.bytes);
    };
    const split = (coin: Coin, amount: Argument): Coin => {
      const units = BigInt(bcs.U64.parse(valueAt(amount)));
      // Checked before the subtraction, so units can't become negative.
      if (coin.units < units) throw new ExecutionError('InsufficientCoinBalance');
      coin.units -= units;
      return { type: coin.type, units };
    };
    const given: Outcome['kept'] = [];
    const moves: Move[] = [];
    const move = (coin: Coin, to: string): void => {
      const tokenId = coin.type === SUI ? undefined : coin.type;
      // Sending to oneself leaves the ledger's balance as it is, so no move is recorded. The coin
      // is used up all the same.
      if (to !== from) moves.push({ from, to, amount: coin.units, tokenId });
      coin.isGone = true;
    };
    for (const command of commands) {
      const made: Coin[] = [];
      if (command.$kind === 'SplitCoins') {
        const coin = coinAt(command.SplitCoins.coin);
        for (const amount of command.SplitCoins.amounts) made.push(split(coin, amount));
      } else if (command.$kind === 'MergeCoins') {
        const target = coinAt(command.MergeCoins.destination);
        // Sources are resolved before the first one is marked as gone.
        for (const source of command.MergeCoins.sources.map(coinAt)) {
          if (source.type !== target.type) throw new ExecutionError('TypeMismatch');
          target.units += source.units;
          source.isGone = true;
        }
      } else if (command.$kind === 'TransferObjects') {
        const owner = bcs.Address.parse(valueAt(command.TransferObjects.address));
        for (const coin of command.TransferObjects.objects.map(coinAt)) {
          // The copy is taken before `move` marks the original as gone. Being in `given` is what
          // makes the receiver get a coin object.
          given.push({ coin: { ...coin }, owner });
          move(coin, owner);
        }
      } else if (command.$kind === 'MoveCall') {
        const { package: owner, module, function: name, typeArguments } = command.MoveCall;
        const [source, value] = command.MoveCall.arguments;
        if (normalizeSuiAddress(owner) !== normalizeSuiAddress('0x2') || module !== 'coin' || !source)
          throw new ExecutionError('FunctionNotFound');
        const coin = coinAt(source);
        if (coin.type !== normalizeStructTag(typeArguments[0] ?? ''))
          throw new ExecutionError('TypeMismatch');
        if (name === 'split' && value) made.push(split(coin, value));
        else if (name === 'redeem_funds') {
          // The withdrawn funds go on as a result of this command, and the input can't be used a
          // second time.
          made.push({ ...coin });
          coin.isGone = true;
        } else if (name === 'send_funds' && value) {
          // Nothing goes into `given`: the receiver's ledger balance grows without a new coin, so
          // the amount lies at the address itself.
          move(coin, bcs.Address.parse(valueAt(value)));
        } else throw new ExecutionError('FunctionNotFound');
      } else throw new ExecutionError('FunctionNotFound');
      // Also pushed when empty, since the position must equal the command's number.
      results.push(made);
    }
    // A coin that a command made must end up somewhere. Split off 5 and don't transfer or merge
    // it, and the whole transaction fails.
    if (results.flat().some(({ isGone }) => !isGone)) throw new ExecutionError('UnusedValueWithoutDrop');
    // Coins with an id are written back to the sender, even when they are empty. A trial without
    // payment counts the assumed gas coin too, so that its estimate includes the storage for a
    // real one.
    const isObject = (coin: Coin | undefined) => coin?.id || (coin === gasCoin && isTrial && !first);
    const kept = [gasCoin, ...objects].flatMap(coin =>
      coin && isObject(coin) && !coin.isGone ? [{ coin, owner: from }] : [],
    );
    const written = BigInt(kept.length + given.length);
    // With one gas coin from which a part is split and sent, two objects are written and one is
    // spent: 495,000 + 1,976,000 − 978,120 = 1,492,880.
    const gas = {
      computationCost: WORK,
      storageCost: STORAGE * written,
      storageRebate: REBATE * BigInt(Math.max(spent.length, 1)),
    };
    return { moves, gasCoin, kept: [...kept, ...given], spent, gas };
  }

  /** Like the network, takes the fee even if the transaction fails. */
  try(data: Data, isTrial = false): Outcome {
    // After a failed command, the second run has no commands: it yields the cost and the coins
    // that are written back as if nothing had been moved. Other errors, such as an outdated
    // reference, are passed on, and the transaction doesn't take place.
    try {
      return this.run(data, isTrial);
    } catch (error) {
      if (!(error instanceof ExecutionError)) throw error;
      return { ...this.run({ ...data, commands: [] }, isTrial), moves: [], error: error.message };
    }
  }

  /**
   * Everything that can refuse the transaction comes before `ledger.apply`, so a refusal leaves
   * ledger and coins as they were. After the signature check nothing is awaited, so two executions
   * can't mix between their checks and their changes.
   */
  async execute(bytes: Uint8Array, signature: string): Promise<{ digest: string; outcome: Outcome }> {
    const data = Transaction.from(bytes).getData();
    const { sender, gasData } = data;
    await verifyTransactionSignature(bytes, signature, { address: sender ?? '' });
    const digest = TransactionDataBuilder.getDigestFromBytes(bytes);
    if (BigInt(gasData.price ?? 0) < GAS_PRICE) throw new Error('Gas price is under the reference gas price');
    requireWindow(data);
    const outcome = this.try(data);
    this.#requireLoose(data);
    const fee = costOf(outcome);
    const budget = BigInt(gasData.budget ?? 0);
    if (fee > budget) throw new Error('InsufficientGas');
    if (Number(gasData.payment?.length) > MOST_GAS_COINS)
      throw new Error('SizeLimitExceeded: maximum number of gas payment objects');
    // With an empty list, the ledger alone takes the fee from the sender's balance, and no coin
    // has to shrink.
    if (gasData.payment?.length) {
      // What the payment held before the commands ran must cover the budget; what the commands
      // left of it must cover the real fee.
      const total = gasData.payment
        .map(coin => (isReservation(coin) ? readReserved(coin) : this.take(sender ?? '', coin).units))
        .reduce((sum, units) => sum + units, 0n);
      if (total < budget || outcome.gasCoin.units < fee)
        throw new Error(`Balance of gas object ${total} is lower than the needed amount: ${budget}`);
      // `kept` holds this same object, so the coin stored below is already reduced by the fee and
      // stays in step with the ledger.
      outcome.gasCoin.units -= fee;
    }
    const { moves, error: failure } = outcome;
    this.ledger.apply({ txId: digest, moves, payer: sender ?? '', fee, failure });
    // The receivers' coins are written below. Without this mark, `coinsOf` would make them a
    // second time from the ledger entry.
    this.#counted.add(digest);
    // Read before the coins are deleted. A coin that goes on gets the next version, such as
    // 400,000,001 after 400,000,000; merged ones vanish. New coins get ids from the digest and
    // their position.
    const versions = new Map(outcome.spent.map(({ id, version }) => [id, version]));
    for (const { id } of outcome.spent) this.#coins.delete(id);
    for (const [index, { coin, owner }] of outcome.kept.entries()) {
      const id = coin.id ?? `0x${seededHash(`${digest}/${index}`)}`;
      this.#keep({ ...coin, id }, owner, (versions.get(id) ?? FIRST_VERSION) + 1n);
    }
    return { digest, outcome };
  }
}

const sumOf = (coins: readonly Coin[]): bigint => coins.reduce((sum, { units }) => sum + units, 0n);

/** Whether the network can execute it only once anyway, because an object goes into it. */
const spendsObject = ({ gasData, inputs }: Data): boolean =>
  !!gasData.payment?.some(coin => !isReservation(coin)) || inputs.some(({ Object: object }) => object);

/**
 * Without an object that can be spent once, a time window has to limit the transaction. Missing
 * bounds default to the current epoch and pass.
 */
function requireWindow(data: Data): void {
  const { chain, minEpoch, maxEpoch } = data.expiration?.ValidDuring ?? {};
  if (!data.expiration?.ValidDuring && !spendsObject(data))
    throw new Error('Transactions without address-owned inputs must have a ValidDuring expiration');
  if (chain && chain !== CHAIN) throw new Error('Transaction is for another chain');
  if (BigInt(minEpoch ?? EPOCH) > EPOCH || BigInt(maxEpoch ?? EPOCH) < EPOCH)
    throw new Error('Transaction Expired');
}

const costOf = ({ gas }: Outcome): bigint => {
  // Spending many coins can return more than the work costs. Three gas coins that become one give
  // 495,000 + 988,000 − 2,934,360, which is below zero, so the fee is 0.
  const cost = gas.computationCost + gas.storageCost - gas.storageRebate;
  return cost > 0n ? cost : 0n;
};

const toEffects = ({ gas, error }: Outcome) => ({
  status: { success: !error, error: error ? { description: `${error} in command 0` } : undefined },
  gasUsed: { ...gas, nonRefundableStorageFee: 0n },
  epoch: EPOCH,
});

type Gas = NonNullable<Data['gasData']['payment']>;

/** The newest coins, and no more than needed. What lies at the address itself comes before them, and then all are spent. */
function selectGas(world: World, data: Data, budget: bigint, isEnough: (choice: Gas) => boolean): Gas {
  const sender = data.sender ?? '';
  // SUI that the transaction itself withdraws from the address can't pay for gas as well.
  const withdrawn = data.inputs.reduce(
    (sum, { FundsWithdrawal: funds }) =>
      funds && normalizeStructTag(funds.typeArg.Balance) === SUI
        ? sum + BigInt(funds.reservation.MaxAmountU64)
        : sum,
    0n,
  );
  const loose = world.looseOf(sender, SUI) - withdrawn;
  // A coin that is already an input must not be chosen for gas too.
  const inputs = data.inputs.map(({ Object: object }) => object?.ImmOrOwnedObject?.objectId);
  // The map keeps the order in which coins were stored, so reversing puts the newest first.
  const coins = world
    .coinsOf(sender, SUI)
    .filter(({ id }) => !inputs.includes(id))
    .reverse();
  if (loose + sumOf(coins) < budget)
    throw new Error(
      `Unable to perform gas selection due to insufficient SUI balance (in address balance or coins) for account ${sender} to satisfy required budget ${budget}.`,
    );
  const usesGasCoin = JSON.stringify(data.commands).includes('GasCoin');
  // An empty list makes the address pay. That can't serve commands that take from the gas coin,
  // because there would be none.
  if (!usesGasCoin && loose >= budget) return [];
  // A reservation takes one of the 256 places, so one coin fewer fits when there are funds at the
  // address.
  const references = coins.slice(0, MOST_GAS_COINS - (loose > 0n ? 1 : 0)).map(coin => ({
    objectId: coin.id,
    version: String(coin.version),
    digest: digestOf(coin),
  }));
  if (usesGasCoin && loose > 0n) return [reserve(sender, loose), ...references];
  // The choices grow by one coin each: [a], [a, b], [a, b, c]. The first that is enough wins; if
  // none is, all are given and the trial run shows the error.
  const choices = references.map((_, index) => references.slice(0, index + 1));
  return choices.find(isEnough) ?? references;
}

/** Calculates the cost and effects of a transaction. If asked to, it also selects what pays for the fee. */
function simulate(world: World, request: GrpcTypes.SimulateTransactionRequest) {
  // The request is wrapped as if it had been executed, so that the library's parser turns it into
  // the same data that `run` gets from signed bytes.
  const asked = GrpcTypes.Transaction.create(request.transaction ?? {});
  const executed = GrpcTypes.ExecutedTransaction.create({ transaction: asked });
  const read = parseGrpcTransactionResponse(executed, { include: { transaction: true } });
  const data = (read.Transaction ?? read.FailedTransaction)?.transaction as Data;
  // Tries the transaction with another payment. As a trial it changes neither coins nor ledger, so
  // it can be repeated for each choice.
  const paidBy = (payment: Data['gasData']['payment']) =>
    world.try({ ...data, gasData: { ...data.gasData, payment } }, true);
  if (request.checks === Checks.DISABLED || !request.doGasSelection)
    return { transaction: { transaction: asked, effects: toEffects(paidBy(data.gasData.payment)) } };

  const sender = asked.sender ?? '';
  // The cost under an assumed gas coin, and 495,000 as a margin. For a payment split from the gas
  // coin: 1,492,880 + 495,000 = 1,987,880.
  const budget = costOf(paidBy([])) + 1000n * GAS_PRICE;
  const payment = data.gasData.payment?.length
    ? data.gasData.payment
    : selectGas(world, data, budget, choice => {
        // Judged after the commands: the coins must cover both what these take out and the budget.
        const { error, gasCoin } = paidBy(choice);
        return !error && gasCoin.units >= budget;
      });
  const objects = payment.map(coin => ({ ...coin, version: BigInt(coin.version) }));
  asked.gasPayment = { owner: sender, price: GAS_PRICE, budget, objects };
  // The random nonce gives two otherwise equal payments different digests. Paid from the address,
  // they would have nothing else to tell them apart.
  if (!payment.length || !spendsObject({ ...data, gasData: { ...data.gasData, payment } })) {
    const kind = GrpcTypes.TransactionExpiration_TransactionExpirationKind.VALID_DURING;
    asked.expiration = { kind, minEpoch: EPOCH, epoch: EPOCH + 1n, chain: CHAIN, nonce: randomInt(2 ** 32) };
  }
  // Run once more, since the chosen coins change the storage cost and the rebate.
  return { transaction: { transaction: asked, effects: toEffects(paidBy(payment)) } };
}

/**
 * One shared object, because `answerSui` recognizes it by identity: another error with the same
 * text would get a different status.
 */
const NOT_FOUND = new Error('not found');

type Handlers = Record<string, (request: never) => unknown>;

/**
 * The keys must equal the last part of the request's path, and the message types are found by the
 * same names.
 */
const createHandlers = (world: World): Handlers => ({
  GetEpoch: () => ({ epoch: { referenceGasPrice: GAS_PRICE } }),
  GetBalance({ owner = '', coinType = '' }: GrpcTypes.GetBalanceRequest) {
    const type = normalizeStructTag(coinType);
    const coinBalance = sumOf(world.coinsOf(owner, type));
    const addressBalance = world.looseOf(owner, type);
    return { balance: { coinType, balance: coinBalance + addressBalance, coinBalance, addressBalance } };
  },
  GetCoinInfo({ coinType = '' }: GrpcTypes.GetCoinInfoRequest) {
    const token = findAsset('SUI', coinType);
    if (!token) throw NOT_FOUND;
    return { coinType, metadata: { name: token.name, symbol: token.symbol, decimals: token.decimals } };
  },
  ListOwnedObjects({
    owner = '',
    objectType = '',
    pageToken = new Uint8Array(2),
  }: GrpcTypes.ListOwnedObjectsRequest) {
    const type = normalizeStructTag(/Coin<(.+)>$/.exec(objectType)?.[1] ?? '');
    // The token is the index of the page's first coin, in two bytes with the high one first.
    // `slice` copies them, so that the view doesn't start elsewhere in a larger buffer.
    const start = new DataView(pageToken.slice().buffer).getUint16(0);
    const end = start + PAGE_LENGTH;
    const coins = world.coinsOf(owner, type);
    const objects = coins.slice(start, end).map(coin => ({
      objectId: coin.id,
      version: coin.version,
      digest: digestOf(coin),
      owner: { kind: GrpcTypes.Owner_OwnerKind.ADDRESS, address: owner },
      objectType,
      balance: coin.units,
    }));
    // The array keeps the low eight bits of each number: 300 becomes the bytes 1 and 44.
    const nextPageToken = Uint8Array.of(end >> 8, end);
    return { objects, nextPageToken: end < coins.length ? nextPageToken : undefined };
  },
  BatchGetObjects: ({ requests }: GrpcTypes.BatchGetObjectsRequest) => ({
    objects: requests.map(({ objectId = '' }) => ({
      result: world.hasObject(objectId)
        ? { oneofKind: 'object', object: { objectId, version: 1n, digest: CHAIN, objectType: 'package' } }
        : {
            oneofKind: 'error',
            error: { code: GrpcStatusCode.NOT_FOUND, message: 'not found', details: [] },
          },
    })),
  }),
  SimulateTransaction: (request: GrpcTypes.SimulateTransactionRequest) => simulate(world, request),
  async ExecuteTransaction({ transaction, signatures }: GrpcTypes.ExecuteTransactionRequest) {
    const signature = toBase64(signatures[0]?.bcs?.value ?? new Uint8Array());
    const { digest, outcome } = await world.execute(transaction?.bcs?.value ?? new Uint8Array(), signature);
    return { transaction: { digest, effects: toEffects(outcome) } };
  },
  GetTransaction({ digest = '' }: GrpcTypes.GetTransactionRequest) {
    const entry = world.ledger.find(digest);
    if (!entry) throw NOT_FOUND;
    return { transaction: { digest, effects: { status: { success: !entry.failure } } } };
  },
});

/**
 * Created with the first request and then kept, since the world remembers versions and spent coins
 * between requests.
 */
let handlers: Handlers | undefined;

/** A message's type, by its name. */
const typeOf = (name: string) => (GrpcTypes as unknown as Record<string, typeof GrpcTypes.Transaction>)[name];

export async function answerSui({ path, body }: ServiceRequest): Promise<ServiceReply> {
  handlers ??= createHandlers(new World(getLedger('SUI')));
  const name = path.split('/').at(-1) ?? '';
  const handler = handlers[name];
  if (!handler) return replyWithStatus(GrpcStatusCode.UNIMPLEMENTED, name);
  try {
    // Request and response types are looked up by the method's name, so a new handler needs no
    // decoding of its own.
    const request = typeOf(`${name}Request`)?.fromBinary(readGrpcMessage(body));
    const type = typeOf(`${name}Response`);
    const answer = type?.create((await handler(request as never)) as object);
    return replyWithMessage(answer ? (type?.toBinary(answer) ?? new Uint8Array()) : new Uint8Array());
  } catch (error) {
    // Refusals of a transaction also end here, with their text as the status message. A
    // transaction that failed while it was executed is a normal answer instead, with the error in
    // its effects.
    const status = error === NOT_FOUND ? GrpcStatusCode.NOT_FOUND : GrpcStatusCode.INVALID_ARGUMENT;
    return replyWithStatus(status, messageOf(error));
  }
}
