/*
 * French texts for the welcome screens, where the user chooses between keeping keys on a card or
 * on the phone and accepts the privacy policy by continuing.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The link target in the consent sentence is the bare word policy, not an address; translate the
 * text in brackets but leave the target alone. The address itself has its own key. The \n in
 * welcome_title splits the title into two lines.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'Vos clés.\nVos cryptos.',
  welcome_des: 'Gardez-les sur une carte, ou sur ce téléphone.',
  welcome_btn_iHaveCard: 'J’ai une carte',
  welcome_btn_iDoNotHaveCard: 'Je n’ai pas de carte',
  welcome_con_coldWallet: 'Portefeuille froid',
  welcome_con_hotWallet: 'Portefeuille chaud',
  welcome_title_2_doYouHaveCard: 'Pas encore de carte ?',
  welcome_btn_PurchaseNow: 'En acheter une',
  welcome_agreeToPrivacyPolicyMarkdown:
    'En continuant, vous acceptez la [politique de confidentialité](policy).',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
