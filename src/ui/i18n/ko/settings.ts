/*
 * Supplies the Korean labels of the settings list, with the English table, imported as a type
 * only, deciding which keys exist.
 */
import type { settings as english } from '../en/settings';

/**
 * A key missing here or unknown to the English table fails to compile; the wording itself is not
 * checked.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: '일반',
  settings_title_switchFiat: '통화',
  settings_title_card: '카드',
  settings_title_security: '보호',
  set_title_about: '도움말 및 정보',
  settings_title_affiliateprogram: '추천하고 보상 받기',
  settings_title_selfDiagnosis: '자가 진단',
  settings_des_selfDiagnosis: '무언가 작동하지 않을 때',
  cmm_privacyPolicy: '개인정보 처리방침',
};
