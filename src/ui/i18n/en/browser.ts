/**
 * English texts for opening websites inside the wallet: a site's requests to connect or to add a
 * token, the search field, the open tabs, and a risk notice for perpetual contracts. Names in %{…}
 * are gaps for values such as the site or the token symbol, so a rewording has to keep them
 * spelled the same. The <a> tags in the risk notice carry no address; that is an entry of its own.
 * With "as const" the entries are read-only and keep their exact text as their type.
 */
export const browser = {
  browser_title_connect: 'Connect to this site?',
  browser_des_connect:
    'It will see this address and what it holds, and can ask you to sign. Nothing moves unless you confirm it.',
  browser_btn_connect: 'Connect',
  browser_des_noAccount: 'No account on this network',
  browser_title_watchToken: 'Show %{symbol} in your wallet?',
  browser_des_watchToken:
    '%{site} suggests this token. Anyone can create one, under any name. Only add it if you know it.',
  browser_toast_noContracts: '%{site} wants to create a contract. This wallet can’t do that.',
  browser_toast_noPairing:
    'WalletConnect isn’t needed here. In the site’s first list, choose “Quendalion” or “MetaMask”.',
  cmm_notActivate: 'Not in your wallet yet',
  cmm_activateToUseService: 'Add %{chainName} to your wallet to use it here.',
  btn_reveal: 'Add',

  browser_search: 'Search or enter an address',
  browser_search_nothing: 'No suggestions. You can still search the web.',
  browser_error_phrase: 'This looks like a recovery phrase. Only type it in to restore a wallet.',
  browser_btn_more: 'More',
  browser_sharelink: 'Share link',
  browser_backBrowserHome: 'Open tabs',
  browserPage_title: 'Open tabs',
  browserPage_des: 'Sites you open stay here until you close them.',
  browserPage_btn_search: 'Search',
  browserPage_btn_new: 'New tab',
  browserPage_btn_close: 'Close %{name}',

  mk_btn_notice_perpetualContracts: 'Perpetual contracts are risky',
  mk_btn_warning_perpetualContracts:
    'Because you trade with borrowed money, a small price move can wipe out everything you put in. Another company runs this service. <a>Learn more</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
} as const;
