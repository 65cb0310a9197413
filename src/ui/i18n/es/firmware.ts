/*
 * Supplies the Spanish text for updating a card's firmware, from the first notice through progress
 * to success or interruption. Two outcomes run through it: an update that keeps what is on the
 * card, and one from very old firmware that empties it, after which the wallet has to be restored.
 * Keys ending in _ro describe a card that lies flat against the phone, where the general ones ask
 * for a card that is switched on, charged and nearby. A further group helps identify the card and
 * check a backup first.
 */
import type { firmware as english } from '../en/firmware';

/**
 * Choose the interruption message by the kind of update: tv_firmware_update_message4 promises the
 * card's contents are kept, while firmwareUpdate_empties_cutOff warns that the card may already be
 * empty. The emptying warnings differ too, since the _unsaved one also accepts another card
 * holding the wallet as a way to restore. In "%{percent}% hecho" the second percent sign is
 * literal, so 40 reads "40% hecho"; pass the number without a sign.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'Actualizar tarjeta',
  tv_firmware_update_message5: 'Hay un firmware nuevo para tu tarjeta.',
  btn_skip: 'Ahora no',
  firmwareUpdate_available_title: 'Actualiza tu tarjeta',
  firmwareUpdate_available_des:
    'Tarda unos minutos. Mantén la tarjeta encendida, cargada y cerca de este teléfono.',
  firmwareUpdate_available_des_noBackup:
    'Con un firmware tan antiguo, la actualización vacía la tarjeta. La billetera solo se puede recuperar con tu frase de recuperación.',
  firmwareUpdate_empties_title: 'Esta actualización vacía %{cardId}',
  firmwareUpdate_empties_des:
    'Su firmware es demasiado antiguo para conservar la billetera. Solo se puede recuperar con tu frase de recuperación: continúa solo si la tienes delante.',
  firmwareUpdate_empties_des_unsaved:
    'No se puede guardar antes la billetera. Solo se puede recuperar con tu frase de recuperación u otra tarjeta que la tenga: continúa solo si tienes una de las dos delante.',
  firmwareUpdate_empties_btn: 'Vaciar',
  firmwareUpdate_empties_cutOff:
    'Puede que la tarjeta ya esté vacía. Inicia otra vez la actualización para terminarla y después recupera tu billetera con su frase de recuperación.',
  firmwareUpdate_emptied_des:
    'La tarjeta está actualizada y vacía. Recupera ahora tu billetera con su frase de recuperación.',
  firmwareUpdate_emptied_btn: 'Recuperar tu billetera',
  firmwareUpdate_progress_des: 'No apagues la tarjeta y quédate en esta página.',
  firmwareUpdate_des_seVersion: 'Versión %{number}',
  firmwareUpdate_des_latestNoltSE: 'Tu %{cardType} tiene el firmware más reciente.',
  dialog_setting_firmware_update_fail_str: 'La actualización se interrumpió',
  tv_firmware_update_message4:
    'Lo que hay en la tarjeta se conserva. Inicia otra vez la actualización para terminarla.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Faltan billeteras por sincronizar',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'La tarjeta está actualizada y tus monedas están a salvo. Quedan por sincronizar: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'Tarda un minuto. Apoya la tarjeta plana en la parte de atrás de este teléfono y déjala ahí hasta que termine la actualización.',
  firmwareUpdate_progress_des_ro: 'Deja la tarjeta donde está.',
  firmwareUpdate_progress_sheet: '%{percent}% hecho. Deja la tarjeta donde está.',
  firmwareUpdate_alert_updateFailed:
    'La actualización se interrumpió. Lo que hay en la tarjeta se conserva. Acércala otra vez al teléfono para terminar.',
  firmwareUpdate_alert_checkCardId: 'Esta es otra tarjeta. Compara el número que lleva impreso.',
  firmwareUpdate_title_cardId: '¿Qué tarjeta es?',
  firmwareUpdate_des_cardId:
    'No puede decir su número hasta que se actualice. Lo encontrarás impreso en la tarjeta.',
  firmwareUpdate_inputLabel_cardId: 'Número de tarjeta',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Ten a mano una tarjeta de respaldo',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'Comprobar',
  firmwareUpdate_checkBackupCard_title: 'Comprueba tu respaldo',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Ten a mano tu tarjeta de respaldo',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'Debe tener la misma billetera que la tarjeta que vas a actualizar.',
};
