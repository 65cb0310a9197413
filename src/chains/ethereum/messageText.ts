import { messageToHex } from 'coin-packages/ethereum/message';
import { toUtf8String } from 'ethers';

/** What a person reads of a message: exactly what is signed, as text. Bytes that are no text stay as they are. */
export function decodeHexToUtf8(message = ''): string {
  try {
    return toUtf8String(`0x${messageToHex(message)}`);
  } catch (error) {
    console.log('SignMessageRawDataMapper.decodeHexToUtf8 error=', error);
    return message;
  }
}
