/*
 * Provides the Spanish wording for everything between asking for a signature and learning what
 * became of the transaction. The entries cover the confirmation details and warnings, the card
 * prompts, the sending state, the final result and the many ways a network or card can refuse. No
 * code here picks among them: the caller must first work out which situation applies, since
 * neighbouring texts often differ only in whether money may already have moved. Wording about
 * paying twice or nothing being sent is therefore a statement of fact to the user, and is correct
 * only in the matching state.
 */
import type { signing as english } from '../en/signing';

/**
 * Whether %{amount} brings its own unit depends on the entry. In tx_des_adaWithToken the text adds
 * ADA, so 1.2 gives "1.2 ADA" while "1.2 ADA" would give "1.2 ADA ADA"; tx_btn_pay adds no unit,
 * so verb "Enviar" and amount "5 SOL" give "Enviar 5 SOL". Entries ending in _unnamed repeat a
 * warning for when there is no %{who} to name, and must keep the same meaning as their partner.
 * The tx_des_earlier texts differ in outcome: Sent means confirming pays again, Replaced means
 * just one payment can happen, Open means waiting until %{time}, Beside means both may go through.
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: 'Firmando',
  tx_loading_sending: 'Enviando',
  tx_title_sent: 'Transacción enviada',
  tx_done_stake: 'En staking',
  tx_done_unstake: 'Fuera del staking',
  tx_done_takeBack: 'De vuelta en tu billetera',
  tx_done_claim: 'Reclamado',
  tx_done_vote: 'Voto enviado',
  tx_done_deposit: 'Depositado',
  tx_done_withdraw: 'Retiro en camino',
  tx_done_allow: 'Aprobado',
  tx_done_forbid: 'Aprobación revocada',
  tx_done_upTo: 'Hasta %{amount}',
  tx_done_pay: 'Pagado',
  tx_done_other: 'Transacción enviada',
  tx_title_signed: 'Firmado',
  tx_toast_sent: 'Transacción enviada',
  tx_btn_addContact: 'Guardar contacto',
  tx_detail_id: 'ID de transacción',
  copied: 'Copiado',
  tx_title_unclear: 'No se sabe si se envió',
  ana_X_con_title_sendingFailed: 'No se envió nada',
  ana_X_con_des_sendingFailed:
    'La red no respondió. Puede que tu transacción haya llegado. Inténtalo de nuevo. No pagarás dos veces.',
  tx_con_des_customEvmSendingFailed:
    'La red que añadiste no respondió. Revisa su URL de RPC en los ajustes o inténtalo de nuevo. No pagarás dos veces.',
  tx_des_adaWithToken: 'También se envían %{amount} ADA: en Cardano, los tokens nunca viajan solos.',
  tx_des_btcWithToken: 'También se envían %{amount} BTC: en Bitcoin, los tokens nunca viajan solos.',
  tx_des_xtzRevealNote:
    'Una dirección de Tezos hace esto una sola vez, antes de su primer pago o staking. No se envía ninguna moneda.',
  tx_des_xtzStakeNote:
    'Todo tu saldo cuenta como staking. Se queda en tu dirección y puedes gastarlo cuando quieras.',
  tx_des_adaStakeNote:
    'Todo tu saldo cuenta como staking. Se queda en tu dirección y puedes gastarlo cuando quieras. El depósito vuelve cuando deshaces el staking.',
  tx_des_xtzUnstakeNote: 'Tus monedas se quedan donde están. Solo dejan de ganar recompensas.',
  tx_des_xrplEnableTrustSetNote:
    'Esta dirección podrá tener %{tokenSymbol}. Mientras sea así, la red retiene un poco de XRP.',
  tx_des_xrplDisableTrustSetNote: 'Esta dirección ya no podrá tener %{tokenSymbol}.',
  tx_des_xrplTransferFee:
    'El emisor de %{tokenSymbol} se queda con una parte de cada pago. En total, salen %{amount} de esta dirección.',
  tx_con_title_solSigningTimeout: 'Se firmó demasiado tarde',
  tx_con_des_solSigningTimeout:
    'La red solo acepta lo firmado durante poco tiempo. No se envió nada: fírmalo de nuevo.',
  tx_des_refused: 'La red lo rechazó: %{reason}',
  tx_des_refusedFunds: 'Esta dirección no tiene suficiente para la cantidad y la comisión.',
  tx_des_refusedFee: 'La comisión es menor de lo que pide la red. Empieza de nuevo con una más alta.',
  tx_des_refusedOutdated:
    'Antes salió otra transacción de esta dirección. Fírmala de nuevo: la red le dará entonces otro número.',
  tx_des_refusedRegistered:
    'Esta dirección ya está registrada para el staking. Firma una vez más, sin el depósito.',
  tx_des_refusedPlaceTaken:
    'Lo más probable es que la red ya tenga esta transacción. Inténtalo de nuevo para comprobarlo. No pagarás dos veces.',
  tx_title_failed: 'La transacción falló',
  tx_des_failed: 'La red ejecutó tu transacción, y falló. Solo se pagó su comisión.',
  tx_des_refusedEarlierSent: 'Al final, tu último pago sí se realizó y ocupó el lugar de este.',
  tx_des_refusedPlaceWaiting:
    'Un pago anterior de esta dirección sigue en camino. Cuando haya llegado, comprueba si todavía necesitas este.',
  tx_des_askerNotTold:
    'Quien la pidió ya no esperaba y no sabe que se envió. No pagues otra vez si te lo vuelven a pedir.',
  tx_toast_requestEnded: 'La solicitud ya no está abierta.',
  tx_des_silent: 'La red aún no responde. La transacción todavía puede llegar. Puedes cerrar esto.',
  tx_des_untilMined: 'El siguiente paso llega cuando la red haya confirmado este.',
  tx_title_refusedOnCard: 'Rechazado en la tarjeta',
  tx_des_refusedOnCard: 'Esto no se envió.',
  tx_con_feeRange: 'Aprox. %{expected}, como máximo %{most}',
  tx_des_largeFee: 'La comisión de red es muy alta. Confirma solo si quieres pagarla.',
  tx_des_opaqueCall:
    'No podemos saber qué se llevaría esta operación de tu billetera. Confirma solo si confías en %{who}.',
  tx_des_mostTaken: '%{who} puede tomar hasta %{amount}, como aprobaste.',
  tx_des_allowance:
    '%{who} podría tomar después hasta %{amount} en cualquier momento, sin volver a preguntarte.',
  tx_des_allowance_unlimited:
    '%{who} podría tomar después todos tus %{symbol} en cualquier momento, sin volver a preguntarte.',
  tx_des_nothingMovesYet:
    'Según nuestra revisión, esta operación no se lleva nada más de tu billetera. Aun así, podría permitir que otros se lleven algo más adelante. Confirma solo si confías en %{who}.',
  tx_des_opaqueCall_unnamed:
    'No podemos saber qué se llevaría esta operación de tu billetera. Confirma solo si confías en quien la pide.',
  tx_des_nothingMovesYet_unnamed:
    'Según nuestra revisión, esta operación no se lleva nada más de tu billetera. Aun así, podría permitir que otros se lleven algo más adelante. Confirma solo si confías en quien la pide.',
  tx_des_changesUnknown: 'La red aún no dice qué mueve esto. Podrás confirmar cuando lo diga.',
  tx_des_priceLater: 'Lo que recibes a cambio se decide más tarde.',
  tx_des_otherNetwork:
    'Esto es para una red distinta de la elegida. Una firma podría usarse allí, así que no se puede dar aquí.',
  tx_des_otherRequest: 'Esto haría algo distinto de lo que pediste, así que no se puede firmar.',
  tx_des_givesRights:
    'Esto permitiría además que otra persona use tu cuenta o tus tokens más adelante, así que no se puede firmar.',
  tx_des_partlyOpaque:
    'Algunas de estas transacciones no se pudieron comprobar: pueden llevarse más de lo que se muestra aquí. Confirma solo si confías en %{who}.',
  tx_des_partlyOpaque_unnamed:
    'Algunas de estas transacciones no se pudieron comprobar: pueden llevarse más de lo que se muestra aquí. Confirma solo si confías en quien las pide.',
  tx_des_neverExpires: 'Esta firma no caduca. La transacción puede enviarse incluso mucho más tarde.',
  tx_des_severalTransactions:
    'Firmas varias transacciones a la vez, y cada una puede enviarse sin las demás. Podrías pagar y no recibir nada a cambio.',
  tx_des_lowFee: 'La comisión es menor de lo que pide la red. Elige una más alta.',
  tx_des_dearFee:
    'La comisión habitual es de unos %{amount} %{symbol}. Esta es muchísimo más alta: confirma solo si quieres pagarla.',
  tx_des_unreadableRequest: 'Esta solicitud no se puede leer, así que no se puede firmar.',
  tx_des_earlierSent:
    'Al final, tu último pago, a %{address}, sí se realizó. Confirma solo si quieres pagar otra vez.',
  tx_des_earlierReplaced:
    'Aún no se sabe si tu último pago, a %{address}, se realizó. Este ocupa su lugar: solo se puede realizar uno de los dos.',
  tx_des_earlierOpen:
    'Aún no se sabe si tu último pago, a %{address}, se realizó. Podrás volver a pagar cuando esté claro, como muy tarde a las %{time}.',
  tx_des_earlierBeside:
    'Tu último pago, a %{address}, aún puede realizarse. Confirma solo si quieres hacer los dos pagos.',
  cmm_tryAgain: 'Reintentar',
  btn_signAgain: 'Volver a firmar',
  cmm_error_signingFailed: 'No se pudo firmar: %{error}',
  tx_btc_double_spend_str: 'Un pago anterior sigue en camino. Inténtalo de nuevo cuando haya llegado.',
  QDM_notSupport: 'Es más de lo que tu tarjeta puede firmar de una vez.',
  tx_error_cardLimit: 'Tu tarjeta no puede firmar solicitudes de este tipo.',
  tx_des_networkSilent:
    'La red no respondió, así que no se firmó nada. Revisa tu conexión e inténtalo de nuevo.',
  tx_des_signedOtherwise:
    'Lo que se firmó no es lo que confirmaste, así que no se envió a ninguna parte. Empieza el pago de nuevo; si esto se repite, no pagues desde aquí por ahora.',
  tx_error_bleCardPowerOff:
    'Se perdió la conexión con la tarjeta. Enciéndela, mantenla cerca e inténtalo de nuevo.',
  xtzReveal_title_revealRequest: 'Publicar tu clave pública',
  ma_1_title_signatureRequest: 'Solicitud de firma',
  ma_2_title_approvalRequest: 'Solicitud de aprobación',
  ma_2_title_cancelNftApprovalRequest: 'Revocar aprobación',
  tx_btn_confirm: 'Confirmar',
  tx_btn_pay: '%{verb} %{amount}',
  cmm_confirm_transaction: 'Confirmar transacción',
  cmm_totalAmount: 'Cantidad',
  cardSigning_des_sending: 'Entregando la solicitud a tu tarjeta.',
  cardSigning_des_approved: 'Confirmado. Firmando ahora.',
  sk_coin: 'Moneda',
  fee: 'Comisión de red',
  sk_1_con_des_sendTo: 'Para',
  sk_con_change: 'Vuelve a ti',
  sk_con_changeTo: 'A tu dirección',
  sk_con_onCard: 'Se ve en la tarjeta',
  sk_1_con_title_txType: 'Tipo',
  ma_1_con_des_yourAddress: 'Tu dirección',
  sk_1_button_title_pleasePressconfirm: 'Compara con la tarjeta y después presiona su botón.',
  cardSigning_des_pressSoon: 'Compara con la tarjeta y después presiona su botón en menos de medio minuto.',
  Tag: 'Tag',
  Memo: 'Memo',
  tx_des_vaultWithdrawNote:
    'Recuperas al menos %{amount}. Si la bóveda no ha pagado antes del %{date}, puedes recuperar tus participaciones.',
  tx_des_usdtAllowanceNote: 'Con USDT, hay que revocar la aprobación anterior antes de dar una nueva.',
  tx_des_vaultDepositNote: 'Si la bóveda no ha tomado el depósito antes del %{date}, puedes recuperarlo.',
  tx_des_vaultTipNote: 'Quien ejecuta la orden se queda con %{amount}.',
  tx_des_opaqueMessage:
    'Esto no se puede leer y podría ser una orden para llevarse todo lo que controla esta dirección. Confirma solo si sabes exactamente para qué es.',
  tx_des_notFound: 'La red no tiene este pago. Si aun así llega, lo verás en tu historial.',
  tx_des_sentAgain: 'Acabas de enviar exactamente lo mismo. Confirma solo si quieres enviarlo dos veces.',
};
