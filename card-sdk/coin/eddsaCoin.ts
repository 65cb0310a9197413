import { PathType } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';
import { getPath } from '../utils/path';
import { getPublicKeyByPath } from './publicKey';

/** The base of every coin whose keys are Ed25519 keys. */
export class EDDSACoin {
  /** @param coinType the coin's index with the hardened bit, as 8 hex digits */
  constructor(readonly coinType: string) {}

  /** The account's public key: 32 bytes, read from the card. Also works when it is passed on as a plain function. */
  getPublicKey = async (
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    isSLIP0010 = true,
  ): Promise<string> => {
    const pathType = isSLIP0010 ? PathType.SLIP0010 : PathType.BIP32EDDSA;
    const path = await getPath(this.coinType, 0, 3, pathType);
    return getPublicKeyByPath(transport, appId, appPrivateKey, path);
  };
}
