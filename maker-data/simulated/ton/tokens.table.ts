/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENS = [
  {
    contractAddress: 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs',
    symbol: 'USDT',
    unit: '6',
    signature:
      '003045022100e021b581c6c50eaf4acabe2d99b021e259394cacb8c249e355e3bdfc6717d33002204d1ed1f9caf349fcdd4b632309e950447685020eeb9b577197d0683bfb5f5a85',
  },
  {
    contractAddress: 'EQAvlWFDxGF2lXm67y4yzC17wYKD9A0guwPkMs1gOsM__NOT',
    symbol: 'NOT',
    unit: '9',
    signature:
      '003045022100e7a34e75892175a1f3ddc5ca687eb327ba976f6060bfdfc505e5011f906ab9b002202374d6ffe1382d22d3f1c7c86b78faa8fc11fa1acc167be6c7980bbc22bf8a0e',
  },
  {
    contractAddress: 'EQCvxJy4eG8hyHBFsZ7eePxrRsUQSFE_jpptRAYBmcG_DOGS',
    symbol: 'DOGS',
    unit: '9',
    signature:
      '0000304402201c629ddda76b3a99882f9e77cc815aa110bc0430faa894958fc0c217450f510002205dac333dde6452e240c7a00aecfcfa44f3d5f46ff21f8acea81b3bc112e0a3e2',
  },
  {
    contractAddress: 'EQBlqsm144Dq6SjbPI4jjZvA1hqTIP3CvHovbIfW_t-SCALE',
    symbol: 'SCALE',
    unit: '9',
    signature:
      '0000304402204dbe7f597282f5f8922750749661aab7c36d5b8de111116175377312453549f902201864265e5f3ea9be52b60a527fe50a363190f57b855d898b98685f3778631894',
  },
];
