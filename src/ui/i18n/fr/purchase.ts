/*
 * French texts for buying coins from outside vendors: entering an amount, comparing offers,
 * checking the order and moving on to the vendor's own page. The vendor takes the payment and
 * sends the coins, which is why the order text names the vendor and warns that the price may have
 * shifted.
 */
import type { purchase as english } from '../en/purchase';

/**
 * An empty offer list has separate causes: no amount entered, loading failed, no vendor takes this
 * amount, or nobody sells the coin in that currency. Each text suggests a different next step, so
 * mixing them up sends the user the wrong way. Both order and page failures say nothing was paid,
 * which holds only before the vendor has charged the user.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'Acheter',
  purchase_label_getAbout: 'Vous recevez environ',
  purchase_title_currency: 'Payer en',
  purchase_title_coin: 'Choisir une crypto',
  purchase_search_currency: 'Devise ou code',
  purchase_search_coin: 'Nom ou symbole',
  purchase_des_notFound:
    'Les cryptos s’affichent dès que vous les avez ajoutées. Certaines ne sont pas en vente, d’autres seulement sur certains réseaux.',
  purchase_des_balance: 'Vous avez %{amount} %{symbol}',
  purchase_title_offers: 'Offres',
  purchase_des_noAmount: 'Saisissez un montant pour voir qui vend, et à quel prix.',
  purchase_des_failed: 'Les offres n’ont pas pu être chargées.',
  purchase_des_otherAmount: 'Aucun vendeur n’accepte ce montant. Saisissez-en un autre.',
  purchase_hint_message_notsupport:
    'Personne ne vend cette crypto dans cette devise pour le moment. Choisissez-en une autre.',
  purchase_tag_best: 'Meilleur prix',
  ex_con_des_recommend: 'Recommandé',

  purchase_order_title: 'Votre commande',
  purchase_label_vendor: 'Vendu par',
  purchase_label_address: 'Arrive à',
  purchase_address_title: 'Adresse %{kind}',
  purchase_des_noAddress: 'Votre portefeuille n’a pas d’adresse pour cette crypto.',
  purchase_des_declaration:
    '%{vendor} vous vend les cryptos, encaisse votre paiement sur sa propre page, et les envoie à cette adresse. Le prix peut y avoir un peu changé.',
  purchase_btn_checkout: 'Continuer chez %{vendor}',
  purchase_order_failed_title: 'La commande n’a pas été créée',
  purchase_order_failed_des: 'Rien n’a été payé. Revenez en arrière pour une nouvelle offre, et réessayez.',
  purchase_page_failed_title: 'La page de paiement ne s’ouvre pas',
  purchase_page_failed_des: 'Rien n’a été payé. Réessayez, ou choisissez une autre offre.',
};
