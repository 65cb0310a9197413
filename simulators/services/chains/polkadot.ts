/** Polkadot and Kusama. The networks' own library reads signed transactions, using real metadata. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import type { GenericExtrinsic } from '@polkadot/types';
import { CALL_INDEXES } from 'coin-packages/polkadot/calls.table';
import { TxType } from '@/services/backend/txType.table';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { toSmallestUnit } from '../nodes/units';
import {
  type AccountTransaction,
  countSince,
  type Material,
  type SimulatedChain,
  type SimulatedChains,
  TooEarlyError,
  WITH_NUMBER,
} from './chain';
import { PolkadotStakes } from './polkadotStakes';

interface Network {
  symbol: string;
  decimals: number;
  /** Of addresses. */
  prefix: number;
  /**
   * Wallets get this from `params` and sign it, and `read` puts it into the payload again. Both
   * have to use the same value, or the signature no longer fits.
   */
  specVersion: number;
  /** The minimum balance of an account, in the smallest unit. */
  deposit: bigint;
  /**
   * In coin units, unlike the deposit and the tips. `read` converts it before adding the tip.
   */
  fee: string;
  /** The tip that the backend suggests, so that the transaction gets into a block. In the smallest unit. */
  tips: string;
  genesisHash: string;
  /**
   * Called when the first transaction of the network is read, so that the large metadata are not
   * loaded before they are needed.
   */
  loadMetadata(): Promise<{ default: string }>;
  stakes: PolkadotStakes;
}

/**
 * Part of the signed payload too, so `params` and `read` share this constant.
 */
const TRANSACTION_VERSION = 15;
const ERA = 64;

const getBlockNumber = () => countSince('2020-05-26', 2);
/**
 * Made from symbol and number alone, so `read` can rebuild the hash that `params` gave out without
 * storing any blocks.
 */
const blockHash = (symbol: string, number: number) => `0x${seededHash(`${symbol} block ${number}`)}`;

/**
 * Types that are not listed here, including an empty one, get the call index of a transfer in
 * `params`.
 */
const CALL_OF: Partial<Record<string, string>> = {
  [TxType.delegate]: CALL_INDEXES.Bond,
  [TxType.extradelegate]: CALL_INDEXES.BondExtra,
  [TxType.undelegate]: CALL_INDEXES.Unbond,
  [TxType.withdraw]: CALL_INDEXES.WithdrawUnbonded,
  [TxType.nominate]: CALL_INDEXES.Nominate,
  [TxType.chill]: CALL_INDEXES.Chill,
};

/** "meta": the metadata start with this, after their length. */
const METADATA = '6d657461';

async function createRegistry({ loadMetadata, prefix }: Network) {
  const [{ Metadata, TypeRegistry }, { default: told }] = await Promise.all([
    import('@polkadot/types'),
    loadMetadata(),
  ]);
  const registry = new TypeRegistry();
  // Cuts off the length in front, because `Metadata` expects its bytes to begin with the magic
  // word. The `0x` has to be added again after the cut.
  registry.setMetadata(new Metadata(registry, `0x${told.slice(told.indexOf(METADATA))}`));
  // Makes the registry print addresses with the network's own prefix. The ledger is asked for
  // balances and nonces by these strings.
  registry.setChainProperties(registry.createType('ChainProperties', { ss58Format: prefix }) as never);
  return registry;
}

const registries = new Map<string, ReturnType<typeof createRegistry>>();
/**
 * Keeps the promise and not its result, so that two transactions arriving together wait for one
 * load of the metadata.
 */
function getRegistry(network: Network) {
  const known = registries.get(network.symbol) ?? createRegistry(network);
  registries.set(network.symbol, known);
  return known;
}

const hash = (data: Uint8Array) => blake2b(data, { dkLen: 32 });

/**
 * Decodes the transaction, rebuilds the payload that was signed, and recovers the key from the
 * signature to compare it with the signer. Only then come nonce, call and balance. The result
 * describes what to book; this function changes neither the ledger nor the stakes.
 */
