/*
 * Contains the French wording for exchanging one coin for another, in the order a user meets it:
 * entering an amount, comparing offers, setting the slippage limit, choosing a receiving address,
 * confirming, and following the order afterwards. Error texts sit beside the step they belong to
 * and usually say what to do next. Key prefixes are mixed, so a key's prefix is a poor guide to
 * where its text appears; the grouping by blank lines tells more. The object holds strings alone,
 * and prices, fees, limits and remaining time are put in by the code that displays them.
 */
import type { swap as english } from '../en/swap';

/**
 * Some texts make promises about money. swap_error_order_des, swap_error_mismatch_des and
 * swap_confirm_over say nothing was paid, so they suit failures before payment;
 * swap_confirm_unclear is for an unknown outcome and sends the user to the order list before
 * paying again. Slots differ in units: swap_offer_from pairs %{amount} with %{symbol}, but
 * swap_offer_fee and swap_confirm_fee have %{amount} alone, so the value must bring its unit, as
 * "2 €" gives "Frais 2 €". ex_error_slippage spells out the range 0,1 to 50 %, which must be kept
 * in step with the check behind it. The <a> pair in exchangeOrder_des_terms marks the link words.
 */
export const swap: Record<keyof typeof english, string> = {
  swap_title: 'Échanger',
  you_pay: 'Vous payez',
  you_get: 'Vous recevez',
  swap_btn_swap: 'Échanger',
  swap_btn_approve: 'Autoriser d’abord %{symbol}',
  swap_btn_endApproval: 'Révoquer l’ancienne autorisation',
  swap_btn_approving: 'En attente du réseau',
  swap_btn_orders: 'Vos échanges',
  swap_btn_ordersWaiting: 'Vos échanges : action requise',
  swap_btn_turn: 'Inverser l’échange',
  swap_btn_chooseCoin: 'Choisir une autre crypto',
  swap_btn_addCoin: 'Ajouter %{symbol} au portefeuille',
  swap_btn_otherAddress: 'Envoyer à une autre adresse',
  swap_btn_ownAddress: 'Utiliser ma propre adresse',
  ex_des_customAddressHint: 'Vous pouvez aussi faire envoyer les cryptos à une autre adresse.',
  swap_search_placeholder: 'Nom ou symbole',
  swap_toast_newPrices: 'Ces prix étaient trop anciens. Voici les nouveaux.',
  swap_des_noFee: 'Les frais de réseau se paient en %{symbol}, et cette adresse n’en a pas.',

  ex_btn_title_floating: 'Taux variable',
  ex_btn_title_fixed: 'Taux fixe',
  sk_1_con_title_notEnoughBalance: 'Cette adresse contient moins que cela.',
  validate_balance_mini_require_rn: 'Au moins %{amount} %{symbol} doivent rester à cette adresse.',
  sd_1_con_remainFee_rn: 'Gardez %{amount} %{symbol} pour les frais de réseau.',

  swap_offer_idle: 'Saisissez un montant pour voir ce que vous recevez en échange.',
  swap_offer_failed: 'Les prix n’ont pas pu être chargés.',
  swap_offer_rate: 'Prix',
  swap_offer_least: 'Vous recevez au moins',
  swap_offer_feeTx: 'Frais de réseau',
  swap_offer_feeProvider: 'Frais, déjà compris dans le prix',
  swap_offer_choose: 'Choisir un prestataire',
  swap_offer_atLeast: 'au moins %{amount}',
  swap_offer_from: 'Dès %{amount} %{symbol}',
  swap_offer_anyAmount: 'Sans minimum',
  swap_offer_fee: 'Frais %{amount}',
  swap_offer_campaign: 'Promotion',
  cmm_error_message_notSupportThisPair:
    'Personne n’échange ces deux cryptos pour le moment. Choisissez-en une autre.',
  ex_error_tradeMinAmount: 'Le montant minimum n’est pas connu pour le moment.',
  ex_X_con_tradeMinAmount_new: 'Accepte à partir de %{amount} %{symbol}.',
  ex_X_con_tradeMaxAmount: 'Accepte au plus %{amount} %{symbol}.',

  ex_title_slippageSetting: 'Glissement maximal',
  ex_btn_slippageDefault: 'Par défaut',
  ex_error_slippage: 'Saisissez 0,1 à 50 %.',
  ex_title_slippagefaq: 'Qu’est-ce que c’est ?',
  ex_des_slippagefaq:
    'Les prix bougent pendant votre échange. Si le prix évolue à votre désavantage au-delà de ce glissement, l’échange échoue, et vous payez quand même les frais de réseau. Un petit glissement protège votre argent. Avec un plus grand, l’échange a plus de chances d’aboutir.',
  ct_alert_btn_title_ok: 'Utiliser',

  exchange_overlay_title_getAddress: 'Recevoir à',
  swap_address_title: 'Autre adresse',
  swap_address_des:
    'Ce qui part vers une mauvaise adresse est perdu. Ce qui part vers une plateforme d’échange qui demande un tag ou un mémo l’est aussi : ils ne sont pas transmis.',
  swap_address_apply: 'Utiliser cette adresse',

  swap_error_order_title: 'L’échange n’a pas été lancé',
  swap_error_order_des: 'Rien n’a été payé. Consultez les nouveaux prix, et réessayez.',
  swap_error_fee_des:
    'Les frais de réseau, environ %{fee} %{symbol}, s’ajoutent au montant. Saisissez un peu moins.',
  swap_error_feeUnknown_des: 'Les frais de réseau s’ajoutent au montant. Saisissez un peu moins.',
  swap_btn_useAmount: 'Utiliser %{amount} %{symbol}',
  swap_error_card_des:
    'La demande du prestataire est trop longue pour que votre carte la signe. Un autre prestataire peut convenir.',
  swap_error_mismatch_des:
    'Le prestataire demande autre chose que vous : l’échange a donc été arrêté. Rien n’a été payé. Choisissez un autre prestataire.',

  swap_confirm_title: 'Confirmer l’échange',
  swap_confirm_des: 'Valable encore %{time}',
  swap_confirm_over: 'Ce prix a expiré. Rien n’a été payé.',
  swap_confirm_paid: 'Cet échange est payé.',
  swap_confirm_unclear:
    'On ne sait pas encore si votre paiement est passé. Consultez vos échanges avant de payer à nouveau.',
  swap_confirm_btnNewPrice: 'Obtenir un nouveau prix',
  swap_confirm_arrives: 'Arrive à',
  swap_confirm_memo: 'Tag ou mémo : %{memo}',
  swap_confirm_fee: 'Environ %{amount} en plus pour le réseau',
  trade_platform: 'Prestataire',
  platform_address: 'Paiement à',
  launchpadSubscription_label_expectValue: 'Vous recevez environ',
  swap_confirm_from: 'De',
  exchangeOrder_des_terms: 'J’accepte les <a>conditions d’utilisation</a> (%{provider}).',

  exchangeOrderDetail_des_orderSent: 'Votre paiement est en route',
  exchange_success_content:
    'Le prestataire envoie vos cryptos dès l’arrivée du paiement. Cela prend le plus souvent quelques minutes.',
  exchangeOrderDetail_btn_back: 'Terminé',
  exchangeOrderDetail_btn_viewOrder: 'Voir l’échange',

  exchangeOrderList_title: 'Vos échanges',
  exchangeOrderList_des_noOrders: 'Pas encore d’échange',
  swap_orders_empty_des: 'Vos échanges s’affichent ici, jusqu’à leur arrivée et après.',
  cmm_inProgress: 'En cours',
  cmm_completed: 'Arrivé',
  cmm_failed: 'Échec',
  cmm_transactionPending: 'Action requise',
  exchangeOrderDetail_title: 'Échange',
  exchangeOrderDetail_des_payAmount: 'Payé',
  exchangeOrderDetail_des_estimatedAmount: 'Vous recevez',
  exchangeOrderDetail_des_swapId: 'Commande',
  exchangeOrderDetail_des_support:
    'Le prestataire attend quelque chose de vous. Écrivez à son assistance, en indiquant le numéro de commande.',
  exchangeOrderDetail_btn_support: 'Écrire au prestataire',
  swap_order_unknown_des: 'Le prestataire ne connaît plus cet échange, ou n’a pas répondu.',
};
