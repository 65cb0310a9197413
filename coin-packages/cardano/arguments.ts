/** The script argument for a Cardano transaction: fields of fixed widths, followed by the inputs. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import { scripts } from 'maker-data/cardano/scripts.table';
import { TOKEN_TYPE } from 'maker-data/cardano/tokens.table';
import { bytesField, isAscii, numberField, signatureField, textField } from '../engine/argument';
import { BYRON, decodeAddress } from './address';
import { byteString, byteStringHead, uint } from './cbor';
import { derivePublicKey, Role } from './keys';
import {
  type CardanoTransaction,
  type Change,
  genInputs,
  genValue,
  type Integer,
  needsStakeKey,
  type Output,
  requireField,
  requireKeyHash,
  requirePool,
  stakeKeyHashOf,
  type Token,
  TxTypes,
} from './transaction';

export const ACCOUNT = "1852'/1815'/0'";

/**
 * Without a role this is the path of the account, and the index is ignored. `pathOf(0, 5)` ends in
 * `/0'/0/5`: role and index are not hardened, so their public keys can be derived from the
 * account's.
 */
export const pathOf = (role?: number, index = 0): string =>
  utils.getFullPath({
    pathType: PathType.BIP32ED25519,
    pathString: role === undefined ? ACCOUNT : `${ACCOUNT}/${role}/${index}`,
  });

const ADDRESS_BYTES = 90;
/** For the coins and tokens that come back. */
export const VALUE_BYTES = 2048;
/**
 * Amounts in the ledger are unsigned integers of 64 bits.
 */
const MOST_UNITS = 2n ** 64n - 1n;

/** Fills a field up with zeros at its end. */
function padded(hex: string, bytes: number, name: string): string {
  // `padEnd` leaves longer text as it is, which would shift all fields after this one; hence the
  // check.
  if (hex.length > 2 * bytes) throw new RangeError(`${name} exceeds ${bytes} bytes`);
  return hex.padEnd(2 * bytes, '0');
}

/**
 * Takes hex, so two digits count as one byte.
 */
const lengthField = (hex: string, bytes = 1) => numberField(hex.length / 2, bytes, 'length');

/**
 * A CBOR integer has a head byte and up to eight more, so nine bytes hold any amount. The length
 * leaves out the head: 1,000,000 is `1a000f4240`, which gives length 4 and four zero bytes of
 * filling. Values below 24 fit into the head and have length 0.
 */
export function getUintArgument(value: Integer): string {
  const encoded = uint(value);
  return numberField(encoded.length / 2 - 1, 1, 'length') + padded(encoded, 9, 'amount');
}

/**
 * The length counts the address alone: a base address has 57 bytes, followed by 33 zeros.
 */
const addressField = (hex: string) => lengthField(hex) + padded(hex, ADDRESS_BYTES, 'address');

function getOutputArgument({ address, amount }: Output, isTestnet: boolean): string {
  const { type, hex } = decodeAddress(address, isTestnet);
  return numberField(type, 1, 'address type') + addressField(hex) + getUintArgument(amount);
}

/** Whether a card has room for the change, with all the tokens in it. */
export const hasRoomForChange = ({ amount, assets }: Pick<Change, 'amount' | 'assets'>): boolean =>
  genValue(amount, assets).length <= 2 * VALUE_BYTES;

/**
 * Without change, the field is still there as 2141 zero bytes, the width of a real one: 1 for the
 * address length, 90 for the address, 2 for the value length and 2048 for the value. The fields
 * behind it thus keep their place.
 */
