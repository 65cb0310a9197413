import type { UnspentOutput } from '@/chains/bitcoin/unspent';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';

/** A request with adjustable size to test signing. It is never sent to the network. */
export interface SigningTestCase {
  key: string;
  title: string;
  coinType: CoinType;
  paramLabel: string;
  defaultParam: number;
  buildRawData: (address: AddressEntity, parameter: number) => Promise<RawData>;
}

/** The made-up transaction ID of the n-th output, starting at 1. */
export const buildFakeTxId = (n: number): string => n.toString(16).padStart(64, '0');

/** `value` is in the smallest unit. */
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

/** ASCII, so that each character is one byte. Can't be mistaken for hexadecimal. */
export const buildRepeatedText = (length: number): string =>
  'signing '.repeat(length / 8 + 1).slice(0, length);
