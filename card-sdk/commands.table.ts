/**
 * What all commands of a Uvo or Ro card have in common: their head, their status words, and the codes in their data. The
 * commands themselves are supplied by the maker of the cards.
 */

/** The head of a command, each field one byte as two hex digits. */
export interface CommandEntry {
  CLA: string;
  INS: string;
  P1: string;
  P2: string;
}

/** What a card means by its status words. */
export const statusWords: Readonly<Record<string, string>> = {
  '9000': 'success',
  '60ff': 'the card lacks data of this coin',
  '6700': 'wrong length',
  '6881': 'the card holds a wallet already',
  '6914': 'the card refuses new pairings',
  '6916': 'the new password is the current one',
  '6917': 'the backup area holds data that waits to be restored',
  '6982': 'wrong password, or an app that is not paired',
  '6984': 'the sum over the words is wrong',
  '6985': 'conditions of use not satisfied',
  '6a80': 'wrong data, or an app that is paired already',
  '6a82': 'no such applet',
  '6a84': 'the list of paired apps is full',
  '6a88': 'nothing there to delete',
  '6b00': 'wrong P1 or P2',
  '6d00': 'unknown command',
  '6f00': 'the card failed',
  '7002': 'waiting for the button',
  '7003': 'the button was pressed',
  '7004': 'not a word of a recovery phrase',
  '7030': 'not a recovery phrase',
  '7f00': 'refused on the card',
};

/** The status words that operations compare replies with. Replies are lower case, and so are these. */
export const CODE = { _9000: '9000', _6881: '6881', _6D00: '6d00' } as const;

/** How a card derives a key. The code is the first byte of every path. */
export enum PathType {
  BIP32 = '32',
  /** Ed25519, hardened levels only. */
  SLIP0010 = '10',
  /** Ed25519, with the private key of the BIP-32 node as its seed. */
  BIP32EDDSA = 'ed',
  /** Ed25519 for Cardano: BIP32-Ed25519 over the Cardano master key. */
  BIP32ED25519 = '25',
  /** secp256k1; signs with the key tweaked for taproot. */
  BIP340 = '40',
}

/** What signing-only firmware signs with. */
export enum SignCurve {
  /** ECDSA. */
  SECP256K1 = '01',
  SCHNORR = '02',
  ED25519 = '03',
  /** The Ed25519 signature of a BIP32-Ed25519 key. */
  BIP32ED25519 = '04',
}
