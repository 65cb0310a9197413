import { bytesToHex } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { HDKey } from '@/utils/curves/hdKey';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESDec } from '../crypto/encryption';
import { getCommandSignature } from '../setting/commandSignature';
import type { Transport } from '../transport/transport';
import { hexToBytes } from '../utils/hex';
import { authGetExtendedKey, getAccountExtendedKey } from '../wallet/extendedKey';

/**
 * The public key of a path: compressed key (33 bytes) and chain code (32) for secp256k1, only the key (32) for Ed25519.
 * If the card rejected the authorisation, it also rejects the read, so only that is checked.
 */
export async function getPublicKeyByPath(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  path: string,
  authFirst = true,
): Promise<string> {
  if (authFirst) {
    const signature = await getCommandSignature(transport, appId, appPrivateKey, commands.AUTH_EXT_KEY);
    await authGetExtendedKey(transport, signature);
  }
  const key = ECIESDec(appPrivateKey, await getAccountExtendedKey(transport, path));
  if (!key) throw new Error('Decryption Failed');
  return key;
}

export interface DerivedKeys {
  publicKey: string;
  parentPublicKey: string;
  parentChainCode: string;
}

function keysOf({ publicKey, chainCode }: HDKey) {
  if (!publicKey || !chainCode) throw new Error('A node without public key or chain code');
  return { publicKey: bytesToHex(publicKey), chainCode: bytesToHex(chainCode) };
}

/** Derives public keys below an account (BIP-32) without the card. */
export function derivePubKey(
  accountPublicKey: string,
  chainCode: string,
  changeIndex = 0,
  addressIndex = 0,
): DerivedKeys {
  const account = new HDKey({ publicKey: hexToBytes(accountPublicKey), chainCode: hexToBytes(chainCode) });
  const change = account.deriveChild(changeIndex);
  const parent = keysOf(change);
  return {
    publicKey: keysOf(change.deriveChild(addressIndex)).publicKey,
    parentPublicKey: parent.publicKey,
    parentChainCode: parent.chainCode,
  };
}
