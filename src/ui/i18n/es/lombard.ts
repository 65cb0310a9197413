/*
 * Provides the Spanish text for handing Bitcoin to a partner, receiving LBTC on Ethereum in return
 * and changing it back. On the way in, the user signs for the destination and the partner's fee,
 * pays in Bitcoin, waits, and then either receives the LBTC or collects it for a fee in ETH. If
 * the fee signature expires, a new one is needed before any LBTC arrives. Refused payments have
 * separate reasons, each pointing the user to the partner. The way back also costs a fee on
 * Ethereum, which is why the address choice asks for some ETH.
 */
import type { lombard as english } from '../en/lombard';

/**
 * The errors differ in what has already happened: nothing signed for a high fee, nothing paid for
 * a sanctioned address, and a payment already under way for sk_btc_error_onItsWay, which warns
 * against paying twice. In sk_dialog_reauthorizeAlert_content, a fee of 0.001 and an amount of 0.5
 * mean LBTC for the remaining 0.499. Outside braces, # in sk_btc_terms is a Markdown heading;
 * inside %{days|...} it is the number. sk_des_btcWithdrawTime is capitalised because it stands
 * alone. Two keys read "Comisión del socio": one fee comes off LBTC received, the other off LBTC
 * changed back.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Ganar con Bitcoin',
  sk_btcStakingList_title: 'Ganar con Bitcoin',
  sk_btc_title_addStake: 'Hacer staking de Bitcoin',
  sk_btc_empty_title: 'Aún no hay nada en staking',
  sk_btc_empty_des:
    'Tu Bitcoin rinde mientras lo guarda el socio. A cambio recibes LBTC, que puedes convertir de nuevo en Bitcoin.',
  sk_btc_des_selectAddress:
    'Tu Bitcoin va al socio. Los LBTC que recibes a cambio llegan a tu dirección de Ethereum. Necesitas un poco de ETH allí para recuperar tu Bitcoin.',
  sk_desc_btcStakingRestricted:
    'El socio no ofrece esto donde estás, o no acepta una de tus direcciones por sanciones.',
  sk_btc_error_unknown: 'Ahora no se puede saber qué ha pasado con tu Bitcoin. Inténtalo más tarde.',
  sk_btc_error_onItsWay: 'La red de Bitcoin tiene tu pago y el socio aún no lo ha visto. No pagues otra vez.',
  sk_btc_error_fee:
    'El socio pide una comisión de %{fee} BTC, que se llevaría la mayor parte de tu cantidad. No se ha firmado nada.',
  sk_btc_error_noBitcoinAddress: 'Añade antes Bitcoin (Taproot) a tu billetera: ahí volverán tus monedas.',
  sk_btc_error_sanctioned: 'El socio no acepta tu dirección de Ethereum por sanciones. No se ha pagado nada.',
  sk_btc_error_noWayBack: 'Ahora el socio no cambia LBTC a Bitcoin. Inténtalo más tarde.',

  sk_btc_label_sent: 'Enviado',
  cmm_waitingToBeMint: 'Esperando LBTC',
  sk_btc_label_ready: 'Listo',
  sk_btc_label_signAgain: 'Volver a firmar',
  sk_btc_label_onItsWayBack: 'Volviendo',
  sk_btc_label_refused: 'Rechazado',
  sk_btc_title_lbtcAddress: 'Dirección de LBTC',
  sk_btc_title_btcAddress: 'Bitcoin llega a',
  sk_btc_title_wait: 'Tarda aprox.',
  sk_btc_des_minutes: '%{minutes|# minuto|# minutos}',
  sk_btc_des_claim: 'Tus LBTC están listos. Recogerlos cuesta una comisión de red en ETH.',
  sk_btc_des_reauthorize:
    'Tu firma para la comisión del socio ha caducado. Sin una nueva no llega ningún LBTC.',
  sk_btc_des_sanctioned: 'El socio retiene este pago por sanciones. Pregúntale qué pasará con tu Bitcoin.',
  sk_btc_des_tooSmall: 'El socio no da LBTC por tan poco Bitcoin. Pregúntale cómo recuperarlo.',
  sk_btc_des_failed: 'El socio no ha podido procesar este pago. Pregúntale cómo recuperar tu Bitcoin.',
  sk_btc_btn_unstake: 'Volver a Bitcoin',
  sk_btc_title_unstake: 'Volver a Bitcoin',

  sk_title_manualClaim: '¿Recoger tus LBTC?',
  sk_dialog_manualClaimAlert_content: 'Pagas la comisión de red en ETH.',
  cmm_mint: 'Recoger LBTC',
  sk_btn_reauthorize: 'Volver a firmar',
  sk_dialog_reauthorizeAlert_content:
    'Dejas que el socio se quede con %{fee} BTC de tus %{amount} BTC, y recibes LBTC por el resto.',
  cmm_sign: 'Firmar',

  sk_con_title_expectedReceivedLbtc: 'Recibes aprox.',
  sk_title_estimatedTransactionFee: 'Comisión de red',
  sk_con_title_mintingFee: 'Comisión del socio',
  sk_btc_label_mostFee: 'Comisión máxima',
  sk_title_estimatedBtcToReceive: 'Recibes aprox.',
  sk_btc_title_withdrawTime: 'Tarda',
  sk_des_btcWithdrawTime: '%{days|Un día|Unos # días}',
  sk_title_networkSecurityFee: 'Comisión del socio',
  sk_title_serviceProvider: 'Socio',

  sk_lombard_Intro_des:
    'El socio guarda tu Bitcoin y lo hace rendir. A cambio recibes **LBTC** en Ethereum: es tuyo, y su valor en Bitcoin suele subir, pero también puede bajar.\n\n- Puedes convertir LBTC de nuevo en Bitcoin cuando quieras; tarda %{days|un día|unos # días}.\n- Mientras el socio guarde tu Bitcoin, tendrás que confiar en él.',
  sk_btc_terms:
    '# Lo que debes saber\n\nTu Bitcoin sale de tu billetera. El socio lo guarda y te da LBTC a cambio.\n\nEl socio puede quebrar, ser hackeado o quedar bloqueado por la ley. Podrías perder entonces todo lo que guarda para ti.\n\nEl creador de esta app no guarda tus monedas y no puede devolvértelas.',
  sk_lombard_faq_q_1: '¿Qué es LBTC?',
  sk_lombard_faq_a_1: 'Un token de Ethereum que representa el Bitcoin que el socio guarda para ti.',
  sk_lombard_faq_q_2: '¿Qué gano?',
  sk_lombard_faq_a_2:
    'Con el tiempo, un LBTC suele valer cada vez más Bitcoin. También puede pasar a valer menos.',
  sk_lombard_faq_q_3: '¿Cómo recupero mi Bitcoin?',
  sk_lombard_faq_a_3: 'Abre tu staking y elige “Volver a Bitcoin”. Tarda %{days|un día|unos # días}.',
  sk_lombard_faq_q_4: '¿Por qué firmo antes de pagar?',
  sk_lombard_faq_a_4:
    'Tu firma dice a qué dirección de Ethereum van los LBTC y qué parte puede quedarse el socio.',
  sk_lombard_faq_q_5: '¿Cuánto tardan en llegar los LBTC?',
  sk_lombard_faq_a_5:
    'La red de Bitcoin tarda alrededor de una hora. Después los LBTC llegan solos, o esperan a que los recojas.',
  sk_lombard_faq_q_6: '¿Cuánto cuesta?',
  sk_lombard_faq_a_6:
    'Una comisión de red en Bitcoin, la comisión del socio y, a la vuelta, una comisión en Ethereum.',
  sk_lombard_faq_q_7: '¿Puedo enviar LBTC a otras personas?',
  sk_lombard_faq_a_7: 'Sí. Quien tiene los LBTC puede obtener el Bitcoin.',
  sk_lombard_faq_q_8: '¿Qué riesgos hay?',
  sk_lombard_faq_a_8:
    'El socio, sus contratos y quienes aprueban sus transacciones pueden fallar. Pon en staking solo lo que puedas permitirte perder.',
  sk_lombard_faq_q_9: '¿Por qué no se ofrece en todas partes?',
  sk_lombard_faq_a_9: 'Algunos países no lo permiten.',
  sk_con_des_expectedReceivedLbtc:
    'Esta cantidad de LBTC llega a tu dirección de Ethereum, al cambio de hoy y descontada la comisión del socio.',
  sk_con_title_expectedAnnualReturn: 'Ganancia anual aprox.',
  sk_con_des_expectedAnnualReturn:
    'Lo que gana tu LBTC en un año si el rendimiento se mantiene como hoy. Cambia, y no está garantizado.',
  sk_con_des_mintingFee: 'El socio se queda con esto del LBTC que te envía. Lo aceptas con tu firma.',
  sk_con_des_networkSecurityFee: 'El socio se queda con esta parte del LBTC que cambias.',
  sk_error_insufficientFee: 'No hay suficiente %{symbol} en esta dirección para la comisión de red.',
};
