/*
 * Holds the Thai welcome text, which splits newcomers by whether they have a card.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The newline in welcome_title makes two lines, and the link target policy is a literal token, not
 * text to translate.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'คีย์ของคุณ\nเหรียญของคุณ',
  welcome_des: 'เก็บไว้ในการ์ด หรือในโทรศัพท์เครื่องนี้',
  welcome_btn_iHaveCard: 'ฉันมีการ์ด',
  welcome_btn_iDoNotHaveCard: 'ฉันไม่มีการ์ด',
  welcome_con_coldWallet: 'โคลด์วอลเล็ต',
  welcome_con_hotWallet: 'ฮอตวอลเล็ต',
  welcome_title_2_doYouHaveCard: 'ยังไม่มีการ์ดใช่ไหม',
  welcome_btn_PurchaseNow: 'ซื้อการ์ด',
  welcome_agreeToPrivacyPolicyMarkdown: 'เมื่อดำเนินการต่อ ถือว่าคุณยอมรับ[นโยบายความเป็นส่วนตัว](policy)',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
