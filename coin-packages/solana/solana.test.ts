/** On simulated cards; Solana's own library says what must have been signed, and in which place each signature stands. */
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import {
  Authorized,
  ComputeBudgetProgram,
  Keypair,
  Lockup,
  PublicKey,
  StakeProgram,
  SystemProgram,
  type TransactionInstruction,
  TransactionMessage,
  VersionedTransaction,
} from '@solana/web3.js';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import { Message, VersionedTransaction as OurTransaction, VersionedMessage } from './message';
import Solana from './solana';

const solana = new Solana();
/**
 * The address of the key with which the simulated card signs: the signatures below are verified
 * against it.
 */
const ADDRESS = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const me = new PublicKey(ADDRESS);
/**
 * A full key pair, not just an address, because it also has to sign as a sponsor. Fixed seeds give
 * the same keys in every run.
 */
const other = Keypair.fromSeed(new Uint8Array(32).fill(7));
const OTHER = other.publicKey.toBase58();
/**
 * Any 32 bytes in base58 will do as a block hash, so public keys serve for it.
 */
const OLD_HASH = Keypair.fromSeed(new Uint8Array(32).fill(1)).publicKey.toBase58();
const NEW_HASH = Keypair.fromSeed(new Uint8Array(32).fill(2)).publicKey.toBase58();

const compile = (instructions: TransactionInstruction[], payerKey = me, recentBlockhash = OLD_HASH) =>
  new TransactionMessage({ payerKey, recentBlockhash, instructions });

/**
 * The limit comes before the price, as in `compileTransaction`; the other way round the bytes
 * would differ.
 */
const budget = [
  ComputeBudgetProgram.setComputeUnitLimit({ units: 200_000 }),
  ComputeBudgetProgram.setComputeUnitPrice({ microLamports: 0 }),
];
/**
 * The price "0" is deliberate input: as a non-empty text it still has to bring in both budget
 * instructions.
 */
const priced = { computeUnitLimit: '200000', computeUnitPrice: '0' };
/**
 * 32 bytes, the longest seed that is accepted.
 */
const seed = 's'.repeat(32);
/**
 * The record for creating the account does not name this address, so the comparison of bytes also
 * checks how `createWithSeed` derives it.
 */
const stake = await PublicKey.createWithSeed(me, seed, StakeProgram.programId);
const authorizedPubkey = me;
const lamports = 1_500_000_000;
const transfer = SystemProgram.transfer({ fromPubkey: me, toPubkey: other.publicKey, lamports });

type Method =
  | 'signTransferTransaction'
  | 'signUndelegate'
  | 'signStackingWithdrawTransaction'
  | 'signDelegateAndCreateAccountWithSeed';

// Each row has the method, its record without block hash and budget, the same instructions built
// by the chain's library, and the lines expected on the card's screen.
test.each<[Method, object, TransactionInstruction[], string[]]>([
  [
    'signTransferTransaction',
    { toPubkey: OTHER, lamports: String(lamports) },
    [transfer],
    ['1.5 SOL', `to ${OTHER}`],
  ],
  [
    'signUndelegate',
    { stakePubkey: stake.toBase58(), authorizedPubkey: ADDRESS },
    StakeProgram.deactivate({ stakePubkey: stake, authorizedPubkey }).instructions,
    ['Stop staking', `of ${stake}`],
  ],
  [
    'signStackingWithdrawTransaction',
    { stakePubkey: stake.toBase58(), withdrawToPubKey: ADDRESS, lamports: String(lamports) },
    StakeProgram.withdraw({ stakePubkey: stake, authorizedPubkey, toPubkey: me, lamports }).instructions,
    ['Withdraw 1.5 SOL', `to ${ADDRESS}`],
  ],
  [
    'signDelegateAndCreateAccountWithSeed',
    { votePubkey: OTHER, seed, lamports: String(lamports) },
    [
      ...StakeProgram.createAccountWithSeed({
        fromPubkey: me,
        stakePubkey: stake,
        basePubkey: me,
        seed,
        authorized: new Authorized(me, me),
        lockup: new Lockup(0, 0, PublicKey.default),
        lamports,
      }).instructions,
      ...StakeProgram.delegate({ stakePubkey: stake, authorizedPubkey, votePubkey: other.publicKey })
        .instructions,
    ],
    ['Stake 1.5 SOL', `with ${OTHER}`],
  ],
])(
  '%s: the card signs the same transaction as the chain’s library',
  async (method, record, instructions, lines) => {
    // Each round opens a new card, so that `screen` holds the lines of one approval only. The
    // budget must not change what the card shows.
    for (const computeBudget of [undefined, priced]) {
      const { request, screen } = openCard();
      const transaction = { ...record, ...computeBudget, recentBlockhash: OLD_HASH };
      const signed = await solana[method]({ ...request, transaction } as never);
      const { message, signatures } = VersionedTransaction.deserialize(hexToBytes(signed));
      // The payer is `me` by default, which must match the key that the code under test reads from
      // the card.
      const expected = compile([...(computeBudget ? budget : []), ...instructions]).compileToLegacyMessage();
      // Equality of the bytes covers the order of accounts, the header and the instruction data at
      // once.
      expect(bytesToHex(message.serialize())).toBe(bytesToHex(expected.serialize()));
      expect(ed25519.verify(signatures[0] as Uint8Array, message.serialize(), me.toBytes())).toBe(true);
      expect(screen).toEqual(lines);
    }
  },
);

