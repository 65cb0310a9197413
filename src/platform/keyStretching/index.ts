import { requireOptionalNativeModule } from 'expo';
import { makePbkdf2, type NativeKeyStretching } from './pbkdf2';

export const { pbkdf2Sha512, pbkdf2Sha512Sync } = makePbkdf2(
  requireOptionalNativeModule<NativeKeyStretching>('KeyStretching') ?? undefined,
);
