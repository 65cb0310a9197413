/**
 * The tokens that cards know by name. Each signature is preceded by the data that it covers.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENTYPE = [
  {
    symbol: 'USDt',
    unit: '6',
    contractAddress: 'KT1XnTn74bUtxHfDtBmm2bGZAQfhPbvKWR8o',
    token_id: '0',
    signature:
      '0604555344740000004b5431586e546e37346255747848664474426d6d3262475a415166685062764b5752386f00003044022011347f523125ee860f7f85094ca4283c6f0acf9294d40f5d4cb07b6f4d373e3102201da7c3e383fb41e5f8c0e757a409dbc5eacfb869bb92885970299150f4d5ffee',
  },
  {
    symbol: 'kUSD',
    unit: '18',
    contractAddress: 'KT1K9gCRgaLRFKTErYt1wVxA3Frb9FjasjTV',
    token_id: '',
    signature:
      '12046b5553440000004b54314b3967435267614c52464b544572597431775678413346726239466a61736a5456003045022100ff1d5b3a60af1fe16a0446b20f83c12d5c900078adbdf56a5a349b21d2231f040220059e76e5e82b7f0dfca81f9924ca84b5a09f2b9e14a37dab1ad8b82f25c7546b',
  },
  {
    symbol: 'tzBTC',
    unit: '8',
    contractAddress: 'KT1PWx2mnDueood7fEmfbBDKx1D9BAnnXitn',
    token_id: '',
    signature:
      '0805747a42544300004b5431505778326d6e4475656f6f643766456d666242444b7831443942416e6e5869746e003045022100f1f652364cf08a0fe8e6b5437a0c874d0d6b3c408c9ef5e53767c6724227f2800220456b4a1bee6029afa16d652a3ec3c1a29ea47f5bfc4dbab71bf0f0a919395bfa',
  },
];
