/*
 * Gives the French texts for the page of a single coin or token: its payment history, market
 * figures, news, and entry points to staking. Part of the wording serves tokens that represent
 * company shares, with labels for the company, its share price and the conversion ratio. Another
 * part explains the balance that the XRP Ledger holds in reserve.
 */
import type { tokenPage as english } from '../en/tokenPage';

/**
 * The ratio line reads from token to share: symbol ABC, multiplier 1,02 and ticker XYZ give "1 ABC
 * ≈ 1,02 XYZ", so swapping the slots would reverse its meaning. The two "Capitalisation" labels
 * stay separate keys because one belongs to the company and the other to the coin.
 * tokenPage_reservedBalance_des takes any symbol, yet its explanation names XRP outright and would
 * be wrong for another coin. The history texts separate no payments, none at this address, and a
 * failed load.
 */
export const tokenPage: Record<keyof typeof english, string> = {
  tokenPage_btn_more: 'Plus',
  tokenPage_btn_previous: 'Adresse précédente',
  tokenPage_btn_next: 'Adresse suivante',
  tokenPage_title_history: 'Historique',
  tokenPage_btn_explorer: 'Voir dans l’explorateur de blocs',
  tokenPage_des_noHistory: 'Pas encore de paiement. Les vôtres s’afficheront ici.',
  tokenPage_des_noHistoryHere:
    'Pas encore de paiement à cette adresse. Si vous aviez cette crypto dans un autre portefeuille, elle y est peut-être encore, à une autre adresse.',
  tokenPage_des_otherNetworks:
    'Les %{symbol} sur d’autres réseaux s’affichent dès que vous les avez ajoutés.',
  tokenPage_des_historyFailed: 'Les derniers paiements n’ont pas pu être chargés. Actualisez pour réessayer.',
  tokenPage_error_noExplorerUrl:
    'Ce réseau n’a pas encore d’explorateur de blocs. Ajoutez-en un dans votre liste de réseaux.',
  tokenPage_con_label_marketPrice: 'Prix du marché',
  tokenPage_con_label_convertedShares: 'Actions que cela représente',
  tokenPage_ondoConversion_modal_text:
    'Ce jeton représente des actions d’une entreprise. Les dividendes sont réinvestis : un jeton représente donc peu à peu plus d’une action.',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_con_title_news: 'Actualités',
  tokenPage_con_label_underlyingStockName: 'Entreprise',
  tokenPage_con_label_underlyingTicker: 'Action',
  tokenPage_con_label_underlyingStockPrice: 'Prix d’une action',
  tokenPage_con_label_underlyingMarketCap: 'Capitalisation',
  tokenPage_con_label_conversionRatio: 'Un jeton représente',
  tokenPage_con_label_marketCapRank: 'Rang',
  tokenPage_con_label_marketCap: 'Capitalisation',
  tokenPage_con_label_volume24h: 'Volume sur 24 h',
  tokenPage_con_label_change7d: 'Variation sur 7 jours',
  tokenPage_con_label_change30d: 'Variation sur 30 jours',
  tokenPage_btn_market: 'Graphique et chiffres %{symbol}',
  market_btn_allNews: 'Tout afficher',
  market_btn_allContracts: 'Afficher tous les réseaux',
  market_des_noChart: 'Il n’y a pas de graphique pour cette période.',
  tokenPage_reservedBalance_des: '%{amount} %{symbol} restent en réserve',
  sk_1_con_button_learnMore: 'En savoir plus',
  tokenPage_reservedBalance_modal_title: 'Pourquoi des XRP restent en réserve',
  tokenPage_reservedBalance_modal_text:
    'Le XRP Ledger garde en réserve une petite partie de chaque compte, et davantage pour chaque jeton que le compte détient. Elle est à vous, et ne peut pas être envoyée tant que le compte existe.',
  tokenPage_con_label_earn: 'Gagner',
  tokenPage_con_btn_goToStaking: 'Commencer',
  tokenPage_con_btn_openStaking: 'Ouvrir',
};