export function getChangeArgument(change?: Change, isTestnet = false): string {
  if (!change) return '0'.repeat(2 * (1 + ADDRESS_BYTES + 2 + VALUE_BYTES));
  const value = genValue(change.amount, change.assets);
  if (!hasRoomForChange(change))
    throw new Error(`change value exceeds ${VALUE_BYTES} bytes (got ${value.length / 2})`);
  const address = addressField(decodeAddress(change.address, isTestnet).hex);
  return address + lengthField(value, 2) + padded(value, VALUE_BYTES, 'change value');
}

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Uses the data that the maker has signed if there is any, else the data in the request. */
function readToken({ policyId, assetName, symbol, decimals }: Token) {
  // Hex may come in either case, so a plain comparison could miss an official token.
  const official = TOKEN_TYPE.find(row => isSame(row.policyId, policyId) && isSame(row.assetName, assetName));
  if (official) return official;
  if (symbol === undefined || decimals === undefined)
    throw new Error('token symbol and decimals are required for an unofficial token');
  return { symbol, decimals, signature: '' };
}

export function getTokenInfoArgument(token: Token): string {
  const { symbol, decimals, signature } = readToken(token);
  // With its CBOR head, a name of 32 bytes takes 34, the width of the field below. Shorter names
  // are filled up, which is why their length goes first.
  const name = byteString(token.assetName.toLowerCase());
  return [
    numberField(decimals, 1, 'token decimals'),
    numberField(symbol.length, 1, 'token symbol length'),
    textField(symbol, 7, 'token symbol'),
    bytesField(token.policyId, 28, 'policyId'),
    lengthField(name),
    padded(name, 34, 'assetName'),
    signatureField(signature),
  ].join('');
}

/** Throws for tokens that the card can't display or the ledger can't hold. */
export function assertTokenTransferSupported({ address, token }: Output, isTestnet = false): void {
  const refuse = (condition: boolean, message: string) => {
    if (condition) throw new Error(message);
  };
  if (!token) throw new Error('output.token is required for a token transfer');
  const { policyId, assetName, amount } = token;
  refuse(
    decodeAddress(address, isTestnet).type === BYRON,
    'token transfer does not support Byron (legacy) addresses',
  );
  refuse(!/^[\da-f]{56}$/i.test(policyId), 'policyId must be 28 bytes hex');
  // Counted in hex digits, two per byte.
  refuse(assetName.length > 64, 'assetName must be at most 32 bytes');
  const { symbol, decimals } = readToken(token);
  refuse(!symbol || symbol.length > 7 || !isAscii(symbol), 'token symbol must be 1 to 7 bytes');
  refuse(
    !Number.isInteger(decimals) || decimals < 0 || decimals > 20,
    'token decimals must be an integer between 0 and 20',
  );
  // Above 2^53 - 1 a number may already have been rounded, and `BigInt` would keep the wrong
  // amount without an error.
  refuse(
    typeof amount === 'number' && !Number.isSafeInteger(amount),
    'token amount exceeds safe integer range; pass large amounts as a string',
  );
  refuse(BigInt(amount) <= 0n, 'token amount must be greater than 0');
  refuse(BigInt(amount) > MOST_UNITS, 'token amount must not exceed 2^64 - 1');
}

/** From this many whole tokens on, a card can't show the amount. */
const BLIND_DIGITS = 8;

/**
 * Token transfers are absent because their script also depends on the amount. Any other type
 * without an entry ends in the error of `getScript`.
 */
const SCRIPTS: Partial<Record<TxTypes, string>> = {
  [TxTypes.Transfer]: scripts.TRANSFER,
  [TxTypes.StakeRegister]: scripts.REGISTER,
  [TxTypes.StakeRegisterAndDelegate]: scripts.REGISTER_AND_DELEGATE,
  [TxTypes.StakeDelegate]: scripts.DELEGATE,
  [TxTypes.StakeDeregister]: scripts.DEREGISTER,
  [TxTypes.StakeWithdraw]: scripts.WITHDRAW,
  [TxTypes.Abstain]: scripts.ABSTAIN,
  [TxTypes.Message]: scripts.MESSAGE,
};

