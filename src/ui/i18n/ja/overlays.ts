/*
 * Supplies short Japanese texts for a reset button, trading limits, address choice and the lists
 * of supported and upcoming networks.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The limit messages have no separate slot for a unit, so %{amount} must already include it: "10
 * USDT" gives "最低金額は10 USDTです。", while a bare 10 would leave the currency unsaid.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'すべて消去',
  exchange_overlay_title_payAddress: '使うアドレス',
  ex_X_con_tradeMinAmount: '最低金額は%{amount}です。',
  trade_platform_support_max_count: '%{platform}の上限は%{amount}です。',
  supportedChains_title_supported: '対応ネットワーク',
  supportedChains_title_developing: '近日対応',
};
