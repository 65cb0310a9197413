/*
 * Japanese names of the main sections, with texts for confirming the owner and for a wallet that
 * is open in another window.
 */
import type { start as english } from '../en/start';

/**
 * Texts in walletConnect.ts quote explorer_title as 「見つける」, so renaming it here means changing
 * them too.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'このカードには、復元できるウォレットがありません。',
  otherWindow_des: 'ウォレットは別のウインドウで開いています。',
  otherWindow_btn: 'ここで使う',
  market_title: 'マーケット',
  setting_title: '設定',
  wallet_title: 'ウォレット',
  explorer_title: '見つける',
  authentication_title_required: 'ご本人の確認',
  authentication_subtitle_required: 'スマホのロック解除と同じ方法で確認してください。',
  authentication_error_notConfirmed:
    'ご本人であることを確認できませんでした。スマホをいったんロックし、パスコードで解除してから、もう一度お試しください。',
};
