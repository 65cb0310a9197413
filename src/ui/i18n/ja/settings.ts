/*
 * Japanese labels for the entries of the settings screen, tied to the English texts by a type
 * import that leaves nothing behind at runtime.
 */
import type { settings as english } from '../en/settings';

/**
 * A key missing here, or one the English texts lack, fails the type check.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: '一般',
  settings_title_switchFiat: '通貨',
  settings_title_card: 'カード',
  settings_title_security: '保護',
  set_title_about: 'ヘルプと情報',
  settings_title_affiliateprogram: '紹介して報酬を受け取る',
  settings_title_selfDiagnosis: 'セルフチェック',
  settings_des_selfDiagnosis: 'うまく動かないときに',
  cmm_privacyPolicy: 'プライバシーポリシー',
};
