import { handleHex } from 'card-sdk/utils/hex';
import { MessagePrefix } from 'ethers/constants';
import { concat, hexlify, toUtf8Bytes } from 'ethers/utils';

/** A message in hexadecimal stands for the bytes that it names, any other for its text; in hex, without "0x". */
export const messageToHex = (message: string): string =>
  handleHex(/^0x[\da-f]*$/i.test(message) ? message : hexlify(toUtf8Bytes(message)));

/** What is hashed and signed of a personal message (EIP-191), in hex. */
export function getEIP712MessageRawHex(message: string): string {
  const bytes = `0x${messageToHex(message)}`;
  const length = String((bytes.length - 2) / 2);
  return concat([toUtf8Bytes(MessagePrefix + length), bytes]);
}
