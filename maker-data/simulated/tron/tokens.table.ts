/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENTYPE = [
  {
    contractAddress: 'a614f803b6fd780986a42c78ec9c7f77e6ded13c',
    symbol: 'USDT',
    decimals: '6',
    signature:
      '003045022100bf05c4813e6a77fdb8bee30084097e4d28cc67ea7c1f9c61031cb3ee346f5f7102205cf22333bf8cd8f588ee3b445dcf809ce21e16af380ad0fc1fb0da64ffacee8e',
  },
  {
    contractAddress: '18fd0626daf3af02389aef3ed87db9c33f638ffa',
    symbol: 'JST',
    decimals: '18',
    signature:
      '00003044022032873bee49e5b96dbe20360864fb904169f6270c01a3dff493f7d12a7326b03e022040025990ab5cda79fa9835d205cf4ec86169c655440fec1150217b3a684d7997',
  },
  {
    contractAddress: '834295921a488d9d42b4b3021ed1a3c39fb0f03e',
    symbol: 'USDJ',
    decimals: '18',
    signature:
      '000030440220309ab314800a4815a88e25fe4aac6df1a4e4559c78a4b25a67922eee9b8b47aa022034056bac728510071f4c2e23ab370113c3cddb00e4c5a18cba984d9a635c29a5',
  },
  {
    contractAddress: '6a6337ae47a09aea0bbd4faeb23ca94349c7b774',
    symbol: 'WBTT',
    decimals: '6',
    signature:
      '003045022100defaad54b29051c9196d736e228eaa8d31a14899ca7309bac7a5029eae06286a02206abc8a0d765dd94fade81838df5f887274647a365b08a849c2daad1e1d959310',
  },
  {
    contractAddress: '74472e7d35395a6b5add427eecb7f4b62ad2b071',
    symbol: 'WIN',
    decimals: '6',
    signature:
      '003045022100e3e45122cba1f3403945911d914255c6d7c984f8adf6bb14fb1be1c07d0d645b02205181353449e833358846baf4dc7c92c839c5a53a089a79938d14487f9edb87c2',
  },
];
