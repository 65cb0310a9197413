/*
 * Supplies the Spanish wording for visiting sites with the wallet: the questions a site raises
 * about connecting or showing a token, the search field, the open tabs, and a warning about
 * perpetual contracts. Values that come from outside, such as %{site} and %{symbol}, are set into
 * sentences that warn about them, because anyone can create a token under any name.
 */
import type { browser as english } from '../en/browser';

/**
 * The <a> tags in the perpetual contracts warning mark the words that act as a link, and the
 * address has its own key, so a translator moves the tags with the words. browser_error_phrase
 * keeps its warning to enter a recovery phrase only when recovering a wallet.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: '¿Conectar con este sitio?',
  browser_des_connect:
    'Verá esta dirección y lo que contiene, y podrá pedirte firmas. Nada se mueve si tú no lo confirmas.',
  browser_btn_connect: 'Conectar',
  browser_des_noAccount: 'Sin cuenta en esta red',
  browser_title_watchToken: '¿Mostrar %{symbol} en tu billetera?',
  browser_des_watchToken:
    '%{site} propone este token. Cualquiera puede crear uno, con cualquier nombre. Añádelo solo si lo conoces.',
  browser_toast_noContracts: '%{site} quiere crear un contrato. Tu billetera no puede hacerlo.',
  browser_toast_noPairing:
    'Aquí no hace falta WalletConnect. En la primera lista del sitio, elige “Quendalion” o “MetaMask”.',
  cmm_notActivate: 'Aún no está en tu billetera',
  cmm_activateToUseService: 'Añade %{chainName} a tu billetera para usar esa red aquí.',
  btn_reveal: 'Añadir',

  browser_search: 'Busca o escribe una dirección',
  browser_search_nothing: 'No hay sugerencias. Aun así, puedes buscar en internet.',
  browser_error_phrase: 'Parece una frase de recuperación. Escríbela solo para recuperar una billetera.',
  browser_btn_more: 'Más',
  browser_sharelink: 'Compartir enlace',
  browser_backBrowserHome: 'Pestañas abiertas',
  browserPage_title: 'Pestañas abiertas',
  browserPage_des: 'Los sitios que abras se quedan aquí hasta que los cierres.',
  browserPage_btn_search: 'Buscar',
  browserPage_btn_new: 'Pestaña nueva',
  browserPage_btn_close: 'Cerrar %{name}',

  mk_btn_notice_perpetualContracts: 'Los contratos perpetuos son arriesgados',
  mk_btn_warning_perpetualContracts:
    'Con dinero prestado, un pequeño movimiento del precio puede llevarse todo lo que hayas puesto. El servicio es de terceros. <a>Más información</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
