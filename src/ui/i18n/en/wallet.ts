/** The wallet home and the choice of a coin. */
export const wallet = {
  wallet_title: 'Wallet',
} as const;
