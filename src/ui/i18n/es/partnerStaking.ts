/*
 * Provides the Spanish wording for staking through a partner, from choosing an address and
 * accepting the terms, through authorising and depositing, to following a payment that has not yet
 * been detected. Authorising and depositing are named as separate steps, and the explanation of
 * the first tells the user what their signature permits.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The a-tags in sk_agreeTerms_text mark the clickable words and must stay paired around them. An
 * undetected payment is not described as failed: the user is told to check the transaction before
 * paying again, and that it keeps counting in the total until it appears.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'Empezar a ganar',
  cmm_minStakeAmount: 'Mínimo',
  sk_waitingTime: 'Tarda en volver',
  cmm_faq: 'Preguntas',
  cmm_coinNameAddress: 'Dirección de %{coinName}',
  cmm_addr: 'Direcciones',
  sk_txHash: 'ID de transacción',
  cmm_staked: 'Ganando',

  sk_selectAddress_title: 'Elige una dirección',
  sk_selectAddress_error_needAddCoin: '%{symbol} aún no está en tu billetera.',
  sk_selectAddress_btn_addCoin: 'Añadir %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'No hay nada en esta dirección.',
  sk_agreeTerms_text: 'Acepto las <a>condiciones de uso</a>',
  cmm_terms_title: 'Condiciones de uso de %{symbol}',

  sk_addStake_des_authorizeStep: 'Autorizar',
  sk_addStake_des_stakeStep: 'Depositar',
  sk_con_title_authorize: '¿Por qué autorizar?',
  sk_con_des_authorize: 'Tu firma permite que el socio te envíe los LBTC y descuente de ellos su comisión.',
  sk_0_button_title_addStake_btc: 'Hacer staking',

  sk_dopplerSelectAddress_des: '¿Desde qué dirección quieres depositar %{symbol}?',
  sk_preview_provider: 'Gestionado por',
  sk_preview_fee: 'Comisión de red',
  sk_preview_time: 'Tarda',

  sk_amount: 'Cantidad',
  balance: 'Saldo',
  sk_error_least: 'El mínimo es %{amount} %{symbol}.',
  sk_error_balance: 'Es más de lo que hay.',
  sk_error_inscriptions: 'Ahora no se puede saber qué monedas llevan inscripciones.',

  sk_label_notSeen: 'No detectado',
  sk_btn_lookAgain: 'Comprobar de nuevo',
  sk_des_notSeen: 'Este pago aún no aparece. Comprueba la transacción antes de volver a pagar.',
  sk_btn_forget: 'Quitar de esta lista',
  sk_error_notSeen: 'Aún no aparece. Hasta entonces sigue contando en tu total.',
};
