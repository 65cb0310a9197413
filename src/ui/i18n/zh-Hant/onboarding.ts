/*
 * Gives the Traditional Chinese texts for the welcome page, where the user goes on with a card or
 * with the phone alone.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * In `welcome_agreeToPrivacyPolicyMarkdown`, the `policy` in round brackets is the link's target
 * and not a word to translate.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: '你的私鑰，\n你的資產。',
  welcome_des: '存放在卡片上，或此手機上。',
  welcome_btn_iHaveCard: '我有卡片',
  welcome_btn_iDoNotHaveCard: '我沒有卡片',
  welcome_con_coldWallet: '冷錢包',
  welcome_con_hotWallet: '熱錢包',
  welcome_title_2_doYouHaveCard: '還沒有卡片？',
  welcome_btn_PurchaseNow: '購買卡片',
  welcome_agreeToPrivacyPolicyMarkdown: '繼續即表示你同意[隱私權政策](policy)。',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
