/*
 * Guides a change of password through a whole set of cards. Every card is checked first, then each
 * gets the new password, beginning with the primary card. Until the last one is done, both
 * passwords are in use, which is why the texts on leaving ask to keep both.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * Where %{cardIds} stands, several numbers may be filled in; %{cardId} takes the one card that the
 * person should hold to the phone.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: '更改卡片密码',
  changeRoPwd_des: '其他手机凭此密码使用你的卡片。同一组卡片共用一个密码。',
  changeRoPwd_step_1: '准备好同一组的所有卡片：主卡和它的备份卡。',
  changeRoPwd_step_2: '设定新的八位数字，并写下来。',
  changeRoPwd_step_3: '将每张卡片再次贴近手机，新密码随即生效。',
  changeRoPwd_title_checkCards: '核对卡片',
  changeRoPwd_des_checkCards: '请加入同一组的每张卡片。遗漏的卡片仍使用旧密码，所以旧密码也要保留。',
  changeRoPwd_row_check: '先点这里',
  changeRoPwd_title_reset: '为卡片设置新密码',
  changeRoPwd_des_reset: '请从主卡开始。每完成一张，其旧密码即失效。',
  changeRoPwd_leave_title: '还有卡片未完成',
  changeRoPwd_leave_des: '部分卡片已是新密码，其余仍是旧密码。全部完成前，请保留这两个密码。',
  changeRoPwd_leave_des_wiped:
    '以下卡片现已清空，不再是备份卡：%{cardIds}。请在此完成设置，或稍后添加备份卡。',
  changeRoPwd_leave_btn_stay: '留在此页',
  changeRoPwd_error_noWallet: '此卡片中没有钱包。',
  changeRoPwd_error_notPaired: '此卡片未与这台手机配对，请先配对。',
  changeRoPwd_error_notMainCard: '这不是你的主卡。请将卡片 %{cardId} 贴近手机。',
  changeRoPwd_error_mainCardOnBackupRow: '这是你的主卡，请改用备份卡。',
  changeRoPwd_error_duplicateBackupCard: '这张卡片已核对过，请换另一张。',
  changeRoPwd_error_notRowCard: '这是另一张卡片。请将卡片 %{cardId} 贴近手机。',
  changeRoPwd_error_privateKeyMismatch: '此卡片中的钱包与主卡 %{cardId} 的不同。',
  changeRoPwd_error_firmwareUpdateRequired: '此卡片需要先更新，才能设置新密码。',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    '此卡片需要更新，而且未与这台手机配对。请先重置，再更新，然后重新添加为备份卡。',
  changeRoPwd_error_registerBackupPending: '此卡片上一次更新没有完成。请重新更新，然后更改密码。',
};
