/*
 * Provides the Spanish text for depositing a coin with a partner that pays interest, from the
 * introduction and questions to the state of each deposit. A deposit reads as sent until the
 * partner records it, then as held by the partner; a withdrawal goes from pending to ready to
 * collect. The coin is inserted through %{symbol}.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Some answers quote labels from this same table: "Enviado" is sk_doppler_label_sent and "Retirar"
 * is sk_doppler_btn_withdraw, so both places must change together. The singular of %{days|un
 * día|unos # días} has no #, so 1 reads "un día" and 3 reads "unos 3 días". The - [x] lines in the
 * introduction are Markdown checklist items and need their line breaks.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: 'Ganar con %{symbol}',
  sk_1_title_addStake: 'Depositar',
  sk_btn_startToEarnXrp: 'Empezar a ganar',
  sk_doppler_empty_title: 'Aún no hay depósitos',
  sk_doppler_empty_des: 'Tus %{symbol} dan intereses mientras los tiene el socio.',

  cmm_unstaked: 'Aún no está listo',
  cmm_claimable: 'Listo',
  sk_doppler_label_sent: 'Enviado',
  sk_doppler_subtitle_staked: 'En manos del socio',
  sk_doppler_subtitle_unstaked: 'Retiro',
  sk_doppler_subtitle_claimable: 'Listo para recoger',
  sk_doppler_subtitle_depositSent: 'Depósito, aún sin registrar',
  sk_doppler_subtitle_withdrawalSent: 'Retiro, aún sin registrar',
  sk_doppler_label_address: 'Dirección',
  sk_doppler_label_daysLeft: 'Días restantes',
  sk_doppler_btn_withdraw: 'Retirar',
  sk_doppler_btn_claim: 'Recoger',

  sk_doppler_Intro_des:
    'El socio guarda tus %{symbol} y los hace rendir. Depositas y retiras en la página del socio, y firmas cada paso aquí.\n\n- [x] Puedes retirarlos cuando quieras\n- [x] Tarda %{days|un día|unos # días}\n\nMientras el socio guarde tus %{symbol}, tendrás que confiar en él.',
  sk_doppler_faq_q_1: '¿Qué gano?',
  sk_doppler_faq_a_1: 'Intereses en %{symbol}. El porcentaje cambia y no está garantizado.',
  sk_doppler_faq_q_2: '¿Quién tiene mis %{symbol}?',
  sk_doppler_faq_a_2: 'El socio. Salen de tu billetera cuando los depositas.',
  sk_doppler_faq_q_3: '¿Cómo deposito?',
  sk_doppler_faq_a_3:
    'Elige una dirección. Se abre la página del socio: conecta ahí tu billetera e indica cuánto.',
  sk_doppler_faq_q_4: '¿Cómo los recupero?',
  sk_doppler_faq_a_4:
    'Toca “Retirar” y pídelos en la página del socio. En %{days|un día|unos # días} están listos y los recoges allí.',
  sk_doppler_faq_q_5: '¿Cuánto cuesta?',
  sk_doppler_faq_a_5:
    'La comisión de red de cada paso. La parte del socio ya está descontada del porcentaje.',
  sk_doppler_faq_q_6: '¿Cuándo aparece mi depósito?',
  sk_doppler_faq_a_6: 'Cuando el socio lo haya registrado. Hasta entonces aparece como “Enviado”.',
  sk_doppler_faq_q_8: '¿Qué puede salir mal?',
  sk_doppler_faq_a_8:
    'El socio puede quebrar, ser hackeado o quedar bloqueado por la ley. Deposita solo lo que puedas permitirte perder.',
};
