/** Requests and responses of Sign In With Solana. */
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { createSignInMessageText, type SignInInput } from 'coin-packages/solana/signIn';

/** Uses the first request, and always the signer's own address. */
export function decodeSignInInput(address: string, data: string): SignInInput {
  if (!data) throw new Error('decodeSignInFields >>> invalid data');
  const [input] = JSON.parse(data) as SignInInput[];
  if (!input) throw new Error('decodeSignInFields >>> empty sign in input');
  return { ...input, address };
}

export function decodeSignInRequest(address: string, data: string): SignInInput & { signedMessage: string } {
  const input = decodeSignInInput(address, data);
  return { ...input, signedMessage: createSignInMessageText(input) };
}

export function encodeSignInResult(address: string, signature: string, data: string) {
  if (!data) throw new Error('encodeSignInResult >>> invalid data');
  const { signedMessage } = decodeSignInRequest(address, data);
  return { address, signature: hexToBytes(signature), signedMessage: utf8ToBytes(signedMessage) };
}

/** For callers that pass a signature to a web app as bytes. */
export const encodeSignMessageResult = (publicKey: string, signature: string) => ({
  publicKey,
  signature: hexToBytes(signature),
});
