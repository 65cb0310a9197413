/*
 * Holds Turkish texts needed around the app's main sections: their titles, the notice that the
 * wallet is open in another window, and the device unlock prompt.
 */
import type { start as english } from '../en/start';

/**
 * `explorer_title` is quoted word for word in the WalletConnect texts, so change them together.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'Bu kartta geri yüklenebilecek bir cüzdan yok.',
  otherWindow_des: 'Cüzdanınız başka bir pencerede açık.',
  otherWindow_btn: 'Burada kullan',
  market_title: 'Piyasa',
  setting_title: 'Ayarlar',
  wallet_title: 'Cüzdan',
  explorer_title: 'Keşfet',
  authentication_title_required: 'Siz olduğunuzu doğrulayın',
  authentication_subtitle_required: 'Telefonunuzun kilidini nasıl açıyorsanız öyle.',
  authentication_error_notConfirmed:
    'Telefonunuz siz olduğunuzu doğrulayamadı. Telefonu kilitleyin, PIN’iyle açın ve tekrar deneyin.',
};
