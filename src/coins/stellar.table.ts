/** Constants of the Stellar network. */

/**
 * How the key of an address was derived: the first one by BIP-44, the others by SLIP-0010. Also used as the address's
 * label.
 */
export const BIP44 = 'BIP44';
export const SLIP0010 = 'SLIP0010';

/** Used in the chain's system errors. */
export const DOMAIN_CODE = '41';
export const PATH = '@src/features/coin/stellar/Stellar';

export const NETWORK_PHRASE = 'Public Global Stellar Network ; September 2015';
export const TESTNET_NETWORK_PHRASE = 'Test SDF Network ; September 2015';

/** The public Horizon servers. */
export const URL = 'https://horizon.stellar.org';
export const TESTNET_URL = 'https://horizon-testnet.stellar.org';

export const MIN_AMOUNT = 1;
