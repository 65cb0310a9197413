/**
 * Tron and its tokens, with the calls of its node that a wallet needs. The chain's own library reads signed
 * transactions.
 */
import { utils } from 'tronweb';
import { SECOND } from '@/utils/time';
import { findAsset } from '../coin/assets';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { type AccountTransaction, countSince, type RpcMethods, type SimulatedChains } from './chain';
import { tronEnergy } from './tronEnergy';
import { tronStakes } from './tronStakes';

const { code, crypto, deserializeTx, bytes } = utils;

const BLOCK_SECONDS = 3;
const START = '2018-06-25';
/**
 * Takes hex with the leading byte 41, which callers add when they cut an address out of call data.
 */
const toAddress = (hex: string): string => crypto.getBase58CheckAddress(code.hexStr2byteArray(hex));
const toHex = (address: string): string =>
  bytes.byteArray2hexStr(crypto.decodeBase58Address(address) as never);
/**
 * For hex, where upper and lower case mean the same. Base58 addresses differ by case and mustn't
 * be compared like this.
 */
const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** In sun. */
const PARAMETERS = {
  getTransactionFee: 1000,
  getEnergyFee: 210,
  getCreateAccountFee: 100_000,
  getCreateNewAccountFeeInSystemContract: 1_000_000,
};
/** For a recipient who has some of the token, and for others: there, the contract has to store a new balance. */
const TRANSFER_ENERGY = { holder: 64_285, other: 130_285 };
/**
 * Depends on the recipient's balance now, so an address that has spent all its tokens costs
 * 130,285 again.
 */
const energyFor = (ledger: Ledger, to: string, tokenId: string): number =>
  TRANSFER_ENERGY[ledger.getBalance(to, tokenId) ? 'holder' : 'other'];
const FREE_BANDWIDTH = 600;
/** In sun: the highest fee limit that the network accepts (getMaxFeeLimit). */
const HIGHEST_LIMIT = 15_000_000_000;

/** Bytes that each account has used today: free ones, and those of staked TRX. */
const freeBytes = new Map<string, number>();
const stakedBytes = new Map<string, number>();

/**
 * The first 16 digits are the number, the other 48 are derived from it. Block 255 starts with
 * `00000000000000ff`. `requireBlock` relies on this layout.
 */
const idOf = (number: number) =>
  number.toString(16).padStart(16, '0') + seededHash(`tron ${number}`).slice(0, 48);
/** The newest one, or the one that is named. */
function getBlock({ id_or_num }: { id_or_num?: string }) {
  const newest = countSince(START, BLOCK_SECONDS);
  const number = Number(id_or_num ?? newest);
  if (number > newest) return {};
  // Counted back from now: a block ten numbers behind the newest is 30 seconds old.
  const timestamp = Date.now() - (newest - number) * BLOCK_SECONDS * SECOND;
  return { blockID: idOf(number), block_header: { raw_data: { number, timestamp } } };
}

/**
 * A 32-byte word in hex, filled with zeros on the left: 32 becomes 62 zeros and `20`.
 */
const word = (value: string | number | bigint) => BigInt(value).toString(16).padStart(64, '0');
/**
 * The contract encoding of a string: where it starts (32), its length, then its bytes filled up on
 * the right. It fits ASCII text of up to 32 characters, which takes one word.
 */
const text = (value: string) =>
  word(32) + word(value.length) + Buffer.from(value).toString('hex').padEnd(64, '0');

interface ConstantCall {
  owner_address: string;
  contract_address: string;
  function_selector: string;
  parameter: string;
}

/**
 * Answers read-only calls from the ledger and changes nothing. A simulated transfer only reports
 * whether it would work and how much energy it would need.
 */
