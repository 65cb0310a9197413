declare const secret: unique symbol;

/**
 * The application's private key in hex. It signs every privileged command of a card, and stands beside the public app
 * ID in most of them: a type of its own finds every place where the two are swapped.
 */
export type AppPrivateKey = string & { readonly [secret]: true };

/** For a key that was just read from the keychain, or created. */
export const toAppPrivateKey = (hex: string): AppPrivateKey => hex as AppPrivateKey;
