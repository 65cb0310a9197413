/** Cardano and its tokens. The chain's own library reads signed transactions. */
import {
  Address,
  BigNum,
  DataCost,
  FixedTransaction,
  min_ada_for_output,
  type TransactionOutput,
  type Value,
} from '@emurgo/cardano-serialization-lib-nodejs';
import { messageOf } from '@/utils/texts';
import { findAsset } from '../coin/assets';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';
import { cardanoStaking, readStaking } from './cardanoStakes';
import {
  countSince,
  listAsIndexes,
  type Move,
  type SimulatedChains,
  type SpendingTransaction,
} from './chain';

/** In lovelace. */
const FEE_PER_BYTE = 44;
/**
 * The fixed part of the least fee, to which apply adds 44 for each byte. A transaction of 300
 * bytes needs 300 × 44 + 155,381 = 168,581 lovelace.
 */
const LEAST_FEE = 155_381;
const COINS_PER_BYTE = '4310';
const TWO_HOURS = 7200;
/** In bytes. */
const LARGEST = 16_384;
const LARGEST_VALUE = 5000;

/**
 * One slot per second, on top of a fixed offset. The ttl that params hands out and the check in
 * apply both come from here, so they can't drift apart.
 */
const getSlot = () => countSince('2020-07-29T21:44:51Z', 1) + 4_492_800;

/**
 * A token id is the policy in 56 hex digits, followed by the asset name in hex. readTokens joins
 * the two, and params cuts them apart here.
 */
const POLICY_DIGITS = 56;
type Tokens = Record<string, bigint>;

/** The tokens in each output, by transaction and index. The ledger only tracks the coins. */
const held = new Map<string, Tokens>();
/**
 * Spent inputs, new outputs and the ledger's outputs all go through this one form. That is how
 * tokens stored for an output are found when it is spent.
 */
const keyOf = ({ txId, index }: { txId: string; index: number }) => `${txId}:${index}`;

/**
 * Transactions whose tokens are already in an output. placeFunded runs for each request and each
 * spent input, and would add the same tokens again without this.
 */
const placed = new Set<string>();

/** Tokens that a test has given to an address are put into its first output, since Cardano keeps tokens in outputs. */
function placeFunded(ledger: Ledger, address: string): void {
  const [first] = ledger.getOutputs(address);
  // Tokens wait unmarked until the address has an output, and are placed by a later call.
  if (!first) return;
  for (const tokenId of ledger.getTokenIds(address)) {
    for (const { txId, isSpendable, receivers } of ledger.getEntries(address, tokenId)) {
      if (!isSpendable || placed.has(txId)) continue;
      placed.add(txId);
      const tokens = held.get(keyOf(first)) ?? {};
      // Starts from what the output already holds, so amounts of one token add up: 5n there and 3n
      // received make 8n. The other tokens of the output are kept.
      const amount = receivers.reduce((sum, party) => sum + party.amount, tokens[tokenId] ?? 0n);
      held.set(keyOf(first), { ...tokens, [tokenId]: amount });
    }
  }
}

/**
 * Flattens the library's two levels, policy and asset name, into one record. An output with coins
 * alone has no multiasset, so the loops don't run and the record is empty.
 */
function readTokens(value: Value): Tokens {
  const tokens: Tokens = {};
  const policies = value.multiasset()?.keys();
  for (let at = 0; at < (policies?.len() ?? 0); at += 1) {
    const policy = policies?.get(at);
    const assets = policy && value.multiasset()?.get(policy);
    const names = assets?.keys();
    for (let place = 0; place < (names?.len() ?? 0); place += 1) {
      const name = names?.get(place);
      if (!policy || !name) continue;
      // An asset name is raw bytes that need not be text, hence the hex. The name "USDM" adds
      // 5553444d to the policy.
      const tokenId = policy.to_hex() + Buffer.from(name.name()).toString('hex');
      tokens[tokenId] = BigInt(assets?.get(name)?.to_str() ?? 0);
    }
  }
  return tokens;
}

