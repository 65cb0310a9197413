/*
 * Supplies the French wording for connecting a site, adding a token or network, searching,
 * managing open tabs and warning about perpetual contracts. The English table is imported for its
 * type alone, so its texts are not loaded through this import at run time. Callers look a text up
 * by key and fill in its %{...} parts.
 */
import type { browser as english } from '../en/browser';

/**
 * The compiler compares keys only, since the values are plain strings: a misspelt %{symbol},
 * %{site}, %{chainName} or %{name} still compiles. With %{name} set to "Exemple",
 * browserPage_btn_close reads "Fermer Exemple". The <a> pair in the perpetual contracts warning
 * marks the words to press, and the address sits apart under
 * mk_link_warning_perpetualContracts_knowMore, so rewording the sentence must keep both tags.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'Se connecter à ce site ?',
  browser_des_connect:
    'Il voit cette adresse et ce qu’elle contient, et peut vous demander de signer. Rien ne bouge sans votre confirmation.',
  browser_btn_connect: 'Connecter',
  browser_des_noAccount: 'Aucun compte sur ce réseau',
  browser_title_watchToken: 'Afficher %{symbol} dans votre portefeuille ?',
  browser_des_watchToken:
    '%{site} propose ce jeton. N’importe qui peut en créer un, sous n’importe quel nom. Ne l’ajoutez que si vous le connaissez.',
  browser_toast_noContracts: '%{site} veut créer un contrat. Votre portefeuille ne peut pas le faire.',
  browser_toast_noPairing:
    'WalletConnect n’est pas nécessaire ici. Dans la première liste du site, choisissez « Quendalion » ou « MetaMask ».',
  cmm_notActivate: 'Pas encore dans votre portefeuille',
  cmm_activateToUseService: 'Ajoutez %{chainName} à votre portefeuille pour l’utiliser ici.',
  btn_reveal: 'Ajouter',

  browser_search: 'Recherche ou adresse',
  browser_search_nothing: 'Aucune suggestion. Vous pouvez quand même chercher sur Internet.',
  browser_error_phrase:
    'Cela ressemble à une phrase de récupération. Ne la saisissez que pour restaurer un portefeuille.',
  browser_btn_more: 'Plus',
  browser_sharelink: 'Partager le lien',
  browser_backBrowserHome: 'Onglets ouverts',
  browserPage_title: 'Onglets ouverts',
  browserPage_des: 'Les sites que vous ouvrez restent ici jusqu’à ce que vous les fermiez.',
  browserPage_btn_search: 'Rechercher',
  browserPage_btn_new: 'Nouvel onglet',
  browserPage_btn_close: 'Fermer %{name}',

  mk_btn_notice_perpetualContracts: 'Les contrats perpétuels sont risqués',
  mk_btn_warning_perpetualContracts:
    'Avec de l’argent emprunté, un petit mouvement du prix peut emporter tout ce que vous avez engagé. Le service est exploité par des tiers. <a>En savoir plus</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
