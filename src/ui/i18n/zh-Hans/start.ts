/*
 * Supplies Simplified Chinese tab titles, the notice about a second window, and the prompts for
 * confirming the phone's owner.
 */
import type { start as english } from '../en/start';

/**
 * Other tables quote the explorer title, so renaming it means changing them too.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: '此卡片中没有可恢复的钱包。',
  otherWindow_des: '你的钱包已在另一个窗口中打开。',
  otherWindow_btn: '在此使用',
  market_title: '行情',
  setting_title: '设置',
  wallet_title: '钱包',
  explorer_title: '发现',
  authentication_title_required: '确认是你本人',
  authentication_subtitle_required: '请用解锁这台手机的方式验证。',
  authentication_error_notConfirmed: '手机无法确认是你本人。请锁定手机，用锁屏密码解锁后重试。',
};
