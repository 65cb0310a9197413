/*
 * Without a finder for native code, both functions compute in JavaScript.
 */
import { makePbkdf2 } from './pbkdf2';

export const { pbkdf2Sha512, pbkdf2Sha512Sync } = makePbkdf2();
