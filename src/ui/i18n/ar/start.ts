/*
 * Gives the Arabic texts for the app's main sections, for a wallet already open in another window,
 * and for confirming identity with the phone's own lock.
 */
import type { start as english } from '../en/start';

/**
 * explorer_title is quoted word for word in two WalletConnect errors, so renaming it here means
 * changing them too.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'لا توجد على هذه البطاقة محفظة يمكن استعادتها.',
  otherWindow_des: 'محفظتك مفتوحة في نافذة أخرى.',
  otherWindow_btn: 'استخدامها هنا',
  market_title: 'السوق',
  setting_title: 'الإعدادات',
  wallet_title: 'المحفظة',
  explorer_title: 'استكشاف',
  authentication_title_required: 'تأكيد هويتك',
  authentication_subtitle_required: 'استخدم ما تفتح به قفل هذا الهاتف.',
  authentication_error_notConfirmed:
    'لم يتمكّن هاتفك من تأكيد هويتك. اقفله وافتحه برمزه السرّي، ثم أعد المحاولة.',
};
