/*
 * Holds a few Traditional Chinese texts for exchange limits, supported networks and clearing all
 * content.
 */
import type { overlays as english } from '../en/overlays';

/**
 * Neither limit text has a place for a symbol, so `%{amount}` must bring its own unit.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: '清除所有內容',
  exchange_overlay_title_payAddress: '轉出地址',
  ex_X_con_tradeMinAmount: '最低金額為 %{amount}。',
  trade_platform_support_max_count: '%{platform} 最多接受 %{amount}。',
  supportedChains_title_supported: '支援的網路',
  supportedChains_title_developing: '即將推出',
};
