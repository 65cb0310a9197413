/*
 * Gives the French labels for the settings menu, with the English table's keys as the required
 * set, so a label missing here is a compile error.
 */
import type { settings as english } from '../en/settings';

/**
 * settings_des_selfDiagnosis is a fragment without a full stop that completes
 * settings_title_selfDiagnosis, so the two should be reworded together.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'Général',
  settings_title_switchFiat: 'Devise',
  settings_title_card: 'Carte',
  settings_title_security: 'Protection',
  set_title_about: 'Aide et à propos',
  settings_title_affiliateprogram: 'Recommandez-nous et gagnez',
  settings_title_selfDiagnosis: 'Diagnostic',
  settings_des_selfDiagnosis: 'Quand quelque chose ne marche pas',
  cmm_privacyPolicy: 'Politique de confidentialité',
};
