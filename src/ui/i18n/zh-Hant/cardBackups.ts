/*
 * Words three card tasks in Traditional Chinese: adding a backup card, making a backup the new
 * primary card, and resetting a card. When adding, the primary card gives out a copy and the new
 * card then takes it in.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The reset checklist asks for a recovery phrase or another card with the wallet, since without
 * either the assets are lost. The password hint says eight digits, as does step 2 in
 * cardPassword.ts, so a new length touches both.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: '新增備份卡',
  addBackupCard_title_tapCard: '準備好一張新卡片',
  addBackupCard_des_tapCard: '這張卡片會存入錢包副本。請收在其他地方。',
  addBackupCard_con_title_backupCard: '備份卡',
  addBackupCard_con_des_backupCard: '先點這裡',
  addBackupCard_des_primaryCard: '主卡會將錢包的副本交給新卡片，其他卡片都無法讀取。',
  cardSetting_des_backupCard: '主卡已交出副本。現在由這張卡片接收。',
  cmm_backup_success: '備份卡已準備完成',

  changePrimaryCard_title: '更換主卡',
  changePrimaryCard_des: '主卡遺失或損壞時，由同組的備份卡取代。',
  changePrimaryCard_step_1: '準備好卡片密碼。',
  changePrimaryCard_step_2: '用手機感應一張備份卡。你的錢包、名稱和地址都不會改變。',
  changePrimaryCard_des_firmware: '主卡 %{cardId} 的韌體是舊版。如果卡片還在你手上，請先更新。',
  changePrimaryCard_btn_firmware: '更新卡片',
  changePrimaryCard_des_inputPassword: '同組卡片共用的八位數字。',
  tapCard_title: '準備好一張備份卡',
  changePrimaryCard_des_tapBackupCard: '它會成為你的新主卡。',
  btn_startScan: '開始',
  cmm_change_success: '已更換',
  changePrimaryCard_title_changed: '%{cardId} 現在是你的主卡',
  changePrimaryCard_des_changed:
    '舊卡片仍能開啟你的錢包。如果還在你手上，請留作備份卡；如果遺失了，請新增一張備份卡。如果是被偷走，請將資產轉到新的錢包。',

  resetCard_title_checkCard: '要重置哪張卡片？',
  btn_check: '開始',
  resetCard_title_checkList: '重置 %{cardId} 之前',
  resetCard_con_des_makeSureHaveBackup:
    '請確認你有此錢包的助記詞，或有另一張存有此錢包的卡片。兩者都沒有，錢包裡的全部資產和之後轉到其地址的資產都會遺失。如果不確定，請先把全部資產轉到另一個錢包。',
  resetCard_con_des_bankAccount: '如果不打算復原這個錢包，請在下一筆銀行款項入帳前，變更入帳地址。',
  resetCard_con_des_seedWillClear: '卡片上的錢包和所有手機的配對都會清除。',
  resetCard_con_des_appWillClear: '此手機上的這個錢包，連同交易紀錄和名稱，也會清除。',
  resetCardAlert_des_resetCardDes: '卡片上的所有內容都會永久清除。',
};
