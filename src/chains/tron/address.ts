import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { toEvmAddress } from '../ethereum/address';

const MAIN_NETWORK = Uint8Array.of(0x41);

/** Ethereum's address in another text. */
export const toTronAddress = (publicKey: Uint8Array): string =>
  createBase58check(sha256).encode(
    concatBytes(MAIN_NETWORK, hexToBytes(toEvmAddress(publicKey).slice(2).toLowerCase())),
  );
