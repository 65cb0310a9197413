/*
 * Holds the Spanish text for paying a network fee and for renting Tron energy so that a token
 * transfer burns less TRX. The flow it describes has two signatures, the energy payment first and
 * the transfer second. The messages between them tell apart energy that is on its way, late,
 * unusable or not found, and say what happens to the signed transfer. Without energy, the fee is
 * burned in TRX.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * The error texts state whether money moved, so they are not interchangeable: a price rise says
 * nothing was paid and asks for a second tap, while a missing answer says a retry will not pay
 * twice. Texts that spell out TRX need an amount in TRX; those with %{symbol} follow the chosen
 * fee coin. rentEnergy_error_order quotes the label in payFee_subtitle_energyLease, so keep the
 * two equal. The <a> tags in the help text are markup to preserve, and rentEnergy_learnMore_url is
 * an address, not wording to translate.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'Comisión de red',
  payFee_label_payWith: 'Se paga en',
  payFee_subtitle_energyLease: 'Alquilar energía',
  payFee_des_savingAmount: 'Ahorras %{amount} %{symbol}',
  payFee_des_alreadySavings: 'La comisión ya incluye la energía.',
  payFee_des_energySufficientTryRental: 'Tu dirección ya tiene la energía para esto.',
  payFee_subTitle_estimatedFee: 'Comisión',
  payFee_des_without: 'Sin alquilar: %{fee}',
  rentEnergy_des_twoSignatures: 'Firmas dos veces: primero por la energía y después por la transferencia.',
  rentEnergy_con_des_txHint:
    'Esto paga la energía. Tu transferencia viene después y se confirma por separado.',
  rentEnergy_des_firstLimit:
    'Si la energía no llega a tiempo, este pago quema en su lugar hasta %{amount} TRX.',
  rentEnergy_des_renewed:
    'La primera oferta caducó antes de pagarse. Esta es nueva. Tu transferencia sigue firmada.',
  rentEnergy_des_gone:
    'La energía que pagaste antes no se puede usar: nunca llegó, la gastó otra transferencia o caducó. Este pago es para energía nueva. Tu transferencia viene después.',
  rentEnergy_des_notEnough:
    'La energía que pagaste aún está en camino, pero no basta para esta transferencia. Esto paga más. Tu transferencia viene después.',
  rentEnergy_des_waiting: 'Esperando la energía. Tu transferencia sale justo después: deja la app abierta.',
  rentEnergy_des_late: 'La energía aún no ha llegado y tu transferencia no se ha enviado.',
  rentEnergy_des_never: 'El servicio no encontró energía para ti y tu transferencia no se ha enviado.',
  rentEnergy_des_sendWithout: 'Sin energía, se queman en su lugar hasta %{amount} TRX.',
  rentEnergy_btn_wait: 'Seguir esperando',
  rentEnergy_btn_sendWithout: 'Enviar sin energía',
  rentEnergy_con_des_maintenance:
    'Ahora no se puede alquilar energía. La comisión se quema en TRX, como siempre.',
  rentEnergy_payFeeModal_title: 'Pagar la comisión en',
  rentEnergy_payFeeModal_balance: 'Tienes %{amount}',
  rentEnergy_payFeeModal_add: 'Añádelo a tu billetera',
  rentEnergy_helpModal_title: '¿Qué es la energía?',
  rentEnergy_helpModal_content:
    'Los tokens de Tron se mueven mediante contratos, y estos gastan energía. Una dirección sin energía quema TRX a cambio. Alquilar la energía para una transferencia suele costar menos. <a>Más información</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'Esta dirección no tiene los %{fee} %{symbol} que cuesta la comisión. Págala con otra moneda o añade saldo.',
  rentEnergy_error_onTop:
    'La comisión de %{fee} %{symbol} se suma a la cantidad. Envía menos o paga la comisión con otra moneda.',
  send_address_blacklisted: 'El emisor de %{tokenName} no permite moverlo desde esta dirección.',
  rentEnergy_error_noAnswer: 'No hubo respuesta. Toca Siguiente para reintentar. No pagarás dos veces.',
  rentEnergy_error_price:
    'La energía cuesta ahora más. No se pagó nada. El nuevo precio está en la página: para aceptarlo, toca Siguiente otra vez.',
  rentEnergy_error_order:
    'Ahora no se puede alquilar la energía y tu transferencia no se envió. Inténtalo de nuevo o paga la comisión en TRX con “Alquilar energía” desactivado.',
};
