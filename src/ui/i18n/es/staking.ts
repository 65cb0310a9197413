/*
 * Contains the Spanish texts for earning with coins, in two vocabularies: staking, where coins
 * back a validator or pool, and lending, where tokens are lent for interest. They follow a
 * position through its life, from the empty screen and the amount form to its status, the waiting
 * time, withdrawal and rewards. Rules that differ by network sit in separate alerts and help
 * texts, because waiting times, deposits and the number of steps are not the same for each coin.
 * staking_help_token is worded as lending despite its prefix, so it goes with the lending entries.
 */
import type { staking as english } from '../en/staking';

/**
 * Slots such as %{days|un día|unos # días} hold a singular and a plural wording, with # standing
 * for the number: 1 reads "un día" and 14 reads "unos 14 días". Both bars and the # must survive
 * editing. In "%{apy}% APY" the second percent sign is literal, so 3.5 reads "3.5% APY" and the
 * value must come without its own sign. Every %{amount} here is followed by %{symbol}, so pass a
 * bare number. The desUnknown entries leave out the rate for when none is available. Help texts
 * use \n\n between paragraphs and paired ** around key phrases; an unpaired ** would break the
 * emphasis.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: 'Staking de %{symbol}',
  staking_total: 'Total',
  staking_earned: '+ %{amount} %{symbol} ganados',
  staking_positions: 'Tu staking',
  staking_btn_stake: 'Hacer staking',
  staking_btn_unstake: 'Deshacer staking',
  staking_btn_takeBack: 'Retirar',
  staking_btn_claim: 'Reclamar',
  staking_btn_vote: 'Votar',
  staking_empty_title: 'Aún no hay nada en staking',
  staking_empty_des: 'Haz staking de %{symbol} y gana alrededor del %{apy}% al año. Sigue siendo tuyo.',
  staking_empty_desUnknown: 'Haz staking de %{symbol} y gana más %{symbol}. Sigue siendo tuyo.',
  staking_empty_btn: 'Hacer staking de %{symbol}',
  staking_noCoin_title: '%{symbol} aún no está en tu billetera',
  staking_noCoin_des: 'Añade antes esta moneda. Después podrás ganar con ella aquí.',
  staking_noCoin_btn: 'Añadir %{symbol}',
  staking_oldFirmware_title: 'Tu tarjeta necesita una actualización',
  staking_oldFirmware_des:
    'Su firmware es demasiado antiguo para ganar con %{symbol}. Actualízalo en los ajustes de la tarjeta.',
  staking_error_prepare: 'Ahora no se puede preparar. No se envió nada.',

  staking_status_waits: 'Esperando a la red',
  staking_status_starts: 'Empieza pronto',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'Ganando',
  staking_status_addMore: 'Demasiado poco para rendir. Añade más.',
  staking_status_noVote: 'Recompensas retenidas',
  staking_status_notFinished: 'Falta un paso',
  staking_status_leaving: 'Aún no está listo',
  staking_status_leavingDays: 'Listo en %{days|# día|# días}',
  staking_status_free: 'Listo para retirar',
  staking_status_failed: 'Fallido',

  staking_alert_nominators_title: 'Ahora no hay sitio',
  staking_alert_nominators_des:
    'Los validadores no pueden aceptar a más personas por ahora. Inténtalo de nuevo en un día.',
  staking_alert_oldTrx_title: 'Deshaz antes tu staking anterior de TRX',
  staking_alert_oldTrx_des: 'Se hizo con el método antiguo, que la red ya no permite ampliar.',
  staking_alert_solFirst_title: 'Aún no hay nada que retirar',
  staking_alert_solFirst_des:
    'Los SOL en staking quedan libres dos o tres días después de deshacerlo. Entonces podrás retirarlos aquí.',
  staking_alert_adaReward_title: 'Reclama antes tu recompensa',
  staking_alert_adaReward_des: 'Si deshaces el staking ahora, la pierdes.',
  staking_alert_adaVote_title: 'Un paso antes de tu recompensa',
  staking_alert_adaVote_des:
    'Cardano paga recompensas a quienes participan en sus votaciones. Basta con abstenerse, una sola vez.',
  staking_alert_adaVote_btn: 'Abstenerme',
  staking_alert_dotMore_title: 'Este staking es demasiado pequeño para rendir',
  staking_alert_dotMore_des:
    'La red solo paga recompensas a partir de %{amount} %{symbol}. Añade lo que falta.',
  staking_alert_dotMore_btn: 'Añadir más',
  staking_alert_dotLow_title: 'Queda poco para comisiones',
  staking_alert_dotLow_des:
    'Conserva al menos %{amount} %{symbol} en esta dirección, o puede que no puedas deshacer el staking.',
  staking_alert_dotLow_btn: 'Hacerlo de todos modos',

  staking_continue_title: 'Falta un paso',
  staking_continue_nominate: 'Elegir un validador',
  staking_continue_nominate_des: 'Tus monedas empiezan a rendir.',
  staking_continue_unstake: 'Deshacer staking',
  staking_continue_unstake_des: 'Después del tiempo de espera podrás retirar tus monedas.',

  staking_select_unstake: '¿Qué staking quieres deshacer?',
  staking_select_takeBack: '¿Qué quieres retirar?',
  staking_select_claim: '¿Qué recompensa quieres reclamar?',
  staking_back_days: 'Podrás retirarlo en %{days|un día|unos # días}. Hasta que lo retires no rinde nada.',
  staking_back_deposit: 'También vuelve tu depósito de %{amount} %{symbol}.',

  staking_add_title: 'Hacer staking de %{symbol}',
  staking_add_from: 'Desde',
  staking_add_validator: 'Validador',
  staking_validator_facts: '%{apy}% APY',
  staking_validator_days: '%{apy}% APY · retiro en %{days|# día|# días}',
  staking_validator_title: 'Elige un validador',
  staking_validator_none: 'Ahora ningún validador acepta staking nuevo.',
  staking_add_amount: 'Cantidad',
  staking_add_whole:
    'Todo tu saldo cuenta como staking. Se queda en tu dirección y puedes gastarlo cuando quieras.',
  staking_add_deposit: 'La red retiene %{amount} %{symbol} mientras dure el staking.',
  staking_add_reward: 'Recompensa en un mes',
  staking_add_rewardNote: 'Con el porcentaje de hoy. Puede cambiar.',
  staking_add_already: 'Esta dirección ya está en staking.',
  staking_add_topUp: 'Conseguir más %{symbol}',
  staking_error_balance: 'Esta dirección tiene %{amount} %{symbol}.',
  staking_error_staked: 'Tienes en staking %{amount} %{symbol}.',
  staking_error_whole: 'Solo se puede hacer staking de TRX enteros.',
  staking_error_keep: 'Conserva %{amount} %{symbol} para comisiones.',
  staking_error_least: 'El mínimo es %{amount} %{symbol}.',
  staking_tip_keep: 'Mejor conserva %{amount} %{symbol} para comisiones.',

  staking_topUp_title: 'Conseguir %{symbol}',
  staking_topUp_swap: 'Canjear',
  staking_topUp_copy: 'Copiar dirección',

  staking_help_title: 'Cómo funciona el staking',
  staking_help_eth:
    'Tu Ether se une a un pool que protege Ethereum, y a cambio recibes recompensas.\n\n**El mínimo** es %{entryAmount} ETH.\n\n**Para recuperarlo** deshaces el staking, esperas unos días hasta que la red lo libere y lo retiras aquí. Conserva un poco de Ether para las comisiones de ambos pasos.',
  staking_help_trx:
    'Tus TRX se apartan, y sus votos van a un validador que comparte sus recompensas.\n\n**Solo cuentan los TRX enteros**. Un voto nuevo reemplaza todos los anteriores.\n\n**Para recuperarlos**, deshaz el staking. Después de %{days|# día|# días} puedes retirarlos aquí.',
  staking_help_ada:
    'Todos los ADA de tu dirección están en staking con un pool, y siguen disponibles: puedes gastarlos cuando quieras.\n\n**Un depósito** de 2 ADA se retiene hasta que deshagas el staking.\n\n**Las recompensas** llegan cada cinco días. Reclámalas antes de deshacer el staking.',
  staking_help_sol:
    'Tus SOL protegen la red con un validador, y recibes recompensas cada dos o tres días.\n\n**Para recuperarlos** deshaces el staking. Dos o tres días después los retiras aquí.',
  staking_help_dot:
    'Tus monedas se apartan para respaldar a un validador, que comparte sus recompensas.\n\n**Dos pasos**: primero se apartan y después se asignan a un validador.\n\n**Para recuperarlas**, deshaz el staking. Después de %{days|# día|# días} puedes retirarlas aquí.',
  staking_help_xtz:
    'Todos los XTZ de tu dirección respaldan a un validador (baker), y siguen disponibles: puedes gastarlos cuando quieras.\n\n**Las recompensas** llegan solas a tu dirección.\n\n**Para terminar** deshaces el staking. No hay que esperar nada.',
  staking_help_token:
    'Tus tokens se prestan a otros, que pagan intereses.\n\n**Para recuperarlos** retiras lo que quieras, cuando quieras.',
  lending_title: 'Prestar %{symbol}',
  lending_total: 'Prestado',
  lending_positions: 'Lo que has prestado',
  lending_btn_lend: 'Prestar',
  lending_btn_takeOut: 'Retirar',
  lending_empty_title: 'Aún no has prestado nada',
  lending_empty_des: 'Presta %{symbol} y gana alrededor del %{apy}% al año. Puedes retirarlo cuando quieras.',
  lending_empty_desUnknown: 'Presta %{symbol} y gana intereses. Puedes retirarlo cuando quieras.',
  lending_lend: 'Prestar %{symbol}',
  lending_to: 'Prestar a',
  lending_to_none: 'Ahora no se puede prestar nada.',
  lending_error_lent: 'Has prestado %{amount} %{symbol}.',
  lending_help_title: 'Prestar: cómo funciona',
  lending_select_takeOut: '¿Qué quieres retirar?',
  sk_2_des_otherValidator: 'Otros validadores',
  sk_2_des_otherValidatorDetail: 'Elegidos en otra billetera o que ya no se ofrecen aquí.',
};
