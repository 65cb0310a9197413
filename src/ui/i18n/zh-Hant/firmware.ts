/*
 * Gives the Traditional Chinese texts for updating a card's firmware, from the first offer to the
 * result. Two ways of updating have their own instructions: one card stays switched on next to the
 * phone, the other is held flat against its back. A separate group warns of updates that empty the
 * card and leads on to restoring the wallet.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The texts for an update that was cut off must not be swapped. `tv_firmware_update_message4` and
 * `firmwareUpdate_alert_updateFailed` say the card's contents are still there, but
 * `firmwareUpdate_empties_cutOff` says the card may already be empty. In
 * `firmwareUpdate_progress_sheet`, the percent sign after the closing brace is plain text: a
 * `percent` of 40 reads as 40%, so the value must come without a sign.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: '更新卡片',
  tv_firmware_update_message5: '你的卡片有新的韌體。',
  btn_skip: '稍後再說',
  firmwareUpdate_available_title: '更新你的卡片',
  firmwareUpdate_available_des: '更新需要幾分鐘。請讓卡片保持開機、電力充足，並放在此手機旁邊。',
  firmwareUpdate_available_des_noBackup: '從這麼舊的韌體更新，會清空卡片。只有你的助記詞能找回錢包。',
  firmwareUpdate_empties_title: '這次更新會清空 %{cardId}',
  firmwareUpdate_empties_des:
    '卡片的韌體太舊，無法保留錢包。只有你的助記詞能找回錢包：確定助記詞就在手邊，才繼續。',
  firmwareUpdate_empties_des_unsaved:
    '無法先保存錢包。只有助記詞或存有此錢包的另一張卡片才能找回它。請確認手邊有其中之一，再繼續。',
  firmwareUpdate_empties_btn: '清空並更新',
  firmwareUpdate_empties_cutOff: '卡片現在可能已經是空的。請重新開始更新，完成之後再用助記詞復原錢包。',
  firmwareUpdate_emptied_des: '卡片已更新，現在是空的。請立即用助記詞復原你的錢包。',
  firmwareUpdate_emptied_btn: '復原你的錢包',
  firmwareUpdate_progress_des: '請勿將卡片關機，並停留在此頁面。',
  firmwareUpdate_des_seVersion: '版本 %{number}',
  firmwareUpdate_des_latestNoltSE: '你的 %{cardType} 已是最新韌體。',
  dialog_setting_firmware_update_fail_str: '更新中斷了',
  tv_firmware_update_message4: '卡片上的內容仍然保留。請重新開始更新，以完成更新。',
  firmwareUpdate_alert_title_syncWalletDataFailed: '有些錢包尚未同步',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    '卡片已更新，你的資產仍然安全。還需要同步的有：%{coinSymbols}。',

  firmwareUpdate_available_des_ro: '更新需要一分鐘。請將卡片平貼在此手機背面，完成之前不要移開。',
  firmwareUpdate_progress_des_ro: '請不要移動卡片。',
  firmwareUpdate_progress_sheet: '已完成 %{percent}%。請不要移動卡片。',
  firmwareUpdate_alert_updateFailed: '更新中斷了。卡片上的內容仍然保留。請重新感應卡片，以完成更新。',
  firmwareUpdate_alert_checkCardId: '這是另一張卡片。請核對印在卡片上的卡號。',
  firmwareUpdate_title_cardId: '這是哪一張卡片？',
  firmwareUpdate_des_cardId: '更新之前，無法從卡片讀取卡號。卡號印在卡片上。',
  firmwareUpdate_inputLabel_cardId: '卡號',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: '準備好一張備份卡',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: '檢查備份卡',
  firmwareUpdate_checkBackupCard_title: '檢查你的備份',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: '準備好你的備份卡',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2: '它必須與你要更新的卡片存有同一個錢包。',
};
