/** All TRX transactions except token transfers: one definition for fees, the software wallet and the cards. */
import type { SignTxData } from 'coin-packages/engine/signTxData';
import { RESOURCE_CODE, type TronTransaction } from 'coin-packages/tron/transaction';
import type TRX from 'coin-packages/tron/trx';
import { encode } from 'coin-packages/tron/trx';
import { moveDecimal } from '@/coins/units';
import { ResourceCode, TronDataType, type TronRawData } from './tronRawData';
import { TronUtils } from './tronUtils';

export const TRX_DECIMALS = 6;
/**
 * Takes and returns decimal text: '2.5' TRX becomes '2500000' sun, the unit in which contracts
 * state amounts.
 */
export const toSun = (trx: string): string => moveDecimal(trx, TRX_DECIMALS);

/**
 * The app and the signing package each have their own codes for the two resources; `resourceOf`
 * translates through this map.
 */
export const resourceMap = {
  [ResourceCode.BANDWIDTH]: RESOURCE_CODE.BANDWIDTH,
  [ResourceCode.ENERGY]: RESOURCE_CODE.ENERGY,
};

/** Amounts are in TRX. */
export interface TrxTransactionRequest {
  dataType: TronDataType;
  from: string;
  /** The recipient, or the validator for a vote. */
  to?: string;
  amount?: string;
  resourceCode?: ResourceCode;
  voteAmount?: number;
  unfreezeAmount?: string;
}

/**
 * How one data type becomes a contract. `toContract` returns the fields that are particular to it,
 * and `toTransaction` adds the owner's address, which they all share.
 */
interface Kind {
  /**
   * One name picks both the encoder in `encodeTrx` and, through `METHODS`, the card's method. As a
   * key of `METHODS`, it can't name an encoder that has no card method.
   */
  encode: keyof typeof METHODS;
  toContract(request: TrxTransactionRequest): object;
  /** Mandatory fields. */
  required?: readonly (keyof TrxTransactionRequest)[];
}

const resourceOf = ({ resourceCode = ResourceCode.BANDWIDTH }: TrxTransactionRequest) =>
  resourceMap[resourceCode];
/**
 * A missing address is passed on as an empty string, not as undefined.
 */
const toHex = (address = '') => TronUtils.toHexAddress(address);

/**
 * A data type without an entry is unsupported: `isTrxKind` answers false, and `requireKind`
 * throws. The fallbacks to zero below reject nothing; absent fields are reported by `findMissing`
 * alone.
 */
const KINDS: Partial<Record<TronDataType, Kind>> = {
  [TronDataType.transfer]: {
    encode: 'transfer',
    toContract: ({ to, amount = '0' }) => ({ toAddress: toHex(to), amount: toSun(amount) }),
    required: ['amount'],
  },
  [TronDataType.freezeV2]: {
    encode: 'freezeV2',
    toContract: request => ({
      frozenBalance: toSun(request.amount || '0'),
      resource: resourceOf(request),
    }),
    required: ['resourceCode', 'amount'],
  },
  [TronDataType.unfreeze]: {
    encode: 'unfreeze',
    // Names only the resource, without an amount, unlike `unfreezeV2`.
    toContract: request => ({ resource: resourceOf(request) }),
    required: ['resourceCode'],
  },
  [TronDataType.unfreezeV2]: {
    encode: 'unfreezeV2',
    // Reads `unfreezeAmount`, not `amount`: '1.5' becomes an `unfrozenBalance` of '1500000'.
    toContract: request => ({
      unfrozenBalance: toSun(request.unfreezeAmount || '0'),
      resource: resourceOf(request),
    }),
    required: ['resourceCode', 'unfreezeAmount'],
  },
  [TronDataType.vote]: {
    encode: 'vote',
    // Votes are a plain count, so they don't go through `toSun`.
    toContract: ({ to, voteAmount = 0 }) => ({ voteAddress: toHex(to), voteCount: voteAmount }),
    required: ['to', 'voteAmount'],
  },
  [TronDataType.reward]: { encode: 'withdrawBalance', toContract: () => ({}) },
  [TronDataType.withdraw]: { encode: 'withdrawUnfrozen', toContract: () => ({}) },
};

function requireKind(dataType: TronDataType): Kind {
  const kind = KINDS[dataType];
  if (!kind) throw new Error(`TronWebClient.buildTrxTransaction: unsupported dataType=${dataType}`);
  return kind;
}

export const isTrxKind = (dataType?: string): dataType is TronDataType => !!KINDS[dataType as TronDataType];

type Block = Pick<TronTransaction<unknown>, 'refBlockBytes' | 'refBlockHash' | 'timestamp' | 'expiration'>;

/**
 * Shared by `encodeTrx` and `signTrxOnCard`, so the same request and block give the software
 * wallet and the card the same fields. A changed timestamp or reference block would change what is
 * signed.
 */
const toTransaction = (request: TrxTransactionRequest, block: Block) => ({
  ...block,
  contract: { ownerAddress: toHex(request.from), ...requireKind(request.dataType).toContract(request) },
});

/** What is hashed and signed. */
export const encodeTrx = (request: TrxTransactionRequest, block: Block): Uint8Array =>
  encode[requireKind(request.dataType).encode](toTransaction(request, block) as never);

/**
 * Renames the two address fields and keeps the rest. The cast checks nothing: an unsupported data
 * type only throws later, in `requireKind`.
 */
export const toTrxRequest = (rawData: TronRawData): TrxTransactionRequest => ({
  ...rawData,
  dataType: rawData.dataType as TronDataType,
  from: rawData.fromAddress,
  to: rawData.toAddress,
});

/** The first missing mandatory field. Missing values are never filled in. */
export const findMissing = (request: TrxTransactionRequest): string | undefined =>
  requireKind(request.dataType).required?.find(name => !request[name]);

/**
 * Pairs each encoder with the card's method. `satisfies` checks both names against the package,
 * while `as const` keeps them literal for `Kind.encode`.
 */
const METHODS = {
  transfer: 'signTransaction',
  vote: 'signVoteWitness',
  freezeV2: 'signFreezeV2',
  unfreeze: 'signUnfreeze',
  unfreezeV2: 'signUnfreezeV2',
  withdrawBalance: 'signWithdrawBalance',
  withdrawUnfrozen: 'signWithdrawExpireUnfreeze',
} as const satisfies Partial<Record<keyof typeof encode, keyof TRX>>;

/** The same on cards that build the transaction themselves. */
export const signTrxOnCard = (
  card: TRX,
  request: TrxTransactionRequest,
  block: Block,
  signTxData: SignTxData,
): Promise<string> =>
  card[METHODS[requireKind(request.dataType).encode]]({
    ...signTxData,
    transaction: toTransaction(request, block) as never,
  });
