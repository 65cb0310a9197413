/*
 * Guides a user in French through updating the card's firmware, from the offer through progress to
 * success or interruption. Two outcomes run side by side: an update that keeps the wallet on the
 * card, and one from older firmware that empties it and has to be followed by a restore. A further
 * set of texts serves a card laid flat against the phone, and the last ones ask for the card
 * number and check a backup card.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The interruption texts are not interchangeable. `tv_firmware_update_message4` and
 * `firmwareUpdate_alert_updateFailed` say the contents are kept, while
 * `firmwareUpdate_empties_cutOff` warns that the card may already be empty; showing the wrong one
 * would mislead a user about needing the recovery phrase. The `_unsaved` text also accepts another
 * card holding the wallet as a way back. `%{percent}` comes before a literal percent sign, so pass
 * 40, not "40 %", to get "40 % effectués". `%{coinSymbols}` ends a sentence that brings its own
 * full stop.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'Mise à jour de la carte',
  tv_firmware_update_message5: 'Un nouveau firmware est disponible pour votre carte.',
  btn_skip: 'Plus tard',
  firmwareUpdate_available_title: 'Mettez votre carte à jour',
  firmwareUpdate_available_des:
    'Cela prend quelques minutes. Gardez la carte allumée, chargée et près de ce téléphone.',
  firmwareUpdate_available_des_noBackup:
    'Avec un firmware aussi ancien, la mise à jour vide la carte. Seule votre phrase de récupération permet de retrouver le portefeuille.',
  firmwareUpdate_empties_title: 'Cette mise à jour vide %{cardId}',
  firmwareUpdate_empties_des:
    'Son firmware est trop ancien pour conserver le portefeuille. Seule votre phrase de récupération permet de le retrouver : ne continuez que si vous l’avez sous les yeux.',
  firmwareUpdate_empties_des_unsaved:
    'Le portefeuille ne peut pas être sauvegardé avant. Seule votre phrase de récupération, ou une autre carte qui le contient, permet de le retrouver. Ne continuez que si vous avez l’une des deux sous les yeux.',
  firmwareUpdate_empties_btn: 'Vider la carte',
  firmwareUpdate_empties_cutOff:
    'La carte est peut-être déjà vide. Relancez la mise à jour pour la terminer, puis restaurez votre portefeuille à partir de sa phrase de récupération.',
  firmwareUpdate_emptied_des:
    'La carte est à jour, et vide. Restaurez maintenant votre portefeuille à partir de sa phrase de récupération.',
  firmwareUpdate_emptied_btn: 'Restaurer le portefeuille',
  firmwareUpdate_progress_des: 'N’éteignez pas la carte, et restez sur cette page.',
  firmwareUpdate_des_seVersion: 'Version %{number}',
  firmwareUpdate_des_latestNoltSE: 'Le firmware est à jour (%{cardType}).',
  dialog_setting_firmware_update_fail_str: 'La mise à jour a été interrompue',
  tv_firmware_update_message4:
    'Le contenu de la carte est conservé. Relancez la mise à jour pour la terminer.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Synchronisation incomplète',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'La carte est à jour, et vos cryptos sont en sécurité. Il reste à synchroniser : %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'Cela prend une minute. Posez la carte à plat au dos de ce téléphone, et laissez-la en place jusqu’à la fin de la mise à jour.',
  firmwareUpdate_progress_des_ro: 'Laissez la carte où elle est.',
  firmwareUpdate_progress_sheet: '%{percent} % effectués. Laissez la carte où elle est.',
  firmwareUpdate_alert_updateFailed:
    'La mise à jour a été interrompue. Le contenu de la carte est conservé. Approchez-la à nouveau du téléphone pour terminer.',
  firmwareUpdate_alert_checkCardId: 'C’est une autre carte. Comparez le numéro imprimé dessus.',
  firmwareUpdate_title_cardId: 'De quelle carte s’agit-il ?',
  firmwareUpdate_des_cardId:
    'Elle ne peut pas donner son numéro avant la mise à jour. Vous le trouverez imprimé sur la carte.',
  firmwareUpdate_inputLabel_cardId: 'Numéro de carte',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Préparez une carte de secours',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'La vérifier',
  firmwareUpdate_checkBackupCard_title: 'Vérifiez votre carte de secours',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Préparez votre carte de secours',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'Elle doit contenir le même portefeuille que la carte que vous allez mettre à jour.',
};
