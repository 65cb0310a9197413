/**
 * The signing script that signs any hash with a secp256k1 key.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const ECDSA = {
  script: '51534331054543445341',
  signature:
    '003045022100ef5bbe0d1f07eebdc764687eeed3fe538aac4ae712ca8ab21e09a98f5270118102200a58dc783a728ddd003b4778016883b4ad01a4f0204e42d269b5e3cffca21ad0',
};
