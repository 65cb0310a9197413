/*
 * Holds the Spanish wording of the wallet's main screen and of the coin choice for sending. The
 * table has no logic: whoever reads it chooses the key that matches the state of the wallet, then
 * fills the %{...} slots. Many entries are close variants for different states, such as no wallet
 * yet, a wallet with no coins shown, or balances that loaded only in part. Their differences carry
 * meaning, so merging two of them would tell the user something untrue. Completeness against the
 * English table is checked at compile time, with nothing of that table loaded at run time.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two endings must stay apart. When support ends, the coins still exist and a recovery phrase
 * reaches them in another wallet; when a network closes, what is left on it is lost in any wallet.
 * Dates follow "el" or "del", so the value should start with the day, as in "Compatible hasta el 3
 * de mayo". The time of the last data stands after a colon, so "14:05" and "ayer" both fit. The
 * affiliate entry holds a link instead of words, so it is a target to open and not a phrase to
 * reword.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'Saldo total',
  wallet_btn_refresh: 'Actualizar',
  wallet_btn_notifications: 'Notificaciones',
  wallet_con_loading: 'Buscando tus saldos',
  wallet_con_ready: 'Tu billetera está lista.',
  wallet_btn_detail: 'Detalles',
  wallet_con_des_swipeChartHint: 'Desliza para ver lo que valían tus monedas de hoy',
  chart_period_day: '1 día',
  chart_period_week: '1 semana',
  chart_period_month: '1 mes',
  wallet_con_title_spot: 'Disponible',
  wallet_con_title_staked: 'En staking',

  wallet_con_des_lookingForAddresses: 'Seguimos buscando monedas en tus otras direcciones.',
  wallet_con_des_addressesOnCard: 'Tu tarjeta puede buscar monedas en más direcciones.',
  wallet_btn_searchWithCard: 'Buscar',
  wallet_toast_noMoreMoneyFound: 'No se encontraron más monedas.',
  wallet_con_title_offline: 'No tienes conexión.',
  wallet_con_title_incomplete: 'No se pudo cargar todo. Tus monedas están a salvo.',
  wallet_con_title_notRefreshed: 'No se pudo actualizar.',
  wallet_con_title_awaited: 'Todavía se está cargando.',
  wallet_con_des_knownAt: 'Últimos datos: %{time}.',

  wallet_btn_send: 'Enviar',
  send_optionModal_subtitle1: 'A una dirección',
  send_optionModal_des1: 'Monedas y tokens, por su red.',
  send_optionModal_subtitle2: 'A una cuenta bancaria',
  send_optionModal_des2: 'Vende monedas y recibe el dinero en tu cuenta.',
  wallet_btn_receive: 'Recibir',
  receive_optionModal_subtitle1: 'En tu dirección',
  receive_optionModal_des1: 'Monedas y tokens, por su red.',
  receive_optionModal_subtitle2: 'Desde una cuenta bancaria',
  receive_optionModal_des2: 'El dinero que te paguen llega como monedas.',
  wallet_btn_buy: 'Comprar',
  wallet_btn_swap: 'Canjear',
  wallet_button_manage: 'Gestionar',
  cmm_label_stock: 'Acción',

  wallet_con_title_empty: 'Aún no hay monedas',
  wallet_con_des_empty: 'Elige las monedas que quieras ver aquí.',
  wallet_con_des_nonRecovered: 'Crea una billetera o recupera la tuya. Tus monedas aparecerán aquí.',
  wallet_afterRecovery_btn: 'Añadir monedas',
  wallet_hint_hideAmounts: 'Oculta todas las cantidades',
  wallet_hint_showAmounts: 'Muestra todas las cantidades',
  wallet_afterRecovery_content: 'Las monedas sin añadir están a salvo, pero no en el total.',

  wallet_onlyCopy_content:
    'Solo esta tarjeta tiene tu billetera, y no hay frase de recuperación. Haz una copia antes de recibir monedas.',
  wallet_emptiedCopy_content:
    'Sin billetera: %{cardIds}. Si no tienes frase de recuperación ni otra tarjeta de respaldo, tu tarjeta principal es la única copia.',
  wallet_onlyCopy_btn: 'Añadir tarjeta',

  wallet_con_title_stopSupportSoon: 'Algunas de tus monedas dejarán pronto de ser compatibles.',
  wallet_con_btn_more: 'Más',
  wallet_con_des_stopSupport: 'Ya no es compatible',
  wallet_faq_title_stopSupport: 'Monedas que dejan la app',
  wallet_faq_des_stopSupport:
    'Pasa estas monedas a otra billetera antes de su fecha. Después no se podrán ver ni enviar aquí y, sin una frase de recuperación, no podrás acceder a ellas de ninguna forma.',
  walletManagement_des_stopSupportSoon: 'Compatible hasta el %{date}',
  wallet_con_title_networkCloses:
    'La red %{coin} cierra para siempre el %{date}. Las monedas que no hayas canjeado antes se perderán.',
  wallet_faq_des_networkCloses:
    'Canjea estas monedas antes de su fecha. Después su red cierra para siempre y lo que quede en ella se pierde, en cualquier billetera.',
  wallet_faq_des_networkClosed:
    'La red de estas monedas ha cerrado para siempre. Lo que quedaba en ella se ha perdido, en cualquier billetera.',
  wallet_faq_des_supportEnded:
    'Estas monedas ya no son compatibles aquí. Con tu frase de recuperación llegas a ellas en una billetera que las admita.',
  walletManagement_des_networkCloses: 'Se pierde después del %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Elige una dirección',
  Search_or_enter: 'Busca por nombre o símbolo',
  sendSelectCoin_title: 'Enviar',
  sendSelectCoin_nothing: 'Aún no hay nada que enviar',
  sendSelectCoin_nothing_des: 'Desde aquí podrás enviar las monedas que lleguen a tu billetera.',
  selectCoin_des_replaced: '%{symbol} no está disponible aquí, así que se ha elegido otra moneda.',
  sendSelectCoin_noResult: 'No se encontró ninguna moneda',
  sendSelectCoin_noResult_des: 'Prueba con su nombre completo o con su símbolo, como BTC.',
};
