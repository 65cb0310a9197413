/*
 * Greets a new user in Russian and asks whether they have a card, which separates the cold wallet
 * from the hot one.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The line break in welcome_title puts its two short sentences on separate lines. In the privacy
 * sentence the word policy in parentheses is a link target, not text to translate, and
 * cmm_privacyPolicyUrl holds an address rather than wording.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'Ваши ключи.\nВаши монеты.',
  welcome_des: 'Храните их на карте или на этом телефоне.',
  welcome_btn_iHaveCard: 'У меня есть карта',
  welcome_btn_iDoNotHaveCard: 'У меня нет карты',
  welcome_con_coldWallet: 'Холодный кошелёк',
  welcome_con_hotWallet: 'Горячий кошелёк',
  welcome_title_2_doYouHaveCard: 'Карты пока нет?',
  welcome_btn_PurchaseNow: 'Купить',
  welcome_agreeToPrivacyPolicyMarkdown: 'Продолжая, вы принимаете [политику конфиденциальности](policy).',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
