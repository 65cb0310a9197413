/*
 * Provides the Spanish texts for receiving coins, managing the addresses of a coin, setting up XRP
 * Ledger trust lines and scanning address codes. Hidden addresses are a recurring theme: what they
 * hold is left out of the total and the history, so several messages warn about this before the
 * user hides or reuses one. Other warnings say which network, and sometimes which coin, may be
 * sent to an address, since a wrong transfer can be lost.
 */
import type { receive as english } from '../en/receive';

/**
 * The address limit uses a placeholder with a singular and a plural branch split by pipes, where #
 * takes the number: 1 selects “1 dirección” and 20 selects “20 direcciones”. The limit on empty
 * addresses is instead written out as “dos” in two messages, so a different limit means rewording
 * both. xtzReveal_btn_reveal carries the button text for adding a trust line, whatever its key
 * suggests. The trust line explanation appears twice, once with %{symbol} and once as Markdown
 * with %{tokenSymbol}; the names must not be swapped, and the blank line after the heading
 * separates it from the body.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'Recibir',
  receive_title: 'Recibir %{symbol}',
  receive_btn_copy: 'Copiar dirección',
  receive_label_code: 'La dirección como código',
  receive_des_lostPairing:
    'Esta dirección es de la billetera “%{wallet}”, que este teléfono no puede usar ahora. Recupérala antes de recibir algo ahí.',
  receive_des_hidden: 'Esta dirección está oculta: lo que llegue a ella no se muestra.',
  receive_btn_showHidden: 'Mostrar',
  receive_des_allHidden: 'Todas las direcciones de esta moneda están ocultas: lo que tienen no se muestra.',
  receive_des_lostAddresses:
    'Este teléfono ha perdido las direcciones de esta moneda. Tus monedas están a salvo.',
  receive_btn_restoreAddresses: 'Recuperarlas',
  receive_des_onlyThisNetwork:
    'Envía a esta dirección solo por la red %{network}. Cualquier otro envío puede perderse.',
  receive_des_onlyThisCoin:
    'Envía a esta dirección solo %{symbol} y solo por la red %{network}. Cualquier otro envío puede perderse.',
  receive_des_noMemo: 'No hace falta tag ni memo.',

  fe_2_title_addresslist: 'Direcciones',
  receive_des_hiddenAddresses: 'Las direcciones ocultas no cuentan en tu total ni en tu historial.',
  receive_des_olderAddress:
    '¿Una plataforma de intercambio rechaza esta dirección? Usa una de Bitcoin SegWit.',
  receive_btn_addAddress: 'Añadir dirección',
  receive_btn_rename: 'Cambiar el nombre de %{label}',
  receive_btn_show: 'Mostrar %{label}',
  receive_btn_hide: 'Ocultar %{label}',
  receive_title_rename: 'Nombre de la dirección',
  receive_label_name: 'Nombre',
  receive_con_title_addNewAddress: '¿Añadir otra dirección?',
  receive_con_des_addNewAddress:
    'Lo que se envíe a ella por esta red también llega a esta billetera. Si usas la nueva dirección en otra red, otro teléfono u otra tarjeta, añádela también allí. Tu dirección actual sigue funcionando.',
  receive_error_unsupportAddingAddress:
    'No se pueden añadir más direcciones de %{blockchain} a esta billetera.',
  selectAddress_dialog_des_canNotAddAddress:
    'Dos de tus direcciones aún están vacías. Usa una de ellas, u oculta una a la que nadie vaya a enviar nada: lo que llegue a ella no se mostrará.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'Ya hay dos direcciones vacías a la vista. Oculta antes una de ellas.',
  selectAddress_dialog_des_addressLimitReached:
    'Puede haber a la vista como máximo %{max|# dirección|# direcciones}. Oculta antes una de ellas.',

  receive_trustLine_title: 'Esta dirección aún no puede tener %{symbol}',
  receive_trustLine_des:
    'En el XRP Ledger, una dirección necesita una línea de confianza para tener %{symbol}. Añadirla cuesta una pequeña comisión, y la red guarda en reserva algo de XRP hasta que la quites.',
  receive_trustLine_des_notYet:
    'Antes necesita una línea de confianza en el XRP Ledger, y aquí aún no se puede añadir. No envíes %{symbol} a esta dirección.',
  receive_trustLine_btn_remove: 'Quitar línea de confianza',
  tokenPage_xrpToken_trustSet_modal_text:
    '# Esta dirección aún no puede tener %{tokenSymbol}\n\nEn el XRP Ledger, una dirección necesita una línea de confianza para tener %{tokenSymbol}. Añadirla cuesta una pequeña comisión, y la red guarda en reserva algo de XRP hasta que la quites.',
  xtzReveal_btn_reveal: 'Añadir línea de confianza',
  xrpl_insufficientActivationBalance_modal_des:
    'Para tener %{symbol}, esta dirección necesita al menos %{amount} XRP: la red los guarda en reserva. Envíale antes algo de XRP.',

  scan_title: 'Escanear un código',
  scan_des:
    'Pon delante de la cámara el código de una dirección. Si no ves la imagen, permite el uso de la cámara en los ajustes de tu teléfono.',
  scan_btn_picture: 'Elegir una imagen del código',
  scan_label_text: 'O lo que dice el código',
  scan_btn_take: 'Usar esto',
  scan_error_noCode: 'En esta imagen no hay ningún código.',
};
