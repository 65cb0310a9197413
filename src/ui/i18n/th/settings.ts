/*
 * Supplies the Thai wording for the settings screen, one string per key of the English table,
 * which is imported as a type and so adds nothing at run time.
 */
import type { settings as english } from '../en/settings';

/**
 * The Record type makes a missing or extra key a compile error, so keys change in the English
 * table first.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'ทั่วไป',
  settings_title_switchFiat: 'สกุลเงิน',
  settings_title_card: 'การ์ด',
  settings_title_security: 'การปกป้อง',
  set_title_about: 'วิธีใช้และข้อมูลแอป',
  settings_title_affiliateprogram: 'แนะนำเราและรับรายได้',
  settings_title_selfDiagnosis: 'ตรวจสอบแอป',
  settings_des_selfDiagnosis: 'เมื่อมีบางอย่างใช้งานไม่ได้',
  cmm_privacyPolicy: 'นโยบายความเป็นส่วนตัว',
};
