/** The Tron tokens in the purchase list. */
export const Trc20 = {
  COIN_TYPE_JUST: 'C3:TCFLL5dx5ZJdKnWuesXxi1VPwjLVmWZZy9',
  COIN_TYPE_USDJ: 'C3:TMwFHYXLJaRUPeW6421aqXL4ZEzPRFGkGT',
  COIN_TYPE_USDT: 'C3:TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
  COIN_TYPE_WBTT: 'C3:TKfjV9RNKJJCqPvBtK8L7Knykh7DNWvnYt',
  COIN_TYPE_WIN: 'C3:TLa2f6VPqDgRE67v1736s7bJ8Ray5wYjU7',
} as const;

/** The Ethereum tokens in the purchase list. */
export const Erc20 = {
  COIN_TYPE_USDT: 'C2:0xdac17f958d2ee523a2206206994597c13d831ec7',
  COIN_TYPE_USDC: 'C2:0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48',
} as const;
