/*
 * Supplies the Japanese wording for browsing sites within the wallet: connection requests,
 * suggested tokens, the search field, open tabs and a risk warning for perpetual contracts.
 */
import type { browser as english } from '../en/browser';

/**
 * The risk warning has a link tag but no address; that is the value of
 * mk_link_warning_perpetualContracts_knowMore. The opening and closing tags must both stay,
 * because a test compares them with the English text. The placeholder site begins two of the
 * sentences, so its value is the first thing the person reads there.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'このサイトに接続しますか？',
  browser_des_connect:
    'サイトは、このアドレスと残高を見たり、署名を依頼したりできます。確定しない限り、何も動きません。',
  browser_btn_connect: '接続',
  browser_des_noAccount: 'このネットワークのアカウントがありません',
  browser_title_watchToken: '%{symbol}をウォレットに表示しますか？',
  browser_des_watchToken:
    '%{site}がこのトークンを勧めています。トークンは、誰でも、どんな名前でも作れます。知っているものだけを追加してください。',
  browser_toast_noContracts:
    '%{site}がコントラクトを作成しようとしています。このウォレットでは作成できません。',
  browser_toast_noPairing:
    'ここではWalletConnectは不要です。サイトの最初の一覧で「Quendalion」か「MetaMask」を選んでください。',
  cmm_notActivate: 'ウォレットにまだありません',
  cmm_activateToUseService: 'ここで使うには、%{chainName}をウォレットに追加してください。',
  btn_reveal: '追加',

  browser_search: '検索またはアドレスを入力',
  browser_search_nothing: '候補はありません。そのままウェブで検索できます。',
  browser_error_phrase: 'リカバリーフレーズのようです。ウォレットを復元するとき以外は入力しないでください。',
  browser_btn_more: 'その他',
  browser_sharelink: 'リンクを共有',
  browser_backBrowserHome: '開いているタブ',
  browserPage_title: '開いているタブ',
  browserPage_des: '開いたサイトは、閉じるまでここに残ります。',
  browserPage_btn_search: '検索',
  browserPage_btn_new: '新しいタブ',
  browserPage_btn_close: '%{name}を閉じる',

  mk_btn_notice_perpetualContracts: '無期限先物には大きなリスクがあります',
  mk_btn_warning_perpetualContracts:
    '借りた資金で取引するため、価格がわずかに動くだけで、入れた資金をすべて失うことがあります。このサービスは他社が運営しています。<a>詳しく見る</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
