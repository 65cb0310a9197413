/*
 * Supplies the Japanese wording for three tasks with a set of cards: adding a backup card, turning
 * a backup into the primary card, and resetting a card. The texts for a reset come as a list of
 * things to check before the final warning that the contents can't be brought back.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The card password is described as 8 digits here and again in cardPassword.ts, so a change of its
 * length affects both. It differs from the pairing password in cardSetup.ts, which has 6 to 8
 * digits. With cardId "QDR0000002", changePrimaryCard_title_changed becomes
 * "QDR0000002がメインカードになりました".
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'バックアップカードを追加',
  addBackupCard_title_tapCard: '新しいカードを用意',
  addBackupCard_des_tapCard: 'ウォレットのコピーを入れます。別の場所に保管してください。',
  addBackupCard_con_title_backupCard: 'バックアップカード',
  addBackupCard_con_des_backupCard: 'まずここをタップ',
  addBackupCard_des_primaryCard:
    'ウォレットのコピーを新しいカードに渡します。ほかのカードでは読み取れません。',
  cardSetting_des_backupCard: 'メインカードからコピーを受け取りました。次に、このカードに入れます。',
  cmm_backup_success: 'バックアップカードの準備ができました',

  changePrimaryCard_title: 'メインカードを変更',
  changePrimaryCard_des:
    'メインカードをなくしたときや壊れたときに、同じセットのバックアップカードをメインカードにします。',
  changePrimaryCard_step_1: 'カードパスワードを用意します。',
  changePrimaryCard_step_2:
    'バックアップカードをスマホにかざします。ウォレット、名前、アドレスはそのままです。',
  changePrimaryCard_des_firmware:
    'メインカード%{cardId}のファームウェアが古くなっています。お手元にある場合は、先に更新してください。',
  changePrimaryCard_btn_firmware: '更新',
  changePrimaryCard_des_inputPassword: 'セットのすべてのカードに共通する、8桁の数字です。',
  tapCard_title: 'バックアップカードを用意',
  changePrimaryCard_des_tapBackupCard: 'このカードが新しいメインカードになります。',
  btn_startScan: '開始',
  cmm_change_success: '変更しました',
  changePrimaryCard_title_changed: '%{cardId}がメインカードになりました',
  changePrimaryCard_des_changed:
    '古いカードでも、まだウォレットを開けます。手元にある場合は、バックアップカードとして保管してください。なくした場合は、新しいカードを追加してください。盗まれた場合は、コインを新しいウォレットに移してください。',

  resetCard_title_checkCard: 'どのカードをリセットしますか？',
  btn_check: '開始',
  resetCard_title_checkList: '%{cardId}をリセットする前に',
  resetCard_con_des_makeSureHaveBackup:
    'このウォレットのリカバリーフレーズか、このウォレットが入った別のカードがあることを確かめてください。どちらもないと、中身も、後からこのウォレットのアドレスに届くものも失われます。はっきりしない場合は、先に中身をすべて別のウォレットに移してください。',
  resetCard_con_des_bankAccount:
    'このウォレットを復元しない場合は、銀行からの次の入金までに、届け先を変更してください。',
  resetCard_con_des_seedWillClear: 'カードから、ウォレットとすべてのペアリングが消えます。',
  resetCard_con_des_appWillClear: 'このスマホからも、ウォレットが履歴や名前とともに消えます。',
  resetCardAlert_des_resetCardDes: 'カードの内容は完全に消去され、元に戻せません。',
};
