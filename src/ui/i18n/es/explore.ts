/*
 * Provides the Spanish text for a page of outside services: sites, bank transfers, swaps between
 * chains, perpetual contracts and wallet connections. It also holds the notices that third parties
 * answer for these services.
 */
import type { explore as english } from '../en/explore';

/**
 * bridgeXyz_entranceModal_desMarkdown contains a Markdown link: the words in square brackets are
 * translated, but the target in parentheses must stay as it is. The missing-coin message puts
 * %{symbol} after "una de estas monedas", so it reads well with a list such as "ETH, BNB" as the
 * value.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'Pestañas abiertas',
  explorer_recommend_title: 'Servicios',
  marketplace_service_disclaimer: 'Son de terceros, que responden por ellos.',
  explorer_web3_title: 'Conectar',
  explorer_web3_des: 'Usa esta billetera con un sitio o una billetera en otra pantalla.',
  explorer_dapps_title: 'Sitios populares',
  explorer_des_ofOthers: 'Este servicio es de terceros y tiene sus propias condiciones.',
  explorer_btn_go: 'Continuar',

  bridgeXyz_entranceModal_subtitle: 'Transferencias bancarias',
  bridgeXyz_entranceModal_tag: 'Banco',
  bridgeXyz_entranceModal_desMarkdown:
    'Convierte el dinero de una cuenta bancaria en monedas, y al revés. Consulta las [condiciones de uso](local://bridge-xyz-terms-of-use).',
  mk_btn_title_perpetualContracts: 'Contratos perpetuos',
  mk_btn_des_perpetualContracts: 'Opera con precios que suben o bajan, con tus monedas como garantía.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'Canjear entre cadenas',
  browser_referral_woofi_des: 'Canje',
  recommend_evm_des: 'Canjea monedas de una cadena EVM por monedas de otra.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'Escanea el código que muestra un sitio en otra pantalla.',
  mk_btn_des_metamask: 'Deja que %{wallet}, en otro teléfono, pida firmas a tu tarjeta.',
  mk_pop_des_plzEnableCoin: 'Añade antes una moneda',
  cmm_error_message_haveNotAddToWalletYet:
    'Este servicio necesita que tengas en tu billetera una de estas monedas: %{symbol}',
};
