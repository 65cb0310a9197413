/*
 * Arabic wording for a few small overlays: erasing everything, trade limits and supported chains.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The upper limit names the platform that sets it, while the lower one takes only an amount.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'محو كل شيء',
  exchange_overlay_title_payAddress: 'الدفع من',
  ex_X_con_tradeMinAmount: 'أقل مبلغ هو %{amount}.',
  trade_platform_support_max_count: 'أقصى ما يقبله %{platform} هو %{amount}.',
  supportedChains_title_supported: 'يعمل على',
  supportedChains_title_developing: 'قريبًا',
};
