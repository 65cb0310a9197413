/** Path, then the bytes that Stellar and its forks hash: the network and a transaction. Their own library reads it. */
import '../nodeBuffer';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { hash, TransactionBuilder, xdr } from '@stellar/stellar-base';
import { SignCurve } from 'card-sdk/commands.table';
import { splitAtPath } from '../keys/path';
import type { Programs } from './programs';

/**
 * The key is the symbol on the screen, the value the passphrase of its network. Their hashes tell
 * the networks apart, so a passphrase must match to the letter.
 */
const NETWORKS = {
  XLM: 'Public Global Stellar Network ; September 2015',
  KAU: 'Kinesis Live',
  KAG: 'Kinesis KAG Live',
};

export const programs: Programs = {
  TRANSFER: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      const id = bytesToHex(data.subarray(0, 32));
      const [symbol, passphrase] =
        Object.entries(NETWORKS).find(([, name]) => hash(Buffer.from(name)).toString('hex') === id) ?? [];
      if (!symbol || !passphrase) throw new Error('A network that nobody knows');
      // The first 32 bytes are the network's hash and the next four the envelope type, so the
      // transaction starts at 36.
      const transaction = xdr.Transaction.fromXDR(Buffer.from(data.subarray(36)));
      // The library's builder reads envelopes, not bare transactions, so this wraps it in one
      // without signatures.
      const envelope = xdr.TransactionEnvelope.envelopeTypeTx(
        new xdr.TransactionV1Envelope({ tx: transaction, signatures: [] }),
      );
      const read = TransactionBuilder.fromXDR(envelope, passphrase);
      const [operation, ...others] = read.operations;
      // The test for a memo also narrows the type, as a fee bump has none.
      if (others.length || !('memo' in read)) throw new Error('More than one operation');
      // Creating an account pays its starting balance, so it counts as a payment. Another asset
      // gives false and is refused below. Amounts are texts with seven decimals, so "1.5000000" is
      // shown as "1.5".
      const amount =
        operation?.type === 'payment' && operation.asset.isNative()
          ? operation.amount
          : operation?.type === 'createAccount' && operation.startingBalance;
      if (!amount) throw new Error('This is no payment');
      const memo = read.memo.value?.toString();
      const screen = [
        `${amount.replace(/\.?0+$/, '')} ${symbol}`,
        `to ${(operation as { destination: string }).destination}`,
        ...(memo ? [`memo ${memo}`] : []),
      ];
      // The hash covers the bytes as they arrived, not what the library read from them.
      return { path, curve: SignCurve.ED25519, data: sha256(data), screen };
    },
  },
};
