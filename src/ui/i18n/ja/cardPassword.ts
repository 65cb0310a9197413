/*
 * Supplies the Japanese wording for changing the password that all cards of a set share. The
 * change goes card by card, so the texts also cover leaving halfway, when some cards have the new
 * password and others the old one, and the reasons for which a card is refused.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * The placeholder cardIds takes several card numbers as one finished string. i18n.t only converts
 * a value with String, so an array would appear as "A,B", while toListText gives "A、B" in
 * Japanese. Where cardId is used, the text names the one card to hold to the phone or to compare
 * with.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'カードパスワードを変更',
  changeRoPwd_des:
    '別のスマホでカードを使うときに必要なパスワードです。同じセットのカードは、すべて同じパスワードです。',
  changeRoPwd_step_1: 'セットのカードをすべて用意します。メインカードとバックアップカードです。',
  changeRoPwd_step_2: '新しい8桁の数字を決めて、書き留めます。',
  changeRoPwd_step_3:
    'もう一度、すべてのカードを1枚ずつスマホにかざします。これで新しいパスワードになります。',
  changeRoPwd_title_checkCards: 'カードを確認',
  changeRoPwd_des_checkCards:
    'セットのカードをすべて追加してください。追加しなかったカードは古いパスワードのままなので、古いパスワードも保管しておいてください。',
  changeRoPwd_row_check: 'まずここをタップ',
  changeRoPwd_title_reset: '新しいパスワードを設定',
  changeRoPwd_des_reset:
    'メインカードから始めてください。古いパスワードは、カードごとに順に使えなくなります。',
  changeRoPwd_leave_title: 'まだ終わっていないカードがあります',
  changeRoPwd_leave_des:
    '新しいパスワードのカードと、古いパスワードのカードがあります。すべて終わるまで、両方のパスワードを控えておいてください。',
  changeRoPwd_leave_des_wiped:
    'カード%{cardIds}は空になり、もうバックアップではありません。ここで最後まで終えるか、あとでバックアップカードとして追加してください。',
  changeRoPwd_leave_btn_stay: '変更を続ける',
  changeRoPwd_error_noWallet: 'このカードにはウォレットがありません。',
  changeRoPwd_error_notPaired: 'このカードはスマホとペアリングされていません。先にペアリングしてください。',
  changeRoPwd_error_notMainCard: 'メインカードではありません。カード%{cardId}をスマホにかざしてください。',
  changeRoPwd_error_mainCardOnBackupRow: 'これはメインカードです。バックアップカードを使ってください。',
  changeRoPwd_error_duplicateBackupCard: '確認済みのカードです。もう1枚のカードを使ってください。',
  changeRoPwd_error_notRowCard: '別のカードです。カード%{cardId}をスマホにかざしてください。',
  changeRoPwd_error_privateKeyMismatch:
    'このカードには、メインカード%{cardId}とは別のウォレットが入っています。',
  changeRoPwd_error_firmwareUpdateRequired: 'パスワードを変更するには、このカードの更新が必要です。',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'このカードは更新が必要で、スマホともペアリングされていません。リセットして更新し、バックアップカードとして追加し直してください。',
  changeRoPwd_error_registerBackupPending:
    'このカードの前回の更新が終わっていません。もう一度更新してから、パスワードを変更してください。',
};
