/*
 * Encrypts each secret as a small JSON object under a passphrase made from the constructor's code.
 * The password uses the code alone and the phrase adds a suffix, so neither text opens as the
 * other.
 */
import { Encryptor } from './encryptor';

const encryptor = new Encryptor();

/** Encrypts the software wallet's two secrets before they are stored in the keychain. */
export class SecureKeychain {
  readonly #code: string;
  isAuthenticating = false;
  isSeedExporting = false;

  constructor(code: string) {
    this.#code = code;
  }

  encryptPassword(password: string): string {
    return encryptor.encrypt(this.#code, { password });
  }

  decryptPassword(text: string): { password: string } {
    return encryptor.decrypt(this.#code, text);
  }

  encryptMnemonic(keySuffix: string, mnemonic: string): string {
    return encryptor.encrypt(`${this.#code}:${keySuffix}`, { mnemonic });
  }

  /**
   * The suffix has to be the one used for encrypting, or this throws.
   */
  decryptMnemonic(keySuffix: string, text: string): { mnemonic: string } {
    return encryptor.decrypt(`${this.#code}:${keySuffix}`, text);
  }
}
