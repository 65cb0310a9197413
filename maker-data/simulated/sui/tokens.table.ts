/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENS = [
  {
    suiCoinType: '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC',
    symbol: 'USDC',
    decimals: 6,
    signature:
      '0000304402205a2e82ac9e1bd595ee890271c9c3c2a8f38d5022d82f9c7e5b8553a524827d5d02201f3b41f7c60a292bef2eef48205dc613771392037962dbcbbc3abaaca5c9d25c',
  },
  {
    suiCoinType: '0xdeeb7a4662eec9f2f3def03fb937a663dddaa2e215b8078a284d026b7946c270::deep::DEEP',
    symbol: 'DEEP',
    decimals: 6,
    signature:
      '0000304402206419a124794a874c3149d8d9e7d61f9422e9d6b3b3d7c9659b7a5855dd733b37022053740806525028a0bc717a5da4623c1ee52a8cbb1db54e122d8e6a9a094171c4',
  },
  {
    suiCoinType: '0x356a26eb9e012a68958082340d4c4116e7f55615cf27affcff209cf0ae544f59::wal::WAL',
    symbol: 'WAL',
    decimals: 9,
    signature:
      '003045022100f2f3045644bbd06f634e33b4a721be27c31153bd26ff703b93641b2be76fa18602200ce11ed14f49cfd595a3457227bb356a05ea8564f0e02bc3f716cfcf5992f367',
  },
];
