/*
 * Collects the Traditional Chinese texts for notices and dialogs that can interrupt the user:
 * Bluetooth access, storage that is full, an unsafe phone, a missing wallet, privacy consent,
 * release notes and a new app version. It also has the texts for adding a network, with the
 * warning that the server behind an RPC URL sees the user's addresses and may show false balances.
 */
import type { notices as english } from '../en/notices';

/**
 * `state_notSaved` is for a change that is in effect now but will be gone at the next start,
 * `change_notSaved` for one that has to be tried again. The help on price changes is a template
 * literal, so its line breaks and the marks at the start of its lines are part of the Markdown,
 * and indenting those lines would change the string. It explains today's balance times the past
 * price: with 2 coins now and a past price of 100, the chart shows 200, even if one coin arrived
 * later.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: '請在手機的設定中允許使用藍牙（Bluetooth），才能連線到卡片。',
  cmm_goToSettings: '開啟設定',
  ble_alertMessage_powerOff: '藍牙（Bluetooth）已關閉。請開啟，才能連線到卡片。',
  cmm_notSupportHot: '這項功能只能搭配卡片使用。請切換到卡片錢包。',
  state_notSaved:
    '無法儲存你最近的變更：此手機的儲存空間可能已滿。請釋出一些空間，否則 App 下次啟動時，這項變更就會消失。',
  change_notSaved: '無法儲存這項變更。請在手機上釋出一些空間，然後再試一次。',
  tx_error_coinDataIncomplete: '重新載入此幣種的資料後，才能轉出。請將它從清單中移除，再重新新增。',
  btn_goTo: '前往查看',
  fe_2_title_notice: '有錢包未能轉移',
  walletManagement_migrationError:
    '更新時無法移轉某個錢包的紀錄。你的資產仍然安全。請復原該錢包，或重新連接它的卡片。',
  btn_confirm_str: '知道了',

  highRisk_title: '此手機不安全',
  highRisk_des_rooted:
    '此手機已被 root 或越獄，其他 App 可能讀取你的私鑰。請將資產存放在卡片上，或另一支手機上。',
  highRisk_des_developerMode:
    '開發人員選項已開啟。有人只要接上傳輸線，就可能進入這個錢包。不需要時請將它關閉。',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# 漲跌如何計算
## 圖表顯示你現在持有的資產，在所選期間的價值。
> 今天的餘額 × 過去的價格
> - 不包含之前轉入或轉出的款項。
> - 總額不包含不在你清單中的幣種。`,
  wallet_con_des_clickPeriodTagHint: '點一下時間標籤，可查看漲跌如何計算。',

  selectFiatCurrency_title: '貨幣',

  wallet_title_nonRecoveredHardWallet: '這張卡片上還沒有錢包',
  wallet_des_nonRecoveredHardwareWalletAlert: '建立新錢包或復原你的錢包，才能使用這項功能。',
  wallet_title_nonRecoveredWallet: '還沒有錢包',
  wallet_des_nonRecoveredSoftwareWalletAlert: '建立新錢包或復原你的錢包，才能使用這項功能。',
  wallet_btn_recoverWallet: '設定錢包',

  privacyPolicyConsent_title: '哪些資料會離開此手機',
  privacyPolicyConsent_desMarkdown:
    '你的私鑰和助記詞絕不會離開此手機或你的卡片。\n\n我們和我們使用的服務會收到你的地址和轉帳、你簽署的訊息、你在這裡開啟的網站、你使用 App 的方式，以及錯誤報告，並附上此 App 的 ID。誰會收到什麼、原因為何，請見[隱私權政策](%{url})。',
  privacyPolicyConsent_btn: '同意',
  releaseNote_title: '你應該知道的事',
  releaseNote_des_phrase: '如果你有助記詞，請寫在紙上保存：它是找回資產的方法。',
  releaseNote_des_cards:
    '如果你的卡片設定時沒有助記詞，只有同時擁有卡片和卡片密碼，才能找回資產。忘記密碼了？請在「卡片設定」中變更。',
  releaseNote_des_lock: '為 App 上鎖：到「設定」選「安全性」。',
  wallet_con_title_latestVersion: '版本 %{version} 已推出',
  wallet_con_des_latestVersion: '要立即下載嗎？你的錢包不會改變。',
  btn_update: '更新',

  addNetwork_title: '新增網路',
  addNetwork_title_allowAddNetwork: '此網頁要求新增網路。請先仔細檢查：其 RPC URL 的伺服器會看到你的地址。',
  addNetwork_title_faq: '什麼是網路？',
  addNetwork_des_faq:
    '網路是一條有自己幣種的區塊鏈。RPC URL 指向一台伺服器：App 向它查詢你的餘額，也透過它送出轉帳。只新增伺服器值得信任的網路：不可靠的伺服器可能顯示假的餘額，但絕對無法移動你的資產。',
  addNetwork_error_refused: '沒有新增：網路的資料有誤，或它的 RPC URL 屬於另一條鏈。',
  networkName_title: '名稱',
  chainID_title: '鏈 ID',
  rpcUrl_title: 'RPC URL',
  symbol_title: '貨幣符號',
  blockchainExplore_title: '區塊瀏覽器',
  cmm_add_success: '已新增',
  notice: '還差一步',
  addNetworkNotice_coinNeedAdd: '請將 %{networkName} 的幣種新增到清單，才能查看和使用。',
  storage_full: '此手機的儲存空間已滿。在你釋出空間之前，餘額和交易紀錄可能不是最新的，轉帳之後也一樣。',
};
