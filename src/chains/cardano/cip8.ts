/** Signed messages (CIP-8): a COSE_Sign1 structure that names the address. */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { decodeAddress } from 'coin-packages/cardano/address';
import { arrayHead, byteString, mapHead } from 'coin-packages/cardano/cbor';

/**
 * The head 0x60 plus the length holds for up to 23 bytes, and the length counts characters, so the
 * texts must be short ASCII: "address" with its 7 letters starts with 67.
 */
const cborText = (text: string) => (0x60 + text.length).toString(16) + bytesToHex(utf8ToBytes(text));
const ALGORITHM_EDDSA = '0127';
const FALSE = 'f4';

/**
 * Both results share one header and payload, so the signature must be made over exactly these
 * sigStructure bytes before toCoseSign1 joins it to them.
 */
export function createCip8SigningPayload(address: string, message: string) {
  const payload = byteString(bytesToHex(utf8ToBytes(message)));
  const header = byteString(
    mapHead(2) + ALGORITHM_EDDSA + cborText('address') + byteString(decodeAddress(address).hex),
  );
  return {
    sigStructure: hexToBytes(arrayHead(4) + cborText('Signature1') + header + byteString('') + payload),
    toCoseSign1: (signature: Uint8Array): string =>
      arrayHead(4) +
      header +
      (mapHead(1) + cborText('hashed') + FALSE) +
      payload +
      byteString(bytesToHex(signature)),
  };
}

/** The result of signing a message. */
export class SignedMessageResult {
  constructor(
    readonly publicKey: string,
    readonly signature: string,
  ) {}

  stringify(): string {
    return JSON.stringify({ publicKey: this.publicKey, signature: this.signature });
  }

  static parse(text: string): { publicKey: string; signature: string } {
    // Gives a plain object without stringify, and throws if the text isn't JSON.
    const { publicKey, signature } = JSON.parse(text);
    return { publicKey, signature };
  }
}
