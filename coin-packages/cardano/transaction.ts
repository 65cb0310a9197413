/**
 * Cardano transactions as a card signs them, byte by byte (the ledger's specification calls the format "CDDL"). Software
 * keys sign the same bytes.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { bytesField } from '../engine/argument';
import { decodeAddress, hashKey } from './address';
import { arrayHead, byteString, endOfItem, mapHead, uint } from './cbor';
import { derivePublicKey, Role } from './keys';

export enum TxTypes {
  Transfer = 'Transfer',
  TokenTransfer = 'TokenTransfer',
  StakeRegister = 'StakeRegister',
  StakeRegisterAndDelegate = 'StakeRegisterAndDelegate',
  StakeDelegate = 'StakeDelegate',
  StakeDeregister = 'StakeDeregister',
  StakeWithdraw = 'StakeWithdraw',
  Abstain = 'Abstain',
  Message = 'Message',
}

/** Use a string for values above `Number.MAX_SAFE_INTEGER`. */
export type Integer = number | bigint | string;

export interface Asset {
  /** 28 bytes in hex. */
  policyId: string;
  /** At most 32 bytes in hex. */
  assetName: string;
  /** In the token's smallest unit. */
  amount: Integer;
}

export interface Token extends Asset {
  /** For a token that cards don't know by name. */
  symbol?: string;
  decimals?: number;
}

export interface Output {
  address: string;
  /** In lovelace, like all amounts except those of tokens. */
  amount: Integer;
  token?: Token;
}

export interface Change {
  address: string;
  amount: Integer;
  assets?: Asset[];
}

export interface CardanoTransaction {
  /** The addresses whose keys sign for the inputs. */
  addrIndexes: number[];
  inputs: { txId: string; index: number }[];
  output?: Output;
  change?: Change;
  fee: Integer;
  /** The slot after which the transaction is void. */
  ttl: Integer;
  poolKeyHash?: string;
  withdrawAmount?: Integer;
  /** Of a stake key. Absent for the scripts of cards, whose certificates don't name it: the next era refuses those. */
  deposit?: Integer;
}

export function requireKeyHash(keyHash: string | undefined): string {
  if (!keyHash) throw new Error('keyHash is required');
  if (!/^[\da-f]{56}$/i.test(keyHash)) throw new Error('keyHash length is invalid');
  return keyHash.toLowerCase();
}

export function requireField<T>(value: T | undefined, name: string): T {
  if (value === undefined || value === '') throw new Error(`${name} is required`);
  return value;
}

export const requirePool = (poolKeyHash: string | undefined): string =>
  requireKeyHash(requireField(poolKeyHash, 'poolKeyHash'));

export const stakeKeyHashOf = (accountKey: string): string =>
  hashKey(derivePublicKey(accountKey, Role.Stake, 0));

/** Maps are sorted by their keys: the shorter first, then by bytes. Hex of one length sorts like its bytes. */
const byName = (a: string, b: string) => a.length - b.length || (a < b ? -1 : Number(a > b));

export function buildMultiAssetCbor(assets: readonly Asset[]): string {
  const policies = new Map<string, Asset[]>();
  for (const asset of assets) {
    if (!/^[\da-f]{56}$/i.test(asset.policyId))
      throw new Error(`policyId must be 28 bytes hex: ${asset.policyId}`);
    const policyId = asset.policyId.toLowerCase();
    policies.set(policyId, [
      ...(policies.get(policyId) ?? []),
      { ...asset, assetName: asset.assetName.toLowerCase() },
    ]);
  }
  const entries = [...policies].sort(([a], [b]) => byName(a, b));
  const ofPolicy = (ofOne: Asset[]) =>
    [...ofOne]
      .sort((a, b) => byName(a.assetName, b.assetName))
      .map(({ assetName, amount }) => byteString(assetName) + uint(amount))
      .join('');
  return (
    mapHead(entries.length) +
    entries.map(([id, ofOne]) => byteString(id) + mapHead(ofOne.length) + ofPolicy(ofOne)).join('')
  );
}

/** An amount alone, or with tokens. */
export const genValue = (amount: Integer, assets: readonly Asset[] = []): string =>
  assets.length ? arrayHead(2) + uint(amount) + buildMultiAssetCbor(assets) : uint(amount);

const genOutput = (address: string, value: string, isTestnet: boolean) =>
  mapHead(2) + uint(0) + byteString(decodeAddress(address, isTestnet).hex) + uint(1) + value;

/**
 * Checks the length of each ID: with a wrong length, the rest would be read as further fields, such as outputs that the
 * user hasn't seen.
 */
