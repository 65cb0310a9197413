/*
 * Words the page that leads to services of others, to popular sites and to connections with
 * wallets or sites on another screen.
 */
import type { explore as english } from '../en/explore';

/**
 * The address in round brackets after the terms of use is a Markdown target within the app and
 * must stay as it is. %{symbol} in the last text may hold several coins, as any one of them is
 * enough.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: '标签页',
  explorer_recommend_title: '服务',
  marketplace_service_disclaimer: '由第三方运营并负责。',
  explorer_web3_title: '连接',
  explorer_web3_des: '在另一个屏幕上的网站或钱包中使用此钱包。',
  explorer_dapps_title: '热门网站',
  explorer_des_ofOthers: '此服务由第三方运营，适用其自己的条款。',
  explorer_btn_go: '继续',

  bridgeXyz_entranceModal_subtitle: '银行转账',
  bridgeXyz_entranceModal_tag: '银行',
  bridgeXyz_entranceModal_desMarkdown:
    '将银行账户里的钱换成币，或将币换回钱。详见[使用条款](local://bridge-xyz-terms-of-use)。',
  mk_btn_title_perpetualContracts: '永续合约',
  mk_btn_des_perpetualContracts: '以你的资产作为保证金，买涨或买跌。',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: '跨链兑换',
  browser_referral_woofi_des: '兑换',
  recommend_evm_des: '将一条 EVM 链上的币兑换成另一条链上的币。',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: '扫描网站在另一个屏幕上显示的二维码。',
  mk_btn_des_metamask: '让另一台手机上的 %{wallet} 请求你的卡片签名。',
  mk_pop_des_plzEnableCoin: '请先添加币种',
  cmm_error_message_haveNotAddToWalletYet: '此服务要求你的钱包中有以下任一币种：%{symbol}',
};
