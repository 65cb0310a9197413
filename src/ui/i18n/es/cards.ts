/*
 * Supplies the Spanish wording for the moments when a phone and a card meet: connecting by
 * Bluetooth or NFC, confirming on the card, and explaining why a card can't be used. Connection
 * texts tell waiting, failure and refusal apart, because the remedy differs: wait, move closer or
 * charge, or restart the card. The later texts cover a card that is unlinked, empty, damaged,
 * outdated, or holding another wallet. Many of them decide whether someone erases a card or gives
 * up coins, so their conditions matter more than their style.
 */
import type { cards as english } from '../en/cards';

/**
 * Pick a variant by what can still help. For emptyCard and otherWallet, the _des_set text offers
 * another card of the set or the recovery phrase, while the plain _des leaves the phrase alone.
 * badWallet_des has a strict order: recover elsewhere, see the coins there, and only then reset.
 * %{amount} counts attempts used, so 2 reads “2 de 5”; the limit is written into that text and
 * again as “cinco” in change_card_failed_freeze. With 2 signatures out of 5, the interrupted text
 * reads “hay 2 de 5 firmas”, the noun agreeing with the total.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'Enciende tu tarjeta',
  cmm_connectCard_inUse: 'Si la tarjeta ya está encendida, puede que otro teléfono la esté usando.',
  cmm_connectCard_copy:
    'También puedes usar la tarjeta %{cardId}: cancela y elígela en la lista de tus billeteras.',
  cmm_cardSerial: 'Número de tarjeta',
  cmm_connectRequest: 'Mantenla cerca de este teléfono hasta que se establezca la conexión.',
  hintPressingCard_pleasePressText: 'Presiona el botón de tu tarjeta',
  title_confirm: 'Confirma en tu tarjeta',
  cancel: 'Cancelar',

  bleConnect_des_waiting: 'Tu tarjeta termina primero otra cosa. Después, esto sigue solo.',
  bleConnect_title_failed: 'Tu tarjeta no respondió',
  bleConnect_des_failed:
    'Comprueba que esté encendida, cargada y cerca de este teléfono, y que no la esté usando otro. Después inténtalo de nuevo.',

  bleConnect_title_refused: 'Tu tarjeta lo rechazó',
  bleConnect_des_refused: 'Respondió con el código %{code}. Apágala, enciéndela e inténtalo una vez más.',

  nfc_title_connecting: 'Acerca tu tarjeta al teléfono',
  nfc_des_connecting:
    'Apóyala plana en la parte de atrás, en la mitad superior. Si no pasa nada, prueba un poco más arriba o más abajo.',
  nfc_des_connecting_named:
    'Toma la tarjeta %{cardId} y apóyala plana en la parte de atrás, en la mitad superior. Si no pasa nada, prueba un poco más arriba o más abajo.',
  nfc_title_waiting: 'Un momento',
  nfc_des_preparing: 'Primero se consulta a la red. Después firma tu tarjeta.',
  nfc_des_waiting: 'El lector aún está cerrando la lectura anterior.',
  nfc_des_connecting_set:
    'Toma la tarjeta %{cardId} u otra de su conjunto y apóyala plana en la parte de atrás, en la mitad superior.',
  tappingCard_des: 'Déjala ahí',
  nfc_des_otherCard:
    'Esa no era tu tarjeta, o se apartó demasiado pronto. Apoya solo tu tarjeta en la parte de atrás.',
  nfc_title_noCard: 'No se encontró ninguna tarjeta',
  nfc_title_off: 'El NFC está desactivado',
  nfc_des_off: 'Tu teléfono lo necesita para leer la tarjeta. Actívalo en los ajustes.',
  nfc_title_failed: 'No funcionó',
  nfc_errorSessionBusy: 'Este teléfono sigue ocupado con una tarjeta. Inténtalo de nuevo en un momento.',
  cardError_title_senseInterrupted: 'La tarjeta se apartó demasiado pronto',
  cardError_senseInterrupted: 'Inténtalo de nuevo y no muevas la tarjeta hasta que el teléfono termine.',
  cardError_des_senseInterruptedWithProgress:
    'La tarjeta se apartó demasiado pronto: hay %{signedCount} de %{totalCount|# firma|# firmas}. Acércala otra vez al teléfono para completar el resto.',

  cmm_softwareWallet: 'Billetera de software',
  lostPairing_title: 'Sin vincular con este teléfono',
  lostPairing_des: 'Para usar tus monedas, vuelve a vincular: %{cards}.',
  lostPairing_des_set:
    'La tarjeta %{cards} no está vinculada con este teléfono. Toma otra de tu conjunto o vincula esta en “Añadir billetera”.',
  emptyCard_title: 'Esta tarjeta está vacía',
  emptyCard_btn: 'Recuperar',
  emptyCard_des_set:
    '%{cardId} no tiene ninguna billetera. Toma otra tarjeta de tu conjunto o recupera la billetera en esta con su frase de recuperación.',
  emptyCard_des:
    '%{cardId} no tiene ninguna billetera. Para volver a usar tus monedas, recupera en ella la billetera con su frase de recuperación.',
  newWallet_des:
    'Este teléfono aún muestra las monedas de la billetera anterior de la tarjeta. Solo se recuperan con la frase de recuperación de la billetera anterior. Desaparecerán de aquí cuando abras la nueva.',
  emptyCard_des_known:
    'Este teléfono aún muestra la billetera anterior de %{cardId}. Quítala primero para usar la tarjeta con otra billetera.',
  badWallet_title: 'Esta billetera no se puede usar',
  badWallet_des:
    'Un fallo de un firmware antiguo la dañó. Primero escribe tu frase de recuperación en otra billetera y comprueba que tus monedas estén ahí. Después restablece esta tarjeta.',
  otherWallet_title: 'Esta tarjeta ahora tiene otra billetera',
  otherWallet_des:
    '%{cardId} se configuró de nuevo. Las monedas que ves aquí solo se recuperan con la frase de recuperación de la billetera anterior. Desaparecerán de este teléfono cuando abras la billetera nueva.',
  otherWallet_des_set:
    '%{cardId} se configuró de nuevo. Para usar las monedas que ves aquí, toma otra tarjeta de tu conjunto o la frase de recuperación de la billetera anterior.',
  otherWallet_btn: 'Abrir la nueva',
  takePlace_title: 'La tarjeta %{newCardId} abre esta billetera',
  takePlace_des:
    'En este teléfono, la billetera es de la tarjeta %{knownCardId}. Si la perdiste, esta puede ocupar su lugar. Los nombres y las direcciones se quedan.',
  takePlace_btn_keep: 'No la perdí',
  takePlace_btn_replace: 'Reemplazarla',
  tv_warning_firmware_update_required: 'Tu tarjeta necesita una actualización',
  dialog_msg_firmware_update_required:
    'Su firmware es demasiado antiguo para esto. La actualización tarda unos minutos.',
  pls_update_firmware:
    'Si su última actualización se interrumpió, la nueva recupera lo que la tarjeta tiene guardado. Ten a mano también tu frase de recuperación, si tienes una.',
  pls_update_firmware_kept:
    'Su última actualización se interrumpió. Lo que hay en la tarjeta se conserva y vuelve con la actualización.',

  cardErrorCreateWallet_des: 'Esta tarjeta ya está vinculada con otro teléfono.',
  cardErrorCreateWallet_title: 'Esta tarjeta está en uso',
  cardErrorCreateWallet_des_choices:
    'Abre la billetera que tiene, o restablece la tarjeta para crear otra billetera.',
  card_des_whoseWallet:
    '¿No creaste tú la billetera de esta tarjeta? Quien la creó puede llevarse todo lo que envíes ahí. Pasa lo tuyo a otra billetera y después restablece la tarjeta.',
  cardErrorCreateWallet_des_reset: 'Toma una tarjeta vacía o restablece esta.',
  cardErrorCreateWallet_des_copy:
    'Tiene una copia de la billetera de la tarjeta %{cardId}, que está en este teléfono.',
  cardErrorCreateWallet_con_desc_resetCard:
    'Se borran su billetera y sus vinculaciones. Si ninguna otra tarjeta conserva esta billetera, solo se puede recuperar con su frase de recuperación.',
  cardErrorCreateWallet_con_title_resetCard: '¿Restablecer esta tarjeta?',
  enableCard_error_cardIdWrong: 'Esta es otra tarjeta. Acerca la tarjeta %{cardId} al teléfono.',
  enableCard_error_empty: 'Esta tarjeta aún no tiene ninguna billetera.',
  enableCard_error_unknown: 'Esta no es una tarjeta Quendalion Ro, o es demasiado antigua para esta app.',
  enableCard_error_duplicate: 'Acabas de añadir esta tarjeta. Toma la siguiente.',
  enterSeed_error_invalid:
    'Contraseña de la tarjeta incorrecta. Intentos usados: %{amount} de 5. ¿La has olvidado? Puedes cambiarla en un teléfono que tenga esta billetera.',
  change_card_failed_freeze:
    'Esta tarjeta no acepta teléfonos nuevos: recibió cinco contraseñas incorrectas. Ponle una contraseña nueva desde un teléfono que reconozca, o abre tu billetera con otra tarjeta de tu conjunto o con la frase de recuperación.',
  changeCard_error_cardIsUnsuitable:
    'Esta tarjeta tiene otra billetera. Toma una del conjunto en el que está esta billetera.',
  cardOfOtherSet_error: 'Esta tarjeta tiene otra billetera. Toma la tarjeta %{cardId} u otra de su conjunto.',
  checkCard_error_primaryUnknown:
    'Este teléfono aún no conoce la billetera de tu tarjeta principal. Revisa primero tu tarjeta principal.',
  changeCard_error_lostCardUnknown:
    'Este teléfono sabe muy poco de la tarjeta perdida. Toca “Añadir billetera” y usa allí tu tarjeta de respaldo.',
  changeCard_error_isMainCard: 'Esta ya es tu tarjeta principal.',
  addBackupCard_error_isMainCard: 'Esta es tu tarjeta principal. Toma una de respaldo.',
  addBackupCard_error_isBackup: 'Esta tarjeta ya es un respaldo de esta billetera. Toma una tarjeta vacía.',
};
