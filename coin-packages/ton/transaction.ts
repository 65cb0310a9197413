/** The transfers that cards sign on TON, and the checks for what they can't. Amounts are in the smallest unit. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64url } from '@scure/base';
import { handleHex } from 'card-sdk/utils/hex';
import { TOKENS } from 'maker-data/ton/tokens.table';
import { isAscii, numberField, signatureField, textField } from '../engine/argument';
import { addressBits, formatAddress, isSameAddress, parseAddress } from './address';
import { amountBytes, bitsOf, type Cell, coins, createCellWithText, textBits, uint } from './cells';
import type { WalletTransfer } from './wallet';

/** Times are in seconds since 1970. */
interface Envelope {
  seqno: number;
  expireAt?: number | undefined;
  sendMode?: number | undefined;
  toAddress: string;
  amount: string;
}

export interface TonTransfer extends Envelope {
  /** A text for the recipient. */
  payload?: string | undefined;
}

export interface TonTokenInfo {
  symbol: string;
  decimals: number | string;
  /** The contract of the whole token. */
  address: string;
  /** The maker's signature over the token, if the maker knows it. */
  signature?: string;
}

/** A token transfer, as the sender's token wallet gets it. */
export interface TokenOrder {
  jettonAmount: string;
  /** The recipient's own address, and not that of their wallet for the token. */
  toAddress: string;
  /** In nanotons, sent along with the notification to the recipient. */
  forwardAmount: string;
  forwardPayload?: string | undefined;
  /** Gets back the coins that weren't used for fees. */
  responseAddress: string;
}

/** Goes to the sender's wallet for the token, with some coins for its work. */
export interface TonTokenTransfer extends Envelope {
  tokenInfo: TonTokenInfo;
  payload: TokenOrder;
}

// Defaults

const LIFETIME_SECONDS = 60;
/** Fees come on top, and a message that fails doesn't stop the rest. */
const USUAL_MODE = 3;

const requireEnvelope = <T extends Envelope>(transaction: T) => ({
  ...transaction,
  expireAt: transaction.expireAt || Math.floor(Date.now() / 1000) + LIFETIME_SECONDS,
  sendMode: transaction.sendMode ?? USUAL_MODE,
});

export const requireTransferTransaction = (transaction: TonTransfer) => ({
  ...requireEnvelope(transaction),
  payload: transaction.payload ?? '',
});

export function requireTransferTokenTransaction(transaction: TonTokenTransfer) {
  const { tokenInfo } = transaction;
  const official = TOKENS.find(({ contractAddress }) => isSameAddress(contractAddress, tokenInfo.address));
  return {
    ...requireEnvelope(transaction),
    tokenInfo: official
      ? {
          symbol: official.symbol,
          decimals: official.unit,
          address: official.contractAddress,
          signature: official.signature,
        }
      : tokenInfo,
  };
}

export type FullTransfer = ReturnType<typeof requireTransferTransaction>;
export type FullTokenTransfer = ReturnType<typeof requireTransferTokenTransaction>;

// Limits of the cards

const MAX_MEMO_BYTES = 64;
/** 100000000 TON: one digit more than the screen of a Uvo card has. */
const TOO_LONG_AMOUNT = 10n ** 17n;

function refuseIf(isWrong: boolean, reason: string): void {
  if (isWrong) throw new Error(`checkParams: ${reason}`);
}

const checkAmountNotZero = (amount: string) => refuseIf(BigInt(amount) === 0n, 'not support amount 0');

export class MemoTooLongError extends Error {
  constructor() {
    super('checkParams: memo too long');
  }
}

function checkMemoLength(memo = ''): void {
  if (utf8ToBytes(memo).length > MAX_MEMO_BYTES) throw new MemoTooLongError();
}

function checkAddressIsValid(address: string): void {
  let workchain: number | undefined;
  try {
    workchain = parseAddress(address).workchain;
  } catch {}
  refuseIf(workchain === undefined, `address is invalid. address=${address}`);
  refuseIf(workchain !== 0, `we did not support other chain. address=${address}`);
}

export function checkTransferTransaction({
  amount,
  toAddress,
  payload,
}: Pick<TonTransfer, 'amount' | 'toAddress' | 'payload'>): void {
  refuseIf(BigInt(amount) >= TOO_LONG_AMOUNT, 'uvo card cannot display 9 digits');
  checkAmountNotZero(amount);
  checkAddressIsValid(toAddress);
  checkMemoLength(payload);
}

export function checkTransferTokenTransaction({
  amount,
  toAddress,
  payload,
}: Pick<TonTokenTransfer, 'amount' | 'toAddress' | 'payload'>): void {
  const { jettonAmount, forwardAmount, toAddress: recipient, responseAddress, forwardPayload } = payload;
  for (const some of [amount, jettonAmount, forwardAmount]) checkAmountNotZero(some);
  for (const address of [toAddress, recipient, responseAddress]) checkAddressIsValid(address);
  checkMemoLength(forwardPayload);
}

const MAX_CELL_BYTES = 127;
/** The size of an order without memo and amounts. */
const ORDER_BYTES = 84;

