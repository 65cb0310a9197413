/**
 * The tokens of the Beacon Chain that cards know by name.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKEN_SIGS = [
  {
    name: 'Binance USD',
    symbol: 'BUSD',
    unit: '8',
    contractAddress: 'BUSD-BD1',
    signature:
      '04425553440000003043021f176e911277909a098761bdaa0649938a97f2af6f7258480f6a77242f3f380b0220166fefb41f5e48836298eb339c856082e252cbc4dcdc7d513c19bd083e76f92f',
  },
  {
    name: 'Mithril',
    symbol: 'MITH',
    unit: '8',
    contractAddress: 'MITH-C76',
    signature:
      '044d4954480030450221009d10f9028b55f0cc385cde469f2755e976731e53c899d8a4fc51924dd0eca6f4022011229a5dbb2013d2544abf481b31e7bf5f275019562e4cf0a8873ffb3ed63cca',
  },
];
