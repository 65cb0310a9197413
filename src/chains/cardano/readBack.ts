/*
 * Decodes a signed transaction and sets its inputs, outputs and further fields beside what the
 * confirmed plan leads to expect. Both sides become the same kind of text, so the caller can
 * compare them in pairs; a difference throws nothing here. The fee is returned in ADA as the
 * transaction states it.
 */
import { decodeAddress } from 'coin-packages/cardano/address';
import { type Item, readItem } from 'coin-packages/cardano/cbor';
import { genValue } from 'coin-packages/cardano/transaction';
import type { ReadBack } from '../wallet/readBack';
import { AdaDataType, type AdaRawData, parseAdaToLovelace, parseLovelaceToAda } from './adaRawData';
import { computeChangeAssets, resolveSentToken } from './changeAssets';

/** The fields of a transaction's body. */
const Key = { inputs: 0n, outputs: 1n, fee: 2n, ttl: 3n };

/**
 * JSON knows neither bigint nor Map. Maps become lists of entries, so their order counts in the
 * comparison.
 */
const describe = (item: Item | undefined): string =>
  JSON.stringify(item, (_, value) =>
    typeof value === 'bigint' ? String(value) : value instanceof Map ? [...value] : value,
  );

const outputOf = (address: string, value: string): Item =>
  new Map<Item, Item>([
    [0n, decodeAddress(address).hex],
    [1n, readItem(value)],
  ]);

/** The recipient and the change, from the confirmed plan. */
function expectOutputs(rawData: AdaRawData): Item[] {
  const { dataType, fromAddress, toAddress, amount, fee } = rawData;
  const sent = resolveSentToken(rawData, 'readBack');
  const assets = computeChangeAssets(fee?.selectedUtxos ?? [], sent);
  const coins = parseAdaToLovelace(sent ? (fee?.minAda ?? '0') : amount);
  const change = fee?.changeLovelace ?? '0';
  // Recipient first, then change, as the transaction is built.
  return [
    ...(dataType === AdaDataType.transfer ? [outputOf(toAddress, genValue(coins, sent && [sent]))] : []),
    ...(assets.length || change !== '0' ? [outputOf(fromAddress, genValue(change, assets))] : []),
  ];
}

export function readBack(rawData: AdaRawData, signed: string): ReadBack {
  const [body] = readItem(signed) as [Map<Item, Item>];
  const known = Object.values(Key);
  // Counts the fields beyond the four known ones: a transfer may have none, and any other type
  // must have exactly one.
  const more = [...body.keys()].filter(key => !known.includes(key as bigint));
  const inputs = rawData.fee?.selectedUtxos?.map(({ txId, output_no }) => [
    txId.toLowerCase(),
    BigInt(output_no),
  ]);
  return {
    fee: parseLovelaceToAda(String(body.get(Key.fee))),
    said: {
      inputs: [describe(body.get(Key.inputs)), describe(inputs)],
      outputs: [describe(body.get(Key.outputs)), describe(expectOutputs(rawData))],
      // Certificates, or a withdrawal to the sender.
      more: [more.length, rawData.dataType === AdaDataType.transfer ? 0 : 1],
    },
  };
}
