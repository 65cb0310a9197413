/** Sheets, alerts and lists of the kit. */
export const overlays = {
  btn_reset: 'Erase everything',
  exchange_overlay_title_payAddress: 'Pay from',
  ex_X_con_tradeMinAmount: 'The minimum is %{amount}.',
  trade_platform_support_max_count: 'The maximum at %{platform} is %{amount}.',
  supportedChains_title_supported: 'Works on',
  supportedChains_title_developing: 'Coming soon',
} as const;
