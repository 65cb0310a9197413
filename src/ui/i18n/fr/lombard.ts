/*
 * French wording for turning bitcoins into LBTC through a partner and turning them back, from the
 * first explanation through address choice, payment states and fees to the terms and a question
 * list. It holds plain data with no logic: a screen looks up a key, fills in the placeholders and
 * shows the result. The English table supplies the key set, and since it is imported as a type, it
 * adds nothing at run time. Several texts state what has already happened to the money, so the
 * condition under which a key is shown matters as much as its wording.
 */
import type { lombard as english } from '../en/lombard';

/**
 * The type checks key names but not placeholders, so a misspelt %{fee} still compiles. In
 * %{minutes|# minute|# minutes}, the name comes first, then singular and plural, with # marking
 * the number: 20 gives "20 minutes". BTC is written into the fee texts, so pass bare numbers.
 * sk_btc_error_sanctioned says nothing was paid, while sk_btc_des_sanctioned concerns a payment
 * being held; swapping them would mislead the user about their money. The third answer quotes the
 * label of sk_btc_btn_unstake, so change both together. The introduction and terms carry Markdown
 * marks and \n\n paragraph breaks that must survive editing.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Rendement Bitcoin',
  sk_btcStakingList_title: 'Rendement Bitcoin',
  sk_btc_title_addStake: 'Staker des bitcoins',
  sk_btc_empty_title: 'Rien en staking pour l’instant',
  sk_btc_empty_des:
    'Vos bitcoins rapportent tant que le partenaire les garde. Vous recevez des LBTC en échange, et pouvez les reconvertir.',
  sk_btc_des_selectAddress:
    'Vos bitcoins vont au partenaire. Les LBTC en échange arrivent à votre adresse Ethereum. Il vous y faudra un peu d’ETH pour récupérer vos bitcoins.',
  sk_desc_btcStakingRestricted:
    'Le partenaire ne propose pas ce service là où vous êtes, ou n’accepte pas une de vos adresses en raison de sanctions.',
  sk_btc_error_unknown:
    'Impossible de savoir pour le moment ce que sont devenus vos bitcoins. Réessayez plus tard.',
  sk_btc_error_onItsWay:
    'Le réseau Bitcoin a votre paiement, mais le partenaire ne l’a pas encore vu. Ne payez pas une nouvelle fois.',
  sk_btc_error_fee:
    'Le partenaire demande %{fee} BTC de frais, soit la plus grande partie de votre montant. Rien n’a été signé.',
  sk_btc_error_noBitcoinAddress:
    'Ajoutez d’abord Bitcoin (Taproot) à votre portefeuille : c’est là que vos cryptos reviendront.',
  sk_btc_error_sanctioned:
    'Le partenaire n’accepte pas votre adresse Ethereum en raison de sanctions. Rien n’a été payé.',
  sk_btc_error_noWayBack: 'Le partenaire ne reconvertit pas les LBTC pour le moment. Réessayez plus tard.',

  sk_btc_label_sent: 'Envoyé',
  cmm_waitingToBeMint: 'LBTC en attente',
  sk_btc_label_ready: 'Disponible',
  sk_btc_label_signAgain: 'À signer à nouveau',
  sk_btc_label_onItsWayBack: 'En retour',
  sk_btc_label_refused: 'Refusé',
  sk_btc_title_lbtcAddress: 'Adresse LBTC',
  sk_btc_title_btcAddress: 'BTC vers',
  sk_btc_title_wait: 'Durée estimée',
  sk_btc_des_minutes: '%{minutes|# minute|# minutes}',
  sk_btc_des_claim: 'Vos LBTC sont prêts. Les récupérer coûte des frais de réseau en ETH.',
  sk_btc_des_reauthorize:
    'Votre signature pour les frais du partenaire a expiré. Sans une nouvelle signature, aucun LBTC n’arrive.',
  sk_btc_des_sanctioned:
    'Le partenaire retient ce paiement en raison de sanctions. Demandez-lui ce que deviennent vos bitcoins.',
  sk_btc_des_tooSmall:
    'Le partenaire ne donne pas de LBTC pour si peu. Demandez-lui comment récupérer vos bitcoins.',
  sk_btc_des_failed:
    'Le partenaire n’a pas pu traiter ce paiement. Demandez-lui comment récupérer vos bitcoins.',
  sk_btc_btn_unstake: 'Reconvertir en BTC',
  sk_btc_title_unstake: 'Reconvertir en BTC',

  sk_title_manualClaim: 'Récupérer vos LBTC ?',
  sk_dialog_manualClaimAlert_content: 'Vous payez les frais de réseau en ETH.',
  cmm_mint: 'Récupérer',
  sk_btn_reauthorize: 'Signer à nouveau',
  sk_dialog_reauthorizeAlert_content:
    'Vous laissez le partenaire garder %{fee} BTC sur vos %{amount} BTC, et recevez des LBTC pour le reste.',
  cmm_sign: 'Signer',

  sk_con_title_expectedReceivedLbtc: 'Vous recevez environ',
  sk_title_estimatedTransactionFee: 'Frais de réseau',
  sk_con_title_mintingFee: 'Frais du partenaire',
  sk_btc_label_mostFee: 'Frais, au plus',
  sk_title_estimatedBtcToReceive: 'Vous recevez environ',
  sk_btc_title_withdrawTime: 'Durée',
  sk_des_btcWithdrawTime: 'Environ %{days|# jour|# jours}',
  sk_title_networkSecurityFee: 'Frais du partenaire',
  sk_title_serviceProvider: 'Partenaire',

  sk_lombard_Intro_des:
    'Le partenaire garde vos bitcoins et les fait fructifier. En échange, vous recevez des **LBTC** sur Ethereum : ils sont à vous, et leur valeur en bitcoins augmente en général, mais peut aussi baisser.\n\n- Vous pouvez reconvertir vos LBTC à tout moment ; cela prend environ %{days|# jour|# jours}.\n- Tant que le partenaire garde vos bitcoins, vous lui faites confiance.',
  sk_btc_terms:
    '# Ce qu’il faut savoir\n\nVos bitcoins quittent votre portefeuille. Le partenaire les garde, et vous donne des LBTC en échange.\n\nLe partenaire peut faire faillite, être piraté ou être interdit par la loi. Vous pourriez alors perdre tout ce qu’il garde pour vous.\n\nL’éditeur de cette app ne garde pas vos cryptos, et ne peut pas vous les rendre.',
  sk_lombard_faq_q_1: 'Qu’est-ce que le LBTC ?',
  sk_lombard_faq_a_1: 'Un jeton sur Ethereum qui représente les bitcoins que le partenaire garde pour vous.',
  sk_lombard_faq_q_2: 'Qu’est-ce que je gagne ?',
  sk_lombard_faq_a_2:
    'Avec le temps, un LBTC vaut en général de plus en plus de bitcoins. Il peut aussi en valoir moins.',
  sk_lombard_faq_q_3: 'Comment récupérer mes bitcoins ?',
  sk_lombard_faq_a_3:
    'Ouvrez votre position, et choisissez « Reconvertir en BTC ». Cela prend environ %{days|# jour|# jours}.',
  sk_lombard_faq_q_4: 'Pourquoi signer avant de payer ?',
  sk_lombard_faq_a_4:
    'Votre signature indique à quelle adresse Ethereum vont les LBTC, et ce que le partenaire peut en garder.',
  sk_lombard_faq_q_5: 'Quand les LBTC arrivent-ils ?',
  sk_lombard_faq_a_5:
    'Le réseau Bitcoin met environ une heure. Ensuite, les LBTC arrivent d’eux-mêmes, ou attendent que vous les récupériez.',
  sk_lombard_faq_q_6: 'Combien cela coûte-t-il ?',
  sk_lombard_faq_a_6:
    'Des frais de réseau sur Bitcoin, les frais du partenaire et, au retour, des frais sur Ethereum.',
  sk_lombard_faq_q_7: 'Puis-je envoyer des LBTC à d’autres ?',
  sk_lombard_faq_a_7: 'Oui. Qui a les LBTC peut obtenir les bitcoins.',
  sk_lombard_faq_q_8: 'Quels sont les risques ?',
  sk_lombard_faq_a_8:
    'Le partenaire, ses contrats et ceux qui approuvent ses transactions peuvent être défaillants. Ne stakez que ce dont vous pouvez vous passer.',
  sk_lombard_faq_q_9: 'Pourquoi n’est-ce pas proposé partout ?',
  sk_lombard_faq_a_9: 'Certains pays ne l’autorisent pas.',
  sk_con_des_expectedReceivedLbtc:
    'Cette quantité de LBTC arrive à votre adresse Ethereum, au taux du jour et moins les frais du partenaire.',
  sk_con_title_expectedAnnualReturn: 'Gain annuel estimé',
  sk_con_des_expectedAnnualReturn:
    'Ce que vos LBTC rapportent en un an si le rendement reste celui d’aujourd’hui. Il change, et n’est pas garanti.',
  sk_con_des_mintingFee:
    'Le partenaire garde ce montant sur les LBTC qu’il vous envoie. Vous l’acceptez par votre signature.',
  sk_con_des_networkSecurityFee: 'Le partenaire garde ce montant sur les LBTC que vous reconvertissez.',
  sk_error_insufficientFee: 'Il y a trop peu de %{symbol} à cette adresse pour les frais de réseau.',
};
