/*
 * Labels the French page that leads to outside services, such as bank transfers, swaps between
 * networks, perpetual contracts and wallet connections, and states that third parties run them.
 */
import type { explore as english } from '../en/explore';

/**
 * `bridgeXyz_entranceModal_desMarkdown` contains a Markdown link: the words in square brackets are
 * translated, while the target in parentheses must stay unchanged for the link to work.
 * `%{symbol}` in the last entry follows "l’une de ces cryptos", so it may hold several symbols, of
 * which one is enough. `%{wallet}` is inserted mid-sentence between commas, so it takes a bare
 * name.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'Onglets ouverts',
  explorer_recommend_title: 'Services',
  marketplace_service_disclaimer: 'Exploités par des tiers, qui en répondent.',
  explorer_web3_title: 'Connecter',
  explorer_web3_des: 'Utilisez ce portefeuille avec un site ou un portefeuille sur un autre écran.',
  explorer_dapps_title: 'Sites populaires',
  explorer_des_ofOthers: 'Ce service est exploité par des tiers. Leurs propres conditions s’y appliquent.',
  explorer_btn_go: 'Continuer',

  bridgeXyz_entranceModal_subtitle: 'Virements bancaires',
  bridgeXyz_entranceModal_tag: 'Banque',
  bridgeXyz_entranceModal_desMarkdown:
    'Convertissez l’argent d’un compte bancaire en cryptos, et inversement. Voir les [conditions d’utilisation](local://bridge-xyz-terms-of-use).',
  mk_btn_title_perpetualContracts: 'Contrats perpétuels',
  mk_btn_des_perpetualContracts: 'Misez sur la hausse ou la baisse des prix, avec vos cryptos en garantie.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'Échanger entre réseaux',
  browser_referral_woofi_des: 'Échanger',
  recommend_evm_des: 'Échangez les cryptos d’un réseau EVM contre celles d’un autre.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'Scannez le code qu’un site affiche sur un autre écran.',
  mk_btn_des_metamask: 'Laissez %{wallet}, sur un autre téléphone, demander à votre carte de signer.',
  mk_pop_des_plzEnableCoin: 'Ajoutez d’abord une crypto',
  cmm_error_message_haveNotAddToWalletYet:
    'Ce service exige l’une de ces cryptos dans votre portefeuille : %{symbol}',
};
