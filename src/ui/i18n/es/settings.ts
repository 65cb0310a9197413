/*
 * Spanish labels for the settings menu, held as plain text without slots, so each value can be
 * shown exactly as it stands.
 */
import type { settings as english } from '../en/settings';

/**
 * "Divisa" names the display currency because "moneda" means a coin in the neighbouring tables;
 * swapping them would blur the two.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'General',
  settings_title_switchFiat: 'Divisa',
  settings_title_card: 'Tarjeta',
  settings_title_security: 'Protección',
  set_title_about: 'Ayuda e información',
  settings_title_affiliateprogram: 'Recomiéndanos y gana',
  settings_title_selfDiagnosis: 'Autodiagnóstico',
  settings_des_selfDiagnosis: 'Cuando algo no funciona',
  cmm_privacyPolicy: 'Política de privacidad',
};
