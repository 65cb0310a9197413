import { makePbkdf2, type NativeKeyStretching } from './pbkdf2';

/** Not through Expo's package: tools that run in Node.js load this file, too, and can't load that one. */
export const { pbkdf2Sha512, pbkdf2Sha512Sync } = makePbkdf2(
  () => globalThis.expo?.modules?.KeyStretching as unknown as NativeKeyStretching | undefined,
);
