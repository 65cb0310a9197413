/** The confirmation of what is signed. */
export const confirmation = {
  tx_con_unlimited: 'Unlimited',
} as const;
