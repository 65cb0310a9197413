/*
 * Supplies the Spanish wording for three jobs on cards that share a wallet: making a backup card,
 * promoting a backup to primary card, and erasing a card. The backup texts follow a fixed order:
 * the new card is tapped first, the primary card then hands over a copy that no other card can
 * read, and the new card is tapped again to receive it. The reset texts come as a checklist to
 * read before anything is erased.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The text after a change of primary card separates three cases that need different advice: a card
 * still at hand becomes a backup, a lost one is replaced, and a stolen one means moving the coins,
 * since the old card still opens the wallet. The reset checklist must keep its condition: without
 * the phrase or another card with the same wallet, the contents and later deposits are lost.
 * addBackupCard_title is quoted in cardPassword.ts.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'Añadir tarjeta de respaldo',
  addBackupCard_title_tapCard: 'Ten a mano una tarjeta nueva',
  addBackupCard_des_tapCard: 'Recibirá una copia de tu billetera. Guárdala en otro sitio.',
  addBackupCard_con_title_backupCard: 'Tarjeta de respaldo',
  addBackupCard_con_des_backupCard: 'Toca aquí primero',
  addBackupCard_des_primaryCard:
    'Entrega a la tarjeta nueva una copia de tu billetera que ninguna otra puede leer.',
  cardSetting_des_backupCard: 'Tu tarjeta principal ya entregó la copia. Ahora la recibe esta tarjeta.',
  cmm_backup_success: 'Tu tarjeta de respaldo está lista',

  changePrimaryCard_title: 'Cambiar de tarjeta principal',
  changePrimaryCard_des:
    'Si la principal se pierde o se rompe, una tarjeta de respaldo del mismo conjunto ocupa su lugar.',
  changePrimaryCard_step_1: 'Ten a mano la contraseña de la tarjeta.',
  changePrimaryCard_step_2:
    'Acerca una tarjeta de respaldo al teléfono. Tus billeteras, nombres y direcciones quedan como están.',
  changePrimaryCard_des_firmware:
    'La tarjeta principal %{cardId} tiene un firmware antiguo. Si aún la tienes, actualízala primero.',
  changePrimaryCard_btn_firmware: 'Actualizar',
  changePrimaryCard_des_inputPassword: 'Los ocho dígitos que comparten todas las tarjetas de tu conjunto.',
  tapCard_title: 'Ten a mano una tarjeta de respaldo',
  changePrimaryCard_des_tapBackupCard: 'Será tu nueva tarjeta principal.',
  btn_startScan: 'Empezar',
  cmm_change_success: 'Cambio hecho',
  changePrimaryCard_title_changed: '%{cardId} es ahora tu tarjeta principal',
  changePrimaryCard_des_changed:
    'La tarjeta anterior sigue abriendo tu billetera. Si la tienes, guárdala como tarjeta de respaldo; si se perdió, añade una nueva. Si te la robaron, pasa tus monedas a una billetera nueva.',

  resetCard_title_checkCard: '¿Qué tarjeta quieres restablecer?',
  btn_check: 'Empezar',
  resetCard_title_checkList: 'Antes de restablecer %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'Asegúrate de tener la frase de recuperación de esta billetera u otra tarjeta con la misma billetera. Si no, se pierde todo lo que contiene y lo que llegue después a sus direcciones. Si tienes dudas, pasa antes todo a otra billetera.',
  resetCard_con_des_bankAccount:
    'Si no vas a recuperar esta billetera, cambia el destino de tus depósitos bancarios antes del próximo.',
  resetCard_con_des_seedWillClear: 'La tarjeta olvida su billetera y todos los teléfonos.',
  resetCard_con_des_appWillClear:
    'Este teléfono también olvida la billetera, con su historial y sus nombres.',
  resetCardAlert_des_resetCardDes: 'Lo que hay en la tarjeta se borra para siempre.',
};
