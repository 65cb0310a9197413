import { handleHex } from 'card-sdk/utils/hex';
import { MessagePrefix } from 'ethers/constants';
import { concat, hexlify, toUtf8Bytes } from 'ethers/utils';

/** Converts a message to hex without "0x". Hex digits after "0x" are bytes. Anything else is text, also after "0X". */
export const messageToHex = (message: string): string =>
  handleHex(/^0x[\da-fA-F]*$/.test(message) ? message : hexlify(toUtf8Bytes(message)));

/** The data that are hashed and signed for a personal message (EIP-191), in hex. */
export function getEIP712MessageRawHex(message: string): string {
  const bytes = `0x${messageToHex(message)}`;
  const length = String((bytes.length - 2) / 2);
  return concat([toUtf8Bytes(MessagePrefix + length), bytes]);
}