/**
 * The least amount of coins grows with the size of the output, so one that carries tokens needs
 * more than a plain one.
 */
function requireFitting(output: TransactionOutput): void {
  if (output.amount().to_bytes().length > LARGEST_VALUE) throw new Error('OutputTooBigUTxO');
  const minimum = min_ada_for_output(output, DataCost.new_coins_per_byte(BigNum.from_str(COINS_PER_BYTE)));
  if (output.amount().coin().compare(minimum) < 0)
    throw new Error(`BabbageOutputTooSmallUTxO (${output.amount().coin().to_str()} < ${minimum.to_str()})`);
}

const itemsOf = <T>(list: { len(): number; get(index: number): T }): T[] =>
  Array.from({ length: list.len() }, (_, index) => list.get(index));

/** The hashes of the keys that have signed. */
function readSigners(transaction: FixedTransaction): Set<string> {
  // This hash is what the keys have signed, and in hex it is also the transaction's id.
  const digest = transaction.transaction_hash().to_bytes();
  const witnesses = transaction.witness_set().vkeys();
  return new Set(
    (witnesses ? itemsOf(witnesses) : []).map(witness => {
      const key = witness.vkey().public_key();
      // One wrong signature refuses the whole transaction, even if nothing needs that key.
      if (!key.verify(digest, witness.signature())) throw new Error('InvalidWitnessesUTXOW');
      return key.hash().to_hex();
    }),
  );
}

/**
 * Adds up by token: {a: 2n} and {a: 3n, b: 1n} give {a: 5n, b: 1n}.
 */
const total = (parts: Tokens[]): Tokens => {
  const sum: Tokens = {};
  for (const [tokenId, amount] of parts.flatMap(Object.entries)) sum[tokenId] = (sum[tokenId] ?? 0n) + amount;
  return sum;
};

/** The ledger names each broken rule inside its own type of error. */
function read(signed: string, ledger: Ledger): SpendingTransaction {
  // Stays outside the try block: text that can't be parsed has not reached the ledger's rules, so
  // its error isn't wrapped.
  const transaction = FixedTransaction.from_hex(signed);
  try {
    return apply(transaction, signed, ledger);
  } catch (error) {
    throw new Error(`ApplyTxError (${messageOf(error)} :| [])`);
  }
}

/**
 * The first broken rule decides the error, so the order of the checks matters. Tokens of the new
 * outputs are stored after the last check, and a refused transaction leaves none under its id.
 */
