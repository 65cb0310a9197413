import { messageToHex } from 'coin-packages/ethereum/message';
import { toUtf8String } from 'ethers';

/** A message as readable text. Hex that isn't valid UTF-8 is returned unchanged. */
export function decodeHexToUtf8(message = ''): string {
  try {
    return toUtf8String(`0x${messageToHex(message)}`);
  } catch (error) {
    console.log('SignMessageRawDataMapper.decodeHexToUtf8 error=', error);
    return message;
  }
}
