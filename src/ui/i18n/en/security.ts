/** Passwords, sensors, locks, and the recovery phrase that they protect. */
export const security = {
  authentication_title_required: 'Is it you?',
  authentication_subtitle_required: 'Confirm as you unlock this phone.',

  screenlock_title: 'Welcome back',
  screenlock_desc: 'Unlock your wallet to go on.',
  screenlock_biometric: 'Use %{biometry}',
  screenlock_btn_unlock: 'Unlock',

  otherWindow_des: 'Your wallet is open in another window.',
  otherWindow_btn: 'Use it here',

  passwordValidation_title_enterPassword: 'Enter your password',
  passwordValidation_des_resetDes: 'It protects these settings.',
  passwordValidation_error_notCorrect: 'Wrong password. Try again.',
  bt_confirm_str: 'Confirm',
  fe_3_btn_Next: 'Next',

  setPassword_title: 'Choose a password',
  setPassword_des:
    'At least 8 characters, with letters and digits. Nobody can tell it to you if you forget it.',
  setPassword_label_setPassword: 'Password',
  setPassword_con_enterPassword: 'Your password',
  setPassword_con_enterPasswordAgain: 'The same again',
  setPassword_des_strength: 'Strength',
  setPassword_des_strengthWeak: 'Weak',
  setPassword_des_strengthMedium: 'Good',
  setPassword_des_strengthStrong: 'Strong',
  setPassword_error_invalid: 'Use at least 8 characters, with letters and digits.',
  setPassword_error_too_long: 'Use at most 64 characters.',
  setPassword_error_notMatch: 'The two passwords differ.',
  setPassword_error_notStored: 'This phone could not store the password. The old one still holds.',
  setPassword_toast_saved: 'Password saved',
  setPassword_label_turnOnFaceId: 'Confirm payments with %{biometry}',
  setPassword_error_notSupport:
    'No fingerprint or face is set up on this phone. Payments ask for the password.',
  setPassword_des_statement:
    'I understand that only my recovery phrase brings this wallet back, and that only I have it.',

  setting_title: 'Settings',
  set_btn_title_txAuthentication: 'Security',
  set_btn_des_txAuthentication: 'Lock, password, payments',
  securitySettings_title_Password: 'Password',
  securitySettings_title_enterPassword: 'Password',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Fingerprint',
  biometry_name_fingerprint: 'fingerprint',
  biometry_title_face: 'Face',
  biometry_name_face: 'face',
  securitySettings_title_screenLock: 'Lock this app',
  securitySettings_title_screenLockOff: 'Never',
  securitySettings_title_hardwareTxAuth: 'Before a card signs',
  securitySettings_title_softwareTxAuth: 'Before this phone signs',
  securitySettings_title_passwordManagement: 'Password',
  securitySettings_title_changePassword: 'Change password',
  securitySettings_con_tittle_bioAuthDisable: 'No fingerprint or face set up',
  securitySettings_con_des_bioAuthOpenDes:
    'Set up a fingerprint or your face in the settings of this phone first.',
  securitySettings_btn_systemSettings: 'Open settings',
  menu_add_cancel: 'Cancel',

  resetAccountAlert_title_pleaseResetAccount: 'Erase everything?',
  resetAccountAlert_des_resetAccountDes:
    'A forgotten password can’t be recovered. Every wallet, contact and setting is erased from this phone. Only your recovery phrase or your card brings your coins back.',
  resetAccountAlert_title_failed: 'Not everything is erased',
  resetAccountAlert_des_failed: 'Something on this phone could not be erased. Try again.',

  deleteWallet_title: 'Delete the wallet on this phone?',
  deleteWallet_check_phrase: 'I have my recovery phrase. Without it, my coins are lost.',
  deleteWallet_check_history: 'This wallet and its history go from this phone.',
  deleteWallet_btn: 'Delete wallet',
  deleteWallet_row: 'Delete the wallet on this phone',
  deleteWallet_toast: 'Wallet deleted',
  deleteWallet_error: 'The wallet could not be deleted. Try again.',
} as const;
