/*
 * Describes each supported Tron action twice, as the argument that a card's script reads and as
 * the protocol-buffer message that goes to the chain, and has a card sign it. A public method
 * picks an entry of `kinds` and hands it to `#sign`, which passes it to the card and then encodes
 * the raw data itself. The card's signature is made recoverable against the hash of those bytes,
 * so both descriptions must agree on every value. `encode` uses the message half alone, without a
 * card.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/tron/scripts.table';
import { TOKENTYPE } from 'maker-data/tron/tokens.table';
import { BigNumber } from '@/utils/decimal';
import { protoBytes } from '@/utils/protobuf';
import { isSameText } from '@/utils/texts';
import { bytesField, numberField } from '../engine/argument';
import { toRecoverable } from '../engine/recoverable';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { tokenFields } from '../engine/token';
import { pubKeyToAddress, sanitizeAddress } from './address';
import {
  account,
  composeSigned,
  encodeRawData,
  type Resource,
  type TronContract,
  type TronTransaction,
  type Whole,
  whole,
} from './transaction';

export { RESOURCE_CODE } from './transaction';
export { TOKENTYPE };

/** 195', the index of Tron (SLIP-44). */
export const COIN_TYPE = '800000c3';

/** The argument for a card and the message for the chain. Both must say the same. */
interface TronKind<C> extends Kind<TronTransaction<C>> {
  toContract(contract: C & { ownerAddress: string }): TronContract;
}

/**
 * Needs all 21 bytes, the network's byte included. The token scripts take 20 instead, see
 * `tokenKind`.
 */
const address = (hex: string) => bytesField(hex, 21, 'address');
/**
 * `BigInt` takes numbers, texts and bigints alike but throws on a fraction, so 1.5 must arrive as
 * 1500000. The name is for the error message.
 */
const amount = (value: Whole, name = 'amount') => numberField(BigInt(value), 8, name);
const resourceField = (resource: Resource) => numberField(resource, 1, 'resource');
const time = (milliseconds: number) => numberField(milliseconds, 8, 'time');

/**
 * The fields are bare hex without tags, so their order and widths are all that tells them apart.
 * Both must match what the script expects.
 */
const head = ({ refBlockBytes, refBlockHash, expiration }: TronTransaction<unknown>) => [
  bytesField(refBlockBytes, 2, 'refBlockBytes'),
  bytesField(refBlockHash, 8, 'refBlockHash'),
  time(expiration),
];

/** The fields that all kinds except token transfers share, around their own. */
const kind = <C>(
  script: string,
  type: number,
  name: string,
  body: (contract: C) => string[],
  message: (contract: C) => Uint8Array[],
): TronKind<C> => ({
  script,
  // The timestamp comes last, apart from the expiry in `head`. Fields that belong to one kind go
  // between the sender and the timestamp.
  fields: transaction => [
    ...head(transaction),
    address(transaction.contract.ownerAddress),
    ...body(transaction.contract),
    time(transaction.timestamp),
  ],
  // The sender is field 1 in all of these messages, so a kind's own fields start at 2.
  toContract: contract => ({
    type,
    name,
    message: [account(1, contract.ownerAddress), ...message(contract)],
  }),
});

export interface Transfer {
  toAddress: string;
  amount: Whole;
}

/**
 * `Freeze` builds on this, so the two receiver helpers below serve both.
 */
interface Unfreeze {
  resource: Resource;
  /** The account that gets the resource, if it isn't the sender. */
  receiverAddress?: string | undefined;
}

interface Freeze extends Unfreeze {
  frozenBalance: Whole;
  /** In days. */
  frozenDuration: number;
}

/**
 * One candidate for each transaction. The chain's message holds a list of votes, and this becomes
 * its single entry.
 */
interface Vote {
  voteAddress: string;
  voteCount: Whole;
}

export interface TokenTransfer {
  contractAddress: string;
  receiverAddress: string;
  /**
   * In the token's smallest unit: 2500000 is 2.5 of a token with 6 decimals.
   */
  amount: Whole;
}

/**
 * This and `receiverMessage` belong to the kinds that are chosen after `hasReceiver` has found an
 * address. The default is there for the optional type.
 */