function apply(transaction: FixedTransaction, signed: string, ledger: Ledger): SpendingTransaction {
  if (signed.length / 2 > LARGEST) throw new Error(`MaxTxSizeUTxO ${signed.length / 2}`);
  const body = transaction.body();
  const txId = transaction.transaction_hash().to_hex();
  // A transaction without a ttl counts as slot 0 and is refused. A ttl equal to the current slot
  // still passes.
  if (Number(body.ttl_bignum()?.to_str() ?? 0) < getSlot()) throw new Error('OutsideValidityIntervalUTxO');

  const spends = itemsOf(body.inputs()).map(input => ({
    txId: input.transaction_id().to_hex(),
    index: input.index(),
    sequence: 0xffffffff,
  }));
  // Has to come before the check of each input. A transaction that is sent twice gets this
  // message, while one with only some inputs spent ends in BadInputsUTxO.
  if (spends.every(spend => ledger.findSpender(spend)))
    throw new Error(
      'ConwayMempoolFailure "All inputs are spent. Transaction has probably already been included"',
    );
  const signers = readSigners(transaction);
  const spent = spends.map(({ txId: id, index }) => {
    const party = ledger.find(id)?.receivers[index];
    if (!party || ledger.findSpender({ txId: id, index })) throw new Error(`BadInputsUTxO ${id}#${index}`);
    // Tokens must be in their output before the sums below are made, because the sender may not
    // have asked for params since receiving them.
    placeFunded(ledger, party.address);
    return party;
  });
  const outputs = itemsOf(body.outputs());
  for (const output of outputs) requireFitting(output);
  for (const { address } of spent) {
    const owner = Address.from_bech32(address).payment_cred()?.to_keyhash()?.to_hex() ?? '';
    if (!signers.has(owner)) throw new Error(`MissingVKeyWitnessesUTXOW ${owner}`);
  }

  // The address of the first input is noted as the source of a new deposit. The keys for staking
  // are known only after this call, so their signatures are checked separately.
  const staking = readStaking(transaction, spent[0]?.address ?? '');
  for (const key of staking.keys) if (!signers.has(key)) throw new Error(`MissingVKeyWitnessesUTXOW ${key}`);

  const fee = BigInt(body.fee().to_str());
  // The size includes the witnesses, so a fee reckoned from the unsigned body alone is too low.
  const leastFee = BigInt((signed.length / 2) * FEE_PER_BYTE + LEAST_FEE);
  if (fee < leastFee) throw new Error(`FeeTooSmallUTxO (${fee} < ${leastFee})`);
  const receivers = outputs.map(output => ({
    address: output.address().to_bech32(),
    amount: BigInt(output.amount().coin().to_str()),
  }));
  const sumOf = (parties: { amount: bigint }[]) => parties.reduce((sum, { amount }) => sum + amount, 0n);
  const [before, after] = [
    total(spends.map(spend => held.get(keyOf(spend)) ?? {})),
    total(outputs.map(output => readTokens(output.amount()))),
  ];
  // Looks at the ids of both sides. A token that is only in the inputs or only in the outputs
  // differs from undefined, so minting and burning are refused too.
  const isSameTokens = [...Object.keys(before), ...Object.keys(after)].every(id => before[id] === after[id]);
  // The balance is negative when a deposit is taken. With 10,000,000 spent and one registration,
  // 8,000,000 remain, for example 7,830,000 for receivers and 170,000 as the fee.
  if (sumOf(spent) + staking.balance !== sumOf(receivers) + fee || !isSameTokens)
    throw new Error('ValueNotConservedUTxO');

  const [sender] = spent;
  const moves = outputs.flatMap((output, index): Move[] => {
    const tokens = readTokens(output.amount());
    // Stored for later transactions that spend this output. Tokens that return to the sender as
    // change also become a move, from the sender to itself.
    held.set(keyOf({ txId, index }), tokens);
    const to = receivers[index]?.address ?? '';
    return Object.entries(tokens).map(([tokenId, amount]) => ({
      from: sender?.address ?? '',
      to,
      amount,
      tokenId,
    }));
  });
  return { txId, spends, receivers, moves, size: signed.length / 2, fee, settle: staking.settle };
}

export const cardano: SimulatedChains = {
  ADA: {
    params({ address, asset: { decimals }, ledger }) {
      // Must run before held is read below, or tokens just given to the address would be missing
      // from its outputs.
      placeFunded(ledger, address);
      const outputs = ledger.getOutputs(address).flatMap(listAsIndexes);
      return {
        utxos: outputs.length
          ? outputs.map(output => ({
              txId: output.txId,
              output_no: output.index,
              value: toCoinUnit(output.amount, decimals),
              tokens: Object.entries(held.get(keyOf(output)) ?? {}).map(([tokenId, amount]) => {
                const token = findAsset('ADA', tokenId);
                return {
                  policyId: tokenId.slice(0, POLICY_DIGITS),
                  assetName: tokenId.slice(POLICY_DIGITS),
                  amount: String(amount),
                  decimals: token?.decimals,
                  symbol: token?.symbol,
                  tokenName: token?.name,
                };
              }),
            }))
          : null,
        minFeeA: toCoinUnit(BigInt(FEE_PER_BYTE), decimals),
        minFeeB: toCoinUnit(BigInt(LEAST_FEE), decimals),
        ttl: `0x${(getSlot() + TWO_HOURS).toString(16)}`,
      };
    },
    read,
    staking: cardanoStaking,
  },
};
