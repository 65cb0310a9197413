/*
 * Supplies the Spanish wording for making a payment: choosing a recipient, entering an amount, the
 * warnings and refusals along the way, the network fee, speeding up a pending payment, token
 * approvals and the contact list. It is plain data with no logic, so whoever looks up a key must
 * also supply a value for each %{...} slot in that text. The import is type-only and vanishes at
 * runtime; the English table serves here purely as the list of keys to cover. Titles and bodies
 * are separate entries that get paired by the caller, and some bodies rely on a title stored under
 * a different stem.
 */
import type { send as english } from '../en/send';

/**
 * Record over the English keys makes a forgotten or misspelled key a type error, but the values
 * are plain strings, so slot names go unchecked. One slot name can carry different roles:
 * %{remaining} is what the network holds back in sendError_keep_des, the closing threshold in
 * sendError_burn_des and the least a new address must receive in sendError_receiver_des. Likewise
 * %{reserve} is the amount needed in sendError_withToken_des but the most that can be sent in
 * sendError_besideTokens_des. Two bodies tell the user to tap "Máx.", quoting the MAX label, so
 * change those together. Texts saying "No se envió nada" fit only failures that happen before
 * broadcasting.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: 'Enviar %{symbol}',
  MAX: 'Máx.',
  crypto: 'Cantidad',
  address: 'Para',
  cmm_pasteText: 'Pegar',
  send_btn_scan: 'Escanear',
  send_btn_contacts: 'Contactos',
  send_btn_addContact: 'Guardar contacto',
  cmm_enterReceiveAddress: 'Dirección del destinatario',
  send_error_invalidAddress: 'Esta no es una dirección de %{network}.',
  send_error_otherNetwork: 'Esta dirección es de otra red. Necesitas una de %{network}.',
  send_des_notYet: 'Aún no se puede enviar aquí',
  sendError_offline_title: 'No tienes conexión',
  sendError_offline_des: 'No se envió nada. Inténtalo de nuevo cuando te conectes.',
  send_des_nobody: 'Esta dirección no es de nadie. Lo que envíes allí se pierde.',
  send_des_contract:
    'Esta dirección es un contrato inteligente. Envía solo si su dueño te lo ha pedido: no todos los contratos pueden devolver monedas.',
  send_des_payer:
    'Esta es la dirección que paga, así que no se movería nada. Aun así, podrías perder la comisión.',
  send_des_twin:
    'Esta dirección solo se parece a una que conoces: %{who}. Los estafadores crean copias así. Compara la dirección completa con la que te dieron.',
  send_des_issuer:
    'Esta dirección emite %{symbol}. Envía solo si su dueño te lo ha pedido: los tokens que vuelven a su emisor se destruyen.',
  send_des_bitcoins:
    'Esta también podría ser una dirección de Bitcoin. Envía solo si su dueño te ha dicho que acepta %{symbol}.',
  send_des_noTrustLine:
    '%{symbol} aún no puede llegar aquí: antes, el destinatario tiene que añadir una línea de confianza para este token.',
  send_des_zeroAdded:
    'Faltaba un dígito, así que se añadió un 0 al principio: las billeteras antiguas lo omiten. Compara la dirección completa con la que te dieron.',
  cmm_insufficientBalance: 'Saldo insuficiente',
  send_des_amountTooHigh: '%{name} tiene %{balance} %{symbol}.',
  send_des_maxInParts: 'Es lo máximo que cabe en un solo pago. Puedes enviar el resto en el siguiente.',
  send_des_restFirst:
    'Los tokens y el staking de esta dirección necesitan %{symbol} para sus propias comisiones. Deja aquí un poco hasta que los hayas movido.',
  cmm_cannotFilterBalanceWithoutInscription:
    'Ahora no se pueden distinguir las monedas que llevan inscripciones.',
  send_btc_excludeInscription: 'Conservar inscripciones',
  send_btc_inscriptionWarning:
    'Este pago podría gastar monedas que llevan inscripciones. Pueden valer mucho más que los bitcoins en sí.',
  Done: 'Listo',
  Add: 'Añadir',
  'Tag (Optional)': 'Tag (opcional)',
  'Memo (Optional)': 'Memo (opcional)',
  cmm_enterTag: 'Tag del destinatario',
  cmm_enterMemo: 'Memo del destinatario',
  ct_X_con_des_InvalidAddr: 'No puede ser correcto. Compruébalo con el destinatario.',
  sendPage_des_memoTips:
    'Las plataformas de intercambio lo necesitan para saber que un depósito es tuyo. Sin él, tus monedas pueden perderse.',
  send_closed_title: 'Ahora no se puede enviar',
  send_closed_des: 'La moneda o su dirección está oculta o ya no forma parte de esta billetera.',

  sendError_amountTooSmall_title: 'La cantidad es demasiado pequeña',
  sendError_amountTooSmall_des: 'La red no acepta cantidades tan pequeñas. Envía más.',
  sendError_token_title: 'No hay suficiente %{symbol}',
  sendError_token_des: 'Esta dirección tiene menos de lo que quieres enviar. Escribe menos.',
  sendError_amountAndFee_title: 'No alcanza para la cantidad y la comisión',
  sendError_amountAndFee_des:
    'La comisión de red, de unos %{fee} %{feeSymbol}, se suma a la cantidad. Escribe menos o toca Máx.',
  sendError_fee_title: 'Falta %{feeSymbol} para la comisión',
  sendError_fee_des:
    'Enviar %{symbol} cuesta unos %{fee} %{feeSymbol}, que esta dirección no tiene. Añádele antes %{feeSymbol}.',
  sendError_keep_title: 'Debe quedar algo de %{feeSymbol}',
  sendError_keep_des:
    'La red retiene %{remaining} %{feeSymbol} en esta dirección mientras esté en uso. Escribe menos o toca Máx.',
  sendError_burn_title: 'El resto se perdería',
  sendError_burn_des:
    'Una dirección que tiene menos de %{remaining} %{feeSymbol} se cierra, y se pierde lo que quede en ella. Escribe menos.',
  sendError_receiver_title: 'El destinatario necesita más',
  sendError_receiver_des: 'Una dirección nueva debe recibir al menos %{remaining} %{feeSymbol}. Envía más.',
  sendError_pending_title: 'Hay un pago anterior en camino',
  sendError_pending_des:
    'Parte de tus monedas no se puede gastar hasta que llegue ese pago. Inténtalo más tarde.',
  sendError_pendingWithBalance_des: 'Hasta que llegue puedes gastar %{available} %{symbol}.',
  sendError_withToken_title: 'No hay suficiente %{feeSymbol}',
  sendError_withToken_des:
    'Los tokens viajan con algo de %{feeSymbol}. Con la comisión y lo que se queda con tus otros tokens, este pago necesita %{reserve} %{feeSymbol}.',
  sendError_besideTokens_title: 'Debe quedar algo de %{feeSymbol}',
  sendError_besideTokens_des:
    'Los tokens de esta dirección necesitan algo de %{feeSymbol} a su lado. Puedes enviar hasta %{reserve} %{feeSymbol}.',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'Tu tarjeta mostrará la cuenta en la que el destinatario guarda este token: %{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'Tu tarjeta mostrará esta dirección así: %{address}',
  sd_xtz_reminder_reveal:
    'Antes de su primer pago, una dirección de Tezos tiene que publicar su clave pública. Eso va primero y aún no envía nada.',
  sendError_noWallet_title: 'Esta no es la dirección de una billetera',
  sendError_noWallet_des:
    'No puede tener %{symbol}. Pide al destinatario la dirección de su billetera de Solana.',
  sendError_noTrust_title: 'El destinatario aún no puede tener %{symbol}',
  sendError_noTrust_des: 'Antes tiene que añadir una línea de confianza para este token. No se envió nada.',
  sendError_memo_title: 'Este memo no se puede enviar',
  sendError_memo_des:
    'Es demasiado largo o tiene caracteres que tu tarjeta no puede mostrar. Acórtalo y usa solo las letras de la A a la Z y dígitos.',
  sendError_card_title: 'Tu tarjeta no puede firmar este pago',
  sendError_cardAddress_des:
    'Tu tarjeta no puede pagar a direcciones de este tipo. Pide otra al destinatario, o paga desde otra billetera.',
  sendError_needsMemo_title: 'Este destinatario necesita un memo',
  sendError_needsMemo_des:
    'Muchas personas comparten esta dirección, y solo el memo dice de quién es el dinero. Pídeselo al destinatario y escríbelo debajo de la cantidad.',
  sendError_needsTag_title: 'Este destinatario necesita un tag',
  sendError_needsTag_des:
    'Muchas personas comparten esta dirección, y solo el tag dice de quién es el dinero. Pídeselo al destinatario y escríbelo debajo de la cantidad.',
  sendError_blacklisted_title: 'Esta dirección está bloqueada',
  sendError_blacklisted_des:
    'El emisor de %{symbol} no permite moverlo desde esta dirección. No se envió nada. Solo el emisor puede levantar el bloqueo.',
  sendError_refused_title: 'Esta dirección no acepta %{symbol}',
  sendError_refused_des: 'La red rechazaría este pago. No se envió nada. Revisa el destinatario.',
  sendError_cost_title: 'No se conoce la comisión de red',
  sendError_cost_des:
    'La red no indicó cuánto cuesta esto. No se envió nada. Revisa tu conexión y el destinatario, e inténtalo de nuevo.',

  evmFee_title: 'Comisión de red',
  evmFee_label_fee: 'Comisión',
  evmFee_label_total: 'Como máximo',
  evmFee_label_gasLimit: 'Límite de gas',
  evmFee_error_gas:
    'Es probable que haga falta más gas. Si el gas se acaba, la transacción falla y pagas igualmente la comisión.',
  evmFee_label_gasPrice: 'Precio del gas',
  evmFee_label_maxFee: 'Comisión máx.',
  evmFee_label_priorityFee: 'Prioridad máx.',
  cmm_transaction_calculate: '¿Acelerar este pago?',
  bumpFee_des_replaces:
    'Esto sustituye al pago pendiente. Solo se realizará uno de los dos. “Cancelar” deja el pago pendiente como está.',
  bumpFee_des_less: 'La comisión se lleva una parte de lo que recibe el destinatario.',
  bumpFee_des_tooLow: 'La red acepta una sustitución con una comisión de %{amount} BTC o más.',
  bumpFee_des_tooHigh: 'La comisión supera la cantidad. Elige una más baja.',
  bumpFee_title_notPossible: 'Este pago no se puede acelerar',
  bumpFee_des_arrived: 'La red ya lo ha confirmado.',
  bumpFee_des_unproven: 'Este teléfono no puede comprobar a quién ni cuánto paga.',
  bumpFee_des_changeSpent:
    'Un pago posterior usa el cambio de este y dejaría de ser válido si aceleras este. Acelera el pago posterior.',
  dialog_setting_firmware_update_str: 'Actualiza antes tu tarjeta',
  spk_X_con_des_upadteInrto: 'El firmware de esta tarjeta aún no puede firmar una sustitución.',
  btcFee_label_rate: 'Tasa de comisión',
  fee_error_tooLow: 'La red no acepta una comisión tan baja.',
  btcFee_des_whole: 'Aquí solo cuentan los números enteros: esto es %{rate}.',
  btcFee_des_dust: '%{amount} %{symbol} de la comisión serían demasiado poco para volver como cambio.',
  solFee_label_price: 'Precio por unidad',
  solFee_des_price: 'Con un precio más alto, el pago pasa por delante de otros cuando la red está saturada.',
  evmFee_btn_apply: 'Usar esta comisión',
  cmm_feeBasic: 'Básico',
  cmm_feeAdvanced: 'Avanzado',
  cmm_slow: 'Lento',
  cmm_average: 'Normal',
  cmm_fast: 'Rápido',
  ma_3_des_expectedTimeSlow: 'Tarda unos minutos o más',
  ma_3_des_expectedTimeAverage: 'Tarda unos 30 segundos',
  ma_3_des_expectedTimeFast: 'Tarda unos 15 segundos',
  validate_zero_fee_str: 'La comisión no puede ser cero.',
  ma_X_des_lowerFeeAlert:
    'La comisión es menor de lo que pide la red. La transacción puede quedar mucho tiempo en espera.',
  approveAmount_label: 'Podrá gastar hasta',
  tx_con_des_whatIsApprove:
    'El contrato puede tomar esta cantidad de tu dirección sin volver a preguntar. No apruebes más de lo que necesitas ahora.',

  settings_title_addressBook: 'Contactos',
  addressBook_management_title: 'Contactos',
  addressBook_choose_title: 'Elige un contacto',
  addressBook_title_hasNothing: 'Aún no hay contactos',
  addressBook_title_noneHere: 'Aún no hay contactos para %{network}',
  addressBook_des_hasNothing: 'Guarda las direcciones a las que envías y elígelas por su nombre.',
  addressBook_des_notFound: 'Ningún contacto coincide.',
  addressBook_search: 'Nombre o dirección',
  addressBook_title_new: 'Contacto nuevo',
  addressBook_title_edit: 'Editar contacto',
  addressBook_label_name: 'Nombre',
  addressBook_label_network: 'Red',
  addressBook_btn_save: 'Guardar',
  addressBook_btn_add: 'Añadir contacto',
  addressBook_btn_delete: 'Eliminar',
  addressBook_des_known: 'Tienes guardada esta dirección como %{label}.',
  addressBook_delete_title: '¿Eliminar %{label}?',
  addressBook_delete_des: 'Solo desaparece el contacto. Tus monedas y tu historial se quedan.',
  whatIsEVM: 'Un contacto EVM sirve para todas las redes EVM, salvo si es una plataforma de intercambio.',
  btn_seeMore: 'Más información',
  addressBook_evm_title: '¿Qué es EVM?',
  addressBook_evm_des:
    'Ethereum y las redes que funcionan como ella comparten sus direcciones. A una persona le puedes pagar en cualquiera de esas redes. Una plataforma de intercambio solo acepta las redes que indica: lo que se envíe por otra puede perderse.',
  send_des_otherNetwork:
    'Guardaste este contacto para %{saved}. En %{network} puede tener otra dirección. Pregúntale antes.',
};
