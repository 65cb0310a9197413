/** What fits into one transaction: the library would weigh all of it anew for each input. */
import { VALUE_BYTES } from 'coin-packages/cardano/arguments';
import { byteString, uint } from 'coin-packages/cardano/cbor';
import { type AdaUtxo, MOST_INPUTS_ON_CARD, parseAdaToLovelace } from './adaRawData';

export interface Room {
  inputs: number;
  /** For the coins and tokens that come back: they go into one output. In bytes. */
  change: number;
}

/** The maximum size of one output's value, in bytes. */
export const MAINNET_MAX_VALUE_SIZE = 5000;

/** The library stays below the maximum. */
export const ROOM: Room = { inputs: Number.POSITIVE_INFINITY, change: MAINNET_MAX_VALUE_SIZE - 1 };
export const ROOM_ON_CARD: Room = { inputs: MOST_INPUTS_ON_CARD, change: VALUE_BYTES };

/** What an output has to hold for each of its bytes, in lovelace. */
export const MAINNET_UTXO_COST_PER_BYTE = 4310;
/** Nodes take no larger transaction, in bytes. */
export const MAINNET_MAX_TX_SIZE = 16_384;
/** Everything but the inputs and the tokens that come back. */
const FRAME = 400;
/** An input's transaction ID, with its heads. */
const INPUT = 35;
/** The coins beside the tokens, with their heads. */
const COINS = 10;

const sizeOf = (hex: string) => hex.length / 2;

/** Of a number. Those above 64 bits don't fit anywhere. */
const digitsOf = (value: bigint) => (value < 2n ** 64n ? sizeOf(uint(value)) : Number.POSITIVE_INFINITY);

/** What an output brings for each byte, without what has to come back with its tokens. */
function yieldOf(utxo: AdaUtxo): number {
  const alone = openRoom(ROOM);
  alone.add(utxo);
  const kept = alone.getKept();
  return (Number(parseAdaToLovelace(utxo.value)) - kept) / (INPUT + kept / MAINNET_UTXO_COST_PER_BYTE);
}

/** What "Max" spends: what brings most for the room that it takes. */
export function takeMost(utxos: readonly AdaUtxo[], room: Room): AdaUtxo[] {
  const best = utxos.map(utxo => ({ utxo, yields: yieldOf(utxo), first: !!utxo.isDisputed }));
  best.sort((a, b) => Number(b.first) - Number(a.first) || b.yields - a.yields);
  const { add } = openRoom(room);
  return best.map(({ utxo }) => utxo).filter(add);
}

export function openRoom(room: Room) {
  /** The numbers in what comes back: of policies, of each one's tokens, and of each token's units. */
  const held = new Map<string, bigint>();
  let [inputs, tokens, size] = [0, 0, FRAME];
  return {
    /** Whether an output still fits beside those before. */
    add(utxo: AdaUtxo): boolean {
      const changed = new Map<string, bigint>();
      let more = 0;
      /** Whether there was none before. Its name then comes in front of it. */
      const count = (key: string, name = '', units = 1n): boolean => {
        const before = changed.get(key) ?? held.get(key);
        const all = (before ?? 0n) + units;
        changed.set(key, all);
        more += digitsOf(all) - (before === undefined ? -sizeOf(name) : digitsOf(before));
        return before === undefined;
      };
      for (const { policyId, assetName, amount } of utxo.tokens ?? [])
        if (count(`${policyId}.${assetName}`, byteString(assetName), BigInt(amount)))
          if (count(policyId, byteString(policyId))) count('');
      const all = size + INPUT + sizeOf(uint(utxo.output_no)) + more;
      const fits = COINS + tokens + more <= room.change && all <= MAINNET_MAX_TX_SIZE;
      if (inputs >= room.inputs || !fits) return false;
      for (const [key, value] of changed) held.set(key, value);
      [inputs, tokens, size] = [inputs + 1, tokens + more, all];
      return true;
    },
    /** The lovelace that have to come back with the tokens, or a little less. */
    getKept: () => tokens * MAINNET_UTXO_COST_PER_BYTE,
  };
}