async function read(signed: string, ledger: Ledger, network: Network): Promise<AccountTransaction> {
  const { symbol } = network;
  const registry = await getRegistry(network);
  const extrinsic = registry.createType(
    'Extrinsic',
    hexToBytes(signed.replace(/^0x/, '')),
  ) as GenericExtrinsic;
  const { era, nonce, tip, method, signer, signature } = extrinsic;
  // The era holds only a period and a phase, so the block it began with follows from the current
  // one. Signed at block 1000 with period 64, the phase is 40: up to block 1063 the birth is 1000,
  // from 1064 on it is 1064. The block hash then differs, and the signature fails.
  const birth = era.asMortalEra.birth(getBlockNumber());
  const payload = registry.createType(
    'ExtrinsicPayload',
    {
      method: method.toHex(),
      era: era.toHex(),
      nonce: nonce.toHex(),
      tip: tip.toHex(),
      specVersion: network.specVersion,
      transactionVersion: TRANSACTION_VERSION,
      genesisHash: network.genesisHash,
      blockHash: blockHash(symbol, birth),
      mode: 0,
      metadataHash: null,
    },
    { version: 4 },
  );
  // With this option the call is written without a length in front, which is the form that gets
  // signed.
  const content = payload.toU8a({ method: true });
  // Substrate signs the hash of payloads longer than 256 bytes. ECDSA then hashes the message once
  // more below, so a payload of 257 bytes is hashed twice and one of 256 bytes once.
  const message = content.length > 256 ? hash(content) : content;
  // Taking the last 65 bytes drops any type byte in front. They are the 64 bytes of the signature
  // and the recovery number, which the curve library wants first.
  const bytes = signature.toU8a().slice(-65);
  const recovered = Uint8Array.of(bytes[64] ?? 0, ...bytes.subarray(0, 64));
  const key = secp256k1.recoverPublicKey(recovered, hash(message), { prehash: false });
  const from = signer.toString();
  // The account of an ECDSA key is the BLAKE2b hash of its compressed public key. Recovery yields
  // some other key when a signed field differs, so a wrong version or an expired era also ends
  // here.
  if (
    bytesToHex(hash(key)) !==
    bytesToHex((signer as never as { value: { toU8a(): Uint8Array } }).value.toU8a())
  )
    throw new Error('1010: Invalid Transaction: Transaction has a bad signature');
  const expected = ledger.countSent(from);
  // Only the next nonce passes. If 3 is expected, 2 is outdated and 4 is too early, which has its
  // own error class so that callers can tell it apart.
  if (nonce.toNumber() < expected) throw new Error('1010: Invalid Transaction: Transaction is outdated');
  if (nonce.toNumber() > expected)
    throw new TooEarlyError('1010: Invalid Transaction: Transaction will be valid in the future');
  // Hashes the whole signed transaction, signature included, not the payload from above.
  const txId = `0x${bytesToHex(hash(hexToBytes(signed.replace(/^0x/, ''))))}`;
  // For Kusama, 0.000042 at 12 decimals is 42,000,000, and the suggested tip of 1,000,000 makes it
  // 43,000,000.
  const wholeFee = toSmallestUnit(network.fee, network.decimals) + tip.toBigInt();
  if (method.section === 'staking') {
    const args = method.args.map(String);
    // The argument of `nominate` is a list. It needs its items converted one by one, as `args`
    // holds the whole list as a single string.
    const targets = method.method === 'nominate' ? (method.args[0] as unknown as object[]).map(String) : [];
    const deed = network.stakes.read(method.method, args, targets, from);
    // Counts only moves that leave the account itself. Bonding costs the amount and the fee, while
    // unbonding and withdrawing move coins from elsewhere and cost just the fee.
    const spent = deed.moves.reduce((sum, move) => sum + (move.from === from ? move.amount : 0n), wholeFee);
    if (ledger.getBalance(from) - spent < network.deposit) throw new Error('Token: NotExpendable');
    return { txId, ...deed, payer: from, fee: wholeFee };
  }
  if (method.section !== 'balances' || method.method !== 'transferKeepAlive')
    throw new Error('Only transfers and stakes are known here');

  const [to, value] = method.args.map(String);
  const amount = BigInt(value ?? 0);
  const balance = ledger.getBalance(from);
  // With a balance of 1,000,000,000 on Polkadot, a fee of 21,000,000 and a deposit of 100,000,000,
  // up to 879,000,000 can be sent. More than that gives a failed transaction that is still
  // returned with its fee, not an error.
  if (balance < wholeFee) throw new Error('1010: Invalid Transaction: Inability to pay some fees');
  // Only the fee is looked at before it is in a block.
  const failure =
    (balance - amount - wholeFee < network.deposit && 'Token: NotExpendable') ||
    (ledger.getBalance(to ?? '') + amount < network.deposit && 'Token: BelowMinimum') ||
    undefined;
  return {
    txId,
    moves: [{ from, to: to ?? '', amount }],
    payer: from,
    fee: wholeFee,
    failure,
  };
}

