import { getBytes, isBytesLike, toUtf8Bytes, toUtf8String } from 'ethers';

/** The bytes that are signed of a message: those that "0x" and whole bytes in hexadecimal name, else the text itself. */
export const toMessageBytes = (message: string): Uint8Array =>
  isBytesLike(message) ? getBytes(message) : toUtf8Bytes(message);

/** What a person reads of a message: exactly what is signed, as text. Bytes that are no text stay as they are. */
export function decodeHexToUtf8(message = ''): string {
  if (!isBytesLike(message)) return message;
  try {
    return toUtf8String(message);
  } catch (error) {
    console.log('SignMessageRawDataMapper.decodeHexToUtf8 error=', error);
    return message;
  }
}