const receiver = ({ receiverAddress = '' }: Unfreeze) => address(receiverAddress);
const receiverMessage = ({ receiverAddress = '' }: Unfreeze) => account(15, receiverAddress);

const freezeFields = ({ frozenBalance, frozenDuration, resource }: Freeze) => [
  amount(frozenBalance),
  numberField(frozenDuration, 8, 'frozenDuration'),
  resourceField(resource),
];
/**
 * These numbers are those of the older freeze. The resource is field 10 here but field 3 in
 * `freezeV2` and `unfreezeV2`. Bandwidth is 0, which proto3 expresses by leaving the field out.
 */
const freezeMessage = ({ frozenBalance, frozenDuration, resource }: Freeze) => [
  whole(2, frozenBalance),
  whole(3, frozenDuration),
  whole(10, resource),
];

const none = () => [];

/** The call `transfer(address,uint256)`. */
const transferCall = ({ receiverAddress, amount: units }: TokenTransfer): Uint8Array =>
  hexToBytes(
    `a9059cbb${sanitizeAddress(receiverAddress).padStart(64, '0')}${numberField(BigInt(units), 32, 'amount')}`,
  );

/** Symbol, decimals and the maker's signature. For tokens that the maker knows, its own data is used. */
export function checkTokenInfo({ contract, option }: TronTransaction<TokenTransfer>) {
  // The table's addresses lack the network's byte, so it is removed before comparing.
  const known = TOKENTYPE.find(({ contractAddress }) =>
    isSameText(contractAddress, sanitizeAddress(contract.contractAddress)),
  );
  // The table wins over the caller's `info`, so a caller can't rename a known token. With neither,
  // the empty object leads to the readable error below instead of a failed destructuring.
  const { symbol, decimals } = known ?? option?.info ?? {};
  // `Number` turns a missing value into NaN and keeps 0, and both are refused. A text such as "6"
  // is accepted.
  if (!symbol || !Number(decimals)) throw new Error('Token symbol and decimals are required');
  return { symbol, decimals: Number(decimals), tokenSignature: known?.signature ?? '' };
}

/**
 * Token transfers don't fit `kind`: their script takes addresses of 20 bytes, the token's
 * description and a fee limit after the timestamp.
 */
const tokenKind = (script: string): TronKind<TokenTransfer> => ({
  script,
  fields(transaction) {
    const { ownerAddress, contractAddress, receiverAddress, amount: units } = transaction.contract;
    const { symbol, decimals, tokenSignature } = checkTokenInfo(transaction);
    // Cuts 42 digits down to 40 by dropping the leading 41. An address that has 40 already stays
    // as it is.
    const bare = (hex: string) => bytesField(sanitizeAddress(hex), 20, 'address');
    // The amount gets 12 bytes here but 32 in the chain's call. A missing fee limit counts as 0,
    // the same default as in `encodeRawData`; if the two differed, the card would sign other
    // bytes.
    return [
      ...head(transaction),
      bare(ownerAddress),
      ...tokenFields({ symbol, decimals, contract: sanitizeAddress(contractAddress) }, tokenSignature),
      bare(receiverAddress),
      numberField(BigInt(units), 12, 'amount'),
      time(transaction.timestamp),
      amount(transaction.feeLimit ?? 0, 'feeLimit'),
    ];
  },
  // The addresses are used as given, so they need the network's byte here, even though `fields`
  // would do without it. Field 3, the TRX sent along, is left out because a token transfer sends
  // none.
  toContract: contract => ({
    type: 31,
    name: 'TriggerSmartContract',
    message: [
      account(1, contract.ownerAddress),
      account(2, contract.contractAddress),
      protoBytes(4, transferCall(contract)),
    ],
  }),
});

/**
 * Some entries share a type number and differ in their script: the `ForOwner` ones leave out the
 * receiver, while `token` and `hugeToken` have the same fields and message. A new entry needs its
 * two functions kept in step, since the types don't compare them.
 */
