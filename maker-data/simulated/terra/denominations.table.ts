/**
 * Coins of this chain by the name that cards show. The signature covers name and denomination.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const DENOMTYPE = {
  LUNA: {
    name: 'LUNA',
    unit: 'uluna',
    protoUnit: '0a05756c756e61',
    signature:
      '000000004c554e41000a05756c756e61003045022100e8b052fe7bc113adb2c58e1472bfef4023e679f53f07ce5d25805bed712331d002201b4e2d80f92362d7b35162fdb2f3df84e52fcffcd06a578d5a4a8d252113b0c5',
  },
};
