/*
 * Words the browser inside the wallet: the questions a site raises when it connects or suggests a
 * token, the search field, the tabs and the warning before perpetual contracts.
 */
import type { browser as english } from '../en/browser';

/**
 * The <a> pair has to stay around the words that lead on, since their address is an entry of its
 * own at the end. Names that a site or token brings along fill %{site} and %{symbol}, so the
 * sentence must read well whatever stands there.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: '要连接此网站吗？',
  browser_des_connect: '它会看到此地址和其中的资产，并可以请求你签名。未经你确认，任何资产都不会转移。',
  browser_btn_connect: '连接',
  browser_des_noAccount: '此网络上没有账户',
  browser_title_watchToken: '要在钱包中显示 %{symbol} 吗？',
  browser_des_watchToken: '%{site} 推荐了此代币。任何人都能创建代币，并随意取名。请只添加你了解的代币。',
  browser_toast_noContracts: '%{site} 想创建合约。你的钱包不支持此操作。',
  browser_toast_noPairing: '这里不需要 WalletConnect。请在网站的第一个列表中选择“Quendalion”或“MetaMask”。',
  cmm_notActivate: '尚未添加到钱包',
  cmm_activateToUseService: '将 %{chainName} 添加到钱包，即可在此使用。',
  btn_reveal: '添加',

  browser_search: '搜索或输入网址',
  browser_search_nothing: '没有建议的网站。你仍可在网上搜索。',
  browser_error_phrase: '这看起来像助记词。请只在恢复钱包时输入。',
  browser_btn_more: '更多',
  browser_sharelink: '分享链接',
  browser_backBrowserHome: '标签页',
  browserPage_title: '标签页',
  browserPage_des: '你打开的网站会留在这里，直到你关闭它们。',
  browserPage_btn_search: '搜索',
  browserPage_btn_new: '新建标签页',
  browserPage_btn_close: '关闭“%{name}”',

  mk_btn_notice_perpetualContracts: '永续合约风险很高',
  mk_btn_warning_perpetualContracts:
    '借入资金交易时，价格的小幅波动就可能让你投入的资金全部损失。此服务由第三方提供。<a>了解详情</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
