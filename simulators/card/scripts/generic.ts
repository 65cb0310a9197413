import { bytesToHex } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { splitAtPath } from '../keys/path';
import type { Programs } from './programs';

export const programs: Programs = {
  /** The argument is a path and the digest to sign. */
  ECDSA: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      return { path, curve: SignCurve.SECP256K1, data, screen: ['Sign hash', bytesToHex(data)] };
    },
  },
};
