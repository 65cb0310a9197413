/*
 * Names the Turkish settings sections and links, with its keys fixed by the English table.
 */
import type { settings as english } from '../en/settings';

/**
 * The heading “Koruma” differs from “Güvenlik”, the name that the password texts direct users to.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'Genel',
  settings_title_switchFiat: 'Para birimi',
  settings_title_card: 'Kart',
  settings_title_security: 'Koruma',
  set_title_about: 'Yardım ve hakkında',
  settings_title_affiliateprogram: 'Bizi önerin, kazanın',
  settings_title_selfDiagnosis: 'Sorun giderme',
  settings_des_selfDiagnosis: 'Bir şey çalışmadığında',
  cmm_privacyPolicy: 'Gizlilik politikası',
};
