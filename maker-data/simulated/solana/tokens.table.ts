/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKEN_INFO = [
  {
    address: 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v',
    symbol: 'USDC',
    decimals: 6,
    signature:
      '003045022100f65e6223693c850bf6e79b76777c61daad61b28b7e8c7253d728b56a4f6963b002206f4ab2e64dfd570a7e30064c45d58394d39949d9e1bb745b9a636a897f4811d6',
  },
  {
    address: 'Es9vMFrzaCERmJfrF4H2FYD4KCoNkY11McCe8BenwNYB',
    symbol: 'USDT',
    decimals: 6,
    signature:
      '003045022100e3520ec3b6e4072b63489956da8d0e3693422a4ee31c93e9505051389ea7317602200ac8651abfe5e6baff599186901e14b89c44cb28eb1b2a2638ffc01453c60a59',
  },
];