function callToken(
  ledger: Ledger,
  { owner_address, contract_address, function_selector, parameter }: ConstantCall,
) {
  const token = findAsset('TRX', contract_address);
  const answer = (result: string) => ({
    result: { result: true },
    constant_result: [result],
    energy_used: 500,
  });
  // A revert is still a successful request: `result` stays true, and the hex message tells of the
  // failure.
  const refuse = {
    ...answer(''),
    result: { result: true, message: Buffer.from('REVERT opcode executed').toString('hex') },
  };
  // For an unknown contract the value is `undefined`, which matches no case and ends in the
  // refusal.
  switch (token && function_selector) {
    case 'symbol()':
      return answer(text(token?.symbol ?? ''));
    case 'name()':
      return answer(text(token?.name ?? ''));
    case 'decimals()':
      return answer(word(token?.decimals ?? 0));
    case 'isBlackListed(address)':
      return answer(word(0));
    case 'balanceOf(address)':
      // An address fills the last 20 bytes of its word, so the first 24 digits are skipped and the
      // byte 41 is put in front.
      return answer(word(ledger.getBalance(toAddress(`41${parameter.slice(24, 64)}`), contract_address)));
    case 'transfer(address,uint256)': {
      // The second word of the parameters is the amount.
      const units = BigInt(`0x${parameter.slice(64, 128)}`);
      const to = toAddress(`41${parameter.slice(24, 64)}`);
      return ledger.getBalance(owner_address, contract_address) < units
        ? refuse
        : { ...answer(word(1)), energy_used: energyFor(ledger, to, contract_address) };
    }
    default:
      return refuse;
  }
}

/** Accounts begin with their first TRX. Tokens alone don't make one. */
export const isActive = (ledger: Ledger, address: string): boolean => !!ledger.getEntries(address).length;

/** Nodes leave out fields that are zero. */
const withoutZeros = (answer: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(answer).filter(([, value]) => value !== 0));

const methods = (ledger: Ledger): RpcMethods => ({
  'wallet/getaccount': ({ address }: { address: string }) =>
    isActive(ledger, address) || findAsset('TRX', address)
      ? withoutZeros({
          address,
          type: findAsset('TRX', address) ? 'Contract' : 0,
          balance: Number(ledger.getBalance(address)),
          ...tronStakes.tellAccount(address),
        })
      : {},
  'wallet/getaccountresource': ({ address }: { address: string }) =>
    isActive(ledger, address)
      ? withoutZeros({
          NetLimit: tronStakes.bandwidthOf(address),
          NetUsed: stakedBytes.get(address) ?? 0,
          freeNetLimit: FREE_BANDWIDTH,
          freeNetUsed: freeBytes.get(address) ?? 0,
          EnergyLimit: tronEnergy.of(address).limit,
          EnergyUsed: tronEnergy.of(address).used,
        })
      : {},
  'wallet/getchainparameters': () => ({
    chainParameter: Object.entries(PARAMETERS).map(([key, value]) => ({ key, value })),
  }),
  'wallet/getblock': getBlock,
  'wallet/gettransactionbyid'({ value }: { value: string }) {
    const entry = ledger.find(value);
    // A failed transaction is found too, with its failure in place of `SUCCESS`.
    return entry ? { txID: value, ret: [{ contractRet: entry.failure ?? 'SUCCESS' }] } : {};
  },
  'wallet/triggerconstantcontract': (call: ConstantCall) => callToken(ledger, call),
});

const KINDS = [
  'TransferContract',
  'TriggerSmartContract',
  'FreezeBalanceV2Contract',
  'UnfreezeBalanceV2Contract',
  'VoteWitnessContract',
  'WithdrawExpireUnfreezeContract',
  'WithdrawBalanceContract',
];

interface RawData {
  contract: { type: string; parameter: { value: Record<string, unknown> } }[];
  expiration: number;
  timestamp: number;
  ref_block_bytes: string;
  ref_block_hash: string;
  fee_limit?: number;
}

/** The two fields of a signed transaction: its raw data, and one signature. */
function split(signed: string): { raw: string; signature: string } {
  // Field 1 (`0a`) is the raw data, with a length of one or two bytes. Field 2 (`12`) is a
  // signature of 65 bytes (`41`), hence 130 digits.
  const found = /^0a(?:([0-7].)|([89a-f].)(0[1-9a-f]|[1-7].))(.*)1241(.{130})$/.exec(signed);
  if (!found) throw new Error('Transaction decode error');
  const [, short, low, high, raw = '', signature = ''] = found;
  // A length from 128 up takes two bytes with seven bits each, the low ones first: `ac02` is 44 +
  // 128 × 2 = 300 bytes, or 600 digits.
  const length = short
    ? Number.parseInt(short, 16)
    : (Number.parseInt(low ?? '', 16) & 127) + 128 * Number.parseInt(high ?? '', 16);
  // The pattern alone would accept more than one signature, with the extra ones counted as raw
  // data. The length exposes that.
  if (raw.length !== 2 * length) throw new Error('Transaction decode error');
  return { raw, signature };
}

