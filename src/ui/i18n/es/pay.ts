/*
 * Provides the Spanish texts for paying a merchant through a payment service, including the
 * identity details some payment methods require. Many of the messages exist to prevent a second
 * payment, so they state whether coins may already have left the wallet.
 */
import type { pay as english } from '../en/pay';

/**
 * Choose an error by what has already happened. wc_pay_error_other asserts that nothing was paid
 * from this phone, so it fits only before a transfer; wc_pay_error_sentBefore covers a failure
 * after one, and both end with %{reason} after a colon. The sentBefore, signedBefore and
 * unconfirmed texts promise no double payment when the user taps “Siguiente”, the label held by
 * fe_3_btn_Next in the security catalogue. The amount in wc_pay_des_youWillPay excludes the
 * network fee, which the sentence adds in words.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'Pagar',
  wc_pay_label_selectPaymentAddress: 'No tienes con qué pagar',
  wc_pay_des_noPaymentOptions: 'Este comercio no acepta ninguna de las monedas de tu billetera.',
  wc_pay_btn_supportedNetworks: 'Qué se puede usar',
  wc_pay_des_youWillPay: 'Pagas %{amount} %{symbol}, más la comisión de red',
  wc_pay_error_information: 'La página no aceptó tus datos. Mira lo que indica.',
  wc_pay_error_mismatch:
    'El servicio de pagos pide algo distinto de lo que elegiste, así que se detuvo. No se pagó nada desde este teléfono.',
  wc_pay_des_sentBefore:
    'Tu billetera ya ha enviado %{amount} %{symbol}. Toca Siguiente para consultar al comercio. No pagarás dos veces.',
  wc_pay_des_signedBefore:
    'Ya has firmado un pago de %{amount} %{symbol}. Toca Siguiente para consultar al comercio. No pagarás dos veces.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Elige con qué pagar',
  wc_pay_infoRequiredModal_title: 'El comercio tiene que saber quién eres',
  wc_pay_infoRequiredModal_desc:
    'Para esta forma de pago, la ley exige saber quién paga. El servicio de pagos te lo pregunta en su propia página, y esta billetera no recibe esos datos.',
  wc_pay_btn_more: 'Más información',
  wc_pay_title_information: 'Tus datos',
  wc_pay_title_paid: 'Pagado',
  wc_pay_des_paid: 'Pagado a %{name}.',

  wc_pay_error_activateOneEvmWallet:
    'Para pagar así necesitas una dirección de Ethereum. ¿Añadir Ethereum a tu billetera ahora?',
  wc_pay_error_quoteExpired: 'Este precio ha caducado. ¿Pedir otro?',
  wc_pay_btn_refreshQuote: 'Pedir otro precio',
  wc_pay_error_paymentNotSettled:
    'Tu pago está en camino y aún no se ha confirmado. No pagues otra vez: pregunta al comercio en unos minutos.',
  wc_pay_error_paymentTerminated:
    'El servicio de pagos ha puesto fin a este pago. Si han salido monedas de tu billetera, muestra tu historial al comercio.',
  wc_pay_error_unknownLink: 'Este enlace de pago es incorrecto o ha caducado. Pide uno nuevo al comercio.',
  wc_pay_error_notAllowed:
    'Esta billetera no puede pagar de esta forma. Pide otra forma de pago al comercio.',
  wc_pay_error_unconfirmed:
    'El comercio aún no sabe de tu pago. Toca Siguiente otra vez para avisarle. No pagarás dos veces.',
  wc_pay_error_sentBefore:
    'Tu billetera ya ha hecho un envío para este pago. Antes de pagar otra vez, pregunta al comercio si le ha llegado. Lo que ha fallado ahora: %{reason}',
  wc_pay_error_other: 'No funcionó y no se pagó nada desde este teléfono. El motivo: %{reason}',
};
