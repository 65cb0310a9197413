/*
 * Holds the Traditional Chinese words for managing wallets: the list and its actions, card
 * settings, paired phones, and recovery when a phone lacks a wallet's key or a card no longer
 * knows the phone. Terms follow the glossary in all.ts, and the keys follow the English table.
 */
import type { accounts as english } from '../en/accounts';

/**
 * Removing a card's wallet and deleting a phone wallet have separate labels, because the card may
 * still hold the key. The two removal questions differ likewise: one says that the assets stay on
 * the card, the other that the card may have lost the wallet and only the phrase helps. Don't
 * merge them. The label of accounts_btn_add is quoted in cards.ts, so both must change together.
 * Names of wallets and phones stand in corner brackets, which belong to the text and not to the
 * inserted value.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: '你的錢包',
  accounts_title_phone: '在此手機上',
  accounts_title_cards: '卡片',
  accounts_btn_add: '新增錢包',
  accounts_btn_actions: '「%{name}」的選項',
  accounts_btn_switch: '切換錢包',
  accounts_empty: '還沒有錢包',
  accountAction_edit: '重新命名',
  accountAction_delete: '從此手機移除',
  accountAction_delete_software: '刪除此錢包',
  addAccount_card: '卡片',
  addAccount_card_des: '私鑰存放在卡片裡，與手機分開',
  addAccount_phone: '手機錢包',
  addAccount_phone_des: '建立新錢包，或復原你的錢包',
  walletQuestion_title_walletSwitcher: '關於你的錢包',
  walletManagementHelp_des:
    '每個錢包都有自己的資產和地址。你看到和轉出的資產，都屬於畫面上方顯示名稱的那個錢包。',
  walletManagement_title_editWalletLabel: '重新命名此錢包',
  walletManagement_dialog_msg_deleteWallet:
    '要從此手機移除這張卡片的錢包嗎？你的資產仍安全地保存在卡片上，錢包之後可以重新加入。如果你正要換手機，請先在新手機上加入這個錢包。',
  walletManagement_dialog_msg_deleteLostWallet:
    '要從此手機移除這張卡片的錢包嗎？卡片上可能已沒有這個錢包。如果是這樣，只有助記詞才能找回你的資產。',
  cmm_cardId: '卡號',
  cmm_walletName: '名稱',
  cmm_edit_success: '名稱已儲存',
  cmm_delete_success: '錢包已移除',
  accounts_error_delete: '無法移除錢包。請再試一次。',

  cardSettings_title: '卡片設定',
  cardSettings_des: '配對、地址、重置',
  cardSettings_title_card: '卡片本身',
  cardSettings_title_devices: '手機',
  cardSettings_title_account: '錢包',
  cardSettings_con_title_resetCard: '重置卡片',
  tv_setting_allow_new_pairing_str: '新手機',
  set_btn_title_allowNewPairing: '允許新手機配對',
  set_btn_des_allowNewPairing: '開啟後，任何知道配對密碼的人，都能將手機與此卡片配對。',
  tv_setting_show_full_address_str: '卡片上的地址',
  tv_setting_enable_full_address_str: '顯示完整地址',
  set_btn_des_fullAddress: '在你確認之前，卡片會顯示地址的每一個字元。',
  st_title_pairing_password: '配對密碼',
  st_description_pairing_password: '請在要與此卡片配對的手機上輸入。切勿告訴他人。',
  dialog_setting_plz_allow_new_pairing_device_title: '此卡片目前不接受新手機。請先允許新手機配對。',
  deviceManagement_title: '已配對的手機',
  deviceManagement_des: '這些手機可以使用卡片 %{cardId}。要移除手機，請滑動或點一下該列。',
  deviceManagement_btn_remove: '移除「%{phone}」',
  current_device: '此手機',
  dialog_deviceManagement_removeDevice_content:
    '要移除「%{phone}」嗎？之後需要配對密碼，才能再次使用此卡片。',

  pls_recovery_wallet_alert_title: '復原你的錢包',
  restoreHotWallet_des:
    '此手機上沒有這個錢包的私鑰。用這個錢包的助記詞即可找回。如果你換了手機，請留著舊手機：它仍能轉出你的資產。',
  btn_maybeLater: '稍後再說',
  restoreHotWallet_btn_restore: '復原',
  restoreHotWallet_toast_restored: '錢包已復原',
  repairCard_title: '重新配對卡片',
  repairCard_des:
    '你的卡片可能不認得此手機。請準備好卡片，重新配對。如果你換了手機，請留著舊手機，直到所有錢包都能在這裡使用。',
  repairCard_btn: '重新配對',
  repairCard_toast_paired: '卡片已配對',
  repairCard_noWallet_title: '這張卡片是空的',
  repairCard_noWallet_des:
    '卡片後來被重置過，因此此手機無法使用上面的錢包。請用助記詞在卡片上復原錢包，或使用同組的另一張卡片。',
};
