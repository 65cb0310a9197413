/** The settings tab. */
export const settings = {
  settings_title_display: 'General',
  settings_title_switchFiat: 'Currency',
  settings_title_card: 'Card',
  settings_title_security: 'Protection',
  set_title_about: 'Help and about',
  settings_title_affiliateprogram: 'Recommend us and earn',
  settings_title_selfDiagnosis: 'Self-check',
  settings_des_selfDiagnosis: 'If something isn’t working',
  cmm_privacyPolicy: 'Privacy policy',
} as const;
