/**
 * Path, amount, recipient and the transaction's length; for tokens their type and what the maker knows of it. The
 * transaction follows, read by Sui's own library: a card signs it only when it pays just what was shown.
 */

import { bcs } from '@mysten/sui/bcs';
import { messageWithIntent } from '@mysten/sui/cryptography';
import { Transaction } from '@mysten/sui/transactions';
import { fromBase64 } from '@mysten/sui/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { splitAtToken } from '../maker/token';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

const HEAD_BYTES = 8 + 32 + 4;

type Data = ReturnType<Transaction['getData']>;
type Argument = Extract<Data['commands'][number], { $kind: 'TransferObjects' }>['TransferObjects']['address'];

/** The one coin that leaves: what it holds, and who gets it. */
function readPayment(bytes: Uint8Array) {
  const { commands, inputs, sender } = Transaction.from(bytes).getData();
  const read = (argument: Argument | undefined): Uint8Array => {
    const input = argument?.$kind === 'Input' ? inputs[argument.Input] : undefined;
    if (input?.$kind !== 'Pure') throw new Error('This is no value');
    return fromBase64(input.Pure.bytes);
  };
  const addressOf = (argument: Argument | undefined) => bcs.Address.parse(read(argument));
  const payments = commands.flatMap((command, index) => {
    if (command.$kind === 'MergeCoins' || command.$kind === 'SplitCoins') return [];
    if (command.$kind === 'TransferObjects') {
      const [coin, ...others] = command.TransferObjects.objects;
      const from = coin?.$kind === 'NestedResult' ? coin.NestedResult[0] : index;
      const split = commands[from];
      if (others.length || split?.$kind !== 'SplitCoins') throw new Error('This is no payment');
      const [amount] = split.SplitCoins.amounts;
      const isOfGas = split.SplitCoins.coin.$kind === 'GasCoin';
      return {
        amount: BigInt(bcs.U64.parse(read(amount))),
        to: addressOf(command.TransferObjects.address),
        isOfGas,
      };
    }
    // What a person has without coin objects becomes a coin first, and the rest goes back.
    const call = command.$kind === 'MoveCall' ? command.MoveCall : undefined;
    const isOwn = call?.function === 'send_funds' && addressOf(call.arguments[1]) === sender;
    if (call?.module !== 'coin' || (call.function !== 'redeem_funds' && !isOwn))
      throw new Error('This is no payment');
    return [];
  });
  const [payment, ...others] = payments;
  if (!payment || others.length) throw new Error('This is no payment');
  return payment;
}

const program = (isToken: boolean): Program => ({
  argument: () => undefined,
  more(transaction, { argument }) {
    const [path, rest] = splitAtPath(argument);
    const head = rest.subarray(0, HEAD_BYTES);
    if (transaction.length < toNumber(head.subarray(40))) return undefined;
    const payment = readPayment(transaction);
    const shown = { amount: toNumber(head.subarray(0, 8)), to: `0x${bytesToHex(head.subarray(8, 40))}` };
    if (payment.amount !== shown.amount || payment.to !== shown.to || payment.isOfGas === isToken)
      throw new Error('The transaction pays something else');
    return {
      path,
      curve: SignCurve.ED25519,
      data: blake2b(messageWithIntent('TransactionData', transaction), { dkLen: 32 }),
      screen: [...readAmount(shown.amount, rest.subarray(HEAD_BYTES), isToken), `to ${shown.to}`],
    };
  },
});

function readAmount(amount: bigint, rest: Uint8Array, isToken: boolean): string[] {
  const show = (decimals: number, symbol: string) =>
    `${formatUnits(amount, decimals).replace(/\.0$/, '')} ${symbol}`;
  if (!isToken) return [show(9, 'SUI')];
  const [type, { symbol, decimals, contract, isKnown }] = splitAtToken(rest, 32);
  const name = type.subarray(1);
  if (type[0] !== name.length || contract !== `0x${bytesToHex(blake2b(name, { dkLen: 32 }))}`)
    throw new Error('Another token');
  return [show(decimals, symbol), ...(isKnown ? [] : [`token ${new TextDecoder().decode(name)}`])];
}

export const programs: Programs = { TRANSFER: program(false), TOKEN: program(true) };
