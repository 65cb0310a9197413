/*
 * Holds the Japanese wording for the welcome screen, where the user chooses between keeping coins
 * on a card or on the phone.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The \n in welcome_title forces a line break at the comma. In the privacy sentence the link
 * target is the literal word policy, not a placeholder or an address; the address is kept
 * separately under cmm_privacyPolicyUrl. Translate the bracketed label freely, but keep the target
 * unchanged.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: '鍵もコインも、\n自分の手に。',
  welcome_des: 'カードか、このスマホで保管できます。',
  welcome_btn_iHaveCard: 'カードあり',
  welcome_btn_iDoNotHaveCard: 'カードなし',
  welcome_con_coldWallet: 'コールドウォレット',
  welcome_con_hotWallet: 'ホットウォレット',
  welcome_title_2_doYouHaveCard: 'カードをお持ちでない方は',
  welcome_btn_PurchaseNow: 'カードを購入',
  welcome_agreeToPrivacyPolicyMarkdown: '続けることで[プライバシーポリシー](policy)に同意します。',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
