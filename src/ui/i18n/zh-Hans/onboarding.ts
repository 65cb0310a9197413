/*
 * Words the first screens, where a person chooses between card and phone.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The word in brackets after the privacy link is its target, not text to translate.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: '你的私钥。\n你的资产。',
  welcome_des: '存放在卡片里，或这台手机上。',
  welcome_btn_iHaveCard: '我有卡片',
  welcome_btn_iDoNotHaveCard: '我没有卡片',
  welcome_con_coldWallet: '冷钱包',
  welcome_con_hotWallet: '热钱包',
  welcome_title_2_doYouHaveCard: '还没有卡片？',
  welcome_btn_PurchaseNow: '购买卡片',
  welcome_agreeToPrivacyPolicyMarkdown: '继续即表示你同意[隐私政策](policy)。',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
