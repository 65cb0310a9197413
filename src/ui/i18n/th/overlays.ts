/*
 * Supplies Thai text for assorted overlays: resetting, payment addresses, trade limits and
 * supported chains.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The two trade limits are opposites, a minimum and a per-platform maximum.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'ลบทุกอย่าง',
  exchange_overlay_title_payAddress: 'จากที่อยู่',
  ex_X_con_tradeMinAmount: 'จำนวนขั้นต่ำคือ %{amount}',
  trade_platform_support_max_count: '%{platform} รับได้ไม่เกิน %{amount}',
  supportedChains_title_supported: 'ใช้ได้บน',
  supportedChains_title_developing: 'เร็วๆ นี้',
};
