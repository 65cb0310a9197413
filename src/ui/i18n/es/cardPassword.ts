/*
 * Supplies the Spanish wording for giving a set of cards a new password. The steps run in order:
 * gather and check the cards of the set, choose eight new digits, then tap the cards again,
 * primary card first. The password changes card by card, so stopping halfway leaves a set with two
 * valid passwords, and the texts for leaving early explain that state. The errors name the card to
 * take instead wherever a placeholder can say it.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * The two warnings for leaving describe different states. With leave_des the cards still work,
 * some under the new password and some under the old, so both must be kept; leave_des_wiped says
 * the cards in %{cardIds} no longer hold a copy of the wallet. A card left out of the check keeps
 * the old password, which is why that text asks people to store it too.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'Cambiar la contraseña de la tarjeta',
  changeRoPwd_des:
    'Permite que otro teléfono use tus tarjetas. Todas las tarjetas de un conjunto tienen la misma.',
  changeRoPwd_step_1: 'Reúne todas las tarjetas de tu conjunto: la principal y las de respaldo.',
  changeRoPwd_step_2: 'Elige ocho dígitos nuevos y anótalos.',
  changeRoPwd_step_3: 'Acerca otra vez cada tarjeta al teléfono. Así recibe la contraseña nueva.',
  changeRoPwd_title_checkCards: 'Revisa tus tarjetas',
  changeRoPwd_des_checkCards:
    'Añade todas las tarjetas de tu conjunto. La que dejes fuera conserva la contraseña anterior: guarda también esa contraseña.',
  changeRoPwd_row_check: 'Toca aquí primero',
  changeRoPwd_title_reset: 'Dales la contraseña nueva',
  changeRoPwd_des_reset:
    'Empieza por la tarjeta principal. En cada tarjeta que pases, la contraseña anterior deja de valer.',
  changeRoPwd_leave_title: 'Quedan tarjetas por terminar',
  changeRoPwd_leave_des:
    'Unas tienen la contraseña nueva y otras todavía la anterior. Guarda las dos hasta que termines.',
  changeRoPwd_leave_des_wiped:
    'Ya no hay ninguna copia de la billetera en %{cardIds}. Termina aquí, o haz la copia más tarde con “Añadir tarjeta de respaldo”.',
  changeRoPwd_leave_btn_stay: 'Seguir aquí',
  changeRoPwd_error_noWallet: 'Esta tarjeta no tiene ninguna billetera.',
  changeRoPwd_error_notPaired: 'Esta tarjeta no reconoce este teléfono. Vincúlala primero.',
  changeRoPwd_error_notMainCard: 'Esta no es tu tarjeta principal. Acerca la tarjeta %{cardId} al teléfono.',
  changeRoPwd_error_mainCardOnBackupRow: 'Esta es tu tarjeta principal. Toma una de respaldo.',
  changeRoPwd_error_duplicateBackupCard: 'Ya has revisado esta tarjeta. Toma la otra.',
  changeRoPwd_error_notRowCard: 'Esta es otra tarjeta. Acerca la tarjeta %{cardId} al teléfono.',
  changeRoPwd_error_privateKeyMismatch:
    'Esta tarjeta tiene una billetera distinta de la de tu tarjeta principal %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired:
    'Esta tarjeta necesita una actualización antes de recibir otra contraseña.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'Esta tarjeta necesita una actualización y no reconoce este teléfono. Restablécela, actualízala y añádela de nuevo como tarjeta de respaldo.',
  changeRoPwd_error_registerBackupPending:
    'Una actualización anterior de esta tarjeta quedó a medias. Actualízala otra vez y después cambia su contraseña.',
};
