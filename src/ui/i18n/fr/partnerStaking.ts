/*
 * French texts for the steps shared by staking through a partner: choosing an address, accepting
 * terms, authorising, depositing and following the payment. The last group covers a payment that
 * has not shown up yet, where the wording steers the user towards checking the transaction before
 * paying again.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * sk_error_least takes the number and the symbol separately, so 0.01 and BTC give "Le minimum est
 * de 0.01 BTC." The <a> pair in sk_agreeTerms_text marks the clickable words and must stay around
 * them. sk_con_des_authorize names LBTC outright, so it does not suit another coin.
 * sk_error_notSeen tells the user that the payment still counts in the total.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'Commencer',
  cmm_minStakeAmount: 'Minimum',
  sk_waitingTime: 'Retour au portefeuille',
  cmm_faq: 'Questions',
  cmm_coinNameAddress: 'Adresse %{coinName}',
  cmm_addr: 'Adresses',
  sk_txHash: 'ID de transaction',
  cmm_staked: 'Rapporte',

  sk_selectAddress_title: 'Choisir une adresse',
  sk_selectAddress_error_needAddCoin: '%{symbol} n’est pas encore dans votre portefeuille.',
  sk_selectAddress_btn_addCoin: 'Ajouter %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'Il n’y a rien à cette adresse.',
  sk_agreeTerms_text: 'J’accepte les <a>conditions d’utilisation</a>',
  cmm_terms_title: 'Conditions d’utilisation : %{symbol}',

  sk_addStake_des_authorizeStep: 'Autoriser',
  sk_addStake_des_stakeStep: 'Déposer',
  sk_con_title_authorize: 'Pourquoi autoriser ?',
  sk_con_des_authorize:
    'Votre signature permet au partenaire de vous envoyer les LBTC, et d’y prélever ses frais.',
  sk_0_button_title_addStake_btc: 'Staker',

  sk_dopplerSelectAddress_des: 'Depuis quelle adresse voulez-vous déposer vos %{symbol} ?',
  sk_preview_provider: 'Géré par',
  sk_preview_fee: 'Frais de réseau',
  sk_preview_time: 'Durée',

  sk_amount: 'Montant',
  balance: 'Solde',
  sk_error_least: 'Le minimum est de %{amount} %{symbol}.',
  sk_error_balance: 'C’est plus que votre solde.',
  sk_error_inscriptions: 'Impossible de savoir pour le moment quels bitcoins portent des inscriptions.',

  sk_label_notSeen: 'Non détecté',
  sk_btn_lookAgain: 'Vérifier à nouveau',
  sk_des_notSeen: 'Ce paiement n’apparaît pas encore. Consultez la transaction avant de payer à nouveau.',
  sk_btn_forget: 'Retirer de cette liste',
  sk_error_notSeen: 'Il n’apparaît toujours pas. D’ici là, il reste compté dans votre total.',
};
