/*
 * Holds the Korean texts of the welcome screen, where the user says whether they have a card, and
 * of the privacy policy notice.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The link target in the consent sentence is the plain word policy, not an address, so it must
 * survive translation unchanged. The address itself sits under cmm_privacyPolicyUrl.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: '내 키.\n내 코인.',
  welcome_des: '카드나 이 휴대폰에 보관하세요.',
  welcome_btn_iHaveCard: '카드가 있어요',
  welcome_btn_iDoNotHaveCard: '카드가 없어요',
  welcome_con_coldWallet: '콜드 월렛',
  welcome_con_hotWallet: '핫 월렛',
  welcome_title_2_doYouHaveCard: '아직 카드가 없나요?',
  welcome_btn_PurchaseNow: '구매하기',
  welcome_agreeToPrivacyPolicyMarkdown: '계속하면 [개인정보 처리방침](policy)에 동의하게 돼요.',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
