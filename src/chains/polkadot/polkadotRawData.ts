/*
 * Defines the requests of Polkadot and Kusama and turns them into what the backend is asked and
 * what a card signs. The CALLS table ties both sides together: TxParamsQueryVariablesMapper takes
 * the transaction type from it, and mapSdkTransaction the call's name and arguments. The answer of
 * the backend is parsed by dotTxParams and becomes part of the fee. Before signing,
 * mapSdkTransaction checks numbers, network and call index in that fee, and throws on the first
 * that doesn't fit.
 */
import { CALL_INDEXES, GENESIS_HASHES } from 'coin-packages/polkadot/calls.table';
import { payeeType } from 'coin-packages/polkadot/dot';
import type { CallName, DotMethod, DotTransaction } from 'coin-packages/polkadot/transaction';
import * as v from 'valibot';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal, toWholeUnits } from '@/coins/units';
import type { Material } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { BigNumber } from '@/utils/decimal';
import { amount, figure, maybe, type Read } from '@/utils/schema';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

/**
 * The values are also the keys of CALLS and appear in error messages.
 */
export enum PolkadotDataType {
  transfer = 'Transfer',
  bond = 'Bond',
  bondExtra = 'BondExtra',
  nominate = 'Nomination',
  unbound = 'Unbond',
  withdraw = 'Withdrawal',
  chill = 'Chill',
}

/**
 * Block heights, nonces and versions: whole and not negative, with zero allowed, as a new account
 * starts with nonce 0.
 */
const count = v.pipe(figure, v.integer(), v.minValue(0));

/** Blocks come every 2 seconds, and whoever confirms on a card may take three minutes. */
const LEAST_ERA = 128;

/**
 * Parsing also fills gaps. A missing or null tip becomes "0", and a period below 128 blocks is
 * raised: 64 becomes 128, which is 256 seconds at two seconds a block.
 */
export const dotTxParams = v.object({
  genesisHash: v.string(),
  blockHash: v.string(),
  blockNumber: count,
  /** The number of blocks for which the transaction is valid. */
  eraPeriod: v.pipe(
    count,
    v.transform(blocks => Math.max(blocks, LEAST_ERA)),
  ),
  nonce: count,
  tips: v.optional(v.nullable(amount, '0'), '0'),
  specVersion: count,
  transactionVersion: count,
  extrinsicsVersion: maybe(count),
  callIndex: v.string(),
});
export type DotTxParams = Read<typeof dotTxParams>;

/**
 * Kept apart from dotTxParams, so that a backend without this field fails only the query for it.
 */
export const lockedParams = v.object({ lockedAmount: maybe(amount) });

export interface PolkadotFee extends TxFee, DotTxParams {
  /** Staked or used for voting, so it can't be sent. In coin units. */
  lockedAmount?: string | null;
}

export interface PolkadotRawData extends RawData {
  /**
   * Partial, because a request starts without a fee or with only some of its fields. getTxParams
   * checks those it needs for signing.
   */
  fee?: Partial<PolkadotFee>;
  /**
   * Like the amounts below it, in coin units. Which one counts depends on dataType; CALLS converts
   * those it needs to planck.
   */
  bondingAmount?: string;
  unboundingAmount?: string;
  nominateAmount?: string;
  withdrawAmount?: string;
  validator?: { name: string; addresses: string[] };
}

export type PolkadotSignRequest = SignRequest<PolkadotRawData>;

export const PolkadotFamilyRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): PolkadotRawData => ({
    ...mapTransfer(sendData),
    dataType: PolkadotDataType.transfer,
  }),
};

/** Converts between coin units and planck. */
export class PolkadotFamilyUtils {
  constructor(readonly coinType: CoinType) {
    // A coin of another family would have other decimals, and its amounts would be converted
    // wrongly without notice.
    if (!PolkadotFamilyUtils.getIsPolkadotFamily(coinType))
      throw new Error(`PolkadotFamilyUtils not supported coinType=${coinType}`);
  }

  /**
   * Compares the main coin, so coin types that belong to DOT or KSM are accepted as well.
   */
  static getIsPolkadotFamily = (coinType: CoinType): boolean =>
    [CoinType.DOT, CoinType.KSM].includes(getMainCoin(coinType) as typeof CoinType.DOT);

  getDecimals = (): number => CoinUtils.getDecimalsByCoinType(this.coinType);

  /**
   * 2.5 DOT with ten decimals become 25000000000.
   */
  amountToUnit = (amount: string): string => toWholeUnits(amount, this.getDecimals());

  unitToAmount = (units: string): string => moveDecimal(units, -this.getDecimals());
}

