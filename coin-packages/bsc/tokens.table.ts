/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENTYPE = [
  {
    contractAddress: '0x55d398326f99059ff775485246999027b3197955',
    name: 'Tether USD',
    symbol: 'USDT',
    unit: '18',
    signature:
      '12045553445400000055d398326f99059ff775485246999027b31979550000304402206438a72a2c4769f42c487048be750f3e2bc0dab010ab4b6b262ea3e329eec466022004987d725f1b2cdac3a5b7274a40d7815d7bdecae1beb4f8333e25ac0d25e0d2',
  },
  {
    contractAddress: '0x8ac76a51cc950d9822d68b83fe1ad97b32cd580d',
    name: 'USD Coin',
    symbol: 'USDC',
    unit: '18',
    signature:
      '1204555344430000008ac76a51cc950d9822d68b83fe1ad97b32cd580d000030440220730b022644345f2ac99052924872e98953e8023a9795bbbb6f952c6750c8c2f802201d420f31f07010411fb36548364e0324754cf431a5d641037e0188dd05f38265',
  },
  {
    contractAddress: '0x0e09fabb73bd3ade0a17ecc321fd13a19e81ce82',
    name: 'PancakeSwap Token',
    symbol: 'CAKE',
    unit: '18',
    signature:
      '120443414b450000000e09fabb73bd3ade0a17ecc321fd13a19e81ce820000304402200a7244b7d12021fa015e1ca89bd8b3b16ee388a29e138a7b424fb0eb9df53928022053b633f72b27afa3b926908a57df31f551d42deea422ac7e98ad6b542a399944',
  },
];
