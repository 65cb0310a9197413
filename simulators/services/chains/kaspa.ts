/** Kaspa. Its own library calculates what each input has to sign. */
import { schnorr } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import type { Ledger } from '../nodes/ledger';
import { decodeCash, encodeCash } from '../nodes/scripts';
import { toCoinUnit } from '../nodes/units';
import { confirmationsOf, listAsIndexes, type SimulatedChains, type SpendingTransaction } from './chain';

/** As nodes take it. */
interface Submitted {
  transaction: {
    version: number;
    inputs: {
      previousOutpoint: { transactionId: string; index: number };
      signatureScript: string;
      sequence: number;
      sigOpCount: number;
    }[];
    /**
     * Amounts arrive as JSON numbers, so they are exact only up to 2^53 - 1. `read` turns them
     * into bigints before any sum.
     */
    outputs: { amount: number; scriptPublicKey: { version: number; scriptPublicKey: string } }[];
    lockTime: number;
    subnetworkId: string;
  };
}

/**
 * Builds the first form in SCRIPTS: push 32 bytes (0x20), the key, then the signature check
 * (0xac). It fits addresses of plain Schnorr keys, and `read` and `params` both rely on it for the
 * outputs that a wallet owns.
 */
const scriptOf = (address: string) => `20${bytesToHex(decodeCash(address, 'kaspa'))}ac`;

/** To a key; to an ECDSA key; to a script. */
const SCRIPTS: [RegExp, version: number][] = [
  [/^20(.{64})ac$/, 0],
  [/^21(.{66})ab$/, 1],
  [/^aa20(.{64})87$/, 8],
];

/**
 * The inverse of `scriptOf`, for all three forms. The version byte goes in front of the payload
 * before encoding: `20`, 64 hex digits and `ac` give version 0 and 32 bytes, so 33 bytes are
 * encoded. A script of another form is refused.
 */
function addressOf(script: string): string {
  for (const [form, version] of SCRIPTS) {
    const payload = form.exec(script)?.[1];
    if (payload) return encodeCash(Uint8Array.of(version, ...hexToBytes(payload)), 'kaspa');
  }
  throw new Error('output script is not standard');
}

/**
 * Checks in this order: known outputs, signatures, operation counts, output scripts, fee. It only
 * describes the payment and books nothing in the ledger. The hex holds JSON text, not Kaspa's
 * binary form.
 */
async function read(hex: string, ledger: Ledger): Promise<SpendingTransaction> {
  const { transaction } = JSON.parse(Buffer.from(hex, 'hex').toString()) as Submitted;
  const { inputs, outputs, version, subnetworkId, lockTime } = transaction;
  // Keeps the order of the inputs, because the entries, digests and keys below are all looked up
  // by the same index. An unknown transaction and an index past its last output get the same
  // refusal.
  const spent = inputs.map(({ previousOutpoint: { transactionId, index } }) => {
    const party = ledger.find(transactionId)?.receivers[index];
    if (!party) throw new Error('transaction is an orphan where orphan is disallowed');
    return party;
  });
  const library = await import('kaspa-wasm');
  const toScript = (script: string) => new library.ScriptPublicKey(0, script);
  // Rebuilds what the wallet signed. Signature scripts are left empty since a signature can't
  // cover itself. Amounts and scripts of the spent outputs come from the ledger, so a wallet that
  // signed for another amount gets another digest and fails the check below.
  const signable = new library.SignableTransaction(
    new library.Transaction({
      version,
      inputs: inputs.map(input => ({ ...input, signatureScript: '', sequence: BigInt(input.sequence) })),
      outputs: outputs.map(
        ({ amount, scriptPublicKey }) =>
          new library.TransactionOutput(BigInt(amount), toScript(scriptPublicKey.scriptPublicKey)),
      ),
      lockTime: BigInt(lockTime),
      subnetworkId,
      gas: 0n,
      payload: '',
    }),
    new library.UtxoEntries(
      inputs.map(({ previousOutpoint }, index) => ({
        address: new library.Address(spent[index]?.address ?? ''),
        outpoint: previousOutpoint,
        utxoEntry: {
          amount: spent[index]?.amount,
          scriptPublicKey: toScript(scriptOf(spent[index]?.address ?? '')),
          blockDaaScore: 0n,
          isCoinbase: false,
        },
      })),
    ),
  );
  // One digest for each input, in the order of the inputs.
  const digests = signable.getScriptHashes() as string[];
  for (const [index, { signatureScript }] of inputs.entries()) {
    // The script pushes 65 bytes (0x41): the signature and its type, 01 for "all".
    const signature = /^41(.{128})01$/.exec(signatureScript)?.[1] ?? '';
    // The address itself holds the 32-byte public key, so the signature script needs to carry
    // nothing but the signature.
    const key = decodeCash(spent[index]?.address ?? '', 'kaspa');
    if (!signature || !schnorr.verify(hexToBytes(signature), hexToBytes(digests[index] ?? ''), key))
      throw new Error(`failed to verify the signature script of input ${index}`);
  }
  // A script for a single key checks one signature, so each input has to declare exactly 1.
  if (inputs.some(({ sigOpCount }) => sigOpCount !== 1))
    throw new Error('transaction input has a signature operation count that its script does not have');
  const receivers = outputs.map(({ amount, scriptPublicKey }) => ({
    address: addressOf(scriptPublicKey.scriptPublicKey),
    amount: BigInt(amount),
  }));
  requireFee(spent, receivers);
  return {
    size: massOf(spent, receivers),
    txId: signable.tx.finalize().toString(),
    // Kaspa has no replacement by fee: the first transaction that spends an output stays.
    spends: inputs.map(({ previousOutpoint: { transactionId, index } }) => ({
      txId: transactionId,
      index,
      sequence: 0xffffffff,
    })),
    receivers,
  };
}

