/** Transactions of the Cosmos SDK, signed in its direct form. */
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64, bech32 } from '@scure/base';
import { numberField } from '../engine/argument';
import {
  Any,
  type AnyMessage,
  AuthInfo,
  type CoinMessage,
  Fee,
  MsgDelegate,
  MsgExecuteContract,
  MsgSend,
  MsgUndelegate,
  MsgWithdrawDelegatorReward,
  PublicKey,
  SignDoc,
  SignerInfo,
  SignMode,
  TxBody,
  TxRaw,
} from './codec';

/** A whole number: amounts above 2^53 come as bigint or text. */
export type Whole = number | string | bigint;

/** The standard address of a compressed key; chains differ by the prefix. */
export const toCosmosAddress = (publicKey: Uint8Array, prefix: string): string =>
  bech32.encode(prefix, bech32.toWords(ripemd160(sha256(publicKey))));

const coin = (denom: string, amount: Whole): CoinMessage => ({ denom, amount: String(BigInt(amount)) });

export const messages = {
  send: (from: string, to: string, ...coins: [denom: string, amount: Whole][]): AnyMessage => ({
    type_url: '/cosmos.bank.v1beta1.MsgSend',
    value: MsgSend.encode({ from_address: from, to_address: to, amount: coins.map(each => coin(...each)) }),
  }),
  delegate: (delegator: string, validator: string, denom: string, amount: Whole): AnyMessage => ({
    type_url: '/cosmos.staking.v1beta1.MsgDelegate',
    value: MsgDelegate.encode({
      delegator_address: delegator,
      validator_address: validator,
      amount: coin(denom, amount),
    }),
  }),
  undelegate: (delegator: string, validator: string, denom: string, amount: Whole): AnyMessage => ({
    type_url: '/cosmos.staking.v1beta1.MsgUndelegate',
    value: MsgUndelegate.encode({
      delegator_address: delegator,
      validator_address: validator,
      amount: coin(denom, amount),
    }),
  }),
  withdraw: (delegator: string, validator: string): AnyMessage => ({
    type_url: '/cosmos.distribution.v1beta1.MsgWithdrawDelegatorReward',
    value: MsgWithdrawDelegatorReward.encode({ delegator_address: delegator, validator_address: validator }),
  }),
  execute: (sender: string, contract: string, msg: unknown, funds: CoinMessage[] = []): AnyMessage => ({
    type_url: '/cosmwasm.wasm.v1.MsgExecuteContract',
    value: MsgExecuteContract.encode({ sender, contract, msg: utf8ToBytes(JSON.stringify(msg)), funds }),
  }),
};

export interface CosmosTransaction {
  body: Uint8Array;
  chainId: string;
  accountNumber: Whole;
  sequence: Whole;
  gas: Whole;
  fee: { denom: string; amount: Whole };
}

export const encodeBody = (list: AnyMessage[], memo: string): Uint8Array =>
  TxBody.encode({ messages: list, memo });

/** Counters of the chain stay far below 2^53. */
function toCounter(value: Whole, name: string): number {
  const number = Number(value);
  if (!Number.isSafeInteger(number) || !/^\d+$/.test(String(value)))
    throw new RangeError(`${name}: "${value}" is no whole number`);
  return number;
}

function encodeAuthInfo({ sequence, gas, fee }: CosmosTransaction, publicKey: string): Uint8Array {
  const key = Any.encode({
    type_url: '/cosmos.crypto.secp256k1.PubKey',
    value: PublicKey.encode({ value: hexToBytes(publicKey) }),
  });
  const signer = SignerInfo.encode({
    public_key: key,
    mode_info: { single: { mode: SignMode.SIGN_MODE_DIRECT } },
    sequence: toCounter(sequence, 'sequence'),
  });
  const feeBytes = Fee.encode({
    amount: [coin(fee.denom, fee.amount)],
    gas_limit: toCounter(gas, 'gas'),
  });
  return AuthInfo.encode({ signer_infos: [signer], fee: feeBytes });
}

/**
 * The account's key signs the SHA-256 of this. Nodes encode the document themselves and omit zeros, but keep the bytes
 * of body and auth info.
 */
export const encodeSignDoc = (transaction: CosmosTransaction, publicKey: string): Uint8Array =>
  SignDoc.encode({
    body_bytes: transaction.body,
    auth_info_bytes: encodeAuthInfo(transaction, publicKey),
    chain_id: transaction.chainId,
    account_number: toCounter(transaction.accountNumber, 'account number') || undefined,
  });

/** The signed transaction in base64, as the backend sends it. */
export const composeSigned = (
  transaction: CosmosTransaction,
  publicKey: string,
  { r, s }: { r: string; s: string },
): string =>
  base64.encode(
    TxRaw.encode({
      body_bytes: transaction.body,
      auth_info_bytes: encodeAuthInfo(transaction, publicKey),
      signatures: [hexToBytes(r.padStart(64, '0') + s.padStart(64, '0'))],
    }),
  );

// Fields of the cards' arguments, which this family fills up in front.

export function leadingTextField(text: string, bytes: number, name: string): string {
  const ascii = utf8ToBytes(text);
  if (ascii.length > bytes || ascii.some(byte => byte > 126))
    throw new RangeError(`${name}: "${text}" does not fit`);
  return bytesToHex(ascii).padStart(bytes * 2, '0');
}

/** One letter less than the Cosmos Hub's longest addresses have, those of groups and modules. */
const ADDRESS_BYTES = 64;
export const hasRoomForAddress = (address: string): boolean => address.length <= ADDRESS_BYTES;

export const addressField = (address: string): string => leadingTextField(address, ADDRESS_BYTES, 'address');
export const keyField = (publicKey: string): string => publicKey.padStart(66, '0');
export const longField = (value: Whole, name: string): string => numberField(BigInt(value), 8, name);
