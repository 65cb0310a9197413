/** Zcash with the calls of its node that a wallet needs. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { Script } from '@scure/btc-signer/script.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { messageOf } from '@/utils/texts';
import type { Entry, Ledger } from '../nodes/ledger';
import { RpcError } from '../nodes/nodeError';
import { toAddress, toScript } from '../nodes/scripts';
import {
  confirmationsOf,
  countSince,
  type RpcMethods,
  type SimulatedChains,
  type SpendingTransaction,
} from './chain';
import { digestOf } from './zcashDigest';

/** Of the upgrade NU7: since its block, there is one every 25 seconds, and transactions of version 4 are invalid (ZIP-2003). */
const BRANCH_ID = '77190ad9';
const FIRST_BLOCK = 3_543_405;
const BLOCK_SECONDS = 25;
/**
 * The reported height and the expiry check in `read` both use this, so a wallet that sets its
 * expiry from the reported height is judged by the same count.
 */
const countBlocks = () => FIRST_BLOCK + countSince('2026-11-24', BLOCK_SECONDS);

/** The code of whatever fails the node's checks. */
const VERIFY = -25;
const NOT_FOUND = -5;

const scriptOf = (address: string) => Buffer.from(toScript('ZEC', address));

/**
 * A missing entry counts as not mined. `utxosOf` relies on that: an output without a spender stays
 * in the list, as does one whose spender is still waiting.
 */
const isMined = (entry: Entry | undefined): boolean => !!entry && confirmationsOf(entry) > 0;

/** By blocks alone: what a waiting payment spends is still there, and its change isn't there yet. */
const utxosOf = (ledger: Ledger, owner: string) =>
  ledger
    .getEntries(owner)
    .filter(isMined)
    .flatMap(({ txId, receivers }) =>
      receivers.map(({ address, amount }, index) => ({
        address,
        txid: txId,
        outputIndex: index,
        satoshis: Number(amount),
        script: scriptOf(owner).toString('hex'),
      })),
    )
    .filter(
      ({ address, txid: txId, outputIndex: index }) =>
        address === owner && !isMined(ledger.findSpender({ txId, index })),
    );

/**
 * Writes eight bytes, lowest first, and keeps the first `bytes` of them: `little(1, 4)` gives 01
 * 00 00 00. Negative values throw, and a value too large for the kept bytes loses its upper part.
 */
const little = (value: bigint | number, bytes: number) => {
  const buffer = Buffer.alloc(8);
  buffer.writeBigUInt64LE(BigInt(value));
  return buffer.subarray(0, bytes);
};
/**
 * A single length byte is the right encoding for scripts shorter than 253 bytes. The usual script
 * of an address has 25, written as 19 in hex.
 */
const withLength = (script: Buffer) => Buffer.concat([Buffer.of(script.length), script]);

/** The library decodes transactions, but its digest for version 5 follows a draft: that one is computed here. */
async function read(hex: string, ledger: Ledger): Promise<SpendingTransaction> {
  // Loaded only when a transaction is read, so that importing this module doesn't load the library
  // as well.
  const { bitgo, networks } = await import('@bitgo/utxo-lib');
  const buffer = Buffer.from(hex, 'hex');
  // Amounts have to be read as `bigint`, because they are subtracted from the ledger's amounts and
  // written by `little`.
  const transaction = bitgo.ZcashTransaction.fromBuffer<bigint>(buffer, false, 'bigint', networks.zcash);
  const { version, ins, outs, locktime, expiryHeight } = transaction;
  const branchId = Number.parseInt(BRANCH_ID, 16);
  if (version !== 5)
    throw new Error(`transaction version ${version} not supported by the network upgrade Nu7`);
  if (transaction.consensusBranchId !== branchId) throw new Error('incorrect consensus branch id');
  // An expiry height of 0 means that the transaction never expires. Otherwise it is already too
  // late when the chain has reached that height.
  if (expiryHeight && expiryHeight <= countBlocks())
    throw new Error('best chain tip has reached transaction expiry height');
  // IDs are shown in the reverse of the byte order inside a transaction. `Buffer.from` copies the
  // hash first: reversing it in place would spoil the outpoint that goes into the digest below.
  const spends = ins.map(({ hash, index, sequence }) => ({
    txId: Buffer.from(hash).reverse().toString('hex'),
    index,
    sequence,
  }));
  for (const [position, { txId, index }] of spends.entries()) {
    // Waiting transactions are found as well, so change can be spent before it is mined, although
    // `getaddressutxos` doesn't list it yet.
    const party = ledger.find(txId)?.receivers[index];
    if (!party) throw new Error('could not find transparent input UTXO in the best chain or mempool');
    const script = scriptOf(party.address);
    const input = ins[position];
    const [signed, publicKey] = Script.decode(input?.script ?? Buffer.alloc(0)) as [Uint8Array, Uint8Array];
    // The last byte of the signature names what it covers. It goes into the digest and is cut off
    // before the rest is parsed.
    const hashType = signed.at(-1) ?? 0;
    // `all` is left out, so the digest commits to this input and the outputs, but not to the other
    // inputs. A signature that covers all inputs has another digest and fails below.
    const digest = digestOf({
      version,
      branchId: little(branchId, 4),
      lockTime: little(locktime, 4),
      expiryHeight: little(expiryHeight, 4),
      outputs: outs.map(out => Buffer.concat([little(out.value, 8), withLength(out.script)])),
      outpoint: Buffer.concat([input?.hash ?? Buffer.alloc(0), little(index, 4)]),
      value: little(party.amount, 8),
      script: withLength(script),
      sequence: little(input?.sequence ?? 0, 4),
      hashType,
    });
    // Puts the hash of the given public key in the place of the 20 bytes at 3 to 22 of the script.
    // Only the key that the output was paid to leads back to the same address; a valid signature
    // by another key is not enough.
    const isOwner = toAddress(
      'ZEC',
      Buffer.concat([script.subarray(0, 3), hash160(publicKey), script.subarray(23)]),
    );
    // `verify` expects the compact form, while transactions carry DER. The digest is already a
    // hash, so it must not be hashed again.
    const signature = secp256k1.Signature.fromBytes(signed.subarray(0, -1), 'der').toBytes();
    if (isOwner !== party.address || !secp256k1.verify(signature, digest, publicKey, { prehash: false }))
      throw new Error(`script verification failed for input ${position}`);
  }
  const receivers = outs.map(({ script, value }) => ({ address: toAddress('ZEC', script), amount: value }));
  requireFee(spends, receivers, ledger);
  return { txId: transaction.getId(), spends, receivers, size: buffer.length, blockMs: BLOCK_SECONDS * 1000 };
}

