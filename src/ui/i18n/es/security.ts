/*
 * Provides the Spanish texts for unlocking the app, choosing and checking its password, confirming
 * with a fingerprint or face, and erasing a wallet or everything on the phone. The password here
 * protects the wallets on this phone and is separate from the card password in the card setup
 * texts. The erase warnings distinguish two kinds of wallet: one on the phone comes back only with
 * its recovery phrase, while one on a card stays on the card. Both paths also have a failure
 * message, because erasing can stop before it is complete.
 */
import type { security as english } from '../en/security';

/**
 * Each biometric method has a form that fits inside a sentence: “tu huella” in “Usar %{biometry}”
 * gives “Usar tu huella”, while “Huella” stands alone as a title. The password rules, at least 8
 * characters with letters and digits, are repeated in setPassword_des, setPassword_reason_settings
 * and setPassword_error_invalid, so they must be edited together; the maximum of 64 has its own
 * message. passwordValidation_error_missing sends the user to “Seguridad”, which must match
 * set_btn_title_txAuthentication. When biometrics fail, passwordValidation_error_notConfirmed
 * falls back to the password, while setPassword_error_notConfirmed asks for a retry or switching
 * the option off.
 */
export const security: Record<keyof typeof english, string> = {
  screenlock_title: 'Hola de nuevo',
  screenlock_desc: 'Desbloquea tu billetera para continuar.',
  screenlock_biometric: 'Usar %{biometry}',
  screenlock_btn_unlock: 'Desbloquear',

  passwordValidation_title_enterPassword: 'Escribe tu contraseña',
  passwordValidation_des_resetDes: 'Protege estos ajustes.',
  passwordValidation_error_notCorrect: 'Contraseña incorrecta. Inténtalo de nuevo.',
  passwordValidation_error_missing:
    'Este teléfono ya no tiene tu contraseña. Elige una nueva en los ajustes, en “Seguridad”.',
  secret_error_unreadable:
    'Tu teléfono no puede abrir ahora su almacenamiento protegido. Inténtalo de nuevo en un momento.',
  passwordValidation_error_notConfirmed: 'Tu teléfono no pudo confirmar que eres tú. Escribe tu contraseña.',
  bt_confirm_str: 'Confirmar',
  fe_3_btn_Next: 'Siguiente',

  setPassword_title: 'Elige una contraseña',
  setPassword_des: 'Al menos 8 caracteres, con letras y dígitos. Nadie puede decírtela si la olvidas.',
  keepPassword_title: 'Escribe tu contraseña',
  keepPassword_des: 'La que protege tus billeteras en este teléfono. También vale para la billetera nueva.',
  setPassword_btn: 'Guardar contraseña',
  setPassword_reason_settings:
    'Estos ajustes necesitan una contraseña. Al menos 8 caracteres, con letras y dígitos. Nadie puede decírtela si la olvidas.',
  changePassword_title: 'Contraseña nueva',
  changePassword_btn: 'Cambiar contraseña',
  setPassword_label_setPassword: 'Contraseña',
  setPassword_con_enterPassword: 'Tu contraseña',
  setPassword_con_enterPasswordAgain: 'La misma otra vez',
  setPassword_des_strength: 'Seguridad',
  setPassword_des_strengthWeak: 'Débil',
  setPassword_des_strengthMedium: 'Buena',
  setPassword_des_strengthStrong: 'Fuerte',
  setPassword_error_invalid: 'Usa al menos 8 caracteres, con letras y dígitos.',
  setPassword_error_too_long: 'Usa como máximo 64 caracteres.',
  setPassword_error_notMatch: 'Las dos contraseñas son distintas.',
  setPassword_error_notStored: 'Este teléfono no pudo guardar la contraseña. Sigue valiendo la anterior.',
  setPassword_toast_saved: 'Contraseña guardada',
  setPassword_label_turnOnFaceId: 'Pagar con %{biometry}',
  setPassword_error_notConfirmed:
    'Tu teléfono no pudo confirmar que eres tú. Inténtalo de nuevo o desactiva “%{option}”.',
  setPassword_error_notSupport:
    'Este teléfono no tiene configurada ninguna huella ni rostro. Los pagos piden la contraseña.',
  setPassword_des_statement:
    'Entiendo que esta billetera solo se puede recuperar con mi frase de recuperación, y que solo yo la tengo.',

  set_btn_title_txAuthentication: 'Seguridad',
  set_btn_des_txAuthentication: 'Bloqueo, contraseña, pagos',
  securitySettings_title_Password: 'Contraseña',
  securitySettings_title_enterPassword: 'Contraseña',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Huella',
  biometry_name_fingerprint: 'tu huella',
  biometry_title_face: 'Rostro',
  biometry_name_face: 'tu rostro',
  securitySettings_title_screenLock: 'Bloquear esta app',
  securitySettings_title_screenLockOff: 'Nunca',
  securitySettings_des_lockTime: 'La app se bloquea al iniciarse y si pasas dos minutos fuera de ella.',
  securitySettings_des_screenLock: 'Tu contraseña también sirve para bloquear la app.',
  securitySettings_title_hardwareTxAuth: 'Antes de que firme una tarjeta',
  securitySettings_title_softwareTxAuth: 'Antes de que firme este teléfono',
  securitySettings_title_passwordManagement: 'Contraseña',
  securitySettings_title_changePassword: 'Cambiar contraseña',
  securitySettings_con_tittle_bioAuthDisable: 'Sin huella ni rostro configurados',
  securitySettings_con_des_bioAuthOpenDes:
    'Configura antes una huella o tu rostro en los ajustes de este teléfono.',
  securitySettings_con_des_faceIdRefused: 'Permite que esta app use Face ID en los ajustes de tu teléfono.',
  securitySettings_btn_systemSettings: 'Abrir ajustes',
  menu_add_cancel: 'Cancelar',

  resetAccountAlert_title_pleaseResetAccount: '¿Borrar todo?',
  resetAccountAlert_des_resetAccountDes:
    'Una contraseña olvidada no se puede recuperar. Se borrarán de este teléfono todas las billeteras, los contactos y los ajustes. Una billetera de este teléfono solo se recupera con su frase de recuperación. Si no tienes la frase, pero aún puedes pagar, pasa antes tus monedas a otra billetera. Una billetera de una tarjeta se queda en la tarjeta.',
  resetAccountAlert_title_failed: 'No se borró todo',
  resetAccountAlert_des_failed: 'Algo de este teléfono no se pudo borrar. Inténtalo de nuevo.',

  deleteWallet_title: '¿Eliminar la billetera de este teléfono?',
  deleteWallet_check_phrase:
    'Tengo la frase de recuperación de esta billetera. Sin ella, pierdo mis monedas y todo lo que llegue después a sus direcciones.',
  deleteWallet_check_history: 'Esta billetera y su historial desaparecen de este teléfono.',
  deleteWallet_btn: 'Eliminar billetera',
  deleteWallet_row: 'Eliminar la billetera de este teléfono',
  deleteWallet_toast: 'Billetera eliminada',
  deleteWallet_error: 'No se pudo eliminar la billetera. Inténtalo de nuevo.',
};
