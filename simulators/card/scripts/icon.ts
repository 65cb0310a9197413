/*
 * Signs a payment of ICX from the text that describes it. The text is parsed only to refuse other
 * calls and to fill the screen; the hash covers the bytes exactly as they came.
 */
import { sha3_256 } from '@noble/hashes/sha3.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatEther } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import type { Programs } from './programs';

export const programs: Programs = {
  /** Path, and the text that ICON's nodes hash: names and values, a point between them. */
  TRANSFER: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      const [method, ...parts] = new TextDecoder().decode(data).split('.');
      // Even positions are names, and the part after each is its value: "to.hx12.value.0x5" gives
      // to = hx12 and value = 0x5.
      const fields = new Map(
        parts.flatMap((name, at) => (at % 2 ? [] : [[name, parts[at + 1]]])) as [string, string][],
      );
      const [to, value] = [fields.get('to'), fields.get('value')];
      if (method !== 'icx_sendTransaction' || !to || !value || fields.has('data'))
        throw new Error('This is no transfer of ICX');
      const screen = [`${formatEther(BigInt(value))} ICX`, `to ${to}`];
      return { path, curve: SignCurve.SECP256K1, data: sha3_256(data), screen };
    },
  },
};
