/*
 * Holds the Spanish text for depositing into a lending vault and withdrawing from it. A deposit is
 * in progress until the vault accepts it; if it expires, the user can reclaim it. A withdrawal is
 * on its way until the vault pays; if it expires, the user takes back the vault shares instead of
 * money. The questions, state labels and confirmation prompts all follow these two paths, and each
 * recovery prompt says that the user pays the network fee.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * Both expired states read "Caducado", so the matching subtitle has to be shown with it to tell an
 * untaken deposit from an unpaid withdrawal. The answers quote "En curso" and "Retirar", which
 * must stay equal to sk_gauntlet_con_des_processing and sk_gauntlet_con_btn_withdraw. With num at
 * 1 the estimate reads "Menos de 1 hora", with 6 "Menos de 6 horas". In %{apy}% the last sign is
 * literal, so the value comes without one. The introduction names USDC outright, whereas
 * sk_gauntlet_empty_des takes %{symbol}.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'Los gestores de una bóveda prestan tus USDC donde más rinden en cada momento.\n\n- [x] Puedes retirarlos cuando quieras\n- [x] Las ganancias se reinvierten solas\n- [x] Tienes participaciones de la bóveda en tu propia billetera\n\nEl rendimiento cambia de un día a otro, y una bóveda puede perder dinero.',
  sk_gauntlet_faq_q_1: '¿Cuándo empieza a rendir mi depósito?',
  sk_gauntlet_faq_a_1:
    'Cuando la bóveda lo haya aceptado, normalmente en menos de %{num|# hora|# horas}. Hasta entonces aparece como “En curso”.',
  sk_gauntlet_faq_q_2: '¿Cómo recupero mi dinero?',
  sk_gauntlet_faq_a_2:
    'Toca “Retirar” e indica cuánto. Normalmente vuelve a tu dirección en menos de %{num|# hora|# horas}.',
  sk_gauntlet_faq_q_3: '¿Y si una solicitud caduca?',
  sk_gauntlet_faq_a_3: 'No se pierde nada. Aquí recuperas el depósito o tus participaciones en un solo paso.',
  sk_gauntlet_faq_q_4: '¿Cuánto cuesta?',
  sk_gauntlet_faq_a_4:
    'Las comisiones de red de cada paso. Lo que cobran los gestores ya está descontado del rendimiento que ves.',
  sk_gauntlet_faq_q_5: '¿Qué puede salir mal?',
  sk_gauntlet_faq_a_5:
    'La bóveda es un programa escrito por terceros, y presta a terceros. Cualquiera de los dos puede fallar. Pon solo lo que puedas permitirte perder.',
  sk_gauntlet_des_estimatedTime: 'Menos de %{num|# hora|# horas}',
  sk_gauntlet_des_approveStep: 'Aprobar',
  sk_gauntlet_btn_approve: 'Aprobar primero',
  sk_gauntlet_des_withdrawStep: 'Retirar',
  sk_gauntlet_des_inVault: 'En la bóveda',
  sk_1_title_addStake_btc: 'Depositar',
  sk_1_des_balance: 'Saldo',
  sk_gauntlet_title_withdraw: 'Retirar',
  sk_gauntlet_title_minReceivedAmount: 'Recibes al menos',
  sk_gauntlet_con_des_minReceivedAmount:
    'Lo que vale una participación puede cambiar un poco hasta que la bóveda pague. Si fuera a ser menos que esto, no se paga nada y recuperas tus participaciones. Quien ejecuta la orden puede quedarse con hasta un 1%.',

  sk_gauntlet_error_closed: 'La bóveda no admite depósitos ahora.',
  sk_gauntlet_empty_title: 'Aún no hay nada en la bóveda',
  sk_gauntlet_empty_des: 'Deposita %{symbol} en %{network} y gana alrededor del %{apy}% al año.',
  sk_gauntlet_con_des_processing: 'En curso',
  sk_gauntlet_con_des_depositExpired: 'Caducado',
  sk_gauntlet_con_des_withdrawing: 'En camino',
  sk_gauntlet_con_des_withdrawExpired: 'Caducado',
  sk_gauntlet_subtitle_staked: 'En la bóveda',
  sk_gauntlet_subtitle_processing: 'Depósito, normalmente listo en menos de %{num|# hora|# horas}',
  sk_gauntlet_subtitle_depositExpired: 'La bóveda no ha tomado este depósito',
  sk_gauntlet_subtitle_withdrawing: 'Retiro, normalmente listo en menos de %{num|# hora|# horas}',
  sk_gauntlet_subtitle_withdrawExpired: 'La bóveda no ha pagado este retiro',
  sk_gauntlet_con_label_depositAddress: 'De',
  sk_gauntlet_con_label_withdrawAddress: 'Para',
  sk_gauntlet_con_btn_withdraw: 'Retirar',
  sk_gauntlet_btn_getBack: 'Recuperar',
  sk_gauntlet_con_btn_cancelWithdraw: 'Recuperar participaciones',
  sk_gauntlet_title_reclaimDeposit: '¿Recuperar tu depósito?',
  sk_gauntlet_des_reclaimDeposit: 'Vuelve a la dirección de la que salió. Pagas la comisión de red.',
  sk_gauntlet_btn_reclaimDeposit: 'Recuperar',
  sk_gauntlet_title_cancelWithdraw: '¿Recuperar tus participaciones?',
  sk_gauntlet_des_cancelWithdraw:
    'Tus participaciones vuelven a tu billetera y siguen rindiendo. Pagas la comisión de red.',
  sk_gauntlet_btn_cancelWithdraw: 'Recuperar participaciones',
};
