/** Bitcoin and its kin. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import { MINUTE } from '@/utils/time';
import type { Ledger, Party } from '../nodes/ledger';
import { type BitcoinLike, toAddress, toScript } from '../nodes/scripts';
import { toCoinUnit } from '../nodes/units';
import {
  confirmationsOf,
  listAsIndexes,
  type Move,
  type SimulatedChain,
  type SimulatedChains,
  type SpendingTransaction,
} from './chain';

/** How a coin's nodes relay transactions. These rules are stricter than the ones for blocks. */
interface Nodes {
  /** The fee that the backend proposes for 1000 bytes, in the smallest unit. */
  proposed: string;
  /** The lowest fee for a virtual byte, in the smallest unit. */
  fee: bigint;
  /** The minimum value of an output, given its size and that of the input that would spend it. */
  dust: (bytes: bigint) => bigint;
  words?: SimulatedChain['words'];
}

const OLD_WORDS = { 'bad-txns-inputs-missingorspent': 'Missing inputs' };

const NODES: Readonly<Record<BitcoinLike, Nodes>> = {
  BTC: {
    proposed: '4200',
    fee: 1n,
    dust: bytes => 3n * bytes,
    words: { 'transaction already in block chain': 'Transaction outputs already in utxo set' },
  },
  LTC: { proposed: '10000', fee: 1n, dust: bytes => 30n * bytes },
  BCH: { proposed: '1000', fee: 1n, dust: bytes => 3n * bytes, words: OLD_WORDS },
  // They relay a tenth of it, but miners' default leaves that waiting for good.
  DOGE: { proposed: '1000000', fee: 1000n, dust: () => 1_000_000n, words: OLD_WORDS },
};

/** Long enough to speed a payment up. */
const BLOCK_MS = MINUTE;

const LARGEST_WEIGHT = 400_000;

/** Starts an output that can't be spent and only carries data. */
const RETURN = 0x6a;

/** Bitcoin Core, GetDustThreshold: an input weighs 148 bytes, and 67 where its signature is a witness. */
function isDust(script: Uint8Array, amount: bigint, { dust }: Nodes): boolean {
  if (script[0] === RETURN) return false;
  const hasWitness = (script[0] === 0 || script[0] === 0x51) && script.length > 20 && script.length < 43;
  return amount < dust(BigInt(8 + 1 + script.length + (hasWitness ? 67 : 148)));
}

function checkPolicy(
  nodes: Nodes,
  transaction: Transaction,
  spent: readonly { amount: bigint }[],
  { leastFee }: Ledger,
): void {
  const outputs = Array.from({ length: transaction.outputsLength }, (_, position) => {
    const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
    return { script, amount };
  });
  const sum = (parties: readonly { amount: bigint }[]) =>
    parties.reduce((all, { amount }) => all + amount, 0n);
  if (transaction.weight > LARGEST_WEIGHT) throw new Error('tx-size');
  if (outputs.some(({ script, amount }) => isDust(script, amount, nodes))) throw new Error('dust');
  const fee = sum(spent) - sum(outputs);
  const size = BigInt(Math.ceil(transaction.weight / 4));
  if (fee >= 0n && fee < nodes.fee * size) throw new Error('min relay fee not met');
  if (fee >= 0n && fee < leastFee * size) throw new Error('mempool min fee not met');
}

/** An Omni "simple send": moves tokens from the spender to the other recipient of the transaction. */
const OMNI_SEND = '6a146f6d6e6900000000';
const USDT = '0000001f';

function readTokens(from: string, outputs: readonly (Party & { script: Uint8Array })[]): Move[] {
  const messages = outputs.map(({ script }) => Buffer.from(script).toString('hex'));
  const message = messages.find(hex => hex.startsWith(OMNI_SEND + USDT));
  const to = outputs.findLast(({ address }) => address && address !== from)?.address ?? from;
  return message ? [{ from, to, amount: BigInt(`0x${message.slice(-16)}`), tokenId: 'USDT' }] : [];
}

