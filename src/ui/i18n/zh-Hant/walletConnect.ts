/*
 * Gives the Traditional Chinese texts for connecting the wallet to a site through WalletConnect.
 * They go from scanning the code to choosing networks and addresses, approving the connection, and
 * answering requests while the page stays open. Errors name the next step, since a used or old
 * code needs a new one, while a wrong phone clock needs correcting before another scan.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * `WC2_0_error_cardChains` puts the missing network down to the card, `WC2_0_error_chains` to the
 * wallet. `WC2_0_error_chainOfRequest` shows a `%{chainId}` where others show `%{chainName}`, as
 * it is about a network this wallet doesn't have yet.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: '錢包',
  WC2_0_des_scan: '掃描網站或商店在其他螢幕上顯示的 WalletConnect QR Code。',
  WC2_0_error_unknownCode:
    '這不是 WalletConnect 的 QR Code。請在網站上選擇「WalletConnect」，再掃描顯示的 QR Code。',
  WC2_0_des_connecting: '正在等待網站回應…',
  WC2_0_title_notConnected: '未連接',
  WC2_0_error_ended: '與此網站的連接已中斷。請回到網站，重新連接。',
  WC2_0_error_timeout: '網站沒有回應。QR Code 可能太舊：請在網站上載入新的。',
  WC2_0_error_phoneTime: '請校正手機的日期和時間，然後重新掃描。',
  WC2_0_error_noWallet: '需要先有錢包。請設定錢包，然後重新開啟該網站的連結。',
  WC2_0_error_usedCode: '這個 QR Code 已經用過。請在網站上載入新的。',
  WC2_0_error_cardChains: '這張卡片不支援網站需要的網路。',
  WC2_0_error_chains: '此錢包不支援網站需要的網路。',
  WC2_0_btn_scanAgain: '重新掃描',

  WC2_0_des_request: '此網站想要連接你的錢包。',
  WC2_0_label_selectBlockchain: '網路',
  WC2_0_error_sorryQuendalionNotSupport:
    '在這裡，WalletConnect 不支援此網站使用的網路。如果網站在 Solana 上，請從「探索」開啟，並在右下角選擇 Solana。',
  WC2_0_label_addresses: '網站會看到的內容',
  WC2_0_btn_editAddresses: '編輯',
  WC2_0_des_noAddress: '%{chainName} 不在你的錢包裡',
  WC2_0_error_selectOneAddressEveryChain: '請在每個網路上選擇至少一個地址。',
  WC2_0_des_accessAndHint: '網站會看到這些地址和其中的資產，也可以請你簽署。未經你確認，資產不會移動。',
  WC2_0_btn_connect: '連接',
  WC2_0_error_notConnected: '沒有連接成功。請在網站上載入新的 QR Code，再試一次。',

  cmm_connected: '已連接',
  dialog_title_reconnect: '已中斷連接',
  WC2_0_des_keepConnection: '使用網站時，請保持此頁面開啟。請求會顯示在這裡。',
  disconnect_from_wallet_connect: '中斷連接',
  WC2_0_des_backToDapp: '完成。請回到網站。',
  WC2_0_title_notSupport: '這裡無法執行',
  WC2_0_error_chainOfRequest:
    '網站要求使用網路 %{chainId}，但此錢包還沒有這個網路。請從「探索」開啟網站，網站可能會在那裡提示你新增。',
  WC2_0_error_noContracts: '網站想建立合約。你的錢包不支援此操作。',
  WC2_0_title_switch: '也要使用 %{chainName} 嗎？',
  WC2_0_des_switch: '網站會看到你在那裡的地址，也可以請你簽署。',

  walletConnectQuestion_title: '什麼是 WalletConnect？',
  walletConnectQuestion_des:
    '它能將此錢包連接到其他螢幕上的網站。由網站提出請求，由你在這裡決定，你的私鑰則留在原處。',
};
