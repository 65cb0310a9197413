/*
 * Supplies the Spanish text for adding coins, adding a custom token, picking a network and
 * managing the coins already in the list. The English table is imported as a type, so it dictates
 * the keys here but adds no dependency at run time. The values are plain strings with %{...}
 * placeholders that are filled in elsewhere, so the names inside the braces must stay as the
 * formatting code expects them. Several messages differ by situation rather than by wording, above
 * all the Bitcoin address answers and the deletion prompts, so a wrong key gives the user wrong
 * instructions.
 */
import type { coins as english } from '../en/coins';

/**
 * The type checks keys, not text: a missing key fails to compile, a renamed placeholder does not.
 * In %{count|# moneda|# monedas} the singular comes first and # marks the number, so 3 reads
 * "Añadir 3 monedas". The Bitcoin answers disagree on purpose-specific cases: for bc1q,
 * AddCoinFAQ_des_btc says to add Native SegWit, AddCoinFAQ_des_btcOnPhone says it cannot be shown.
 * Pronouns such as "eliminarla" agree with "moneda", whatever name is inserted. A coin that pays
 * its tokens' fees has its own message, because those tokens must go first; a held Cardano token
 * would return, so hiding is offered.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'Añadir monedas',
  addCoin_btn_addOne: 'Añadir 1 moneda',
  addCoin_btn_addMany: 'Añadir %{count|# moneda|# monedas}',
  addCoin_label_all: 'Todas',
  addCoin_btn_showNetworks: 'Todas las redes',
  addCoin_chips_addNetwork: 'Añadir red',
  addCoin_label_added: 'Añadida',
  addCoin_label_uvoOnly: 'No en la tarjeta M',
  addCoin_label_needsUpdate: 'Requiere actualizar la tarjeta',
  addCoin_label_needsReset: 'Requiere restablecer la tarjeta',
  addCoin_des_howTo:
    'Elige las monedas que quieras ver. Una moneda que no ves aquí no se ha perdido: añádela y verás su saldo.',
  addCoin_des_tokensShow: 'Un token aparece cuando lo añades.',
  AddCoin_des_tokenNotFound: '¿No está aquí tu token?',
  manageWallet_btn_addCustomToken: 'Añadir token personalizado',
  addTokenBitcoin_con_tips: 'Bitcoin tiene varios tipos de direcciones.',
  AddCoinFAQ_btn_learnmore: 'Más información',
  AddCoinFAQ_des_btc:
    'Cada tipo tiene sus propias direcciones y su propio saldo. Si no ves un saldo antiguo, mira cómo empieza su dirección:\nbc1p: añade Bitcoin Taproot\nbc1q: añade Bitcoin Native SegWit\n3: añade Bitcoin y Bitcoin SegWit\n1: no se puede mostrar aquí\nSi no lo sabes, añade todos los tipos.',
  AddCoinFAQ_des_btcOnPhone:
    'Cada tipo tiene sus direcciones y su saldo. Si no ves un saldo antiguo, mira cómo empieza su dirección:\nbc1p: añade Bitcoin Taproot\n3: añade Bitcoin SegWit\n3 de una tarjeta M, bc1q o 1: no se puede mostrar aquí\nTu Bitcoin está a salvo: sigue apareciendo en la billetera que usabas antes. Si esa billetera estaba en una tarjeta que ya no tienes, recupérala con su frase en una tarjeta nueva.',
  addTokenCardano_con_tips: 'Los tokens de Cardano aparecen solos cuando Cardano está en tu billetera.',
  tv_setting_reset_card_str: 'Restablecer tarjeta',
  ada_1_des_resetcard:
    'Tu tarjeta se configuró antes de conocer Cardano. Para añadirlo, restablece la tarjeta y recupera tu billetera con su frase de recuperación. Si no tienes la frase, no la restablezcas: perderías tus monedas.',

  addToken_title: 'Añadir token personalizado',
  addToken_label_network: 'Red',
  addToken_label_contract: 'Dirección del contrato',
  addToken_label_placeholder: 'Del sitio oficial del token',
  addToken_risk_malicious: 'Este token es una estafa conocida. No lo añadas ni sigas sus instrucciones.',
  addToken_risk_spam: 'Este token es spam conocido. No vale nada.',
  addToken_risk_warning: 'Hay denuncias sobre este token. Asegúrate de que es el que buscas.',
  addToken_des_trust:
    'Cualquiera puede crear un token con cualquier nombre. Copia la dirección del sitio oficial del token.',
  addToken_error_format: 'Esto no es una dirección de contrato de %{network}. Revísala o elige otra red.',
  addToken_error_notFound: 'No se pudo leer ningún token ahí. Revisa la dirección, la red y tu conexión.',
  addToken_des_decimals: '%{symbol} · %{decimals|# decimal|# decimales}',
  selectNetwork_title: 'Elige una red',
  selectNetwork_searchBar_placeText: 'Buscar redes',

  title_manage: 'Tus monedas',
  manage_btn_show: 'Mostrar %{name}',
  manage_btn_hide: 'Ocultar %{name}',
  manage_btn_delete: 'Eliminar %{name}',
  manage_btn_sort: 'Ordenar',
  manage_des_swipe: 'Desliza una moneda hacia un lado para eliminarla.',
  manage_des_hidden: 'Las monedas ocultas no aparecen en tu historial.',
  btn_delete: 'Eliminar',
  btn_continue: 'Continuar',
  dialog_title_deleting_coin_existed_token_formatted:
    '¿Eliminar %{name} de esta lista? Tus monedas siguen a salvo. Para verlas, vuelve a añadirla.',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} paga las comisiones de sus tokens. Elimina antes todos los tokens de %{name}, u oculta %{name}.',
  walletManagement_dialog_msg_hideCardanoToken:
    'Mientras tu dirección tenga %{name}, volverá después de eliminarla. ¿Prefieres ocultarla?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    '¿Eliminar Cardano y todos sus tokens de esta lista? Tus monedas siguen a salvo. Para verlas, vuelve a añadir Cardano.',
  cmm_sortBy: 'Ordenar por',
  walletManagement_sort_valueDesc: 'Valor',
  walletManagement_sort_blockchain: 'Red',
  walletManagement_sort_custom: 'Tu propio orden',
};
