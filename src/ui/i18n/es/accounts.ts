/*
 * Supplies the Spanish wording for a person's list of wallets, for a card's settings and its
 * linked phones, and for two prompts: recovering a wallet whose keys aren't on this phone, and
 * linking a card again that may not recognise the phone. The English table is imported as a type,
 * so it fixes the keys at compile time and is gone at run time. Texts carry placeholders such as
 * %{name}, %{phone} and %{cardId}; the word inside the braces is a lookup name and stays
 * untranslated. Some labels are quoted inside texts of the card tables, so both have to change
 * together.
 */
import type { accounts as english } from '../en/accounts';

/**
 * The Record type demands the same keys as the English table: a key missing here, or one that
 * English lacks, stops compilation. Values are plain strings, so a lost or misspelled placeholder
 * still compiles. The two removal questions aren't interchangeable: deleteWallet promises that the
 * coins stay on the card, while deleteLostWallet warns that the card may no longer hold the wallet
 * and only the recovery phrase helps. cardSettings_title and tv_setting_allow_new_pairing_str are
 * quoted word for word in cardSetup.ts, and accounts_btn_add in cards.ts; renaming a label alone
 * would send people looking for words that aren't on the screen.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'Tus billeteras',
  accounts_title_phone: 'En este teléfono',
  accounts_title_cards: 'Tarjetas',
  accounts_btn_add: 'Añadir billetera',
  accounts_btn_actions: 'Opciones de %{name}',
  accounts_btn_switch: 'Cambiar de billetera',
  accounts_empty: 'Aún no hay billeteras',
  accountAction_edit: 'Cambiar nombre',
  accountAction_delete: 'Quitar de este teléfono',
  accountAction_delete_software: 'Eliminar esta billetera',
  addAccount_card: 'Una tarjeta',
  addAccount_card_des: 'Guarda tus claves fuera de este teléfono',
  addAccount_phone: 'Una billetera en este teléfono',
  addAccount_phone_des: 'Crea una o recupera la tuya',
  walletQuestion_title_walletSwitcher: 'Sobre tus billeteras',
  walletManagementHelp_des:
    'Cada billetera tiene sus propias monedas y direcciones. Lo que ves y envías es siempre de la que aparece arriba.',
  walletManagement_title_editWalletLabel: 'Cambiar el nombre',
  walletManagement_dialog_msg_deleteWallet:
    '¿Quitar de este teléfono la billetera de esta tarjeta? Tus monedas siguen a salvo en la tarjeta, y puedes volver a añadir la billetera. Si estás cambiando de teléfono, añádela antes en el nuevo.',
  walletManagement_dialog_msg_deleteLostWallet:
    '¿Quitar de este teléfono la billetera de esta tarjeta? Es posible que la tarjeta ya no la tenga. Si es así, solo la frase de recuperación puede devolverte tus monedas.',
  cmm_cardId: 'Número de tarjeta',
  cmm_walletName: 'Nombre',
  cmm_edit_success: 'Nombre guardado',
  cmm_delete_success: 'Billetera quitada',
  accounts_error_delete: 'No se pudo quitar la billetera. Inténtalo de nuevo.',

  cardSettings_title: 'Ajustes de la tarjeta',
  cardSettings_des: 'Vincular, direcciones, restablecer',
  cardSettings_title_card: 'En la tarjeta',
  cardSettings_title_devices: 'Teléfonos',
  cardSettings_title_account: 'Billetera',
  cardSettings_con_title_resetCard: 'Restablecer tarjeta',
  tv_setting_allow_new_pairing_str: 'Teléfonos nuevos',
  set_btn_title_allowNewPairing: 'Permitir teléfonos nuevos',
  set_btn_des_allowNewPairing:
    'Quien sepa la contraseña de vinculación podrá vincular un teléfono con esta tarjeta.',
  tv_setting_show_full_address_str: 'Direcciones en la tarjeta',
  tv_setting_enable_full_address_str: 'Mostrar direcciones completas',
  set_btn_des_fullAddress:
    'La tarjeta mostrará todos los caracteres de una dirección antes de que confirmes.',
  st_title_pairing_password: 'Contraseña de vinculación',
  st_description_pairing_password:
    'Escríbela en el teléfono que quieras vincular con esta tarjeta. No se la digas a nadie.',
  dialog_setting_plz_allow_new_pairing_device_title:
    'Esta tarjeta no acepta ahora teléfonos nuevos. Permítelos primero.',
  deviceManagement_title: 'Teléfonos vinculados',
  deviceManagement_des:
    'Estos teléfonos pueden usar la tarjeta %{cardId}. Para quitar un teléfono, desliza su fila o tócala.',
  deviceManagement_btn_remove: 'Quitar %{phone}',
  current_device: 'Este teléfono',
  dialog_deviceManagement_removeDevice_content:
    '¿Quitar %{phone}? Solo podrá volver a usar esta tarjeta con la contraseña de vinculación.',

  pls_recovery_wallet_alert_title: 'Recupera tu billetera',
  restoreHotWallet_des:
    'Las claves de esta billetera no están en este teléfono. Se recuperan con su frase de recuperación. Si has cambiado de teléfono, conserva el anterior: todavía puede enviar tus monedas.',
  btn_maybeLater: 'Ahora no',
  restoreHotWallet_btn_restore: 'Recuperar',
  restoreHotWallet_toast_restored: 'Billetera recuperada',
  repairCard_title: 'Vuelve a vincular tu tarjeta',
  repairCard_des:
    'Puede que tu tarjeta no reconozca este teléfono. Tenla a mano para vincularla de nuevo. Si has cambiado de teléfono, conserva el anterior hasta que todas tus billeteras funcionen aquí.',
  repairCard_btn: 'Vincular',
  repairCard_toast_paired: 'Tarjeta vinculada',
  repairCard_noWallet_title: 'Esta tarjeta está vacía',
  repairCard_noWallet_des:
    'Se restableció después de vincularla, así que este teléfono no puede usar su billetera. Recupera la billetera en una tarjeta con su frase de recuperación, o usa otra tarjeta de su conjunto.',
};
