/*
 * Puts the WalletConnect flow into Simplified Chinese: scan a site's code, wait, choose networks
 * and addresses, connect, then answer requests until the connection ends. Separate error texts
 * tell the user whether to reload the code, correct the phone's clock or set up a wallet first.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * Two texts send the user to the tab quoted as 发现, which must match explorer_title in start.ts.
 * Unsupported networks have one text for a card and one for a wallet in general. Network texts
 * take chainName, except the request error, which takes chainId.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: '钱包',
  WC2_0_des_scan: '扫描网站或商家在另一个屏幕上显示的 WalletConnect 二维码。',
  WC2_0_error_unknownCode: '这不是 WalletConnect 二维码。请在网站上选择“WalletConnect”，再扫描显示的二维码。',
  WC2_0_des_connecting: '正在等待网站…',
  WC2_0_title_notConnected: '未连接',
  WC2_0_error_ended: '与此网站的连接已断开。请返回网站，重新连接。',
  WC2_0_error_timeout: '网站没有响应。它的二维码可能已过时：请在网站上重新加载。',
  WC2_0_error_phoneTime: '请校准手机的日期和时间，然后重新扫描。',
  WC2_0_error_noWallet: '需要先有钱包。请设置钱包，然后重新打开该网站的链接。',
  WC2_0_error_usedCode: '此二维码已被使用。请在网站上重新加载。',
  WC2_0_error_cardChains: '此卡片不支持网站所需的网络。',
  WC2_0_error_chains: '此钱包不支持网站所需的网络。',
  WC2_0_btn_scanAgain: '重新扫描',

  WC2_0_des_request: '此网站想要连接你的钱包。',
  WC2_0_label_selectBlockchain: '网络',
  WC2_0_error_sorryQuendalionNotSupport:
    '在这里，WalletConnect 不支持此网站使用的网络。如果网站在 Solana 上，请在“发现”中打开它，并在右下角选择 Solana。',
  WC2_0_label_addresses: '网站能看到的地址',
  WC2_0_btn_editAddresses: '编辑',
  WC2_0_des_noAddress: '你的钱包中没有 %{chainName}',
  WC2_0_error_selectOneAddressEveryChain: '请为每个网络至少选择一个地址。',
  WC2_0_des_accessAndHint: '它会看到这些地址和其中的资产，并可以请求你签名。未经你确认，任何资产都不会转移。',
  WC2_0_btn_connect: '连接',
  WC2_0_error_notConnected: '未能建立连接。请在网站上加载新的二维码，然后重试。',

  cmm_connected: '已连接',
  dialog_title_reconnect: '已断开连接',
  WC2_0_des_keepConnection: '使用网站期间，请保持此页面打开。它的请求会显示在这里。',
  disconnect_from_wallet_connect: '断开连接',
  WC2_0_des_backToDapp: '已完成，请返回网站。',
  WC2_0_title_notSupport: '在此无法进行',
  WC2_0_error_chainOfRequest:
    '网站请求使用网络 %{chainId}，但此钱包中还没有该网络。请在“发现”中打开网站，网站可能会在那里提示你添加。',
  WC2_0_error_noContracts: '网站想创建合约。你的钱包不支持此操作。',
  WC2_0_title_switch: '也使用 %{chainName} 吗？',
  WC2_0_des_switch: '网站会看到你在该网络上的地址，并可以请求你签名。',

  walletConnectQuestion_title: '什么是 WalletConnect？',
  walletConnectQuestion_des:
    '它将此钱包与另一个屏幕上的网站连接起来。网站提出请求，由你在这里决定，你的私钥留在原处。',
};