/** 5000 for each input or output, whichever are more, and for two at least (ZIP-317). */
function requireFee(
  spends: { txId: string; index: number }[],
  receivers: { amount: bigint }[],
  ledger: Ledger,
): void {
  const spent = spends.reduce(
    (sum, { txId, index }) => sum + (ledger.find(txId)?.receivers[index]?.amount ?? 0n),
    0n,
  );
  // What the outputs leave over is the fee. One input and two outputs need 10000, three inputs and
  // two outputs 15000. A negative rest is overspending, not a low fee, and doesn't get this
  // message.
  const fee = receivers.reduce((rest, { amount }) => rest - amount, spent);
  if (fee >= 0n && fee < 5000n * BigInt(Math.max(2, spends.length, receivers.length)))
    throw new Error('Unpaid actions is higher than the limit');
  if (receivers.some(({ amount }) => amount < 54n)) throw new Error('transaction output is dust');
}

/**
 * From refusals in the words of Bitcoin's node to those of a Zcash node.
 */
const WORDS = {
  'transaction already in block chain': 'transaction already exists in mempool',
  'bad-txns-inputs-missingorspent':
    'transaction inputs were spent, or nullifiers were revealed, in the best chain',
  'txn-mempool-conflict':
    'transaction rejected because another transaction in the mempool has already spent some of its inputs',
};

const methods = (ledger: Ledger): RpcMethods => ({
  // Both branches are the one that `read` demands, so a transaction built from this answer passes
  // that check.
  getblockchaininfo: () => ({
    blocks: countBlocks(),
    consensus: { chaintip: BRANCH_ID, nextblock: BRANCH_ID },
  }),
  getaddressbalance: (address: string) => {
    const balance = utxosOf(ledger, address).reduce((sum, { satoshis }) => sum + satoshis, 0);
    return { balance, received: balance };
  },
  // Takes a single address or an object with several. The outputs come in the order of the
  // addresses, and an address given twice is listed twice.
  getaddressutxos: (asked: string | { addresses: string[] }) =>
    (typeof asked === 'string' ? [asked] : asked.addresses).flatMap(address => utxosOf(ledger, address)),
  // Whatever the reason, a refusal reaches the caller with the same code, and only the message
  // tells them apart.
  sendrawtransaction: (hex: string) =>
    ledger.send('', hex).catch(error => {
      throw new RpcError(messageOf(error), VERIFY);
    }),
  getrawtransaction: (txId: string) => {
    const entry = ledger.find(txId);
    if (!entry) throw new RpcError('Transaction not found in mempool or best chain', NOT_FOUND);
    const confirmations = confirmationsOf(entry);
    // A waiting transaction has 0 confirmations and gets no block fields at all, rather than
    // fields with zeros.
    const mined = confirmations
      ? { blockhash: txId, confirmations, time: Math.floor(entry.time / 1000) }
      : {};
    return { txid: txId, ...mined };
  },
});

export const zcash: SimulatedChains = { ZEC: { read, words: WORDS, node: methods } };
