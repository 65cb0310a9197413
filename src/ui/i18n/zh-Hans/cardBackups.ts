/*
 * Words three tasks with the cards of a set: adding a backup card, replacing the primary card and
 * resetting a card. A backup takes two steps in a fixed order: the primary card hands out a copy
 * that only the new card can read, then the new card takes it in.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The advice after a replacement differs by what became of the old card, because it still opens
 * the wallet: kept, it serves as a backup; stolen, the assets have to move.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: '添加备份卡',
  addBackupCard_title_tapCard: '准备好一张新卡片',
  addBackupCard_des_tapCard: '它会获得钱包副本。请存放在别处。',
  addBackupCard_con_title_backupCard: '备份卡',
  addBackupCard_con_des_backupCard: '先点这里',
  addBackupCard_des_primaryCard: '它会把钱包副本交给新卡片，其他卡片都无法读取这份副本。',
  cardSetting_des_backupCard: '主卡已交出副本，现在由这张卡片接收。',
  cmm_backup_success: '备份卡已就绪',

  changePrimaryCard_title: '更换主卡',
  changePrimaryCard_des: '主卡丢失或损坏时，由同一组的备份卡接替。',
  changePrimaryCard_step_1: '准备好卡片密码。',
  changePrimaryCard_step_2: '将一张备份卡贴近手机。你的钱包、名称和地址都保持不变。',
  changePrimaryCard_des_firmware: '主卡 %{cardId} 的固件较旧。如果它还在你手中，请先更新。',
  changePrimaryCard_btn_firmware: '更新主卡',
  changePrimaryCard_des_inputPassword: '同一组卡片共用的八位数字。',
  tapCard_title: '准备好一张备份卡',
  changePrimaryCard_des_tapBackupCard: '它会成为你的新主卡。',
  btn_startScan: '开始',
  cmm_change_success: '已更改',
  changePrimaryCard_title_changed: '%{cardId} 现在是你的主卡',
  changePrimaryCard_des_changed:
    '旧卡片仍能打开你的钱包。如果它还在，请留作备份卡；如果已丢失，请添加一张新的备份卡；如果被盗，请将资产转到新钱包。',

  resetCard_title_checkCard: '要重置哪张卡片？',
  btn_check: '开始',
  resetCard_title_checkList: '重置 %{cardId} 之前',
  resetCard_con_des_makeSureHaveBackup:
    '请确认你有此钱包的助记词，或另一张存有此钱包的卡片。两者都没有，钱包里的全部资产以及以后转到其地址的资产都会丢失。如果不确定，请先把全部资产转到另一个钱包。',
  resetCard_con_des_bankAccount: '如果不打算恢复此钱包，请在下次银行充值前更改到账地址。',
  resetCard_con_des_seedWillClear: '卡片会清除其中的钱包和所有配对。',
  resetCard_con_des_appWillClear: '这台手机也会清除此钱包，包括交易记录和名称。',
  resetCardAlert_des_resetCardDes: '卡片中的所有内容都会被永久清除。',
};