const validate = (isValid: boolean, text: string) => {
  if (!isValid) throw new Error(`Contract validate error : ${text}`);
};

type Deed = Pick<AccountTransaction, 'moves' | 'settle' | 'failure'>;

/**
 * Turns the contract inside a transaction into moves. Throwing means that the network doesn't take
 * the transaction; a `failure` means that it does, and charges for it.
 */
function readDeed(type: string, value: Record<string, unknown>, ledger: Ledger): Deed {
  const from = toAddress(String(value.owner_address));
  const units = (name: string) => BigInt(String(value[name]));
  switch (type) {
    case 'TransferContract': {
      const to = toAddress(String(value.to_address));
      validate(to !== from, 'Cannot transfer TRX to yourself.');
      validate(units('amount') > 0n, 'Amount must be greater than 0.');
      validate(!findAsset('TRX', to), 'Cannot transfer TRX to a smartContract.');
      validate(
        ledger.getBalance(from) >= units('amount'),
        'Validate TransferContract error, balance is not sufficient.',
      );
      return { moves: [{ from, to, amount: units('amount') }] };
    }
    case 'TriggerSmartContract': {
      const data = String(value.data).toLowerCase();
      // The first four bytes of call data choose the function, and these stand for
      // `transfer(address,uint256)`.
      validate(data.startsWith('a9059cbb'), 'only transfers are known here');
      // After 8 digits for the function come two words of 64: the recipient ends at digit 72, and
      // the amount fills 72 to 136.
      const amount = BigInt(`0x${data.slice(72, 136)}`);
      const tokenId = toAddress(String(value.contract_address));
      // Too few tokens are no reason to throw, unlike too little TRX above: only the contract
      // notices, when it runs in a block.
      return {
        moves: [{ from, to: toAddress(`41${data.slice(32, 72)}`), amount, tokenId }],
        failure: ledger.getBalance(from, tokenId) < amount ? 'REVERT' : undefined,
      };
    }
    default:
      return tronStakes.read(type, value, from, ledger, { validate, toAddress });
  }
}

interface Opened {
  txId: string;
  type: string;
  value: Record<string, unknown>;
  payer: string;
  limit: number;
}

/** Reads a signed transaction, if the network would still accept it from its signer. */
function openTronTransaction(signed: string): Opened {
  const { raw, signature } = split(signed);
  // The ID is the hash of the raw data without the signature. It is also what was signed.
  const digest = crypto.SHA256(code.hexStr2byteArray(raw));
  const txId = bytes.byteArray2hexStr(digest).toLowerCase();
  // The decoder has to be told the kind in advance, so each is tried until one fits.
  for (const type of KINDS) {
    let content: RawData;
    try {
      content = deserializeTx.deserializeTransaction(type, raw);
    } catch {
      continue;
    }
    const { contract, expiration, timestamp, ref_block_bytes, ref_block_hash, fee_limit = 0 } = content;
    const [call] = contract;
    // Decoding as the wrong kind may also succeed, so the type that the data names has to agree.
    if (call?.type !== type) continue;
    const { value } = call.parameter;
    const payer = toAddress(String(value.owner_address));
    validate(fee_limit >= 0 && fee_limit <= HIGHEST_LIMIT, 'feeLimit must be >= 0 and <= 15000000000');
    const now = Date.now();
    // The expiration has to lie ahead, but by no more than 24 hours, and the timestamp may be up
    // to a minute in the future.
    if (
      Number(expiration) <= now ||
      Number(expiration) > now + 86_400_000 ||
      Number(timestamp) > now + 60_000
    )
      throw new Error('Transaction expired');
    requireBlock(ref_block_bytes, ref_block_hash);
    // A transaction carries no public key. The signer's address is recovered from the signature
    // and has to be the owner's.
    const signer = crypto.ecRecover(txId, signature);
    if (!isSame(signer, toHex(payer)))
      throw new Error(
        `Validate signature error: ${signature} is signed by ${signer} but it is not contained of permission.`,
      );
    return { txId, type, value, payer, limit: Number(fee_limit) };
  }
  throw new Error('Transaction decode error');
}