/** Each byte costs something, and an amount of zero is shorter. */
const tellFee = ({ fee }: Network, { txType, amount }: Material): string =>
  txType === TxType.transfer && !amount ? String(Number(fee) * 0.98) : fee;

const toChain = (network: Network): SimulatedChain => ({
  takes: WITH_NUMBER,
  fee: material => tellFee(network, material),
  params({ address, ledger, material: { txType = '' } }) {
    // Read once, so that the number and the hash below belong to the same block even if a new one
    // begins meanwhile.
    const blockNumber = getBlockNumber();
    return {
      genesisHash: network.genesisHash,
      blockHash: blockHash(network.symbol, blockNumber),
      blockNumber,
      eraPeriod: ERA,
      nonce: ledger.countSent(address),
      tips: network.tips,
      specVersion: network.specVersion,
      transactionVersion: TRANSACTION_VERSION,
      extrinsicsVersion: 4,
      callIndex: `0x${CALL_OF[txType] ?? CALL_INDEXES.Transfer}`,
      lockedAmount: '0',
    };
  },
  read: (signed, ledger) => read(signed, ledger, network),
  staking: network.stakes.of,
});

/**
 * Each network has its own `PolkadotStakes`, so the same owner's stakes on the two are kept apart.
 */
export const polkadotFamily: SimulatedChains = {
  DOT: toChain({
    symbol: 'DOT',
    decimals: 10,
    prefix: 0,
    specVersion: 2_000_000,
    deposit: 100_000_000n,
    fee: '0.0021',
    tips: '0',
    genesisHash: '0x68d56f15f85d3136970ec16946040bc1752654e906147f7e43e9d539d7c3de2f',
    loadMetadata: () => import('@polkadot/types-support/metadata/v15/asset-hub-polkadot-hex'),
    stakes: new PolkadotStakes({
      decimals: 10,
      unbondingDays: 2,
      leastBond: '1',
      lowestNomination: '5',
      validators: [
        { name: 'P2P', address: ['15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'], estAPY: '11.8' },
      ],
    }),
  }),
  KSM: toChain({
    symbol: 'KSM',
    decimals: 12,
    prefix: 2,
    specVersion: 1_009_003,
    deposit: 3_333_333n,
    fee: '0.000042',
    tips: '1000000',
    genesisHash: '0x48239ef607d7928874027a43a67689209727dfb3d3dc5e5b03a39bdc2eda771a',
    loadMetadata: () => import('@polkadot/types-support/metadata/v15/asset-hub-kusama-hex'),
    stakes: new PolkadotStakes({
      decimals: 12,
      unbondingDays: 7,
      leastBond: '0.1',
      lowestNomination: '0.1',
      validators: [
        { name: 'P2P', address: ['HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F'], estAPY: '14.2' },
      ],
    }),
  }),
};