const kinds = {
  transfer: kind<Transfer>(
    scripts.TRANSFER,
    1,
    'TransferContract',
    contract => [address(contract.toAddress), amount(contract.amount)],
    contract => [account(2, contract.toAddress), whole(3, contract.amount)],
  ),
  vote: kind<Vote>(
    scripts.VOTE,
    4,
    'VoteWitnessContract',
    ({ voteAddress, voteCount }) => [address(voteAddress), amount(voteCount, 'votes')],
    ({ voteAddress, voteCount }) => [
      protoBytes(2, concatBytes(account(1, voteAddress), whole(2, voteCount))),
    ],
  ),
  freeze: kind<Freeze>(
    scripts.FREEZE,
    11,
    'FreezeBalanceContract',
    contract => [...freezeFields(contract), receiver(contract)],
    contract => [...freezeMessage(contract), receiverMessage(contract)],
  ),
  freezeForOwner: kind<Freeze>(
    scripts.FREEZE_NO_RECEIVER,
    11,
    'FreezeBalanceContract',
    freezeFields,
    freezeMessage,
  ),
  unfreeze: kind<Unfreeze>(
    scripts.UNFREEZE,
    12,
    'UnfreezeBalanceContract',
    contract => [resourceField(contract.resource), receiver(contract)],
    contract => [whole(10, contract.resource), receiverMessage(contract)],
  ),
  unfreezeForOwner: kind<Unfreeze>(
    scripts.UNFREEZE_NO_RECEIVER,
    12,
    'UnfreezeBalanceContract',
    ({ resource }) => [resourceField(resource)],
    ({ resource }) => [whole(10, resource)],
  ),
  withdrawBalance: kind<unknown>(scripts.WITHDRAW, 13, 'WithdrawBalanceContract', none, none),
  freezeV2: kind<{ frozenBalance: Whole; resource: Resource }>(
    scripts.FREEZE_V2,
    54,
    'FreezeBalanceV2Contract',
    ({ frozenBalance, resource }) => [amount(frozenBalance), resourceField(resource)],
    ({ frozenBalance, resource }) => [whole(2, frozenBalance), whole(3, resource)],
  ),
  unfreezeV2: kind<{ unfrozenBalance: Whole; resource: Resource }>(
    scripts.UNFREEZE_V2,
    55,
    'UnfreezeBalanceV2Contract',
    ({ unfrozenBalance, resource }) => [amount(unfrozenBalance), resourceField(resource)],
    ({ unfrozenBalance, resource }) => [whole(2, unfrozenBalance), whole(3, resource)],
  ),
  withdrawUnfrozen: kind<unknown>(
    scripts.WITHDRAW_EXPIRE_UNFREEZE,
    56,
    'WithdrawExpireUnfreezeContract',
    none,
    none,
  ),
  cancelUnfreeze: kind<unknown>(
    scripts.CANCEL_ALL_UNFREEZE_V2,
    59,
    'CancelAllUnfreezeV2Contract',
    none,
    none,
  ),
  token: tokenKind(scripts.TRC20),
  hugeToken: tokenKind(scripts.TRC20_BLIND),
};

/**
 * Takes just the message half of a kind. This is why `encode.token` suits amounts of any size,
 * while `encode.unfreeze` covers only resources that the sender holds itself.
 */
const encoder =
  <C>({ toContract }: TronKind<C>) =>
  (transaction: TronTransaction<C>): Uint8Array =>
    encodeRawData(transaction, toContract(transaction.contract));

/** The same bytes that a card signs, for other kinds of signers. */
export const encode = {
  transfer: encoder(kinds.transfer),
  vote: encoder(kinds.vote),
  freezeV2: encoder(kinds.freezeV2),
  unfreeze: encoder(kinds.unfreezeForOwner),
  unfreezeV2: encoder(kinds.unfreezeV2),
  withdrawBalance: encoder(kinds.withdrawBalance),
  withdrawUnfrozen: encoder(kinds.withdrawUnfrozen),
  token: encoder(kinds.token),
};

export interface SignTronData<C> extends SignTxData {
  transaction: TronTransaction<C>;
}

/**
 * A receiver equal to the sender counts as none, so naming oneself gives the same transaction as
 * leaving it out.
 */
