/*
 * Carries the French texts of the main wallet screen and the coin pickers reached from it. They
 * cover the total balance and its chart, the state of loading and refreshing, the send, receive,
 * buy and swap actions, and the empty wallet. Warnings form a large share: a wallet that exists on
 * a single card, coins about to lose support, and networks about to close. The last group serves
 * the search for a coin or an address to send from. As plain data, the table leaves it to the
 * reading code to decide which state applies and which notice is shown.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two kinds of ending must not be mixed up. With stopSupport and supportEnded texts the coins
 * survive and a recovery phrase brings them back in another wallet; with networkCloses and
 * networkClosed texts whatever remains is lost in every wallet. Using the milder text for a
 * closing network would cost users their coins. The date sentences already contain the article, so
 * %{date} takes a bare date: "12 mai" yields "Perdue après le 12 mai". %{cardIds} follows "sur"
 * and may name one card or several. wallet_con_title_incomplete reassures that coins are unharmed,
 * because a partial load shows too little.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'Solde total',
  wallet_btn_refresh: 'Actualiser',
  wallet_btn_notifications: 'Notifications',
  wallet_con_loading: 'Recherche de vos soldes',
  wallet_con_ready: 'Votre portefeuille est prêt.',
  wallet_btn_detail: 'Détails',
  wallet_con_des_swipeChartHint: 'Glissez : ce que valaient vos cryptos actuelles',
  chart_period_day: '1 jour',
  chart_period_week: '1 semaine',
  chart_period_month: '1 mois',
  wallet_con_title_spot: 'Disponible',
  wallet_con_title_staked: 'En staking',

  wallet_con_des_lookingForAddresses: 'Recherche en cours sur vos autres adresses.',
  wallet_con_des_addressesOnCard: 'Votre carte peut chercher des cryptos sur d’autres adresses.',
  wallet_btn_searchWithCard: 'Chercher',
  wallet_toast_noMoreMoneyFound: 'Aucune autre crypto trouvée.',
  wallet_con_title_offline: 'Vous êtes hors ligne.',
  wallet_con_title_incomplete: 'Une partie n’a pas pu être chargée. Vos cryptos sont en sécurité.',
  wallet_con_title_notRefreshed: 'L’actualisation a échoué.',
  wallet_con_title_awaited: 'Le chargement est toujours en cours.',
  wallet_con_des_knownAt: 'Dernières données connues : %{time}.',

  wallet_btn_send: 'Envoyer',
  send_optionModal_subtitle1: 'À une adresse',
  send_optionModal_des1: 'Des cryptos et des jetons, sur leur réseau.',
  send_optionModal_subtitle2: 'Vers un compte bancaire',
  send_optionModal_des2: 'Vendez des cryptos, et recevez l’argent sur votre compte.',
  wallet_btn_receive: 'Recevoir',
  receive_optionModal_subtitle1: 'À votre adresse',
  receive_optionModal_des1: 'Des cryptos et des jetons, sur leur réseau.',
  receive_optionModal_subtitle2: 'Depuis un compte bancaire',
  receive_optionModal_des2: 'L’argent qu’on vous verse arrive en cryptos.',
  wallet_btn_buy: 'Acheter',
  wallet_btn_swap: 'Échanger',
  wallet_button_manage: 'Gérer',
  cmm_label_stock: 'Action',

  wallet_con_title_empty: 'Pas encore de crypto',
  wallet_con_des_empty: 'Choisissez les cryptos que vous voulez voir ici.',
  wallet_con_des_nonRecovered: 'Créez un portefeuille ou restaurez le vôtre. Vos cryptos s’afficheront ici.',
  wallet_afterRecovery_btn: 'Ajouter des cryptos',
  wallet_hint_hideAmounts: 'Masque tous les montants',
  wallet_hint_showAmounts: 'Affiche tous les montants',
  wallet_afterRecovery_content: 'Les cryptos non ajoutées sont là, mais hors total.',

  wallet_onlyCopy_content:
    'Seule cette carte contient votre portefeuille, et il n’y a pas de phrase de récupération. Faites une copie avant de recevoir des cryptos.',
  wallet_emptiedCopy_content:
    'Il n’y a plus rien sur %{cardIds}. Si vous n’avez ni phrase de récupération ni autre carte de secours, votre carte principale est la seule copie.',
  wallet_onlyCopy_btn: 'Ajouter une carte',

  wallet_con_title_stopSupportSoon: 'Certaines de vos cryptos ne seront bientôt plus prises en charge.',
  wallet_con_btn_more: 'Plus',
  wallet_con_des_stopSupport: 'N’est plus prise en charge',
  wallet_faq_title_stopSupport: 'Cryptos sur le départ',
  wallet_faq_des_stopSupport:
    'Transférez ces cryptos vers un autre portefeuille avant leur date. Ensuite, vous ne pourrez plus les voir ni les envoyer ici et, sans phrase de récupération, vous n’y aurez plus accès du tout.',
  walletManagement_des_stopSupportSoon: 'Prise en charge jusqu’au %{date}',
  wallet_con_title_networkCloses:
    'Le réseau %{coin} ferme définitivement le %{date}. Les cryptos que vous n’aurez pas échangées d’ici là seront perdues.',
  wallet_faq_des_networkCloses:
    'Échangez ces cryptos avant leur date. Leur réseau ferme ensuite définitivement : ce qui y reste est perdu, dans tous les portefeuilles.',
  wallet_faq_des_networkClosed:
    'Le réseau de ces cryptos a fermé pour de bon. Ce qui y restait est perdu, dans tous les portefeuilles.',
  wallet_faq_des_supportEnded:
    'Ces cryptos ne sont plus prises en charge ici. Avec votre phrase de récupération, vous les retrouvez dans un portefeuille qui les accepte.',
  walletManagement_des_networkCloses: 'Perdue après le %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Choisir une adresse',
  Search_or_enter: 'Nom ou symbole',
  sendSelectCoin_title: 'Envoyer',
  sendSelectCoin_nothing: 'Rien à envoyer pour l’instant',
  sendSelectCoin_nothing_des: 'Les cryptos qui arrivent dans votre portefeuille peuvent être envoyées d’ici.',
  selectCoin_des_replaced: '%{symbol} n’est pas disponible ici : une autre crypto est sélectionnée.',
  sendSelectCoin_noResult: 'Aucune crypto trouvée',
  sendSelectCoin_noResult_des: 'Essayez son nom complet, ou son symbole, comme BTC.',
};
