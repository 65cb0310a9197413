import './secp256k1';

/** BIP-32 keys, using the smaller curve table. */
export { HDKey } from '@scure/bip32';