export const genInputs = (inputs: CardanoTransaction['inputs']): string =>
  uint(0) +
  arrayHead(inputs.length) +
  inputs.map(({ txId, index }) => `825820${bytesField(txId, 32, 'input')}${uint(index)}`).join('');

const isStaking = (kind: TxTypes) => kind !== TxTypes.Transfer && kind !== TxTypes.TokenTransfer;

export { isStaking as needsStakeKey };

function genCommonBody(transaction: CardanoTransaction, kind: TxTypes, isTestnet: boolean): string {
  const { inputs, output, change, fee, ttl } = transaction;
  const outputs: string[] = [];
  if (output) {
    const value = genValue(output.amount, output.token && [output.token]);
    outputs.push(genOutput(output.address, value, isTestnet));
  }
  if (change) outputs.push(genOutput(change.address, genValue(change.amount, change.assets), isTestnet));
  return [
    mapHead(isStaking(kind) ? 5 : 4),
    genInputs(inputs),
    uint(1) + arrayHead(outputs.length) + outputs.join(''),
    uint(2) + uint(fee),
    uint(3) + uint(ttl),
  ].join('');
}

const register = (keyHash: string, { deposit }: CardanoTransaction) =>
  deposit === undefined ? `82008200581c${keyHash}` : `83078200581c${keyHash}${uint(deposit)}`;
const deregister = (keyHash: string, { deposit }: CardanoTransaction) =>
  deposit === undefined ? `82018200581c${keyHash}` : `83088200581c${keyHash}${uint(deposit)}`;

/** The certificate that each staking transaction adds, with the stake key's hash filled in. */
const CERTIFICATES: Partial<Record<TxTypes, (keyHash: string, transaction: CardanoTransaction) => string>> = {
  [TxTypes.StakeRegister]: (keyHash, transaction) => `0481${register(keyHash, transaction)}`,
  [TxTypes.StakeDeregister]: (keyHash, transaction) => `0481${deregister(keyHash, transaction)}`,
  [TxTypes.Abstain]: keyHash => `04d901028183098200581c${keyHash}8102`,
  [TxTypes.StakeDelegate]: (keyHash, { poolKeyHash }) =>
    `048183028200581c${keyHash}581c${requirePool(poolKeyHash)}`,
  [TxTypes.StakeWithdraw]: (keyHash, { withdrawAmount }) =>
    `05a1581de1${keyHash}${uint(requireField(withdrawAmount, 'withdrawAmount'))}`,
  [TxTypes.StakeRegisterAndDelegate]: (keyHash, transaction) =>
    `0482${register(keyHash, transaction)}83028200581c${keyHash}581c${requirePool(transaction.poolKeyHash)}`,
};

/** The account's key is 64 bytes in hex: public key, then chain code. */
export function genTxBody(
  transaction: CardanoTransaction,
  accountKey: string,
  kind: TxTypes,
  isTestnet = false,
): string {
  const certificate = CERTIFICATES[kind]?.(stakeKeyHashOf(accountKey), transaction) ?? '';
  return genCommonBody(transaction, kind, isTestnet) + certificate;
}

/** A body of the same length, for estimating the fee without the account's keys. */
export function genFakeTxBody(transaction: CardanoTransaction, kind: TxTypes, isTestnet = false): string {
  const none = '0'.repeat(56);
  const certificate = CERTIFICATES[kind]?.(none, { poolKeyHash: none, ...transaction }) ?? '';
  const amount = kind === TxTypes.StakeWithdraw ? uint(transaction.withdrawAmount ?? 0) : '';
  return (
    genCommonBody(transaction, kind, isTestnet) + '0'.repeat(certificate.length - amount.length) + amount
  );
}

export interface Witness {
  vkey: string;
  sig: string;
}

export function genWitness(witnesses: readonly Witness[]): string {
  const items = witnesses.map(({ vkey, sig }) => {
    if (vkey.length !== 64) throw new Error('vkey length is invalid');
    if (sig.length !== 128) throw new Error('signature length is invalid');
    return `825820${vkey}5840${sig}`;
  });
  return `a100${arrayHead(items.length)}${items.join('')}`;
}

/** The signed transaction in hex. Its last two fields say that its scripts are valid, and that it has no metadata. */
export const toSigned = (body: string, witnesses: readonly Witness[]): string =>
  `84${body}${genWitness(witnesses)}f5f6`;

/** The hash that is signed. It is also the transaction's ID. */
export const hashBody = (body: string): string => bytesToHex(blake2b(hexToBytes(body), { dkLen: 32 }));

export function txIdOf(signed: string): string {
  const bytes = hexToBytes(signed);
  return hashBody(bytesToHex(bytes.subarray(1, endOfItem(bytes, 1))));
}
