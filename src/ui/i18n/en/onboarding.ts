/** From the welcome screen to a wallet that holds something. */
export const onboarding = {
  welcome_title: 'Your keys.\nYour coins.',
  welcome_des: 'Keep them on a card, or on this phone.',
  welcome_btn_iHaveCard: 'I have a card',
  welcome_btn_iDoNotHaveCard: 'I don’t have a card',
  welcome_con_coldWallet: 'Cold wallet',
  welcome_con_hotWallet: 'Hot wallet',
  welcome_title_2_doYouHaveCard: 'No card yet?',
  welcome_btn_PurchaseNow: 'Buy one',
  welcome_agreeToPrivacyPolicyMarkdown: 'By continuing, you agree to the [privacy policy](policy).',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
} as const;