type Amounts = readonly { amount: bigint }[];
/**
 * Starts from 0n, so an empty list gives 0n and not an error.
 */
const total = (parties: Amounts) => parties.reduce((sum, { amount }) => sum + amount, 0n);

const MAX_MASS = 100_000;

/** Sompi for each unit, since the upgrade Toccata. */
const LEAST_FEE = 100;

/**
 * One input and two outputs give 94 + 1118 + 824 = 2036. `read` also reports this as the size, so
 * it has to stay the same figure that the fee is checked against.
 */
const massOf = (spent: Amounts, receivers: Amounts) => 94 + 1118 * spent.length + 412 * receivers.length;

/** A payment counts as what is larger: its compute mass, or twice its bytes. Small outputs weigh more than large ones (KIP-9). */
function requireFee(spent: Amounts, receivers: Amounts): void {
  // For one input and two outputs the mass is 2036 and the bytes are 316. Twice the bytes is 632,
  // so the mass decides, and the least fee is 203,600 sompi.
  const mass = massOf(spent, receivers);
  const bytes = 94 + 118 * spent.length + 52 * receivers.length;
  const least = LEAST_FEE * Math.max(mass, 2 * bytes);
  // Dividing this by an amount makes small outputs heavy. One input of 1,000,000,000 sompi, split
  // into 10,000,000 and 989,000,000, gives 100,000 + 1,011 - 1,000 = 100,011, which is just too
  // much.
  const perCoin = 10n ** 12n;
  const stored =
    receivers.reduce((sum, { amount }) => sum + perCoin / amount, 0n) -
    (perCoin * BigInt(spent.length) ** 2n) / total(spent);
  // Both masses have the same limit, and exactly 100,000 still passes.
  if (mass > MAX_MASS || stored > MAX_MASS)
    throw new Error('transaction is not standard: its mass is too large');
  const fee = total(spent) - total(receivers);
  // Paying exactly the least fee is enough; one sompi less is refused.
  if (fee >= 0n && fee < BigInt(least))
    throw new Error(`transaction has ${fee} fees which is under the required amount of ${least}`);
}

export const kaspa: SimulatedChains = {
  KAS: {
    // Still the rate from before that upgrade: the wallet has to know the network's own minimum.
    fee: '1000',
    read,
    // The outputs all belong to the one address, so they share its script. Amounts are told in
    // coin units here, whereas `read` gets them back in sompi.
    params: ({ address, asset, ledger }) =>
      ledger
        .getOutputs(address)
        .flatMap(listAsIndexes)
        .map(output => ({
          amount: toCoinUnit(output.amount, asset.decimals),
          confirmations: confirmationsOf(output),
          scriptPubKey: scriptOf(address),
          txid: output.txId,
          vout: output.index,
        })),
  },
};