interface Call {
  name: CallName;
  txType: TxType;
  /**
   * Missing for a call without arguments. toUnit is handed in, so the table needs to know nothing
   * of a coin's decimals.
   */
  toMethod?(rawData: PolkadotRawData, toUnit: (amount: string) => string): DotMethod;
}

const requireAmount = (amount: string | undefined, name: string): string => {
  // Refuses undefined and the empty text. "0" is a text with content and passes.
  if (amount) return amount;
  throw new Error(`SdkTransactionMapper mapMethod ${name} not found.`);
};

/**
 * Each row keeps the backend's transaction type next to the call that is signed, so the two can't
 * drift apart. The keys are typed as plain strings, so a lookup may find nothing and its result
 * has to be checked.
 */
const CALLS: Readonly<Record<string, Call>> = {
  [PolkadotDataType.transfer]: {
    name: 'Transfer',
    txType: TxType.transfer,
    // The amount of a transfer needs no requireAmount, as RawData always has that field.
    toMethod: ({ toAddress, amount }, toUnit) => ({ destAddress: toAddress, value: toUnit(amount) }),
  },
  [PolkadotDataType.bond]: {
    name: 'Bond',
    txType: TxType.delegate,
    // Rewards are paid to the stash, the account that bonds.
    toMethod: ({ bondingAmount }, toUnit) => ({
      value: toUnit(requireAmount(bondingAmount, 'bondingAmount')),
      payee: payeeType.stash,
    }),
  },
  [PolkadotDataType.bondExtra]: {
    name: 'BondExtra',
    txType: TxType.extradelegate,
    toMethod: ({ bondingAmount }, toUnit) => ({
      maxAdditional: toUnit(requireAmount(bondingAmount, 'bondingAmount')),
    }),
  },
  [PolkadotDataType.nominate]: {
    name: 'Nominate',
    txType: TxType.nominate,
    // A missing validator gives an empty list here, whereas mapToAddresses throws for it when the
    // parameters are asked.
    toMethod: ({ validator }) => ({ targetAddresses: validator?.addresses ?? [] }),
  },
  [PolkadotDataType.unbound]: {
    name: 'Unbond',
    txType: TxType.undelegate,
    toMethod: ({ unboundingAmount }, toUnit) => ({
      value: toUnit(requireAmount(unboundingAmount, 'unboundingAmount')),
    }),
  },
  [PolkadotDataType.withdraw]: {
    name: 'WithdrawUnbonded',
    txType: TxType.withdraw,
    toMethod: () => ({ numSlashingSpans: '0' }),
  },
  [PolkadotDataType.chill]: { name: 'Chill', txType: TxType.chill },
};

/**
 * The caller's name goes into the error, because both the query and the signing come through here.
 */
function requireCall({ dataType = '' }: PolkadotRawData, caller: string): Call {
  const call = CALLS[dataType];
  if (!call) throw new Error(`${caller} not supported dataType=${dataType}`);
  return call;
}

export const TxParamsQueryVariablesMapper = {
  mapToAddresses({ dataType, toAddress, validator }: PolkadotRawData): string[] | undefined {
    // A transfer names its recipient and a nomination its validators. The other kinds concern the
    // sender alone, so the backend gets no receiver.
    if (dataType === PolkadotDataType.transfer) return [toAddress];
    if (dataType !== PolkadotDataType.nominate) return undefined;
    if (!validator) throw new Error('TxParamsQueryVariablesMapper.mapToAddresses validator not found.');
    return validator.addresses;
  },

  /** Only one of the amounts is set, so the largest one is used. */
  fromDotRawData(rawData: PolkadotRawData, cryptoCurrency: string): Material {
    // For a bondExtra with amount "0" and bondingAmount "9008", the backend is asked for 9008.
    // Fields that are missing or empty count as zero.
    const { amount, bondingAmount, unboundingAmount, nominateAmount, withdrawAmount } = rawData;
    const amounts = [amount, bondingAmount, unboundingAmount, nominateAmount, withdrawAmount];
    return {
      cryptoCurrency,
      addresses: [rawData.fromAddress],
      amount: BigNumber.max(...amounts.map(value => value || 0)).toNumber(),
      txType: requireCall(rawData, 'TxParamsQueryVariablesMapper.mapTxType >>>').txType,
      to: TxParamsQueryVariablesMapper.mapToAddresses(rawData),
    };
  },
};

const NAME = 'RoPolkadotFamilySdkAdapter';

/**
 * These five have to be exact integers, so FIELDS includes them and numberOf accepts only them.
 */
const WHOLE_NUMBERS = ['blockNumber', 'eraPeriod', 'nonce', 'specVersion', 'transactionVersion'] as const;
const FIELDS = ['genesisHash', 'blockHash', ...WHOLE_NUMBERS, 'tips'] as const;

