/*
 * Contains the French texts shown while a transaction is checked, confirmed, signed and sent, and
 * for the result afterwards. They cover what is about to happen, warnings about requests that
 * cannot be fully read, comparison with the card's display, refusals by the network and the state
 * of an earlier payment. The table has no logic, so whoever picks a key decides which claim the
 * user reads, and near-identical texts differ in whether money may already have left. Choosing a
 * neighbouring key can therefore lead someone to pay twice or to give up on a payment that went
 * through.
 */
import type { signing as english } from '../en/signing';

/**
 * Texts ending in “Vous ne paierez pas deux fois” fit only where a retry cannot create a second
 * payment. Where both can go through, tx_des_earlierBeside applies, while tx_des_earlierReplaced
 * says that only one can. The _unnamed variants drop %{who} for requests whose author has no name
 * to show; using the plain form there would leave a gap in the sentence.
 * tx_des_allowance_unlimited takes %{symbol} where tx_des_allowance takes %{amount}, as there is
 * no figure to give. tx_btn_pay is nothing but markers and fixes word order: “Envoyer” and “5 XRP”
 * give “Envoyer 5 XRP”. %{date} follows “au”, so its value must not begin with “le”.
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: 'Signature en cours',
  tx_loading_sending: 'Envoi en cours',
  tx_title_sent: 'Envoyé',
  tx_done_stake: 'En staking',
  tx_done_unstake: 'Sorti du staking',
  tx_done_takeBack: 'De retour dans votre portefeuille',
  tx_done_claim: 'Réclamé',
  tx_done_vote: 'Vote envoyé',
  tx_done_deposit: 'Déposé',
  tx_done_withdraw: 'Retrait en route',
  tx_done_allow: 'Autorisé',
  tx_done_forbid: 'Autorisation révoquée',
  tx_done_upTo: 'Jusqu’à %{amount}',
  tx_done_pay: 'Payé',
  tx_done_other: 'Transaction envoyée',
  tx_title_signed: 'Signé',
  tx_toast_sent: 'Votre transaction a été envoyée',
  tx_btn_addContact: 'Créer un contact',
  tx_detail_id: 'ID de transaction',
  copied: 'Copié',
  tx_title_unclear: 'Envoi incertain',
  ana_X_con_title_sendingFailed: 'Rien n’a été envoyé',
  ana_X_con_des_sendingFailed:
    'Le réseau n’a pas répondu. Votre transaction est peut-être passée. Réessayez. Vous ne paierez pas deux fois.',
  tx_con_des_customEvmSendingFailed:
    'Le réseau que vous avez ajouté n’a pas répondu. Vérifiez son URL RPC dans les réglages, ou réessayez. Vous ne paierez pas deux fois.',
  tx_des_adaWithToken:
    '%{amount} ADA accompagnent l’envoi : sur Cardano, les jetons ne voyagent jamais seuls.',
  tx_des_btcWithToken:
    '%{amount} BTC accompagnent l’envoi : sur Bitcoin, les jetons ne voyagent jamais seuls.',
  tx_des_xtzRevealNote:
    'Une adresse Tezos le fait une seule fois, avant son premier paiement ou staking. Aucune crypto n’est envoyée.',
  tx_des_xtzStakeNote:
    'Tout votre solde compte pour le staking. Il reste à votre adresse, et vous pouvez le dépenser à tout moment.',
  tx_des_adaStakeNote:
    'Tout votre solde compte pour le staking. Il reste à votre adresse, et vous pouvez le dépenser à tout moment. Le dépôt vous est rendu quand vous déstakez.',
  tx_des_xtzUnstakeNote: 'Vos cryptos restent où elles sont. Elles cessent seulement de rapporter.',
  tx_des_xrplEnableTrustSetNote:
    'Cette adresse pourra détenir %{tokenSymbol}. Le réseau garde un peu d’XRP en réserve aussi longtemps que c’est le cas.',
  tx_des_xrplDisableTrustSetNote: 'Cette adresse ne pourra plus détenir %{tokenSymbol}.',
  tx_des_xrplTransferFee:
    'L’émetteur du jeton %{tokenSymbol} prélève une part de chaque paiement. Au total, %{amount} quittent cette adresse.',
  tx_con_title_solSigningTimeout: 'La signature est arrivée trop tard',
  tx_con_des_solSigningTimeout:
    'Le réseau n’accepte une signature que peu de temps. Rien n’a été envoyé : signez à nouveau.',
  tx_des_refused: 'Le réseau a refusé : %{reason}',
  tx_des_refusedFunds: 'Cette adresse ne contient pas assez pour le montant et les frais.',
  tx_des_refusedFee:
    'Les frais sont inférieurs à ce que demande le réseau. Recommencez avec des frais plus élevés.',
  tx_des_refusedOutdated:
    'Une autre transaction est partie de cette adresse avant celle-ci. Signez à nouveau : le réseau lui donne alors un nouveau numéro.',
  tx_des_refusedRegistered:
    'Cette adresse est déjà enregistrée pour le staking. Signez encore une fois, sans le dépôt.',
  tx_des_refusedPlaceTaken:
    'Le réseau a très probablement déjà cette transaction. Réessayez pour le vérifier. Vous ne paierez pas deux fois.',
  tx_title_failed: 'La transaction a échoué',
  tx_des_failed: 'Le réseau a exécuté votre transaction, et elle a échoué. Seuls ses frais ont été payés.',
  tx_des_refusedEarlierSent: 'Votre dernier paiement est finalement passé, et a pris la place de celui-ci.',
  tx_des_refusedPlaceWaiting:
    'Un paiement précédent de cette adresse est encore en route. Quand il sera arrivé, vérifiez si celui-ci est toujours nécessaire.',
  tx_des_askerNotTold:
    'L’auteur de la demande n’attendait plus, et n’a pas été informé de l’envoi. Ne payez pas une nouvelle fois si l’on vous le redemande.',
  tx_toast_requestEnded: 'Cette demande n’est plus valable.',
  tx_des_silent:
    'Le réseau ne répond pas encore. La transaction peut encore aboutir. Vous pouvez fermer cette page.',
  tx_des_untilMined: 'L’étape suivante vient dès que le réseau a confirmé celle-ci.',
  tx_title_refusedOnCard: 'Refusé sur la carte',
  tx_des_refusedOnCard: 'Ceci n’a pas été envoyé.',
  tx_con_feeRange: 'Environ %{expected}, au plus %{most}',
  tx_des_largeFee:
    'Les frais de réseau sont très élevés. Ne confirmez que si vous voulez vraiment les payer.',
  tx_des_opaqueCall:
    'Impossible de savoir ce que cette opération prendrait dans votre portefeuille. Ne confirmez que si vous faites confiance à %{who}.',
  tx_des_mostTaken: '%{who} peut prendre jusqu’à %{amount}, comme vous l’avez autorisé.',
  tx_des_allowance:
    '%{who} pourrait ensuite prendre jusqu’à %{amount} à tout moment, sans vous redemander votre accord.',
  tx_des_allowance_unlimited:
    '%{who} pourrait ensuite prendre tous vos %{symbol} à tout moment, sans vous redemander votre accord.',
  tx_des_nothingMovesYet:
    'D’après notre vérification, cette opération ne prend rien d’autre dans votre portefeuille. Elle pourrait tout de même permettre à d’autres de prendre quelque chose plus tard. Ne confirmez que si vous faites confiance à %{who}.',
  tx_des_opaqueCall_unnamed:
    'Impossible de savoir ce que cette opération prendrait dans votre portefeuille. Ne confirmez que si vous faites confiance à l’auteur de la demande.',
  tx_des_nothingMovesYet_unnamed:
    'D’après notre vérification, cette opération ne prend rien d’autre dans votre portefeuille. Elle pourrait tout de même permettre à d’autres de prendre quelque chose plus tard. Ne confirmez que si vous faites confiance à l’auteur de la demande.',
  tx_des_changesUnknown:
    'Le réseau n’indique pas encore ce que ceci déplace. Vous pourrez confirmer dès qu’il le fera.',
  tx_des_priceLater: 'Ce que vous recevrez en échange sera fixé plus tard.',
  tx_des_otherNetwork:
    'Ceci est destiné à un autre réseau que celui qui est sélectionné. Une signature pourrait y être utilisée, et ne peut donc pas être donnée ici.',
  tx_des_otherRequest:
    'Ceci ferait autre chose que ce que vous avez demandé, et ne peut donc pas être signé.',
  tx_des_givesRights:
    'Cela permettrait aussi à quelqu’un d’autre d’utiliser plus tard votre compte ou vos jetons, et ne peut donc pas être signé.',
  tx_des_partlyOpaque:
    'Certaines de ces transactions n’ont pas pu être vérifiées : elles peuvent prendre plus que ce qui est affiché ici. Ne confirmez que si vous faites confiance à %{who}.',
  tx_des_partlyOpaque_unnamed:
    'Certaines de ces transactions n’ont pas pu être vérifiées : elles peuvent prendre plus que ce qui est affiché ici. Ne confirmez que si vous faites confiance à qui les demande.',
  tx_des_neverExpires: 'Cette signature n’expire pas. La transaction peut être envoyée même bien plus tard.',
  tx_des_severalTransactions:
    'Vous signez plusieurs transactions à la fois, et chacune peut être envoyée sans les autres. Vous pourriez payer sans rien recevoir en échange.',
  tx_des_lowFee: 'Les frais sont inférieurs à ce que demande le réseau. Choisissez des frais plus élevés.',
  tx_des_dearFee:
    'Les frais habituels sont d’environ %{amount} %{symbol}. Ici, ils sont anormalement élevés : ne confirmez que si vous voulez vraiment les payer.',
  tx_des_unreadableRequest: 'Cette demande est illisible, et ne peut donc pas être signée.',
  tx_des_earlierSent:
    'Votre dernier paiement, à %{address}, est finalement passé. Ne confirmez que si vous voulez payer une fois de plus.',
  tx_des_earlierReplaced:
    'On ne sait pas encore si votre dernier paiement, à %{address}, est passé. Celui-ci prend sa place : un seul des deux peut passer.',
  tx_des_earlierOpen:
    'On ne sait pas encore si votre dernier paiement, à %{address}, est passé. Vous pourrez payer à nouveau dès que ce sera clair, à %{time} au plus tard.',
  tx_des_earlierBeside:
    'Votre dernier paiement, à %{address}, peut encore passer. Ne confirmez que si vous voulez faire les deux paiements.',
  cmm_tryAgain: 'Réessayer',
  btn_signAgain: 'Signer à nouveau',
  cmm_error_signingFailed: 'La signature a échoué : %{error}',
  tx_btc_double_spend_str: 'Un paiement précédent est encore en route. Réessayez quand il sera arrivé.',
  QDM_notSupport: 'C’est plus que votre carte ne peut signer en une fois.',
  tx_error_cardLimit: 'Votre carte ne peut pas signer les demandes de ce type.',
  tx_des_networkSilent:
    'Le réseau n’a pas répondu : rien n’a donc été signé. Vérifiez votre connexion, et réessayez.',
  tx_des_signedOtherwise:
    'Ce qui a été signé n’est pas ce que vous avez confirmé, et n’a donc été envoyé nulle part. Recommencez le paiement ; si cela se reproduit, ne payez plus depuis cette app pour le moment.',
  tx_error_bleCardPowerOff: 'La carte n’est plus joignable. Allumez-la, gardez-la à proximité, et réessayez.',
  xtzReveal_title_revealRequest: 'Publier votre clé publique',
  ma_1_title_signatureRequest: 'Demande de signature',
  ma_2_title_approvalRequest: 'Demande d’autorisation',
  ma_2_title_cancelNftApprovalRequest: 'Révoquer l’autorisation',
  tx_btn_confirm: 'Confirmer',
  tx_btn_pay: '%{verb} %{amount}',
  cmm_confirm_transaction: 'Confirmer la transaction',
  cmm_totalAmount: 'Montant',
  cardSigning_des_sending: 'Transmission de la demande à votre carte.',
  cardSigning_des_approved: 'Confirmé. Signature en cours.',
  sk_coin: 'Crypto',
  fee: 'Frais de réseau',
  sk_1_con_des_sendTo: 'À',
  sk_con_change: 'Retour vers vous',
  sk_con_changeTo: 'À votre adresse',
  sk_con_onCard: 'Affiché sur la carte',
  sk_1_con_title_txType: 'Type',
  ma_1_con_des_yourAddress: 'Votre adresse',
  sk_1_button_title_pleasePressconfirm: 'Comparez avec la carte, puis appuyez sur son bouton.',
  cardSigning_des_pressSoon: 'Comparez avec la carte, puis appuyez sur son bouton dans la demi-minute.',
  Tag: 'Tag',
  Memo: 'Mémo',
  tx_des_vaultWithdrawNote:
    'Vous récupérez au moins %{amount}. Si le coffre n’a pas payé d’ici au %{date}, vous pouvez récupérer vos parts.',
  tx_des_usdtAllowanceNote:
    'Avec l’USDT, il faut révoquer l’ancienne autorisation avant d’en donner une nouvelle.',
  tx_des_vaultDepositNote: 'Si le coffre n’a pas pris le dépôt d’ici au %{date}, vous pouvez le récupérer.',
  tx_des_vaultTipNote: 'Celui qui exécute l’ordre garde %{amount}.',
  tx_des_opaqueMessage:
    'Ceci est illisible, et pourrait donner l’ordre d’envoyer ailleurs tout ce que contrôle cette adresse. Ne confirmez que si vous savez exactement à quoi cela sert.',
  tx_des_notFound:
    'Le réseau n’a aucune trace de ce paiement. S’il aboutit malgré tout, vous le verrez dans votre historique.',
  tx_des_sentAgain:
    'Vous venez d’envoyer exactement la même chose. Ne confirmez que si vous voulez l’envoyer deux fois.',
};