test('a transaction that somebody has signed keeps its block hash; any other gets a newer one', async () => {
  // Checks each signature against the key with the same position, so a valid signature in the
  // wrong slot also counts as false.
  const isValid = ({ message, signatures }: VersionedTransaction) =>
    signatures.map((signature, slot) =>
      ed25519.verify(
        signature,
        message.serialize(),
        message.staticAccountKeys[slot]?.toBytes() as Uint8Array,
      ),
    );
  // The other party pays and therefore holds slot 0, which leaves slot 1 to the card. A new block
  // hash would void the signature that is already there.
  const sponsored = new VersionedTransaction(compile([transfer], other.publicKey).compileToV0Message());
  sponsored.sign([other]);
  const plain = new VersionedTransaction(compile([transfer]).compileToLegacyMessage());
  // An advanced nonce as first instruction means that the block hash is a stored nonce value,
  // which a recent hash must not replace.
  const nonce = SystemProgram.nonceAdvance({ noncePubkey: other.publicKey, authorizedPubkey });
  const durable = new VersionedTransaction(compile([nonce, transfer]).compileToLegacyMessage());
  const { request } = openCard();
  // Goes through bytes to turn the library's objects into those of this package; slots that nobody
  // has signed arrive as zeros.
  const transaction = [sponsored, plain, durable].map(each => OurTransaction.deserialize(each.serialize()));
  const fetchBlockhash = async () => NEW_HASH;
  const signed = (await solana.signAllTransactions({ ...request, transaction, fetchBlockhash })).map(hex =>
    VersionedTransaction.deserialize(hexToBytes(hex)),
  );
  expect(signed.map(isValid)).toEqual([[true, true], [true], [true]]);
  // Only the plain transfer takes the new hash, although all three are signed in one call.
  expect(signed.map(({ message }) => message.recentBlockhash)).toEqual([OLD_HASH, NEW_HASH, OLD_HASH]);
});

test('a message is signed unchanged, and refused if it is a transaction', async () => {
  const { request } = openCard();
  const message = bytesToHex(utf8ToBytes('Hello'));
  const signature = await solana.signMessage({ ...request, message });
  expect(ed25519.verify(hexToBytes(signature), hexToBytes(message), me.toBytes())).toBe(true);
  // The bare message of a transfer, without signatures: a signature over these bytes would
  // authorize the payment.
  const payment = bytesToHex(compile([transfer]).compileToLegacyMessage().serialize());
  await expect(solana.signMessage({ ...request, message: payment })).rejects.toThrow();
});

test('an account seed that is too long is refused before the card is asked', async () => {
  // 17 characters but 34 bytes in UTF-8, so a check that counted characters would let the seed
  // pass.
  const transaction = { votePubkey: OTHER, seed: 'ä'.repeat(17), lamports: '1', recentBlockhash: OLD_HASH };
  // With an empty transport, an attempt to reach the card would fail with a different error than
  // the one expected.
  const request = { ...openCard().request, transport: {} as never };
  const signing = solana.signDelegateAndCreateAccountWithSeed({ ...request, transaction });
  await expect(signing).rejects.toThrow('seed length cannot be greater than 32 bytes');
});

test('unknown message versions are refused', () => {
  const message = compile([transfer]).compileToV0Message().serialize();
  expect(() => Message.from(message)).toThrow('Versioned messages must be deserialized');
  // Version 0 has to survive reading and writing without a changed byte.
  expect(bytesToHex(VersionedMessage.deserialize(message).serialize())).toBe(bytesToHex(message));
  // 0x81 is the versioned mark with version 1. `with` returns a copy, so `message` itself is not
  // altered.
  expect(() => VersionedMessage.deserialize(message.with(0, 0x81))).toThrow(
    'Transaction message version 1 deserialization is not supported',
  );
});
