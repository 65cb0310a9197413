/*
 * Words the firmware update of a card, which runs in one of two ways. Usually the contents stay,
 * and after a break the update is simply started again. Firmware that is too old can't keep the
 * wallet, so the texts ask for the recovery phrase before the start and lead on to restoring
 * afterwards.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The texts for a broken update must not be mixed up: one says that the contents are kept, the
 * other that the card may be empty already. Keys with _ro ask to leave the card on the phone's
 * back. In the progress text the last percent sign is plain text: percent 40 gives 40%.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: '卡片更新',
  tv_firmware_update_message5: '你的卡片有新固件。',
  btn_skip: '暂不',
  firmwareUpdate_available_title: '更新卡片',
  firmwareUpdate_available_des: '需要几分钟。请让卡片保持开机、有电，并靠近这台手机。',
  firmwareUpdate_available_des_noBackup: '固件太旧，更新会清空卡片。只有助记词才能找回钱包。',
  firmwareUpdate_empties_title: '此次更新会清空卡片',
  firmwareUpdate_empties_des:
    '它的固件太旧，无法保留钱包。只有助记词才能找回钱包：请确认它就在你面前，再继续。',
  firmwareUpdate_empties_btn: '清空卡片',
  firmwareUpdate_empties_cutOff: '卡片此时可能已被清空。请重新开始更新，直到完成，然后用助记词恢复钱包。',
  firmwareUpdate_emptied_des: '卡片已更新，并已清空。请现在用助记词恢复钱包。',
  firmwareUpdate_emptied_btn: '恢复钱包',
  firmwareUpdate_progress_des: '请勿将卡片关机，并留在此页面。',
  firmwareUpdate_des_seVersion: '版本 %{number}',
  firmwareUpdate_des_latestNoltSE: '你的 %{cardType} 已是最新固件。',
  dialog_setting_firmware_update_fail_str: '更新中断了',
  tv_firmware_update_message4: '卡片中的内容仍然保留。请重新开始更新，直到完成。',
  firmwareUpdate_alert_title_syncWalletDataFailed: '部分钱包尚未同步',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    '卡片已更新，你的资产是安全的。以下币种尚待同步：%{coinSymbols}。',

  firmwareUpdate_available_des_ro: '需要一分钟。请将卡片平贴在这台手机的背面，更新完成前不要移开。',
  firmwareUpdate_progress_des_ro: '请勿移开卡片。',
  firmwareUpdate_progress_sheet: '已完成 %{percent}%。请勿移开卡片。',
  firmwareUpdate_alert_updateFailed: '更新中断了。卡片中的内容仍然保留。请再次将卡片贴近手机，完成更新。',
  firmwareUpdate_alert_checkCardId: '这是另一张卡片。请核对卡片上所印的编号。',
  firmwareUpdate_title_cardId: '这是哪张卡片？',
  firmwareUpdate_des_cardId: '更新之前，无法从卡片读取编号。编号印在卡片上。',
  firmwareUpdate_inputLabel_cardId: '卡片编号',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: '请准备好一张备份卡',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: '核对备份卡',
  firmwareUpdate_checkBackupCard_title: '核对备份',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: '拿出备份卡',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2: '它必须存有与即将更新的卡片相同的钱包。',
};
