/*
 * Supplies the Traditional Chinese texts needed around the start of the app: the main tabs, the
 * check that the user is the owner, and the notice that the wallet is open in another window.
 */
import type { start as english } from '../en/start';

export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: '這張卡片上沒有可以復原的錢包。',
  otherWindow_des: '你的錢包已在另一個視窗開啟。',
  otherWindow_btn: '在這裡使用',
  market_title: '行情',
  setting_title: '設定',
  wallet_title: '錢包',
  explorer_title: '探索',
  authentication_title_required: '確認是你本人',
  authentication_subtitle_required: '請用解鎖此手機的方式驗證。',
  authentication_error_notConfirmed: '手機無法確認是你本人。請鎖定手機，用螢幕鎖定密碼解鎖後再試一次。',
};