/** The signing script, followed by the maker's signature. */
export function getScript(kind: TxTypes, transaction?: CardanoTransaction): string {
  if (kind === TxTypes.TokenTransfer) {
    const token = requireField(transaction?.output?.token, 'output.token');
    // With 6 decimals the limit is 10^14 units, or 100,000,000 whole tokens. That amount already
    // takes the blind script; one unit less is still shown.
    const limit = 10n ** BigInt(BLIND_DIGITS + readToken(token).decimals);
    return BigInt(token.amount) >= limit ? scripts.TOKEN_TRANSFER_BLIND : scripts.TOKEN_TRANSFER;
  }
  const script = SCRIPTS[kind];
  if (!script) throw new Error('txType is not recognized');
  return script;
}

/**
 * The order of the fields is the layout that the card's script reads, so it can't change on its
 * own. Payments have change, output, token if any, fee, ttl and inputs. Staking has change, fee,
 * ttl, stake key hash, then the pool or the withdrawn amount where the type needs one, and the
 * inputs.
 */
function fieldsOf(transaction: CardanoTransaction, accountKey: string, kind: TxTypes, isTestnet: boolean) {
  const { change, output, fee, ttl, inputs, poolKeyHash, withdrawAmount } = transaction;
  const limits = [getUintArgument(fee), getUintArgument(ttl)];
  const changed = getChangeArgument(change, isTestnet);
  if (!needsStakeKey(kind)) {
    const paid = requireField(output, 'output');
    const fields = [changed, getOutputArgument(paid, isTestnet)];
    if (kind === TxTypes.TokenTransfer) {
      // Refuses the token before its fields are built, so that the caller gets the reason and not
      // an error about a field's width.
      assertTokenTransferSupported(paid, isTestnet);
      const token = requireField(paid.token, 'output.token');
      fields.push(getTokenInfoArgument(token), getUintArgument(token.amount));
    }
    return [...fields, ...limits, genInputs(inputs)];
  }
  const fields = [changed, ...limits, requireKeyHash(stakeKeyHashOf(accountKey))];
  if (kind === TxTypes.StakeDelegate || kind === TxTypes.StakeRegisterAndDelegate)
    fields.push(requirePool(poolKeyHash));
  if (kind === TxTypes.StakeWithdraw)
    fields.push(getUintArgument(requireField(withdrawAmount, 'withdrawAmount')));
  return [...fields, genInputs(inputs)];
}

/** A key that has to sign. The engine adds its path before the fields. */
export interface SigningEntry {
  path: string;
  fields: string[];
  /**
   * The public key for the witness. It stays with the caller: `ADA` sends only the path and the
   * fields to the card.
   */
  vkey: string;
}

/** One entry per key: those of the spending addresses, then the stake key if it has to sign. */
export function getArguments(
  transaction: CardanoTransaction,
  accountKey: string,
  kind: TxTypes,
  isTestnet = false,
): SigningEntry[] {
  // All signers approve the same transaction, so the entries share one list of fields; changing it
  // in one entry would change it in all.
  const fields = fieldsOf(transaction, accountKey, kind, isTestnet);
  const entryOf = (role: number, index: number): SigningEntry => ({
    path: pathOf(role, index),
    fields,
    vkey: derivePublicKey(accountKey, role, index),
  });
  // Every index gives an entry of its own, so `addrIndexes` should name each spending address
  // once, even if it holds several inputs.
  return [
    ...transaction.addrIndexes.map(index => entryOf(Role.Payment, index)),
    ...(needsStakeKey(kind) ? [entryOf(Role.Stake, 0)] : []),
  ];
}

export interface MessageRequest {
  addrIndex: number;
  rolePath: number;
  receiveAddress: string;
  message: string;
}

export function getMessageArgument(
  { receiveAddress, message }: Pick<MessageRequest, 'receiveAddress' | 'message'>,
  isTestnet = false,
): string[] {
  // The length below has to be that of the UTF-8 bytes, which can exceed the number of characters.
  const text = utf8ToBytes(message);
  // The head is filled up at its front to three bytes, enough for texts of up to 65,535 bytes.
  // Five bytes of text give `000045`, and 300 give `59012c`. The text comes last, as its length
  // varies.
  return [
    addressField(decodeAddress(receiveAddress, isTestnet).hex),
    byteStringHead(text.length).padStart(6, '0'),
    bytesToHex(text),
  ];
}
