import { decodeCashAddress, encodeCashAddress } from 'coin-packages/bitcoin/cashAddress';
import { CoinType } from '@/coins/coinType.table';
import { toXOnly } from '@/coins/dust';
import type { Chains } from '../wallet/chain';

/** What follows the version byte: a Schnorr key, an ECDSA key, or the hash of a script. */
const LENGTHS: Readonly<Record<number, number>> = { 0: 32, 1: 33, 8: 32 };

function isKaspaAddress(address: string): boolean {
  const bytes = decodeCashAddress(address, 'kaspa');
  return !!bytes && LENGTHS[bytes[0] ?? -1] === bytes.length - 1;
}

export const kaspa: Chains = {
  [CoinType.KAS]: {
    isAddress: isKaspaAddress,
    /** An address that is paid by a Schnorr key, which it holds whole. */
    account: {
      path: "m/44'/111111'/0'",
      toAddress: publicKey => encodeCashAddress('kaspa', 0, toXOnly(publicKey)),
    },
  },
};
