/*
 * Arabic wording for the first screen, where the user chooses between a card and this phone and
 * agrees to the privacy policy.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The \n in the title keeps its two sentences on separate lines. The Markdown link's target is the
 * bare word policy, not a placeholder, so it must not be translated.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'مفاتيحك لك.\nعملاتك لك.',
  welcome_des: 'احفظها على بطاقة، أو على هذا الهاتف.',
  welcome_btn_iHaveCard: 'لدي بطاقة',
  welcome_btn_iDoNotHaveCard: 'ليست لدي بطاقة',
  welcome_con_coldWallet: 'محفظة باردة',
  welcome_con_hotWallet: 'محفظة ساخنة',
  welcome_title_2_doYouHaveCard: 'لا بطاقة لديك بعد؟',
  welcome_btn_PurchaseNow: 'شراء بطاقة',
  welcome_agreeToPrivacyPolicyMarkdown: 'بالمتابعة، فإنك توافق على [سياسة الخصوصية](policy).',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
