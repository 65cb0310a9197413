/*
 * Holds the Turkish welcome text, which asks whether the user has a card.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The \n in welcome_title splits it into two lines. In the consent sentence, (policy) is a link
 * target, not a word to translate, and cmm_privacyPolicyUrl is an address.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'Anahtarlar sizin.\nCoinler sizin.',
  welcome_des: 'Onları bir kartta ya da bu telefonda saklayın.',
  welcome_btn_iHaveCard: 'Kartım var',
  welcome_btn_iDoNotHaveCard: 'Kartım yok',
  welcome_con_coldWallet: 'Soğuk cüzdan',
  welcome_con_hotWallet: 'Sıcak cüzdan',
  welcome_title_2_doYouHaveCard: 'Henüz kartınız yok mu?',
  welcome_btn_PurchaseNow: 'Satın alın',
  welcome_agreeToPrivacyPolicyMarkdown: 'Devam ederek [gizlilik politikasını](policy) kabul etmiş olursunuz.',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
