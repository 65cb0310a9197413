/*
 * Gives short Korean labels for clearing a selection, trade limits and lists of supported
 * networks.
 */
import type { overlays as english } from '../en/overlays';

/**
 * trade_platform_support_max_count shows a maximum amount, not a number of items.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: '모두 지우기',
  exchange_overlay_title_payAddress: '보내는 주소',
  ex_X_con_tradeMinAmount: '최소 금액: %{amount}',
  trade_platform_support_max_count: '%{platform} 최대 금액: %{amount}',
  supportedChains_title_supported: '지원 네트워크',
  supportedChains_title_developing: '지원 예정',
};
