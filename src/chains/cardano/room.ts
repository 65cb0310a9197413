/** What fits into one transaction: the library would weigh all of it anew for each input. */
import { VALUE_BYTES } from 'coin-packages/cardano/arguments';
import { byteString, uint } from 'coin-packages/cardano/cbor';
import { type AdaTokenAmount, type AdaUtxo, MOST_INPUTS_ON_CARD, parseAdaToLovelace } from './adaRawData';

export interface Room {
  inputs: number;
  /** For the coins and tokens that come back: they go into one output. In bytes. */
  change: number;
}

/** The maximum size of one output's value, in bytes. */
export const MAINNET_MAX_VALUE_SIZE = 5000;

export const ROOM: Room = { inputs: Number.POSITIVE_INFINITY, change: MAINNET_MAX_VALUE_SIZE };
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
const COINS = 13;

const sizeOf = (hex: string) => hex.length / 2;

/** The parts of a token's entry, which tokens of one kind or policy share. */
const partsOf = ({ policyId, assetName, amount }: AdaTokenAmount): [key: string, size: number][] => [
  [policyId, sizeOf(byteString(policyId)) + 1],
  [`${policyId}.${assetName}`, sizeOf(byteString(assetName) + uint(amount))],
];

const sum = (sizes: Iterable<number>) => [...sizes].reduce((all, size) => all + size, 0);

const findParts = ({ tokens = [] }: AdaUtxo) => new Map(tokens.flatMap(partsOf));

/** What an output brings for each byte, without what has to come back with its tokens. */
const yieldOf = (utxo: AdaUtxo): number => {
  const tokens = sum(findParts(utxo).values());
  const lovelace = Number(parseAdaToLovelace(utxo.value)) - tokens * MAINNET_UTXO_COST_PER_BYTE;
  return lovelace / (INPUT + tokens);
};

/** What "Max" spends: what brings most for the room that it takes. */
export function takeMost(utxos: readonly AdaUtxo[], room: Room): AdaUtxo[] {
  const best = utxos.map(utxo => ({ utxo, yields: yieldOf(utxo), first: !!utxo.isDisputed }));
  best.sort((a, b) => Number(b.first) - Number(a.first) || b.yields - a.yields);
  const { add } = openRoom(room);
  return best.map(({ utxo }) => utxo).filter(add);
}

export function openRoom(room: Room) {
  const held = new Set<string>();
  let [inputs, tokens, size] = [0, 0, FRAME];
  return {
    /** Whether an output still fits beside those before. */
    add(utxo: AdaUtxo): boolean {
      const added = [...findParts(utxo)].filter(([key]) => !held.has(key));
      const more = sum(added.map(([, part]) => part));
      const all = size + INPUT + sizeOf(uint(utxo.output_no)) + more;
      if (inputs >= room.inputs || COINS + tokens + more > room.change || all > MAINNET_MAX_TX_SIZE)
        return false;
      for (const [key] of added) held.add(key);
      [inputs, tokens, size] = [inputs + 1, tokens + more, all];
      return true;
    },
    /** The lovelace that have to come back with the tokens, or a little less. */
    getKept: () => tokens * MAINNET_UTXO_COST_PER_BYTE,
  };
}
