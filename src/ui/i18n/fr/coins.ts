/*
 * Supplies the French wording for picking, adding, sorting, hiding and removing cryptos and
 * tokens, including custom tokens entered by contract address. The English table is imported for
 * its type alone, so the import disappears at run time and no English text is loaded through it.
 * Its keys become the required keys of the French table, which ties the two languages together at
 * compile time. The strings are templates: `%{name}` marks a value to insert, and a form with bars
 * carries a singular and a plural wording, with # where the number goes.
 */
import type { coins as english } from '../en/coins';

/**
 * `Record` makes a missing key a compile error, and an extra key in this literal is refused too,
 * so a key is added or renamed in both languages together, capitals included (`addCoin_` and
 * `AddCoin_` both occur). Values are plain `string`, so a misspelt placeholder still compiles.
 * `addCoin_btn_addMany` with 3 is worded to read "Ajouter 3 cryptos". The two `AddCoinFAQ_des_btc`
 * texts differ in advice: bc1q leads to Native SegWit in one and cannot be shown in the other, so
 * choose by the address types on offer. Removing a coin that pays token fees is described as
 * blocked until those tokens go, hence the suggestion to hide it.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'Ajouter des cryptos',
  addCoin_btn_addOne: 'Ajouter 1 crypto',
  addCoin_btn_addMany: 'Ajouter %{count|# crypto|# cryptos}',
  addCoin_label_all: 'Tout',
  addCoin_btn_showNetworks: 'Tous les réseaux',
  addCoin_chips_addNetwork: 'Ajouter un réseau',
  addCoin_label_added: 'Ajouté',
  addCoin_label_uvoOnly: 'Pas sur la carte M',
  addCoin_label_needsUpdate: 'Carte à mettre à jour',
  addCoin_label_needsReset: 'Carte à réinitialiser',
  addCoin_des_howTo:
    'Choisissez les cryptos que vous voulez voir. Une crypto que vous ne voyez pas ici n’est pas perdue : ajoutez-la, et son solde s’affiche.',
  addCoin_des_tokensShow: 'Un jeton s’affiche dès que vous l’avez ajouté.',
  AddCoin_des_tokenNotFound: 'Votre jeton n’est pas ici ?',
  manageWallet_btn_addCustomToken: 'Ajouter un jeton personnalisé',
  addTokenBitcoin_con_tips: 'Bitcoin a plusieurs types d’adresses.',
  AddCoinFAQ_btn_learnmore: 'En savoir plus',
  AddCoinFAQ_des_btc:
    'Chaque type a ses propres adresses et son propre solde. Si un ancien solde ne s’affiche pas, regardez le début de son adresse :\nbc1p : ajoutez Bitcoin Taproot\nbc1q : ajoutez Bitcoin Native SegWit\n3 : ajoutez Bitcoin et Bitcoin SegWit\n1 : ne peut pas s’afficher ici\nDans le doute, ajoutez tous les types.',
  AddCoinFAQ_des_btcOnPhone:
    'Chaque type a ses adresses et son solde. Si un ancien solde ne s’affiche pas, regardez le début de son adresse :\nbc1p : ajoutez Bitcoin Taproot\n3 : ajoutez Bitcoin SegWit\n3 d’une carte M, bc1q ou 1 : ne peut pas s’afficher ici\nVos bitcoins sont en sécurité : ils s’affichent toujours dans le portefeuille que vous utilisiez avant. S’il était sur une carte que vous n’avez plus, restaurez-le sur une nouvelle carte à partir de sa phrase.',
  addTokenCardano_con_tips:
    'Les jetons de Cardano s’affichent d’eux-mêmes dès que Cardano est dans votre portefeuille.',
  tv_setting_reset_card_str: 'Réinitialiser la carte',
  ada_1_des_resetcard:
    'Votre carte a été configurée avant de connaître Cardano. Pour l’ajouter, réinitialisez la carte et restaurez votre portefeuille à partir de sa phrase de récupération. Sans cette phrase, ne la réinitialisez pas : vos cryptos seraient perdues.',

  addToken_title: 'Ajouter un jeton personnalisé',
  addToken_label_network: 'Réseau',
  addToken_label_contract: 'Adresse du contrat',
  addToken_label_placeholder: 'Prise sur le site du jeton',
  addToken_risk_malicious:
    'Ce jeton est une arnaque connue. Ne l’ajoutez pas, et ne suivez pas ses instructions.',
  addToken_risk_spam: 'Ce jeton est connu comme spam. Il ne vaut rien.',
  addToken_risk_warning:
    'Ce jeton a fait l’objet de signalements. Assurez-vous que c’est bien celui que vous cherchez.',
  addToken_des_trust:
    'N’importe qui peut créer un jeton, sous n’importe quel nom. Prenez l’adresse sur le site du jeton lui-même.',
  addToken_error_format:
    'Ce n’est pas une adresse de contrat sur %{network}. Vérifiez-la, ou choisissez un autre réseau.',
  addToken_error_notFound:
    'Aucun jeton n’a pu être lu à cette adresse. Vérifiez l’adresse, le réseau et votre connexion.',
  addToken_des_decimals: '%{symbol} · %{decimals|# décimale|# décimales}',
  selectNetwork_title: 'Choisir un réseau',
  selectNetwork_searchBar_placeText: 'Rechercher un réseau',

  title_manage: 'Vos cryptos',
  manage_btn_show: 'Afficher %{name}',
  manage_btn_hide: 'Masquer %{name}',
  manage_btn_delete: 'Retirer %{name}',
  manage_btn_sort: 'Trier',
  manage_des_swipe: 'Balayez une crypto sur le côté pour la retirer.',
  manage_des_hidden: 'Les cryptos masquées n’apparaissent pas dans votre historique.',
  btn_delete: 'Retirer',
  btn_continue: 'Continuer',
  dialog_title_deleting_coin_existed_token_formatted:
    'Retirer %{name} de cette liste ? Vos cryptos restent en sécurité. Ajoutez %{name} à nouveau pour les voir.',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} sert à payer les frais de ses jetons. Retirez d’abord tous ces jetons, ou masquez %{name}.',
  walletManagement_dialog_msg_hideCardanoToken:
    'Tant que votre adresse détient %{name}, cette crypto revient après sa suppression. La masquer à la place ?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Retirer Cardano et tous ses jetons de cette liste ? Vos cryptos restent en sécurité. Ajoutez Cardano à nouveau pour les voir.',
  cmm_sortBy: 'Trier par',
  walletManagement_sort_valueDesc: 'Valeur',
  walletManagement_sort_blockchain: 'Réseau',
  walletManagement_sort_custom: 'Ordre personnel',
};
