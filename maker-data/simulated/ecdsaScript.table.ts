/**
 * The signing script that signs any hash with a secp256k1 key.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const ECDSA = {
  script: '515343310d67656e657269632f4543445341',
  signature:
    '003045022100ccdd777fbf208842b57443559e6bcf3eed5c9fe68bf2c378ce14eae5094bc3300220601cd089fae89c81c0b8b0ab9f43f2d057d6028b3e4d7d0ca62a64d927c8c301',
};
