/** Operations of Tezos accounts: as the network reads them, and as a card does. Numbers are texts, amounts in mutez. */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { TOKENTYPE } from 'maker-data/tezos/tokens.table';
import { numberField } from '../engine/argument';
import { tokenFields } from '../engine/token';
import { managerScript } from './managerContract';
import { type Micheline, natural, type Parameters, parameterToHex } from './micheline';
import { addressStrToHex, branchHashToHex, pubKeyStrToHex } from './names';

export interface BaseOperation {
  /** A young block: the operation lives for some hours after it. */
  branch: string;
  source: string;
  fee: string;
  counter: string;
  gas_limit: string;
  storage_limit: string;
}

export interface TokenTransfer {
  contractAddress: string;
  /** Contracts with several tokens number them. */
  tokenId?: string;
  /** In the token's smallest unit. */
  tokenAmount: string;
  toAddress: string;
  tokenSymbol?: string;
  tokenDecimals?: string;
}

export interface Contents {
  Transaction: { amount: string; destination: string };
  /** Opens a contract with this balance that only its source can spend. */
  Origination: { balance: string };
  /** Publishes the account's key, which must happen before any other operation. */
  Reveal: { public_key: string };
  Delegation: { delegate: string };
  Undelegation: object;
  Smart: { amount: string; destination: string; parameters: Parameters };
  Token: TokenTransfer;
}

export type OperationKind = keyof Contents;
export type Operation<K extends OperationKind> = BaseOperation & Contents[K];

// Addresses, as cards want them

/** Tag and hash. */
const toSourceForm = (address: string) => addressStrToHex(address).slice(2);
/** First byte, last byte, and then the bytes between them. */
const toContractForm = (address: string) => addressStrToHex(address).replace(/^(..)(.*)(..)$/, '$1$3$2');
const toAccountForm = (address: string) =>
  address.startsWith('KT1') ? toContractForm(address) : addressStrToHex(address);

// Tokens

/** The card gets the contract's address as text. */
const CONTRACT_BYTES = 36;
const TOKEN_DIGITS = 90;

const pair = (...args: Micheline[]): Micheline => ({ prim: 'Pair', args });

/** The parameters of a token's transfer: contracts with one token follow TZIP-7, those with several TZIP-12. */
export function getTokenParameters({
  source,
  tokenId,
  tokenAmount,
  toAddress,
}: Operation<'Token'>): Parameters {
  const [from, to, amount] = [{ string: source }, { string: toAddress }, { int: tokenAmount }] as const;
  const value = tokenId
    ? [pair(from, [pair(to, pair({ int: tokenId }, amount))])]
    : pair(from, pair(to, amount));
  return { entrypoint: 'transfer', value };
}

/** The token as cards know it, and the maker's signature: zeros for a token that the maker doesn't know. */
function tokenPart({ contractAddress, tokenId, tokenSymbol = '', tokenDecimals }: TokenTransfer): string[] {
  const known = TOKENTYPE.find(
    row =>
      row.contractAddress.toLowerCase() === contractAddress.toLowerCase() && row.token_id === (tokenId ?? ''),
  );
  const symbol = known?.symbol ?? tokenSymbol;
  return tokenFields(
    {
      symbol,
      decimals: Number(known?.unit ?? tokenDecimals),
      contract: bytesToHex(utf8ToBytes(known?.contractAddress ?? contractAddress)),
    },
    known?.signature.slice(TOKEN_DIGITS),
    CONTRACT_BYTES,
  );
}

const number = (value: string | undefined, name: string) => numberField(BigInt(value ?? ''), 10, name);

interface Form<K extends OperationKind> {
  /** The number of this kind of operation in the network's format. */
  tag: string;
  /** The fields for the network, after those that all kinds share. */
  content(operation: Operation<K>): string;
  /** The same fields for a card. */
  fields(operation: Operation<K>): string[];
}

const TRANSACTION = '6c';
const DELEGATION = '6e';
const NONE = '00';
const SOME = 'ff';

const call = (amount: string, contract: string, parameters: Parameters) =>
  natural(amount) + addressStrToHex(contract) + SOME + parameterToHex(parameters);

const FORMS: { [K in OperationKind]: Form<K> } = {
  Transaction: {
    tag: TRANSACTION,
    content: ({ amount, destination }) => natural(amount) + addressStrToHex(destination) + NONE,
    fields: ({ amount, destination }) => [number(amount, 'amount'), toAccountForm(destination)],
  },
  Reveal: {
    tag: '6b',
    // Only BLS keys need a proof, and we have none.
    content: ({ public_key }) => pubKeyStrToHex(public_key) + NONE,
    fields: ({ public_key }) => [pubKeyStrToHex(public_key)],
  },
  Origination: {
    tag: '6d',
    content: ({ balance, source }) => natural(balance) + NONE + managerScript(source),
    fields: ({ balance }) => [number(balance, 'balance')],
  },
  Delegation: {
    tag: DELEGATION,
    content: ({ delegate }) => SOME + toSourceForm(delegate),
    fields: ({ delegate }) => [toSourceForm(delegate)],
  },
  Undelegation: { tag: DELEGATION, content: () => NONE, fields: () => [] },
  Smart: {
    tag: TRANSACTION,
    content: ({ amount, destination, parameters }) => call(amount, destination, parameters),
    fields: ({ amount, destination, parameters }) => [
      number(amount, 'amount'),
      toContractForm(destination),
      parameterToHex(parameters),
    ],
  },
  Token: {
    tag: TRANSACTION,
    content: operation => call('0', operation.contractAddress, getTokenParameters(operation)),
    fields: operation => [
      '00',
      number(operation.tokenAmount, 'token amount'),
      toContractForm(operation.contractAddress),
      toAccountForm(operation.toAddress),
      ...tokenPart(operation),
      parameterToHex(getTokenParameters(operation)),
    ],
  },
};

const baseOf = ({ fee, counter, gas_limit, storage_limit }: BaseOperation) =>
  Object.entries({ fee, counter, gas_limit, storage_limit });

/** The fields from which a card builds the operation that it signs. */
export const toFields = <K extends OperationKind>(kind: K, operation: Operation<K>): string[] => [
  branchHashToHex(operation.branch),
  toSourceForm(operation.source),
  ...baseOf(operation).map(([name, value]) => number(value, name)),
  ...FORMS[kind].fields(operation),
];

export const forge = <K extends OperationKind>(kind: K, operation: Operation<K>): string =>
  [
    branchHashToHex(operation.branch),
    FORMS[kind].tag,
    toSourceForm(operation.source),
    ...baseOf(operation).map(([, value]) => natural(value)),
    FORMS[kind].content(operation),
  ].join('');

/** Marks the signed bytes as an operation, so that they can't pass for a block. */
const WATERMARK = Uint8Array.of(3);

/** The digest that the account's key signs. */
export const digestOf = (forged: string): string =>
  bytesToHex(blake2b(concatBytes(WATERMARK, hexToBytes(forged)), { dkLen: 32 }));

export const getSubmitTransaction = (forged: string, signature: Uint8Array): string =>
  forged + bytesToHex(signature);
