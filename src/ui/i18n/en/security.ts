/** Passwords, sensors, locks, and the recovery phrase that they protect. */
export const security = {
  screenlock_title: 'Welcome back',
  screenlock_desc: 'Unlock your wallet to continue.',
  screenlock_biometric: 'Use %{biometry}',
  screenlock_btn_unlock: 'Unlock',

  passwordValidation_title_enterPassword: 'Enter your password',
  passwordValidation_des_resetDes: 'It protects these settings.',
  passwordValidation_error_notCorrect: 'Wrong password. Try again.',
  passwordValidation_error_missing:
    'This phone has lost your password. Choose a new one in the settings, under “Security”.',
  secret_error_unreadable: 'Your phone can’t open its protected storage right now. Try again in a moment.',
  passwordValidation_error_notConfirmed: 'Your phone couldn’t confirm that it’s you. Enter your password.',
  bt_confirm_str: 'Confirm',
  fe_3_btn_Next: 'Next',

  setPassword_title: 'Choose a password',
  setPassword_des:
    'At least 8 characters, with letters and digits. If you forget it, no one can recover it for you.',
  keepPassword_title: 'Enter your password',
  keepPassword_des: 'The one that protects the wallets on this phone. It will protect the new one too.',
  setPassword_btn: 'Save password',
  setPassword_reason_settings:
    'These settings need a password: at least 8 characters, with letters and digits. If you forget it, no one can recover it for you.',
  changePassword_title: 'New password',
  changePassword_btn: 'Change password',
  setPassword_label_setPassword: 'Password',
  setPassword_con_enterPassword: 'Your password',
  setPassword_con_enterPasswordAgain: 'Repeat your password',
  setPassword_des_strength: 'Strength',
  setPassword_des_strengthWeak: 'Weak',
  setPassword_des_strengthMedium: 'Good',
  setPassword_des_strengthStrong: 'Strong',
  setPassword_error_invalid: 'Use at least 8 characters, with letters and digits.',
  setPassword_error_too_long: 'Use at most 64 characters.',
  setPassword_error_notMatch: 'The passwords don’t match.',
  setPassword_error_notStored: 'Your phone couldn’t save the password. The old one still works.',
  setPassword_toast_saved: 'Password saved',
  setPassword_label_turnOnFaceId: 'Use %{biometry} to pay',
  setPassword_error_notConfirmed:
    'Your phone couldn’t confirm that it’s you. Try again, or turn off “%{option}”.',
  setPassword_error_notSupport:
    'There’s no fingerprint or face set up on this phone, so payments will ask for your password.',
  setPassword_des_statement:
    'I understand that only my recovery phrase brings this wallet back, and that only I have it.',

  set_btn_title_txAuthentication: 'Security',
  set_btn_des_txAuthentication: 'Lock, password, payments',
  securitySettings_title_Password: 'Password',
  securitySettings_title_enterPassword: 'Password',
  biometry_faceId: 'Face ID',
  biometry_touchId: 'Touch ID',
  biometry_title_fingerprint: 'Fingerprint',
  biometry_name_fingerprint: 'your fingerprint',
  biometry_title_face: 'Face',
  biometry_name_face: 'your face',
  securitySettings_title_screenLock: 'Lock this app',
  securitySettings_title_screenLockOff: 'Never',
  securitySettings_des_lockTime: 'It locks at each start, and once you’ve been away for two minutes.',
  securitySettings_des_screenLock: 'Your password can also lock the app.',
  securitySettings_title_hardwareTxAuth: 'Before a card signs',
  securitySettings_title_softwareTxAuth: 'Before this phone signs',
  securitySettings_title_passwordManagement: 'Password',
  securitySettings_title_changePassword: 'Change password',
  securitySettings_con_tittle_bioAuthDisable: 'No fingerprint or face set up',
  securitySettings_con_des_bioAuthOpenDes:
    'First set up a fingerprint or your face in this phone’s settings.',
  securitySettings_con_des_faceIdRefused: 'Allow Face ID for this app in your phone’s settings.',
  securitySettings_btn_systemSettings: 'Open settings',
  menu_add_cancel: 'Cancel',

  resetAccountAlert_title_pleaseResetAccount: 'Erase everything?',
  resetAccountAlert_des_resetAccountDes:
    'A forgotten password can’t be recovered. Every wallet, contact and setting will be erased from this phone. A wallet on this phone comes back only with its recovery phrase. No phrase? If you can still pay, move your coins to another wallet first. A wallet on a card stays on the card.',
  resetAccountAlert_title_failed: 'Not everything was erased',
  resetAccountAlert_des_failed: 'Something on this phone couldn’t be erased. Try again.',

  deleteWallet_title: 'Delete the wallet on this phone?',
  deleteWallet_check_phrase:
    'I have this wallet’s recovery phrase. Without it, my coins are lost, and so is anything sent to its addresses later.',
  deleteWallet_check_history: 'This wallet and its history will be deleted from this phone.',
  deleteWallet_btn: 'Delete wallet',
  deleteWallet_row: 'Delete the wallet on this phone',
  deleteWallet_toast: 'Wallet deleted',
  deleteWallet_error: 'The wallet couldn’t be deleted. Try again.',
} as const;
