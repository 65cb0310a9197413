/*
 * Holds the Russian names of the main sections, the notice that the wallet is open in another
 * window, and the words around the phone's own check of its owner.
 */
import type { start as english } from '../en/start';

/**
 * authentication_error_notConfirmed sends the person to lock the phone and unlock it by PIN before
 * another try, so it suits a failed check by the phone, not a wrong wallet password.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'На этой карте нет кошелька, который можно восстановить.',
  otherWindow_des: 'Ваш кошелёк открыт в другом окне.',
  otherWindow_btn: 'Открыть здесь',
  market_title: 'Рынок',
  setting_title: 'Настройки',
  wallet_title: 'Кошелёк',
  explorer_title: 'Обзор',
  authentication_title_required: 'Подтвердите, что это вы',
  authentication_subtitle_required: 'Так же, как разблокируете телефон.',
  authentication_error_notConfirmed:
    'Телефон не смог подтвердить, что это вы. Заблокируйте его, разблокируйте PIN-кодом и попробуйте ещё раз.',
};
