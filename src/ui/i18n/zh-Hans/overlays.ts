/*
 * Words small overlays.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The limits name no coin, so any unit has to come in with %{amount}.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: '全部清除',
  exchange_overlay_title_payAddress: '付款地址',
  ex_X_con_tradeMinAmount: '最低金额为 %{amount}。',
  trade_platform_support_max_count: '%{platform} 最多接受 %{amount}。',
  supportedChains_title_supported: '支持的网络',
  supportedChains_title_developing: '即将支持',
};