function read(signed: string, ledger: Ledger): AccountTransaction {
  const { txId, type, value, payer, limit } = openTronTransaction(signed);
  validate(isActive(ledger, payer), `account [${payer}] does not exist`);
  // Comes before any bandwidth or energy is used up, so sending a transaction twice costs nothing
  // more.
  if (ledger.find(txId)) throw new Error('Dup transaction.');
  const { moves, ...deed } = readDeed(type, value, ledger);
  // Kinds without moves leave both empty.
  const [{ to = '', tokenId = '' } = {}] = moves;
  const energy = type === 'TriggerSmartContract' ? energyFor(ledger, to, tokenId) : 0;
  // Two hex digits are one byte, and 64 are added: a transaction of 400 digits counts as 264
  // bytes.
  const work = { payer, type, size: signed.length / 2 + 64, limit, to, energy };
  // The order matters: a failure from `takeFee` replaces one from the deed, while a `REVERT` stays
  // if the energy suffices.
  return { txId, moves, ...deed, payer, ...takeFee(ledger, work) };
}

/** One of the last 65,536. */
function requireBlock(bytesOfNumber: string, hash: string): void {
  const newest = countSince(START, BLOCK_SECONDS);
  const last = Number.parseInt(bytesOfNumber, 16);
  // Only the low 16 bits of the number are given, so this finds the latest block that ends in
  // them. With 70,000 as the newest and 4,460 given, the difference of 65,540 is cut to 4, which
  // leads to block 69,996.
  const number = newest - ((newest - last) & 0xffff);
  // Compares the eight bytes of the ID that follow the number.
  if (idOf(number).slice(16, 32) !== hash.toLowerCase()) throw new Error('Tapos check error.');
}

interface Work {
  payer: string;
  type: string;
  size: number;
  limit: number;
  /** Of a transfer. */
  to: string;
  /** What the called contract needs. */
  energy: number;
}

/** A call that runs out of energy still gets into a block, and costs its whole fee limit. */
function takeFee(
  ledger: Ledger,
  { payer, type, size, limit, to, energy: needed }: Work,
): { fee: bigint; failure?: string } {
  // Free bandwidth is no use for a transfer that creates an account. Its price replaces that of the bytes.
  if (type === 'TransferContract' && !isActive(ledger, to))
    return {
      fee: BigInt(PARAMETERS.getCreateAccountFee + PARAMETERS.getCreateNewAccountFeeInSystemContract),
    };
  // One kind of bandwidth has to cover the whole transaction. They are never added.
  const kinds = [
    { bytes: stakedBytes, limit: tronStakes.bandwidthOf(payer) },
    { bytes: freeBytes, limit: FREE_BANDWIDTH },
  ];
  // Staked bandwidth is tried first. With 400 of the 600 free bytes used, 264 more don't fit, and
  // all 264 are paid for: 264,000 sun.
  const kind = kinds.find(({ bytes, limit }) => (bytes.get(payer) ?? 0) + size <= limit);
  kind?.bytes.set(payer, (kind.bytes.get(payer) ?? 0) + size);
  // The fee limit also counts energy that the account has for free.
  const isEnough = !needed || needed * PARAMETERS.getEnergyFee <= limit;
  // The need for energy is compared with the limit at full price: a transfer to a holder takes
  // 64,285 × 210 = 13,499,850 sun. Energy is used up only if that fits, and `use` tells how many
  // units are charged.
  const energy = needed && isEnough ? tronEnergy.use(payer, needed) * PARAMETERS.getEnergyFee : 0;
  const bytes = kind ? 0 : size * PARAMETERS.getTransactionFee;
  // The bandwidth counted above stays used, as the failed call takes up room in a block all the
  // same.
  if (!isEnough) return { fee: BigInt(bytes + limit), failure: 'OUT_OF_ENERGY' };
  return { fee: BigInt(bytes + energy) };
}

export const tron: SimulatedChains = {
  TRX: { read, node: methods, staking: tronStakes.of },
};
