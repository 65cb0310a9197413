/*
 * Gives a function that turns an address of the BITCOIN chain into its output script, written as
 * hex.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { BITCOIN } from 'coin-packages/bitcoin/chains';
import type { ToScript } from './bumpFee';

/** Loads the Bitcoin library first. */
export async function scriptOfAddress(): Promise<ToScript> {
  const { bitcoin } = await import('coin-packages/utxo/library');
  return address => bytesToHex(bitcoin.addressToOutScript(BITCOIN, address).outScript);
}
