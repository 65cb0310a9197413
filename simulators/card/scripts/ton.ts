/**
 * Cells arrive with one byte per bit, because the card builds them bit by bit. Here TON's own library builds them and
 * returns the bytes to sign.
 */
import '../nodeBuffer';
import { base64url } from '@scure/base';
import { Address, beginCell, type Cell, internal, storeMessageRelaxed } from '@ton/core';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { isSignedByMaker, SIGNATURE_BYTES } from '../maker/signature';
import { toNumber } from './fields';
import type { Programs } from './programs';

/** The usual ID of a first wallet, version 4. */
const WALLET_ID = 698983191;

/**
 * Walks through the argument with one position that its methods share, so the order of calls is
 * the layout of the argument. `bytes` and `number` take plain bytes, while `spread` uses up eight
 * for one of its result, so an account takes 256.
 */
class Reader {
  #at = 0;
  constructor(private readonly data: Uint8Array) {}

  bytes(count = this.data.length - this.#at): Uint8Array {
    this.#at += count;
    if (this.#at > this.data.length) throw new Error('The argument is too short');
    return this.data.subarray(this.#at - count, this.#at);
  }

  number = (count: number): number => Number(toNumber(this.bytes(count)));

  /** Reads that many bytes, which were sent as one byte for each bit. */
  spread(count: number): Buffer {
    const bits = this.bytes(count * 8);
    // Any other value would spoil the binary text below, as parseInt stops at the first digit that
    // isn't binary. The bits 0, 1, 0, 0, 0, 0, 0, 1 become 65.
    if (bits.some(bit => bit > 1)) throw new Error('This is no bit');
    return Buffer.from(
      Array.from({ length: count }, (_, at) =>
        Number.parseInt(bits.subarray(at * 8, at * 8 + 8).join(''), 2),
      ),
    );
  }

  /**
   * Four bits give the length in bytes, 0 to 15, and 15 bytes follow whatever it is. For a length
   * of 2 the first two count and 13 are skipped, so an amount takes 124 bytes of the argument.
   */
  amount(): bigint {
    const length = Number.parseInt(this.bytes(4).join(''), 2);
    return toNumber(this.spread(15).subarray(0, length));
  }

  account = (): Address => new Address(0, this.spread(32));

  requireMainChain(): void {
    if (this.spread(1)[0] !== 0) throw new Error('Another workchain');
  }

  /** The length in bits, then the memo, padded with zeros to at least 64 bytes. */
  memo(): Buffer {
    // A length of 72 bits gives 9 bytes: 64 are read, which are 512 of the argument, and the first
    // 9 kept. A memo of 100 bytes is read without padding.
    const length = this.number(2) / 8;
    return this.spread(Math.max(64, length)).subarray(0, length);
  }

  requireEnd(): void {
    if (this.#at !== this.data.length) throw new Error('The argument is too long');
  }
}

/**
 * The properties are evaluated from top to bottom, which is the order of the bytes, so they can't
 * be rearranged.
 */
const readEnvelope = (reader: Reader) => ({
  seqno: reader.number(4),
  expireAt: reader.number(4),
  sendMode: reader.number(1),
});

/**
 * The wallet's contract wants the expiry before the sequence number, the reverse of the argument.
 * The eight zero bits are its code for a plain transfer.
 */
const digestOf = ({ seqno, expireAt, sendMode }: ReturnType<typeof readEnvelope>, message: Cell) =>
  new Uint8Array(
    beginCell()
      .storeUint(WALLET_ID, 32)
      .storeUint(expireAt, 32)
      .storeUint(seqno, 32)
      .storeUint(0, 8)
      .storeUint(sendMode, 8)
      .storeRef(message)
      .endCell()
      .hash(),
  );

const toMessage = (to: Address, bounce: boolean, value: bigint, body: Cell): Cell =>
  beginCell()
    .store(storeMessageRelaxed(internal({ to, bounce, value, body })))
    .endCell();

/** Compares a cell with the size that the argument announced, in units of four bits. */
function requireSize(cell: Cell, size: number | undefined): void {
  // A cell of 424 bits has to be announced as 106. Cells that it refers to don't count.
  if (cell.bits.length / 4 !== size) throw new Error(`The cell is another one than announced`);
}

/**
 * The space in the pattern ties it to the end of the number: "2.0 TON" becomes "2 TON", and "2.05
 * TON" stays. The memo's first four bytes mark it as text and aren't shown.
 */
const screenOf = (amount: string, to: Address, bounceable: boolean, memo: Uint8Array) => [
  amount.replace(/\.0 /, ' '),
  `to ${to.toString({ bounceable })}`,
  ...(memo.length > 4 ? [`memo ${new TextDecoder().decode(memo.subarray(4))}`] : []),
];

export const programs: Programs = {
  TRANSFER: {
    argument(argument) {
      const [path, rest] = splitAtPath(argument);
      const reader = new Reader(rest);
      const envelope = readEnvelope(reader);
      const [size] = reader.spread(1);
      const isBounceable = reader.number(1) === 1;
      const to = reader.account();
      const amount = reader.amount();
      const memo = reader.memo();
      reader.requireEnd();
      const message = toMessage(to, isBounceable, amount, beginCell().storeBuffer(memo).endCell());
      requireSize(message, size);
      return {
        path,
        curve: SignCurve.ED25519,
        data: digestOf(envelope, message),
        screen: screenOf(`${formatUnits(amount, 9)} TON`, to, isBounceable, memo),
      };
    },
  },
  JETTON: {
    argument(argument) {
      const [path, rest] = splitAtPath(argument);
      const reader = new Reader(rest);
      const [orderSize] = reader.spread(1);
      const units = reader.amount();
      const recipient = reader.account();
      reader.requireMainChain();
      const response = reader.account();
      reader.requireMainChain();
      const forwardAmount = reader.amount();
      const memo = reader.memo();
      const [size] = reader.spread(1);
      const wallet = reader.account();
      const isBounceable = reader.number(1) === 1;
      reader.requireMainChain();
      const attached = reader.amount();
      const envelope = readEnvelope(reader);
      const token = reader.bytes();
      const [decimals = 0, length = 0] = token;
      const known = token.subarray(0, token.length - SIGNATURE_BYTES);
      const signature = token.subarray(known.length);
      // A signature of zeros stands for a token that the maker hasn't signed. It is accepted, but
      // its address then goes on the screen.
      const isKnown = signature.some(byte => byte !== 0);
      if (isKnown && !isSignedByMaker(known, signature)) throw new Error('No token of the maker');
      const symbol = new TextDecoder().decode(known.subarray(2, 2 + length));
      // The symbol has at least seven bytes of room: with a length of 4 the address starts at byte
      // 9, with a length of 9 at byte 11.
      const master = known.subarray(2 + Math.max(7, length));
      if (master.length !== 36) throw new Error('No address of a token');
      // The body of a jetton transfer. The 64 zero bits are the query ID; the first false bit says
      // that there is no custom payload, the second that the memo follows in this cell and not in
      // a reference.
      const order = beginCell()
        .storeUint(0x0f8a7ea5, 32)
        .storeUint(0, 64)
        .storeCoins(units)
        .storeAddress(recipient)
        .storeAddress(response)
        .storeBit(false)
        .storeCoins(forwardAmount)
        .storeBit(false)
        .storeBuffer(memo)
        .endCell();
      requireSize(order, orderSize);
      const message = toMessage(wallet, isBounceable, attached, order);
      requireSize(message, size);
      return {
        path,
        curve: SignCurve.ED25519,
        data: digestOf(envelope, message),
        screen: [
          ...screenOf(`${formatUnits(units, decimals)} ${symbol}`, recipient, true, memo),
          ...(isKnown ? [] : [`token ${base64url.encode(master)}`]),
        ],
      };
    },
  },
};
