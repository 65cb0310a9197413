/**
 * JSON Web Tokens (RFC 7519) in compact form, signed with HMAC-SHA256 ("HS256" of RFC 7518). Written here because the
 * update needs its token synchronously, and the common packages sign asynchronously.
 */

import { equalBytes } from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { base64urlnopad, utf8 } from '@scure/base';

const encode = (record: object) => base64urlnopad.encode(utf8.decode(JSON.stringify(record)));

const signatureOf = (signed: string, secret: string) =>
  hmac(sha256, utf8.decode(secret), utf8.decode(signed));

/** A token with these claims, in their order. */
export function jwt(claims: object, secret: string): string {
  const signed = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${signed}.${base64urlnopad.encode(signatureOf(signed, secret))}`;
}

/** The claims of a token. With a key, only of one that it has signed. */
export function readJwt(token: unknown, verificationKey?: string): Record<string, unknown> {
  const [header, payload, signature, ...rest] = typeof token === 'string' ? token.split('.') : [];
  if (!header || !payload || signature === undefined || rest.length) throw new Error('Not a JSON Web Token');
  if (verificationKey) {
    const expected = signatureOf(`${header}.${payload}`, verificationKey);
    if (!equalBytes(base64urlnopad.decode(signature), expected)) {
      throw new Error('The signature of the JSON Web Token is wrong');
    }
  }
  const claims: unknown = JSON.parse(utf8.encode(base64urlnopad.decode(payload)));
  if (typeof claims !== 'object' || claims === null) throw new Error('The JSON Web Token has no claims');
  return claims as Record<string, unknown>;
}
