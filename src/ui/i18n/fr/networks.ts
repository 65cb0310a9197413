/*
 * French texts for managing EVM networks the user adds, for showing balances on a card and for
 * adding a coin to the wallet. The network part runs from the list through the add and edit forms
 * to removal, with a separate message for each kind of input that is turned down. The rest reports
 * how a card update or a coin addition ended. Names, symbols and coin names arrive through
 * placeholders, so these sentences must read well around words of unknown gender and length.
 */
import type { networks as english } from '../en/networks';

/**
 * manageWallet_alert_replaceCustomEvm quotes the button "Compris", whose wording is
 * btn_confirm_str in the notices table; rename one and the dialog refers to a button that isn't
 * there. The three card balance toasts describe different outcomes: balances not loaded and the
 * card display unchanged, last known balances shown, or today's balances shown.
 * addNetwork_error_node covers both a silent server and one that serves another chain, which is
 * why it asks the user to check the URL and the chain ID. addNetwork_error_officialChain concerns
 * a chain the app already has, addNetwork_error_officialName only a name already taken.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'Réseaux',
  customNetworks_title: 'Réseaux',
  customNetworks_title_empty: 'Aucun réseau ajouté',
  customNetworks_des_customNetworkIsEmpty:
    'Ajoutez n’importe quel réseau EVM avec son URL RPC. Sa crypto s’affiche ensuite dans votre portefeuille.',
  customNetworks_errorMessage_rpcIsAbnormal: 'Son URL RPC ne répond pas',
  customNetworks_btn_edit: 'Modifier %{name}',
  customNetworks_btn_add: 'Ajouter un réseau',
  customNetworks_btn_delete: 'Retirer %{name}',
  customNetworks_title_delete: 'Retirer %{name} ?',
  customNetworks_des_delete:
    'Vos cryptos sur ce réseau restent en sécurité. Pour les voir ou les envoyer ici, il faudra ajouter le réseau à nouveau.',
  customNetworks_btn_confirmDelete: 'Retirer',
  Search: 'Rechercher',
  AddCoin_des_noMatchingResult: 'Aucun résultat',
  customNetwork_des_searchAgain: 'Essayez un autre nom, ou l’ID de chaîne.',

  editNetwork_title: 'Modifier le réseau',
  editNetwork_btn_save: 'Enregistrer',
  editNetwork_toast_saved: 'Enregistré',
  addNetwork_btn_add: 'Ajouter le réseau',
  addNetwork_label_explorer: 'Explorateur de blocs (facultatif)',
  addNetwork_des_trustNode:
    'N’utilisez qu’une URL RPC de confiance : son serveur voit vos adresses, et c’est lui qui indique vos soldes.',
  addNetwork_error_name: 'Donnez un nom au réseau.',
  addNetwork_error_symbol: 'Saisissez le symbole de la devise.',
  addNetwork_error_url: 'Saisissez une adresse complète qui commence par https://',
  addNetwork_error_node:
    'Cette URL RPC ne répond pas, ou elle mène à une autre chaîne. Vérifiez l’URL et l’ID de chaîne.',
  addNetwork_error_chainId: 'Saisissez l’ID de chaîne en nombre entier.',
  addNetwork_error_officialChain: 'Ce réseau est déjà dans l’app. Ajoutez plutôt sa crypto.',
  addNetwork_error_officialName: 'Un réseau de l’app porte déjà ce nom. Choisissez-en un autre.',
  addNetwork_error_ownNetwork: 'Vous avez déjà ajouté ce réseau. Modifiez-le dans votre liste.',
  manageWallet_alert_replaceCustomEvm:
    'L’app prend désormais en charge %{networkName}. « Compris » remplace le réseau que vous aviez ajouté. Vos cryptos et vos contacts y sont repris.',

  settings_title_updateCardBalances: 'Afficher les soldes sur la carte',
  settings_toast_cardBalances_unknown:
    'Vos soldes n’ont pas pu être chargés. L’affichage de la carte n’a pas changé.',
  settings_toast_cardBalances_stale: 'Votre carte affiche les derniers soldes connus',
  settings_toast_updateCardBalances: 'Votre carte affiche les soldes du jour',
  addCoin_toast_added: 'Ajouté à votre portefeuille',
  addCoin_error_failed: 'L’ajout a échoué. Votre portefeuille n’a pas changé. Réessayez.',
  addCoin_error_otherWallet: 'Ce portefeuille ne prend pas en charge %{coinName}. Les cartes Uvo et Ro, si.',
  addCoin_error_retired: 'L’app ne prend plus en charge %{coinName}.',
  addCoin_error_networkGone: 'Son réseau n’est plus dans l’app. Ajoutez d’abord le réseau.',
  addCoin_error_unknown: 'Cette version de l’app ne connaît pas encore cette crypto. Mettez l’app à jour.',
};