/** Also checks the memo's length: an order is one cell, and the longer its amounts, the less room is left. */
export function checkTokenTransfer(transaction: TonTokenTransfer): void {
  checkTransferTokenTransaction(transaction);
  const { forwardPayload = '', jettonAmount, forwardAmount } = transaction.payload;
  const length =
    utf8ToBytes(forwardPayload).length + amountBytes(jettonAmount).length + amountBytes(forwardAmount).length;
  if (ORDER_BYTES + length > MAX_CELL_BYTES) throw new MemoTooLongError();
}

// The message for the chain

const TRANSFER_TOKEN = 0x0f8a7ea5;

/** As every token's wallets read it (TEP-74). */
export function toOrder(order: TokenOrder): Cell {
  const { jettonAmount, toAddress, responseAddress, forwardAmount } = order;
  const head =
    uint(TRANSFER_TOKEN, 32) +
    uint(0, 64) +
    coins(jettonAmount) +
    addressBits(parseAddress(toAddress)) +
    addressBits(parseAddress(responseAddress)) +
    '0' +
    coins(forwardAmount);
  return createCellWithText(head, order.forwardPayload ?? '');
}

export const toWalletTransfer = (transaction: FullTokenTransfer): WalletTransfer => ({
  ...transaction,
  payload: toOrder(transaction.payload),
});

// The fields for a card. Most are written bit by bit, because the card builds cells from them.

const spread = (bits: string): string => bits.replace(/./g, '0$&');

/** Each bit as a byte of its own. */
export const saveBitAsByte = (hex: string): string => spread(bitsOf(hexBytes(hex)));

const hexBytes = (hex: string): Uint8Array =>
  Uint8Array.from(handleHex(hex).match(/../g) ?? [], byte => Number.parseInt(byte, 16));

const AMOUNT_BITS = 15 * 8;
const MEMO_BITS = 64 * 8;
/** The size of a message without amount and text, and of an order without amounts and forwarded text. */
const MESSAGE_SIZE = 96;
const ORDER_SIZE = 160;

const sizeField = (size: number) => saveBitAsByte(size.toString(16));

function amountFields(amount: string): string[] {
  const bytes = amountBytes(amount);
  return [spread(uint(bytes.length & 15, 4)), spread(bitsOf(bytes)).padEnd(AMOUNT_BITS * 2, '0')];
}

const memoFields = (bits: string): string[] => [
  numberField(bits.length, 2, 'memo'),
  spread(bits).padEnd(MEMO_BITS * 2, '0'),
];

const accountField = (address: string) => spread(bitsOf(parseAddress(address).hash));
const workchainField = (address: string) => spread(uint(parseAddress(address).workchain & 255, 8));
const bounceField = (address: string) => (parseAddress(address).isBounceable ? '01' : '00');

const envelopeFields = ({ seqno, expireAt, sendMode }: FullTransfer | FullTokenTransfer): string[] => [
  numberField(seqno, 4, 'seqno'),
  numberField(expireAt, 4, 'expiry'),
  numberField(sendMode, 1, 'send mode'),
];

export function transferFields(transaction: FullTransfer): string[] {
  const { toAddress, amount, payload } = transaction;
  const memo = payload ? textBits(payload) : '';
  return [
    ...envelopeFields(transaction),
    sizeField(MESSAGE_SIZE + memo.length / 4 + 2 * amountBytes(amount).length),
    bounceField(toAddress),
    accountField(toAddress),
    ...amountFields(amount),
    ...memoFields(memo),
  ];
}

const SYMBOL_BYTES = 7;

/** Keeps the readable form: the raw one doesn't fit the field. */
const toFriendly = (address: string): string =>
  address.includes(':')
    ? formatAddress({ ...parseAddress(address), isBounceable: true })
    : address.replaceAll('+', '-').replaceAll('/', '_');

function tokenFields({ symbol, decimals, address, signature = '' }: TonTokenInfo): string[] {
  const text = [...symbol].filter(isAscii).join('') || 'tokens';
  return [
    numberField(Number(decimals), 1, 'token decimals'),
    numberField(text.length, 1, 'token symbol length'),
    textField(text, Math.max(SYMBOL_BYTES, text.length), 'token symbol'),
    bytesToHex(base64url.decode(toFriendly(address))),
    signatureField(signature),
  ];
}

export function tokenTransferFields(transaction: FullTokenTransfer): string[] {
  const { toAddress, amount, payload, tokenInfo } = transaction;
  const { jettonAmount, forwardAmount, toAddress: recipient, responseAddress } = payload;
  const memo = textBits(payload.forwardPayload ?? '');
  const amounts = amountBytes(jettonAmount).length + amountBytes(forwardAmount).length;
  return [
    sizeField(ORDER_SIZE + memo.length / 4 + 2 * amounts),
    ...amountFields(jettonAmount),
    accountField(recipient),
    workchainField(recipient),
    accountField(responseAddress),
    workchainField(responseAddress),
    ...amountFields(forwardAmount),
    ...memoFields(memo),
    sizeField(MESSAGE_SIZE + 2 * amountBytes(amount).length),
    accountField(toAddress),
    bounceField(toAddress),
    workchainField(toAddress),
    ...amountFields(amount),
    ...envelopeFields(transaction),
    ...tokenFields(tokenInfo),
  ];
}
