/*
 * Holds the French texts for unlocking the app, entering and choosing a password, the security
 * settings, and erasing either everything or a single wallet. Each text is looked up by a key
 * taken from the English table, which is imported purely as a type and so costs nothing at run
 * time. Texts with a %{...} marker are templates that need a value before they can be shown. The
 * password rules are spelled out in prose here and enforced nowhere in this table, so a change to
 * the rules has to be carried into each text that mentions them.
 */
import type { security as english } from '../en/security';

/**
 * The minimum of 8 characters with letters and digits is stated in setPassword_des,
 * setPassword_reason_settings and setPassword_error_invalid, and the maximum of 64 in
 * setPassword_error_too_long: a 7-character entry suits the former error, a 65-character one the
 * latter. The biometry_name_ texts are lower case with a possessive so that they fit inside a
 * sentence: %{biometry} filled with “votre visage” gives “Payer avec votre visage”. The
 * biometry_title_ forms are capitalised to stand alone and would read wrongly there.
 * passwordValidation_error_missing quotes « Sécurité », the text of
 * set_btn_title_txAuthentication, so renaming that label means editing the message too.
 */
export const security: Record<keyof typeof english, string> = {
  screenlock_title: 'Bienvenue',
  screenlock_desc: 'Déverrouillez votre portefeuille pour continuer.',
  screenlock_biometric: 'Utiliser %{biometry}',
  screenlock_btn_unlock: 'Déverrouiller',

  passwordValidation_title_enterPassword: 'Saisissez votre mot de passe',
  passwordValidation_des_resetDes: 'Il protège ces réglages.',
  passwordValidation_error_notCorrect: 'Saisie incorrecte. Réessayez.',
  passwordValidation_error_missing:
    'Ce téléphone n’a plus votre mot de passe. Choisissez-en un nouveau dans les réglages, sous « Sécurité ».',
  secret_error_unreadable:
    'Votre téléphone ne peut pas ouvrir son espace protégé pour l’instant. Réessayez dans un moment.',
  passwordValidation_error_notConfirmed:
    'Votre téléphone n’a pas pu confirmer que c’est bien vous. Saisissez votre mot de passe.',
  bt_confirm_str: 'Confirmer',
  fe_3_btn_Next: 'Suivant',

  setPassword_title: 'Choisissez un mot de passe',
  setPassword_des:
    'Au moins 8 caractères, avec des lettres et des chiffres. Personne ne pourra vous le redonner si vous l’oubliez.',
  keepPassword_title: 'Saisissez votre mot de passe',
  keepPassword_des: 'Celui qui protège vos portefeuilles sur ce téléphone. Il vaut aussi pour le nouveau.',
  setPassword_btn: 'Enregistrer',
  setPassword_reason_settings:
    'Ces réglages exigent un mot de passe. Au moins 8 caractères, avec des lettres et des chiffres. Personne ne pourra vous le redonner si vous l’oubliez.',
  changePassword_title: 'Nouveau mot de passe',
  changePassword_btn: 'Changer le mot de passe',
  setPassword_label_setPassword: 'Mot de passe',
  setPassword_con_enterPassword: 'Votre mot de passe',
  setPassword_con_enterPasswordAgain: 'Le même à nouveau',
  setPassword_des_strength: 'Solidité',
  setPassword_des_strengthWeak: 'Faible',
  setPassword_des_strengthMedium: 'Bonne',
  setPassword_des_strengthStrong: 'Forte',
  setPassword_error_invalid: 'Utilisez au moins 8 caractères, avec des lettres et des chiffres.',
  setPassword_error_too_long: 'Utilisez au plus 64 caractères.',
  setPassword_error_notMatch: 'Les deux mots de passe diffèrent.',
  setPassword_error_notStored: 'Ce téléphone n’a pas pu enregistrer le mot de passe. L’ancien reste valable.',
  setPassword_toast_saved: 'Mot de passe enregistré',
  setPassword_label_turnOnFaceId: 'Payer avec %{biometry}',
  setPassword_error_notConfirmed:
    'Votre téléphone n’a pas pu confirmer que c’est bien vous. Réessayez, ou désactivez « %{option} ».',
  setPassword_error_notSupport:
    'Aucune empreinte digitale ni aucun visage n’est configuré sur ce téléphone. Les paiements demandent le mot de passe.',
  setPassword_des_statement:
    'Je comprends que seule ma phrase de récupération permet de retrouver ce portefeuille, et que personne d’autre que moi ne l’a.',

  set_btn_title_txAuthentication: 'Sécurité',
  set_btn_des_txAuthentication: 'Verrouillage, mot de passe, paiements',
  securitySettings_title_Password: 'Mot de passe',
  securitySettings_title_enterPassword: 'Mot de passe',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Empreinte digitale',
  biometry_name_fingerprint: 'votre empreinte digitale',
  biometry_title_face: 'Visage',
  biometry_name_face: 'votre visage',
  securitySettings_title_screenLock: 'Verrouiller l’app',
  securitySettings_title_screenLockOff: 'Jamais',
  securitySettings_des_lockTime: 'L’app se verrouille à chaque lancement et après deux minutes d’absence.',
  securitySettings_des_screenLock: 'Votre mot de passe peut aussi servir à verrouiller l’app.',
  securitySettings_title_hardwareTxAuth: 'Avant qu’une carte signe',
  securitySettings_title_softwareTxAuth: 'Avant que ce téléphone signe',
  securitySettings_title_passwordManagement: 'Mot de passe',
  securitySettings_title_changePassword: 'Changer le mot de passe',
  securitySettings_con_tittle_bioAuthDisable: 'Empreinte et visage non configurés',
  securitySettings_con_des_bioAuthOpenDes:
    'Configurez d’abord une empreinte digitale ou votre visage dans les réglages de ce téléphone.',
  securitySettings_con_des_faceIdRefused:
    'Autorisez cette app à utiliser Face ID dans les réglages de votre téléphone.',
  securitySettings_btn_systemSettings: 'Ouvrir les réglages',
  menu_add_cancel: 'Annuler',

  resetAccountAlert_title_pleaseResetAccount: 'Tout effacer ?',
  resetAccountAlert_des_resetAccountDes:
    'Un mot de passe oublié ne peut pas être retrouvé. Tous les portefeuilles, contacts et réglages seront effacés de ce téléphone. Un portefeuille sur ce téléphone ne peut être restauré qu’avec sa phrase de récupération. Sans elle, si vous pouvez encore payer, envoyez d’abord vos cryptos à un autre portefeuille. Un portefeuille sur une carte reste sur la carte.',
  resetAccountAlert_title_failed: 'Effacement incomplet',
  resetAccountAlert_des_failed: 'Quelque chose sur ce téléphone n’a pas pu être effacé. Réessayez.',

  deleteWallet_title: 'Supprimer le portefeuille sur ce téléphone ?',
  deleteWallet_check_phrase:
    'J’ai la phrase de récupération de ce portefeuille. Sans elle, mes cryptos sont perdues, comme tout ce qui arrivera plus tard à ses adresses.',
  deleteWallet_check_history: 'Ce portefeuille et son historique disparaissent de ce téléphone.',
  deleteWallet_btn: 'Supprimer le portefeuille',
  deleteWallet_row: 'Supprimer le portefeuille sur ce téléphone',
  deleteWallet_toast: 'Portefeuille supprimé',
  deleteWallet_error: 'Le portefeuille n’a pas pu être supprimé. Réessayez.',
};
