/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENTYPE = [
  {
    contractAddress: 'A614F803B6FD780986A42C78EC9C7F77E6DED13C',
    symbol: 'USDT',
    decimals: '6',
    signature:
      '003045022100bf05c4813e6a77fdb8bee30084097e4d28cc67ea7c1f9c61031cb3ee346f5f7102205cf22333bf8cd8f588ee3b445dcf809ce21e16af380ad0fc1fb0da64ffacee8e',
  },
  {
    contractAddress: '18FD0626DAF3AF02389AEF3ED87DB9C33F638FFA',
    symbol: 'JST',
    decimals: '18',
    signature:
      '00003044022032873bee49e5b96dbe20360864fb904169f6270c01a3dff493f7d12a7326b03e022040025990ab5cda79fa9835d205cf4ec86169c655440fec1150217b3a684d7997',
  },
  {
    contractAddress: '834295921A488D9D42B4B3021ED1A3C39FB0F03E',
    symbol: 'USDJ',
    decimals: '18',
    signature:
      '000030440220309ab314800a4815a88e25fe4aac6df1a4e4559c78a4b25a67922eee9b8b47aa022034056bac728510071f4c2e23ab370113c3cddb00e4c5a18cba984d9a635c29a5',
  },
  {
    contractAddress: '6A6337AE47A09AEA0BBD4FAEB23CA94349C7B774',
    symbol: 'WBTT',
    decimals: '6',
    signature:
      '003045022100defaad54b29051c9196d736e228eaa8d31a14899ca7309bac7a5029eae06286a02206abc8a0d765dd94fade81838df5f887274647a365b08a849c2daad1e1d959310',
  },
  {
    contractAddress: '74472E7D35395A6B5ADD427EECB7F4B62AD2B071',
    symbol: 'WIN',
    decimals: '6',
    signature:
      '003045022100e3e45122cba1f3403945911d914255c6d7c984f8adf6bb14fb1be1c07d0d645b02205181353449e833358846baf4dc7c92c839c5a53a089a79938d14487f9edb87c2',
  },
];