const hasReceiver = ({ receiverAddress, ownerAddress }: { receiverAddress?: string; ownerAddress: string }) =>
  !!receiverAddress && receiverAddress !== ownerAddress;

/** From this many whole tokens on, a card can't show the amount. */
const HUGE = 1e8;

/** Has a Uvo or Ro card sign for Tron. Each method resolves to the signed transaction in hex. */
export default class TRX extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  /**
   * Hashes the key as given, without deriving a child, so it needs the key of the address and not
   * that of the account.
   */
  static getAddressFromAddressPublicKey = pubKeyToAddress;

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return pubKeyToAddress(await this.getPublicKey(transport, appPrivateKey, appId, addressIndex));
  }

  /**
   * Derives the address's key from the account's, so no card is needed. The result equals that of
   * `getAddress` for the same index.
   */
  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return pubKeyToAddress(this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex));
  }

  /**
   * These are arrow functions in fields, so they keep their `this` when they are passed around on
   * their own.
   */
  signTransaction = (data: SignTronData<Transfer>) => this.#sign(data, kinds.transfer);
  signVoteWitness = (data: SignTronData<Vote>) => this.#sign(data, kinds.vote);
  signWithdrawBalance = (data: SignTronData<unknown>) => this.#sign(data, kinds.withdrawBalance);
  /**
   * With a receiver, the card gets another script and the message another field, so one choice has
   * to settle both.
   */
  signFreeze = (data: SignTronData<Freeze>) =>
    this.#sign(data, hasReceiver(data.transaction.contract) ? kinds.freeze : kinds.freezeForOwner);
  signUnfreeze = (data: SignTronData<Unfreeze>) =>
    this.#sign(data, hasReceiver(data.transaction.contract) ? kinds.unfreeze : kinds.unfreezeForOwner);
  signFreezeV2 = (data: SignTronData<{ frozenBalance: Whole; resource: Resource }>) =>
    this.#sign(data, kinds.freezeV2);
  signUnfreezeV2 = (data: SignTronData<{ unfrozenBalance: Whole; resource: Resource }>) =>
    this.#sign(data, kinds.unfreezeV2);
  signWithdrawExpireUnfreeze = (data: SignTronData<unknown>) => this.#sign(data, kinds.withdrawUnfrozen);
  signCancelAllUnfreezeV2 = (data: SignTronData<unknown>) => this.#sign(data, kinds.cancelUnfreeze);

  async signTRC20Transfer(data: SignTronData<TokenTransfer>): Promise<string> {
    const { contract, option } = data.transaction;
    // Required even for a token in the table, because the decimals are needed below to choose the
    // script.
    if (!option?.info) throw new Error('Token symbol and decimals are required');
    // `BigNumber` gets a text, since the amount may be a bigint. 10 ** 14 units with 6 decimals
    // become 10 ** 8, which is just enough for `hugeToken`; 2500000 become 2.5.
    const tokens = new BigNumber(String(contract.amount)).shiftedBy(-Number(option.info.decimals ?? 0));
    return this.#sign(data, tokens.gte(HUGE) ? kinds.hugeToken : kinds.token);
  }

  async #sign<C>(data: SignTronData<C>, kind: TronKind<C>): Promise<string> {
    const { transaction } = data;
    const { signature, publicKey } = await signOnCard(data, {
      kind,
      content: transaction,
      // A function, so that `signOnCard` decides when the key is read.
      readKey: () => readAddressKey(this, data),
      signatureType: tx.SignatureType.Canonical,
    });
    // The card returns a signature and not the bytes it signed, so they are built again here. A
    // single differing byte would change the hash, and the signature would no longer belong to it.
    const rawData = encodeRawData(transaction, kind.toContract(transaction.contract));
    // Tron signs the SHA-256 of the raw data, which is also the transaction's ID.
    const digest = `0x${bytesToHex(sha256(rawData))}`;
    // The public key tells which of the possible recovery values is right. The result starts with
    // 0x, which `composeSigned` can't decode, so it is cut off.
    return composeSigned(rawData, toRecoverable(digest, signature, publicKey).serialized.slice(2));
  }
}
