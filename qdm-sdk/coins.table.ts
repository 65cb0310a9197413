/** The coins of the M card: its code for them, and the firmware that brought them. In the order of its key indices. */
export const COINTYPE = {
  BTC: { type: '00', since: 53 },
  ETH: { type: '3C', since: 50 },
  LTC: { type: '02', since: 58 },
  XRP: { type: '90', since: 58 },
  BCH: { type: '91', since: 63 },
  ZEN: { type: '79', since: 77 },
  ICX: { type: '4A', since: 85 },
  BNB: { type: 'CA', since: 85 },
  EOS: { type: 'C2', since: 86 },
  XLM: { type: '94', since: 99 },
} as const;
