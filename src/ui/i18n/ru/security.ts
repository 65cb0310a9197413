/*
 * Supplies the Russian wording for protecting the app: unlocking it, setting or changing the
 * password, confirming operations by fingerprint or face, locking on start or after leaving,
 * resetting everything and deleting a wallet stored on the phone. The texts separate what the
 * password protects from what the recovery phrase restores: a forgotten password can't be
 * recovered, and a phone wallet comes back by its phrase alone. A wallet on a card survives the
 * reset. Those distinctions matter most in the destructive dialogs, where a vague sentence could
 * cost someone their coins.
 */
import type { security as english } from '../en/security';

/**
 * Biometry has paired forms: the title keys start with a capital for standalone labels, the name
 * keys are lower case for use inside a sentence. With the fingerprint name, screenlock_biometric
 * reads "Использовать отпечаток пальца"; both names look the same in the accusative, so they also
 * fit after «через». The strength words are feminine to agree with «Надёжность:», giving
 * "Надёжность: высокая". The minimum of 8 characters is repeated in setPassword_des,
 * setPassword_reason_settings and setPassword_error_invalid, and the maximum of 64 stands in
 * setPassword_error_too_long. passwordValidation_error_missing points to the section «Защита», so
 * it must match set_btn_title_txAuthentication.
 */
export const security: Record<keyof typeof english, string> = {
  screenlock_title: 'С возвращением',
  screenlock_desc: 'Разблокируйте кошелёк, чтобы продолжить.',
  screenlock_biometric: 'Использовать %{biometry}',
  screenlock_btn_unlock: 'Разблокировать',

  passwordValidation_title_enterPassword: 'Введите пароль',
  passwordValidation_des_resetDes: 'Он защищает эти настройки.',
  passwordValidation_error_notCorrect: 'Неверный пароль. Попробуйте ещё раз.',
  passwordValidation_error_missing:
    'На этом телефоне больше нет вашего пароля. Задайте новый в настройках, в разделе «Защита».',
  secret_error_unreadable:
    'Телефон сейчас не может открыть защищённое хранилище. Попробуйте ещё раз чуть позже.',
  passwordValidation_error_notConfirmed: 'Телефон не смог подтвердить, что это вы. Введите пароль.',
  bt_confirm_str: 'Подтвердить',
  fe_3_btn_Next: 'Далее',

  setPassword_title: 'Придумайте пароль',
  setPassword_des:
    'Не меньше 8 символов, с английскими буквами и цифрами. Если вы его забудете, никто не сможет его подсказать.',
  keepPassword_title: 'Введите пароль',
  keepPassword_des: 'Тот, что защищает ваши кошельки на этом телефоне. Он действует и для нового.',
  setPassword_btn: 'Сохранить пароль',
  setPassword_reason_settings:
    'Для этих настроек нужен пароль. Не меньше 8 символов, с английскими буквами и цифрами. Если вы его забудете, никто не сможет его подсказать.',
  changePassword_title: 'Новый пароль',
  changePassword_btn: 'Сменить пароль',
  setPassword_label_setPassword: 'Пароль',
  setPassword_con_enterPassword: 'Ваш пароль',
  setPassword_con_enterPasswordAgain: 'Ещё раз',
  setPassword_des_strength: 'Надёжность:',
  setPassword_des_strengthWeak: 'низкая',
  setPassword_des_strengthMedium: 'хорошая',
  setPassword_des_strengthStrong: 'высокая',
  setPassword_error_invalid: 'Нужно не меньше 8 символов, с английскими буквами и цифрами.',
  setPassword_error_too_long: 'Нужно не больше 64 символов.',
  setPassword_error_notMatch: 'Пароли не совпадают.',
  setPassword_error_notStored: 'Телефон не смог сохранить пароль. Прежний ещё действует.',
  setPassword_toast_saved: 'Пароль сохранён',
  setPassword_label_turnOnFaceId: 'Подтверждать операции через %{biometry}',
  setPassword_error_notConfirmed:
    'Телефон не смог подтвердить, что это вы. Попробуйте ещё раз или выключите «%{option}».',
  setPassword_error_notSupport:
    'На этом телефоне не настроены ни отпечаток пальца, ни распознавание лица. Операции подтверждаются паролем.',
  setPassword_des_statement:
    'Я понимаю, что вернуть этот кошелёк может только моя фраза восстановления и что есть она только у меня.',

  set_btn_title_txAuthentication: 'Защита',
  set_btn_des_txAuthentication: 'Блокировка, пароль, операции',
  securitySettings_title_Password: 'Пароль',
  securitySettings_title_enterPassword: 'Пароль',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Отпечаток пальца',
  biometry_name_fingerprint: 'отпечаток пальца',
  biometry_title_face: 'Распознавание лица',
  biometry_name_face: 'распознавание лица',
  securitySettings_title_screenLock: 'Блокировка приложения',
  securitySettings_title_screenLockOff: 'Выключена',
  securitySettings_des_lockTime: 'Блокировка включается при запуске и через две минуты после выхода.',
  securitySettings_des_screenLock: 'Паролем можно защитить и вход в приложение.',
  securitySettings_title_hardwareTxAuth: 'Перед подписью на карте',
  securitySettings_title_softwareTxAuth: 'Перед подписью на телефоне',
  securitySettings_title_passwordManagement: 'Пароль',
  securitySettings_title_changePassword: 'Сменить пароль',
  securitySettings_con_tittle_bioAuthDisable: 'Отпечаток и лицо не настроены',
  securitySettings_con_des_bioAuthOpenDes:
    'Сначала настройте отпечаток пальца или распознавание лица в настройках телефона.',
  securitySettings_con_des_faceIdRefused:
    'Разрешите этому приложению использовать Face ID в настройках телефона.',
  securitySettings_btn_systemSettings: 'Открыть настройки',
  menu_add_cancel: 'Отмена',

  resetAccountAlert_title_pleaseResetAccount: 'Стереть всё?',
  resetAccountAlert_des_resetAccountDes:
    'Забытый пароль восстановить нельзя. Все кошельки, контакты и настройки будут стёрты с этого телефона. Кошелёк на телефоне можно вернуть только по его фразе восстановления. Фразы нет, но отправить монеты ещё можно? Сначала переведите их на другой кошелёк. Кошелёк на карте останется на карте.',
  resetAccountAlert_title_failed: 'Стёрто не всё',
  resetAccountAlert_des_failed: 'Что-то на этом телефоне не удалось стереть. Попробуйте ещё раз.',

  deleteWallet_title: 'Удалить кошелёк на этом телефоне?',
  deleteWallet_check_phrase:
    'У меня есть фраза восстановления этого кошелька. Без неё мои монеты будут потеряны, как и всё, что потом придёт на его адреса.',
  deleteWallet_check_history: 'Этот кошелёк и его история исчезнут с телефона.',
  deleteWallet_btn: 'Удалить кошелёк',
  deleteWallet_row: 'Удалить кошелёк на телефоне',
  deleteWallet_toast: 'Кошелёк удалён',
  deleteWallet_error: 'Не удалось удалить кошелёк. Попробуйте ещё раз.',
};