/** Validates the backend's parameters, before the card is used. */
export function getTxParams({ fee }: PolkadotRawData) {
  if (!fee) throw new Error(`${NAME} >> fee is invalid.`);
  // Compares with undefined, null and the empty text instead of testing for falsy values: a nonce
  // or block number of 0 is valid and has to pass.
  for (const field of FIELDS) {
    if (fee[field] === undefined || fee[field] === null || fee[field] === '')
      throw new Error(`${NAME} >> fee.${field} is invalid.`);
  }
  const numberOf = (field: (typeof WHOLE_NUMBERS)[number]): number => {
    // The value may arrive as a number or as text. "12" gives 12, while "12.0" and "-1" fail the
    // pattern, and 9007199254740993 fails as too large to be exact.
    const text = String(fee[field]);
    if (/^\d+$/.test(text) && Number.isSafeInteger(Number(text))) return Number(text);
    throw new Error(`${NAME} >> fee.${field} is not an integer: ${text}`);
  };
  // The cast holds for these three, as the loop above has found each of them present.
  const { genesisHash, blockHash, tips } = fee as PolkadotFee;
  // The tip is checked for digits but stays as it came, so it isn't bound to the range of safe
  // integers.
  if (!/^\d+$/.test(String(tips))) throw new Error(`${NAME} >> fee.tips is not an integer: ${tips}`);
  return {
    genesisHash,
    blockHash,
    blockNumber: numberOf('blockNumber'),
    eraPeriod: numberOf('eraPeriod'),
    nonce: numberOf('nonce'),
    tip: tips,
    specVersion: numberOf('specVersion'),
    transactionVersion: numberOf('transactionVersion'),
  };
}

/**
 * A class of its own lets callers tell an unknown kind of request from wrong parameters by its
 * name.
 */
export class RoPolkadotFamilyUnsupportedDataTypeError extends Error {
  override readonly name = 'RoPolkadotFamilyUnsupportedDataTypeError';
}

/** The call index comes from the backend. Throws if it isn't the one for this request: another call could take the money. */
export function requireExpectedCallIndex({ dataType = '', fee }: PolkadotRawData): string {
  if (!fee?.callIndex) throw new Error(`${NAME} >> fee.callIndex is invalid.`);
  const call = CALLS[dataType];
  // Checked before the comparison, as there is no expected index for an unknown kind.
  if (!call)
    throw new RoPolkadotFamilyUnsupportedDataTypeError(`${NAME} >> unsupported dataType: ${dataType}`);
  const expected = CALL_INDEXES[call.name];
  // The prefix and the case don't matter: "0x0A04" is compared as "0a04". The value returned is
  // the table's own, without a prefix.
  if (fee.callIndex.replace(/^0x/i, '').toLowerCase() !== expected)
    throw new Error(`${NAME} >> unexpected callIndex=${fee.callIndex} for ${dataType}, expected ${expected}`);
  return expected;
}

/** Throws if the parameters belong to another network: Polkadot and Kusama share accounts and calls. */
function requireOwnNetwork({ coinType, fee }: PolkadotRawData): void {
  // Only the backend's hash is put into lower case, so the table has to hold its hashes that way.
  // A missing hash is refused like a wrong one.
  const expected = getMainCoin(coinType) === CoinType.KSM ? GENESIS_HASHES.KSM : GENESIS_HASHES.DOT;
  if (fee?.genesisHash?.toLowerCase() !== expected)
    throw new Error(`${NAME} >> unexpected genesisHash=${fee?.genesisHash} of ${coinType}`);
}

/** What the card's package signs. */
export function mapSdkTransaction(rawData: PolkadotRawData): { call: CallName; transaction: DotTransaction } {
  // The order decides which error is seen: a missing fee, then an unknown kind, then bad
  // parameters, then the wrong network. The call index comes last, while the result is being put
  // together.
  if (!rawData.fee) throw new Error('SdkParamsMapper fee not found.');
  const { name, toMethod } = requireCall(rawData, 'SdkTransactionMapper mapMethod');
  // The period is taken out, because the card's package calls it era; the other parameters keep
  // their names. For Chill, which has no toMethod, the method stays undefined.
  const { eraPeriod, ...params } = getTxParams(rawData);
  requireOwnNetwork(rawData);
  const utils = new PolkadotFamilyUtils(rawData.coinType);
  return {
    call: name,
    transaction: {
      ...params,
      era: eraPeriod,
      fromAddress: rawData.fromAddress,
      callIndex: requireExpectedCallIndex(rawData),
      method: toMethod?.(rawData, amount => utils.amountToUnit(amount)),
    },
  };
}
