/** Tezos. Its own library reads signed operations. */
import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { localForger } from '@taquito/local-forging';
import { b58DecodePublicKey, b58Encode, encodeOpHash, getPkhfromPk, PrefixV2 } from '@taquito/utils';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import {
  type AccountTransaction,
  countSince,
  type SimulatedChains,
  type StakedCoin,
  TooEarlyError,
} from './chain';

/**
 * In whole coins, so 462 of the smallest unit at six decimals. It is both the quoted fee and the
 * least that `read` accepts.
 */
const FEE = '0.000462';
/** The minimum gas of an operation. */
const GAS = 169;
/** The storage that a new account needs, and the price per byte in mutez. */
const NEW_ACCOUNT_BYTES = 257;
/**
 * A transfer to a new account burns 257 × 250 = 64,250 mutez on top of its fee.
 */
const BYTE_PRICE = 250n;
const FIRST_COUNTER = 20_000_000;
/** A node that is behind always lacks the newest one. */
const BLOCK_SECONDS = 4;
/** So many blocks an operation may come after the one that it names. */
const LIFETIME = 900;
/**
 * In hex: an ed25519 signature has 64 bytes.
 */
const SIGNATURE_DIGITS = 128;

/**
 * The same level gives the same hash each time, so no list of blocks has to be kept.
 */
const blockAt = (level: number) => b58Encode(seededHash(`tezos ${level}`), PrefixV2.BlockHash);
const getLevel = () => countSince('2018-06-30', BLOCK_SECONDS);
/**
 * Rebuilds the hashes of ages 0 to 899 and looks for the branch among them. At four seconds a
 * block, that is the last hour.
 */
const isYoung = (branch: string) =>
  Array.from({ length: LIFETIME }, (_, age) => blockAt(getLevel() - age)).includes(branch);

/** The keys that addresses have published. */
const revealed = new WeakMap<Ledger, Map<string, string>>();

/**
 * Stores the map on first use, so that later calls for the same ledger share it.
 */
function keysOf(ledger: Ledger): Map<string, string> {
  const keys = revealed.get(ledger) ?? new Map<string, string>();
  revealed.set(ledger, keys);
  return keys;
}

interface Content {
  kind: string;
  source: string;
  fee: string;
  counter: string;
  gas_limit: string;
  storage_limit: string;
  public_key?: string;
  amount?: string;
  destination?: string;
  /** The new delegate; absent when the delegation ends. */
  delegate?: string;
}

const toRefusal = (id: string) => `proto.024-PtTALLiN.${id}`;
/**
 * As it returns `never`, it can also stand after `??` where a key is expected.
 */
const refuse = (id: string): never => {
  throw new Error(toRefusal(id));
};

/**
 * With two operations already sent, the next has to carry 20,000,003.
 */
const nextCounter = (ledger: Ledger, address: string) => FIRST_COUNTER + ledger.countSent(address) + 1;

const BAKERS = [{ name: 'P2P', address: 'tz1aRoaRhSpRYvFdyvgWLL6TGyRoGF51wDjM', estAPY: '5.6' }];
/** The delegate of each address, which stands for its whole balance. */
const bakers = new Map<string, string | undefined>();

const staking = (ledger: Ledger): StakedCoin => ({
  offer: () => ({
    stakeRule: {},
    validator: BAKERS.map(({ address, ...baker }) => ({
      ...baker,
      address: [address],
      lockedDays: 0,
      supportStake: true,
    })),
  }),
  stakesOf(address) {
    const validator = bakers.get(address);
    const amount = toCoinUnit(ledger.getBalance(address), 6);
    return { delegations: validator ? [{ validator, amount, reward: '0', status: 'CONFIRMED' }] : [] };
  },
  // Rewards are part of the balance at once.
  passDays(address, days) {
    // Simple interest of 5.6 % a year, rounded down: 1,000,000,000 mutez over 365 days bring
    // 56,000,000.
    const reward = (ledger.getBalance(address) * BigInt(days) * 56n) / 365_000n;
    if (bakers.get(address)) ledger.fund(address, toCoinUnit(reward, 6));
  },
});

