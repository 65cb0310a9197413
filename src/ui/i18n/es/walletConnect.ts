/*
 * Provides the Spanish text for linking the wallet to a site through WalletConnect, from scanning
 * the code to answering requests and disconnecting. The entries follow that course, but nothing
 * here enforces an order; the caller selects a text by key. Most failure texts name the next step,
 * so choosing the wrong key sends the user to the wrong place, for example to load a new code when
 * the phone's clock is what needs setting.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * “Explorar” is quoted in two errors and has to match explorer_title in the Spanish start table,
 * or users will look for a section that has another name. A refused request shows %{chainId} and
 * not a name, since that network is not in the wallet yet: 137 gives "El sitio pidió la red 137".
 * The card error and the general network error differ too: in the first the card cannot sign for
 * the network, in the second the wallet does not know it.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'Billetera',
  WC2_0_des_scan: 'Escanea el código de WalletConnect que muestra un sitio o un comercio en otra pantalla.',
  WC2_0_error_unknownCode:
    'Este no es un código de WalletConnect. Elige “WalletConnect” en el sitio y escanea ese código.',
  WC2_0_des_connecting: 'Esperando al sitio…',
  WC2_0_title_notConnected: 'Sin conectar',
  WC2_0_error_ended: 'La conexión con este sitio se ha cerrado. Vuelve al sitio y conéctate de nuevo.',
  WC2_0_error_timeout:
    'El sitio no respondió. Puede que su código sea demasiado antiguo: carga allí uno nuevo.',
  WC2_0_error_phoneTime: 'Ajusta la fecha y la hora de tu teléfono y escanea de nuevo.',
  WC2_0_error_noWallet:
    'Primero necesitas una billetera. Configura una y vuelve a abrir el enlace del sitio.',
  WC2_0_error_usedCode: 'Este código ya se ha usado. Carga uno nuevo en el sitio.',
  WC2_0_error_cardChains: 'El sitio necesita una red para la que esta tarjeta no puede firmar.',
  WC2_0_error_chains: 'El sitio necesita una red que esta billetera no conoce.',
  WC2_0_btn_scanAgain: 'Escanear de nuevo',

  WC2_0_des_request: 'Este sitio quiere conectarse a tu billetera.',
  WC2_0_label_selectBlockchain: 'Redes',
  WC2_0_error_sorryQuendalionNotSupport:
    'WalletConnect no funciona aquí con las redes de este sitio. Si está en Solana, ábrelo en “Explorar” y elige Solana abajo a la derecha.',
  WC2_0_label_addresses: 'Lo que ve el sitio',
  WC2_0_btn_editAddresses: 'Editar',
  WC2_0_des_noAddress: '%{chainName} no está en tu billetera',
  WC2_0_error_selectOneAddressEveryChain: 'Elige al menos una dirección en cada red.',
  WC2_0_des_accessAndHint:
    'Verá estas direcciones y lo que contienen, y podrá pedirte firmas. Nada se mueve si tú no lo confirmas.',
  WC2_0_btn_connect: 'Conectar',
  WC2_0_error_notConnected:
    'No se pudo establecer la conexión. Carga un código nuevo en el sitio e inténtalo de nuevo.',

  cmm_connected: 'Conectado',
  dialog_title_reconnect: 'Desconectado',
  WC2_0_des_keepConnection: 'Deja abierta esta página mientras usas el sitio. Sus solicitudes aparecen aquí.',
  disconnect_from_wallet_connect: 'Desconectar',
  WC2_0_des_backToDapp: 'Listo. Vuelve al sitio.',
  WC2_0_title_notSupport: 'Aquí no es posible',
  WC2_0_error_chainOfRequest:
    'El sitio pidió la red %{chainId}, que aún no está en esta billetera. Abre el sitio en “Explorar”: allí puede proponerte añadirla.',
  WC2_0_error_noContracts: 'El sitio quiere crear un contrato. Tu billetera no puede hacerlo.',
  WC2_0_title_switch: '¿Usar también %{chainName}?',
  WC2_0_des_switch: 'El sitio verá tu dirección en esa red y podrá pedirte firmas.',

  walletConnectQuestion_title: '¿Qué es WalletConnect?',
  walletConnectQuestion_des:
    'Conecta esta billetera con un sitio en otra pantalla. El sitio pide, tú decides aquí, y tus claves se quedan donde están.',
};
