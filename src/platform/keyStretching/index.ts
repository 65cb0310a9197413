import { makePbkdf2, type NativeKeyStretching } from './pbkdf2';

/** Not imported from Expo's package, because tools in Node.js can't load that. */
export const { pbkdf2Sha512, pbkdf2Sha512Sync } = makePbkdf2(
  () => globalThis.expo?.modules?.KeyStretching as unknown as NativeKeyStretching | undefined,
);
