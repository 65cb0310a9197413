/*
 * Hashes a public key and writes it as a Bitcoin Cash address.
 */
import { encodeCashAddress } from 'coin-packages/bitcoin/cashAddress';
import { hash160 } from './hash160';

export const toBitcoinCashAddress = (publicKey: Uint8Array): string =>
  encodeCashAddress('bitcoincash', 0, hash160(publicKey));
