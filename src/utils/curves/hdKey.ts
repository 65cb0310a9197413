import './secp256k1';

/** Keys of BIP-32. */
export { HDKey } from '@scure/bip32';
