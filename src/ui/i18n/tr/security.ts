/*
 * Holds the Turkish texts for guarding the app and the wallets on this phone: unlocking, setting
 * and checking a password, confirming by fingerprint or face, resetting everything, and deleting a
 * single wallet. The destructive texts rest on one distinction: a wallet on this phone comes back
 * only through its own recovery phrase, while a wallet on a card stays on the card. A forgotten
 * password cannot be recovered, so the reset text tells users without a phrase to move their coins
 * first. Keys are taken from the English table at compile time, with no run-time import.
 */
import type { security as english } from '../en/security';

/**
 * Fingerprint and face each have a title form and a lower-case name form; the lower-case one suits
 * the middle of a sentence, so screenlock_biometric with parmak izi reads Kilidi parmak izi ile
 * aç. The separate word ile avoids a suffix that would have to change with the inserted name. The
 * minimum of 8 characters is repeated in setPassword_des, setPassword_reason_settings and
 * setPassword_error_invalid, so change all three together. passwordValidation_error_missing sends
 * users to “Güvenlik”, which is the text of set_btn_title_txAuthentication; renaming that entry
 * alone would leave the direction pointing at nothing.
 */
export const security: Record<keyof typeof english, string> = {
  screenlock_title: 'Yeniden hoş geldiniz',
  screenlock_desc: 'Devam etmek için cüzdanınızın kilidini açın.',
  screenlock_biometric: 'Kilidi %{biometry} ile aç',
  screenlock_btn_unlock: 'Kilidi aç',

  passwordValidation_title_enterPassword: 'Şifrenizi girin',
  passwordValidation_des_resetDes: 'Bu ayarları şifreniz korur.',
  passwordValidation_error_notCorrect: 'Şifre yanlış. Tekrar deneyin.',
  passwordValidation_error_missing:
    'Şifreniz artık bu telefonda yok. Ayarlarda, “Güvenlik” altında yeni bir şifre seçin.',
  secret_error_unreadable: 'Telefonunuz korumalı deposunu şu anda açamıyor. Biraz sonra tekrar deneyin.',
  passwordValidation_error_notConfirmed: 'Telefonunuz siz olduğunuzu doğrulayamadı. Şifrenizi girin.',
  bt_confirm_str: 'Onayla',
  fe_3_btn_Next: 'İleri',

  setPassword_title: 'Şifre belirleyin',
  setPassword_des: 'Harf ve rakam içeren en az 8 karakter. Unutursanız kimse size söyleyemez.',
  keepPassword_title: 'Şifrenizi girin',
  keepPassword_des: 'Bu telefondaki cüzdanlarınızı koruyan şifre. Yeni cüzdan için de geçerlidir.',
  setPassword_btn: 'Şifreyi kaydet',
  setPassword_reason_settings:
    'Bu ayarlar için şifre gerekir. Harf ve rakam içeren en az 8 karakter. Unutursanız kimse size söyleyemez.',
  changePassword_title: 'Yeni şifre',
  changePassword_btn: 'Şifreyi değiştir',
  setPassword_label_setPassword: 'Şifre',
  setPassword_con_enterPassword: 'Şifreniz',
  setPassword_con_enterPasswordAgain: 'Şifreniz, bir kez daha',
  setPassword_des_strength: 'Güç:',
  setPassword_des_strengthWeak: 'Zayıf',
  setPassword_des_strengthMedium: 'İyi',
  setPassword_des_strengthStrong: 'Güçlü',
  setPassword_error_invalid: 'Harf ve rakam içeren en az 8 karakter kullanın.',
  setPassword_error_too_long: 'En fazla 64 karakter kullanın.',
  setPassword_error_notMatch: 'İki şifre birbirinden farklı.',
  setPassword_error_notStored: 'Bu telefon şifreyi kaydedemedi. Eski şifre hâlâ geçerli.',
  setPassword_toast_saved: 'Şifre kaydedildi',
  setPassword_label_turnOnFaceId: 'İşlemleri %{biometry} ile onayla',
  setPassword_error_notConfirmed:
    'Telefonunuz siz olduğunuzu doğrulayamadı. Tekrar deneyin veya “%{option}” seçeneğini kapatın.',
  setPassword_error_notSupport:
    'Bu telefonda parmak izi ya da yüz tanıma kurulu değil. İşlemlerde şifre sorulur.',
  setPassword_des_statement:
    'Bu cüzdanı yalnızca kurtarma ifademin geri getirdiğini ve ifadenin yalnızca bende olduğunu anlıyorum.',

  set_btn_title_txAuthentication: 'Güvenlik',
  set_btn_des_txAuthentication: 'Kilit, şifre, işlemler',
  securitySettings_title_Password: 'Şifre',
  securitySettings_title_enterPassword: 'Şifre',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Parmak izi',
  biometry_name_fingerprint: 'parmak izi',
  biometry_title_face: 'Yüz tanıma',
  biometry_name_face: 'yüz tanıma',
  securitySettings_title_screenLock: 'Bu uygulamayı kilitle',
  securitySettings_title_screenLockOff: 'Asla',
  securitySettings_des_lockTime: 'Uygulama her açılışta ve siz çıktıktan iki dakika sonra kilitlenir.',
  securitySettings_des_screenLock: 'Şifrenizle uygulamayı da kilitleyebilirsiniz.',
  securitySettings_title_hardwareTxAuth: 'Kart imzalamadan önce',
  securitySettings_title_softwareTxAuth: 'Bu telefon imzalamadan önce',
  securitySettings_title_passwordManagement: 'Şifre',
  securitySettings_title_changePassword: 'Şifreyi değiştir',
  securitySettings_con_tittle_bioAuthDisable: 'Parmak izi ya da yüz tanıma kurulu değil',
  securitySettings_con_des_bioAuthOpenDes:
    'Önce bu telefonun ayarlarından parmak izini ya da yüz tanımayı kurun.',
  securitySettings_con_des_faceIdRefused:
    'Telefonunuzun ayarlarından bu uygulamanın Face ID kullanmasına izin verin.',
  securitySettings_btn_systemSettings: 'Ayarları aç',
  menu_add_cancel: 'Vazgeç',

  resetAccountAlert_title_pleaseResetAccount: 'Her şey silinsin mi?',
  resetAccountAlert_des_resetAccountDes:
    'Unutulan bir şifre kurtarılamaz. Tüm cüzdanlar, kişiler ve ayarlar bu telefondan silinir. Bu telefondaki cüzdanı yalnızca kendi kurtarma ifadesi geri getirir. İfadeniz yoksa ama hâlâ transfer yapabiliyorsanız, önce coinlerinizi başka bir cüzdana taşıyın. Karttaki cüzdan kartta kalır.',
  resetAccountAlert_title_failed: 'Bazı şeyler silinemedi',
  resetAccountAlert_des_failed: 'Bu telefonda silinemeyen bir şey kaldı. Tekrar deneyin.',

  deleteWallet_title: 'Bu telefondaki cüzdan silinsin mi?',
  deleteWallet_check_phrase:
    'Bu cüzdanın kurtarma ifadesi bende. O olmadan coinlerim de cüzdanın adreslerine sonradan gönderilenler de kaybolur.',
  deleteWallet_check_history: 'Bu cüzdan ve geçmişi bu telefondan silinir.',
  deleteWallet_btn: 'Cüzdanı sil',
  deleteWallet_row: 'Bu telefondaki cüzdanı sil',
  deleteWallet_toast: 'Cüzdan silindi',
  deleteWallet_error: 'Cüzdan silinemedi. Tekrar deneyin.',
};
