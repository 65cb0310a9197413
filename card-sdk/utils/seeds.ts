import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { mnemonicToEntropy } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { pbkdf2Sha512Sync } from '@/platform/keyStretching';
import { mnemonicToSeed } from '@/platform/keyStretching/seed';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { getSEVersion } from '../info';
import { CardType, type Transport } from '../transport/transport';
import { setSeed } from '../wallet/seed';

/** The first Uvo version that keeps a Cardano master key beside the seed. */
const CARDANO_SE_VERSION = 317;

/** The wallet seed of a recovery phrase (BIP-39): 64 bytes. */
export const createWalletSeedByMnemonic = (mnemonic: string): Promise<Uint8Array> => mnemonicToSeed(mnemonic);

/** The phrase's entropy. The library's errors quote the word that they stumble over; this one has a fixed text. */
function entropyOf(mnemonic: string): Uint8Array {
  try {
    return mnemonicToEntropy(mnemonic, wordlist);
  } catch {
    throw new Error('Not a recovery phrase');
  }
}

/**
 * The Cardano master key of a recovery phrase: 64 bytes of extended private key, 32 of chain code. "Icarus" of
 * CIP-3: stretched from the entropy, then three bits cleared and one set, so that BIP32-Ed25519 can derive from it.
 */
export function createAdaMasterKeyByMnemonic(mnemonic: string): Uint8Array {
  const key = pbkdf2Sha512Sync(new Uint8Array(), entropyOf(mnemonic), 4096, 96);
  key[0] = (key[0] ?? 0) & 0b1111_1000;
  key[31] = ((key[31] ?? 0) & 0b0001_1111) | 0b0100_0000;
  return key;
}

/** What a card is given of a recovery phrase: the wallet seed, then the Cardano master key. */
export async function createSeedsHexByMnemonic(mnemonic: string): Promise<string> {
  const seed = await createWalletSeedByMnemonic(mnemonic);
  return bytesToHex(concatBytes(seed, createAdaMasterKeyByMnemonic(mnemonic)));
}

/** Makes the seed of a recovery phrase and gives it to the card, as much of it as the card can take. */
export async function createWalletByMnemonic(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  mnemonic: string,
  SEPublicKey: string,
): Promise<void> {
  let seeds = await createWalletSeedByMnemonic(mnemonic);
  const version = await getSEVersion(transport);
  if (transport.cardType === CardType.Ro || version >= CARDANO_SE_VERSION) {
    seeds = concatBytes(seeds, createAdaMasterKeyByMnemonic(mnemonic));
  }
  await setSeed(transport, appId, appPrivateKey, bytesToHex(seeds), SEPublicKey);
}
