/*
 * Japanese texts for showing web pages: the navigation buttons, notes on links and downloads, and
 * what appears when an address cannot be opened in place.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: '前のページ',
  webPage_btn_forward: '次のページ',
  webPage_btn_refresh: '再読み込み',
  webPage_btn_share: 'リンクを共有',
  webPage_toast_linkCopied: 'リンクをコピーしました',
  webPage_toast_download: 'ダウンロードしています',
  webPage_toast_noDownload: 'このスマホでは、ページからファイルを保存できません。',
  webPage_title_notAPage: 'ウェブページではありません',
  webPage_des_notAPage: 'ここで開けるのは、https:// で始まるアドレスだけです。',
  webPage_title_elsewhere: 'このページは別のタブで開きます',
  webPage_des_elsewhere: 'スマホではこの画面に表示されます。ブラウザでは、ウォレットと分けて開きます。',
  webPage_btn_elsewhere: '新しいタブで開く',
};
