import type { UnspentOutput } from '@/chains/bitcoin/unspent';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';

/** A request of any size that one chain's keys can be tried with. It is signed, and no network ever sees it. */
export interface SigningTestCase {
  key: string;
  title: string;
  coinType: CoinType;
  paramLabel: string;
  defaultParam: number;
  buildRawData: (address: AddressEntity, parameter: number) => Promise<RawData>;
}

/** The transaction that never was, of the n-th output, from 1. */
export const buildFakeTxId = (n: number): string => n.toString(16).padStart(64, '0');

/** In the smallest unit. */
export const buildFakeUtxos = (
  count: number,
  { address }: AddressEntity,
  scriptHex: string,
  value: string,
): UnspentOutput[] =>
  Array.from({ length: count }, (_, index) => ({
    address,
    txId: buildFakeTxId(index + 1),
    output_no: '0',
    value,
    script_hex: scriptHex,
  }));

/** As many bytes as characters. No part of it could be read as hexadecimal. */
export const buildRepeatedText = (length: number): string =>
  'signing '.repeat(length / 8 + 1).slice(0, length);
