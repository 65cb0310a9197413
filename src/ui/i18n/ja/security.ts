/*
 * Supplies the Japanese wording for unlocking the app, creating and changing its password, using
 * fingerprint or face recognition, choosing what is confirmed before signing, and erasing wallets.
 * The destructive texts draw a line between kinds of wallet: one on the phone comes back only
 * through its recovery phrase, while one on a card stays on the card after the app is erased.
 * Deleting a single phone wallet asks for two separate acknowledgements, about the phrase and
 * about the history.
 */
import type { security as english } from '../en/security';

/**
 * The password rule, at least eight characters with letters and digits, is spelled out in
 * setPassword_des, setPassword_reason_settings and setPassword_error_invalid, and the upper limit
 * of 64 in setPassword_error_too_long; change them along with the check they describe. The
 * two-minute lock delay is fixed text too. %{biometry} takes a method name, so "Face ID" gives
 * "Face IDを使う". %{option} is quoted as something to switch off, so it should be the exact caption
 * on screen. setPassword_error_notStored promises that the old password still works, which makes
 * it unsuitable where none existed.
 */
export const security: Record<keyof typeof english, string> = {
  screenlock_title: 'おかえりなさい',
  screenlock_desc: '続けるには、ロックを解除してください。',
  screenlock_biometric: '%{biometry}を使う',
  screenlock_btn_unlock: 'ロック解除',

  passwordValidation_title_enterPassword: 'パスワードを入力',
  passwordValidation_des_resetDes: 'この設定はパスワードで保護されています。',
  passwordValidation_error_notCorrect: 'パスワードが違います。もう一度お試しください。',
  passwordValidation_error_missing:
    'このスマホにパスワードが残っていません。設定の「セキュリティ」で新しいパスワードを決めてください。',
  secret_error_unreadable:
    'スマホの保護された保存領域を今は開けません。少し待ってから、もう一度お試しください。',
  passwordValidation_error_notConfirmed:
    'ご本人であることを確認できませんでした。パスワードを入力してください。',
  bt_confirm_str: '確認',
  fe_3_btn_Next: '次へ',

  setPassword_title: 'パスワードを設定',
  setPassword_des: '英字と数字を含む8文字以上にしてください。忘れると、誰にも復元できません。',
  keepPassword_title: 'パスワードを入力',
  keepPassword_des: 'このスマホのウォレットを保護しているパスワードです。新しいウォレットでも使います。',
  setPassword_btn: 'パスワードを保存',
  setPassword_reason_settings:
    'この設定にはパスワードが必要です。英字と数字を含む8文字以上にしてください。忘れると、誰にも復元できません。',
  changePassword_title: '新しいパスワード',
  changePassword_btn: 'パスワードを変更',
  setPassword_label_setPassword: 'パスワード',
  setPassword_con_enterPassword: 'パスワード',
  setPassword_con_enterPasswordAgain: 'もう一度入力',
  setPassword_des_strength: '強度',
  setPassword_des_strengthWeak: '弱い',
  setPassword_des_strengthMedium: '普通',
  setPassword_des_strengthStrong: '強い',
  setPassword_error_invalid: '英字と数字を含む8文字以上にしてください。',
  setPassword_error_too_long: '64文字以内にしてください。',
  setPassword_error_notMatch: '2つのパスワードが一致しません。',
  setPassword_error_notStored: 'パスワードを保存できませんでした。古いパスワードが引き続き有効です。',
  setPassword_toast_saved: 'パスワードを保存しました',
  setPassword_label_turnOnFaceId: '%{biometry}で送金を確定',
  setPassword_error_notConfirmed:
    'ご本人であることを確認できませんでした。もう一度お試しになるか、「%{option}」をオフにしてください。',
  setPassword_error_notSupport:
    'このスマホには、指紋も顔も登録されていません。送金のときは、パスワードを入力します。',
  setPassword_des_statement:
    'このウォレットを元に戻せるのはリカバリーフレーズだけで、それを持っているのは自分だけだと理解しました。',

  set_btn_title_txAuthentication: 'セキュリティ',
  set_btn_des_txAuthentication: 'ロック、パスワード、送金',
  securitySettings_title_Password: 'パスワード',
  securitySettings_title_enterPassword: 'パスワード',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: '指紋認証',
  biometry_name_fingerprint: '指紋認証',
  biometry_title_face: '顔認証',
  biometry_name_face: '顔認証',
  securitySettings_title_screenLock: 'アプリをロック',
  securitySettings_title_screenLockOff: 'しない',
  securitySettings_des_lockTime: '起動時と、アプリを2分以上離れたときにロックされます。',
  securitySettings_des_screenLock: 'パスワードは、アプリのロックにも使えます。',
  securitySettings_title_hardwareTxAuth: 'カードで署名する前',
  securitySettings_title_softwareTxAuth: 'このスマホで署名する前',
  securitySettings_title_passwordManagement: 'パスワード',
  securitySettings_title_changePassword: 'パスワードを変更',
  securitySettings_con_tittle_bioAuthDisable: '指紋も顔も登録されていません',
  securitySettings_con_des_bioAuthOpenDes: '先にスマホの設定で、指紋または顔を登録してください。',
  securitySettings_con_des_faceIdRefused: 'スマホの設定で、このアプリにFace IDの使用を許可してください。',
  securitySettings_btn_systemSettings: '設定を開く',
  menu_add_cancel: 'キャンセル',

  resetAccountAlert_title_pleaseResetAccount: 'すべて消去しますか？',
  resetAccountAlert_des_resetAccountDes:
    '忘れたパスワードは復元できません。このスマホから、すべてのウォレット、連絡先、設定が消去されます。スマホのウォレットを元に戻せるのは、そのリカバリーフレーズだけです。フレーズがなくても、まだ送金できるなら、先にコインを別のウォレットに移してください。カードのウォレットは、カードに残ります。',
  resetAccountAlert_title_failed: '一部が消去されていません',
  resetAccountAlert_des_failed: 'このスマホに、消去できなかったものがあります。もう一度お試しください。',

  deleteWallet_title: 'このスマホのウォレットを削除しますか？',
  deleteWallet_check_phrase:
    'このウォレットのリカバリーフレーズを持っています。これがないと、コインも、後からこのウォレットのアドレスに届くものも失われます。',
  deleteWallet_check_history: 'このウォレットと履歴が、スマホから消えます。',
  deleteWallet_btn: 'ウォレットを削除',
  deleteWallet_row: 'このスマホのウォレットを削除',
  deleteWallet_toast: 'ウォレットを削除しました',
  deleteWallet_error: 'ウォレットを削除できませんでした。もう一度お試しください。',
};