async function read(chain: BitcoinLike, hex: string, ledger: Ledger): Promise<SpendingTransaction> {
  const transaction = Transaction.fromRaw(hexToBytes(hex), {
    allowUnknownInputs: true,
    allowUnknownOutputs: true,
    disableScriptCheck: true,
  });
  const outputs = Array.from({ length: transaction.inputsLength }, (_, position) => {
    const { txid = new Uint8Array(), index = 0 } = transaction.getInput(position);
    const party = ledger.find(Buffer.from(txid).toString('hex'))?.receivers[index];
    if (!party) throw new Error('bad-txns-inputs-missingorspent');
    return { script: toScript(chain, party.address), ...party };
  });
  // Loaded with the first payment: both libraries are large.
  const { judgeScripts } = await import('./scriptJudge');
  judgeScripts(chain, hex, outputs);
  checkPolicy(NODES[chain], transaction, outputs, ledger);
  const made = Array.from({ length: transaction.outputsLength }, (_, position) => {
    const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
    return { script, amount, address: script[0] === RETURN ? '' : toAddress(chain, script) };
  });
  const spends = Array.from({ length: transaction.inputsLength }, (_, position) => {
    const { txid, index = 0, sequence = 0xffffffff, finalScriptSig } = transaction.getInput(position);
    const scriptSig = Buffer.from(finalScriptSig ?? []).toString('hex');
    return { txId: Buffer.from(txid ?? []).toString('hex'), index, sequence, scriptSig };
  });
  checkAncestors(chain, spends, ledger);
  return {
    txId: transaction.id,
    spends,
    receivers: made.map(({ address, amount }) => ({ address, amount })),
    moves: readTokens(outputs[0]?.address ?? '', made),
    size: hex.length / 2,
    vSize: Math.ceil(transaction.weight / 4),
    blockMs: BLOCK_MS,
  };
}

/** A transaction, and those without a block that it hangs on. Nodes keep no more of them (`-limitancestorcount`). */
const MOST_WAITING = 25;
/** Bitcoin Cash has given the limit up. */
const WITHOUT_LIMIT = 'BCH';

function checkAncestors(chain: string, spends: readonly { txId: string }[], ledger: Ledger): void {
  const waiting = new Set<string>();
  const collect = ({ txId }: { txId: string }) => {
    const entry = ledger.find(txId);
    if (!entry || waiting.has(txId) || confirmationsOf(entry) > 0) return;
    waiting.add(txId);
    entry.spends?.forEach(collect);
  };
  spends.forEach(collect);
  if (chain !== WITHOUT_LIMIT && waiting.size >= MOST_WAITING)
    throw new Error(`too-long-mempool-chain, too many unconfirmed ancestors [limit: ${MOST_WAITING}]`);
}

/** Here, all outputs of this value carry an inscription: in the real world, most of these do. */
const INSCRIBED = 546n;

const chainOf = (chain: BitcoinLike): SimulatedChain => ({
  fee: NODES[chain].proposed,
  words: NODES[chain].words,
  read: (hex, ledger) => read(chain, hex, ledger),
  params: ({ address, asset, ledger, excludeInscription }) =>
    ledger
      .getOutputs(address)
      .filter(({ amount }) => !excludeInscription || amount !== INSCRIBED)
      .flatMap(listAsIndexes)
      .map(output => ({
        amount: toCoinUnit(output.amount, asset.decimals),
        confirmations: confirmationsOf(output),
        scriptPubKey: Buffer.from(toScript(chain, address)).toString('hex'),
        txid: output.txId,
        vout: output.index,
      })),
});

export const bitcoinFamily: SimulatedChains = Object.fromEntries(
  Object.keys(NODES).map(chain => [chain, chainOf(chain as BitcoinLike)]),
);
