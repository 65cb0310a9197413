/**
 * The partner publishes how its Bitcoin addresses follow from its notaries' public key and from who gets the LBTC. So
 * nobody who answers in its name can have the Bitcoin sent elsewhere.
 */
import { BITCOIN } from 'coin-packages/bitcoin/chains';
import {
  type BytesLike,
  concat,
  getBytes,
  ripemd160,
  SigningKey,
  sha256,
  toBeHex,
  toUtf8Bytes,
} from 'ethers';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { LBTC_CHAIN_ID } from './lbtcContract';
import type { DepositAddress } from './records';

/** If the partner changes it, nobody can stake until an update brings the new one. */
const NOTARIES_KEY = '0x033dcf7a68429b23a0396ca61c1ab243ccbbcc629ff04c59394458d6db5dd2bb15';

/** A tagged hash, as in BIP 340. */
function hash(tag: string, ...data: BytesLike[]): string {
  const tagHash = sha256(toUtf8Bytes(tag));
  return sha256(concat([tagHash, tagHash, ...data]));
}

async function deriveAddress(evmAddress: string, made: DepositAddress['deposit_metadata']): Promise<string> {
  const { aux_version = 0, nonce = 0, referral = '' } = made;
  const purpose = hash(
    'LombardDepositAux',
    toBeHex(aux_version, 1),
    toBeHex(nonce, 4),
    toUtf8Bytes(referral),
  );
  const lbtc = getTokenAddress(CoinType.ETH_LBTC);
  const tweak = hash('LombardDepositAddr', purpose, '0x00', toBeHex(LBTC_CHAIN_ID, 32), lbtc, evmAddress);
  const offset = SigningKey.computePublicKey(hash('SegwitTweak', NOTARIES_KEY, tweak));
  const key = SigningKey.addPoints(NOTARIES_KEY, offset, true);
  const { bitcoin } = await import('coin-packages/utxo/library');
  return bitcoin.outScriptToAddress(BITCOIN, getBytes(concat(['0x0014', ripemd160(sha256(key))])));
}

/** Throws if Bitcoin sent there wouldn't become LBTC of this Ethereum address. */
export async function requireDerived(evmAddress: string, told: DepositAddress): Promise<string> {
  const derived = await deriveAddress(evmAddress, told.deposit_metadata);
  if (told.btc_address !== derived)
    throw new Error(`The partner named ${told.btc_address} as the deposit address, and not ${derived}`);
  return derived;
}
