/*
 * Provides the Traditional Chinese words for the built-in browser: connecting a site, showing a
 * token that it suggests, searching, handling open tabs, and warning about perpetual contracts.
 */
import type { browser as english } from '../en/browser';

/**
 * The perpetual contracts warning wraps its last words in a pair of anchor tags, while the target
 * stands under its own key. Keep both tags when rewording, or the text loses its marked link.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: '要連接此網站嗎？',
  browser_des_connect: '網站會看到此地址和其中的資產，也可以請你簽署。未經你確認，資產不會移動。',
  browser_btn_connect: '連接',
  browser_des_noAccount: '此網路上沒有帳戶',
  browser_title_watchToken: '要在錢包中顯示 %{symbol} 嗎？',
  browser_des_watchToken: '這是 %{site} 建議的代幣。任何人都能用任何名稱建立代幣，確定認識再加入。',
  browser_toast_noContracts: '%{site} 想建立合約。你的錢包不支援此操作。',
  browser_toast_noPairing:
    '這裡不需要 WalletConnect。請在網站的第一個清單中選擇「Quendalion」或「MetaMask」。',
  cmm_notActivate: '尚未加入錢包',
  cmm_activateToUseService: '將 %{chainName} 加入錢包，即可在這裡使用。',
  btn_reveal: '加入',

  browser_search: '搜尋或輸入網址',
  browser_search_nothing: '沒有建議的網站。你仍可在網路上搜尋。',
  browser_error_phrase: '這看起來像助記詞。請只在復原錢包時輸入。',
  browser_btn_more: '更多',
  browser_sharelink: '分享連結',
  browser_backBrowserHome: '開啟的分頁',
  browserPage_title: '開啟的分頁',
  browserPage_des: '你開啟的網站會留在這裡，直到你關閉為止。',
  browserPage_btn_search: '搜尋',
  browserPage_btn_new: '新分頁',
  browserPage_btn_close: '關閉「%{name}」',

  mk_btn_notice_perpetualContracts: '永續合約風險很高',
  mk_btn_warning_perpetualContracts:
    '借入資金交易時，價格只要小幅波動，就可能讓你投入的資金全部賠光。此服務由第三方經營。<a>瞭解詳情</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
