import { commands } from 'maker-data/commands.table';
import { requireSuccess } from '../apdu/run';
import { SignCurve } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';
import { type CanonicalSignature, formatSignature, SignatureType } from '../tx/signatureForms';
import { numberToHex, removeHex0x } from '../utils/hex';

export interface RawSignature {
  /** As the card returned it, in hex. */
  signature: string;
}

/** The result for each curve. */
export interface CurveSignatures {
  [SignCurve.SECP256K1]: RawSignature & CanonicalSignature;
  [SignCurve.SCHNORR]: RawSignature;
  [SignCurve.ED25519]: RawSignature;
  [SignCurve.BIP32ED25519]: RawSignature;
}

export interface SignDataRequest<C extends SignCurve> {
  transport: Transport;
  appId: string;
  appPrivateKey: AppPrivateKey;
  /** The key's path, from `getPath` or `getFullPath`. */
  path: string;
  curve: C;
  /** A digest of 32 bytes for secp256k1, the message itself for Ed25519. */
  data: string;
}

const raw = (signature: string): RawSignature => ({ signature });

const read: { [C in SignCurve]: (signature: string) => CurveSignatures[C] } = {
  [SignCurve.SECP256K1]: signature => ({
    signature,
    ...formatSignature(signature, SignatureType.Canonical),
  }),
  [SignCurve.SCHNORR]: raw,
  [SignCurve.ED25519]: raw,
  [SignCurve.BIP32ED25519]: raw,
};

/** Signs data with a Ro card that has signing-only firmware. */
export async function signData<C extends SignCurve>({
  transport,
  appId,
  appPrivateKey,
  path,
  curve,
  data,
}: SignDataRequest<C>): Promise<CurveSignatures[C]> {
  const signature = await requireSuccess(transport, commands.SIGN_DATA, {
    data: numberToHex(path.length / 2) + path + removeHex0x(data),
    P1: curve,
    signer: { appId, appPrivateKey },
  });
  return read[curve](signature);
}
