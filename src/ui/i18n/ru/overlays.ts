/*
 * Holds a few Russian texts for dialogs about erasing, trade limits and supported networks.
 */
import type { overlays as english } from '../en/overlays';

/**
 * Neither limit text names a unit, so %{amount} has to bring its own, for example «10 USDT» rather
 * than 10.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'Стереть всё',
  exchange_overlay_title_payAddress: 'Откуда списать',
  ex_X_con_tradeMinAmount: 'Минимальная сумма: %{amount}.',
  trade_platform_support_max_count: '%{platform} принимает не больше %{amount}.',
  supportedChains_title_supported: 'Работает в сетях',
  supportedChains_title_developing: 'Скоро',
};
