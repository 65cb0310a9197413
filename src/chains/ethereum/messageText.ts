import { messageToHex } from 'coin-packages/ethereum/message';
import { toUtf8String } from 'ethers';
import { isReadableText } from '@/utils/readableText';

/** A message as readable text. Hex that isn't valid UTF-8 is returned unchanged. */
export function decodeHexToUtf8(message = ''): string {
  try {
    return toUtf8String(`0x${messageToHex(message)}`);
  } catch (error) {
    console.log('SignMessageRawDataMapper.decodeHexToUtf8 error=', error);
    return message;
  }
}

/** 32 bytes, or their digits as a text. Some networks and shared accounts take the signature for a transaction's. */
export function isHashMessage(message?: string): boolean {
  const text = decodeHexToUtf8(message);
  const isUnread = messageToHex(message ?? '').length === 64 && !isReadableText(text);
  return isUnread || /^(0x)?[\da-f]{64}$/i.test(text);
}