/**
 * Checks run from the branch through key, signature and counter to the balance, and the first that
 * fails decides the error. The changes to delegates wait in `settle`.
 */
async function read(signed: string, ledger: Ledger): Promise<AccountTransaction> {
  const forged = signed.slice(0, -SIGNATURE_DIGITS);
  const { branch, contents } = await localForger.parse(forged);
  const [content, ...others] = contents as unknown as Content[];
  if (!content || others.length) throw new Error('One operation at a time');
  const { kind, source, fee, counter, public_key, amount = '0', destination = '' } = content;
  const { gas_limit, storage_limit } = content;
  if (!isYoung(branch)) refuse('operation.outdated_operation');
  const keys = keysOf(ledger);
  const known = keys.get(source);
  if (kind === 'reveal' && known) refuse('contract.previously_revealed_key');
  // The key comes from an earlier reveal or from the operation itself. A transfer from an address
  // that has published none ends here.
  const key = known ?? public_key ?? refuse('contract.unrevealed_key');
  if (getPkhfromPk(key) !== source) refuse('contract.inconsistent_hash');
  // The signature covers the hash of the forged bytes with a leading byte 3, so leaving that byte
  // out would make valid signatures fail.
  const digest = blake2b(concatBytes(Uint8Array.of(3), hexToBytes(forged)), { dkLen: 32 });
  const signature = hexToBytes(signed.slice(-SIGNATURE_DIGITS));
  if (!ed25519.verify(signature, digest, hexToBytes(b58DecodePublicKey(key, 'hex').slice(2))))
    refuse('operation.invalid_signature');
  const next = nextCounter(ledger, source);
  if (Number(counter) < next) refuse('contract.counter_in_the_past');
  // A counter that is too low can never become valid, but one that is too high can, once the
  // operations before it are in. Hence the error class of its own.
  if (Number(counter) > next) throw new TooEarlyError(toRefusal('contract.counter_in_the_future'));
  if (BigInt(fee) < toSmallestUnit(FEE, 6)) refuse('prefilter.fees_too_low');
  const bytes = kind === 'transaction' && !ledger.getEntries(destination).length ? NEW_ACCOUNT_BYTES : 0;
  if (Number(gas_limit) < GAS) refuse('gas_exhausted.operation');
  if (Number(storage_limit) < bytes) refuse('storage_exhausted.operation');
  const burned = BigInt(bytes) * BYTE_PRICE;
  const moves = kind === 'transaction' ? [{ from: source, to: destination, amount: BigInt(amount) }] : [];
  // `amount` is 0 for kinds without one, so the same sum serves reveals and delegations.
  const left = ledger.getBalance(source) - BigInt(fee) - burned - BigInt(amount);
  if (left < 0n) refuse('contract.balance_too_low');
  // An account with a delegate may not be spent down to exactly zero. Without a delegate it may.
  if (!left && bakers.get(source)) refuse('implicit.empty_implicit_delegated_contract');
  keys.set(source, key);
  const { delegate } = content;
  if (delegate && !BAKERS.some(({ address }) => address === delegate)) refuse('delegate.not_registered');
  // Looks at the balance when it is called, so it has to run after the moves and the fee are
  // booked.
  const settle = () => {
    // Without a new delegate this stores `undefined`, which ends the delegation.
    if (kind === 'delegation') bakers.set(source, delegate);
    // An emptied account is deleted, and its key with it.
    if (!ledger.getBalance(source)) keys.delete(source);
  };
  return { txId: encodeOpHash(signed), payer: source, fee: BigInt(fee) + burned, moves, settle };
}

export const tezos: SimulatedChains = {
  XTZ: {
    fee: FEE,
    // Branch and counter come from the same helpers that `read` checks with, so an operation built
    // from them at once is neither outdated nor out of order.
    params: ({ address, ledger }) => ({
      address,
      branch: blockAt(getLevel()),
      counter: nextCounter(ledger, address),
      revealed: keysOf(ledger).has(address),
      storageLimit: 60_000,
      gasLimit: 1420,
    }),
    read,
    staking,
  },
};
