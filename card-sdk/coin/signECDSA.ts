import { ECDSA } from 'maker-data/ecdsaScript.table';
import type { PathType } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { CardType, type Transport } from '../transport/transport';
import { getSingleSignatureFromQuendalionV2 } from '../tx/flow';
import { executeScript, sendScript } from '../tx/script';
import { type SignatureForms, SignatureType } from '../tx/signatureForms';
import { numberToHex, removeHex0x } from '../utils/hex';
import { getPath } from '../utils/path';

export interface SignECDSARequest<T extends SignatureType = SignatureType> {
  transport: Transport;
  addressIndex: number;
  /** The first level of the path; 44 by default. */
  purpose?: number | undefined;
  /** The number of levels; 5 by default. */
  depth?: number | undefined;
  pathType?: PathType | undefined;
  /** The hash to sign, in hex. */
  txHash: string;
  appId: string;
  appPrivateKey: AppPrivateKey;
  /** Canonical by default. */
  signatureType?: T | undefined;
  /** Called when the card has signed. */
  confirmCB?: (() => void) | undefined;
  authorizedCB?: (() => void) | undefined;
}

/** Signs any hash with a secp256k1 key of a Ro card. One script serves all coins. */
export async function signECDSA<T extends SignatureType = SignatureType.Canonical>(
  coinType: string,
  request: SignECDSARequest<T>,
): Promise<SignatureForms[T]> {
  const { transport, addressIndex, purpose, depth, pathType, txHash, appId, appPrivateKey } = request;
  if (transport.cardType !== CardType.Ro) {
    throw new Error(`signECDSA >>> not support card type: ${transport.cardType}`);
  }
  const path = await getPath(coinType, addressIndex, depth, pathType, purpose);
  const argument = numberToHex(path.length / 2) + path + removeHex0x(txHash);
  return getSingleSignatureFromQuendalionV2(
    transport,
    [() => sendScript(transport, ECDSA.script + ECDSA.signature)],
    () => executeScript(transport, appId, appPrivateKey, argument),
    // Without a signature type in the request, T is its default, `Canonical`.
    request.signatureType ?? (SignatureType.Canonical as T),
    request.confirmCB,
    request.authorizedCB,
  );
}
