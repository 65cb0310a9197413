/*
 * Holds the French wording for the step where a user approves a transaction, a signature, a vote
 * or a spending permission. Titles name the action, the `assetChange_` labels introduce what
 * leaves or arrives, and the remaining groups cover fees, addresses, allowances, warnings and
 * front-running protection. Several entries come in near-identical pairs whose difference carries
 * meaning, so the caller has to pick by situation and not by similar wording. The type-only import
 * takes the key set from the English table and leaves nothing behind at run time.
 */
import type { confirmation as english } from '../en/confirmation';

/**
 * The fee warnings need different cases: with a balance of 1 and a fee of 2, sending less cannot
 * help, so the first suggests funding or a lower fee; with a balance of 5, an amount of 4.5 and a
 * fee of 1, sending less does help. `_unnamed` texts avoid a gap where `%{collection}` has no
 * name. `tx_status_defective` says the transaction would fail, while the `_signature` text admits
 * later use and adds its own full stop after `%{errorMsg}`. Four unstaking titles share one
 * wording under separate keys, so an edit to one leaves the others unchanged. With `decimals` 6,
 * the allowance limit reads "Au plus 6 décimales".
 */
export const confirmation: Record<keyof typeof english, string> = {
  tx_title_stake: 'Confirmer le staking',
  tx_title_claimReward: 'Réclamer vos récompenses',
  tx_title_unstake: 'Déstaker vos cryptos',
  tx_title_TrxUnfreeze: 'Déstaker vos cryptos',
  tx_title_validator: 'Confirmer votre vote',
  sk_gauntlet_title_depositConfirm: 'Confirmer le dépôt',
  sk_title_unstake: 'Confirmer le retrait',
  sk_gauntlet_con_btn_reclaim: 'Récupérer votre dépôt',
  tx_title_unstakeConfirm: 'Déstaker vos cryptos',
  tx_title_withdrawConfirm: 'Récupérer vos cryptos',
  tx_title_dotBondConfirm: 'Confirmer le staking',
  tx_title_dotBondExtraConfirm: 'Staker davantage',
  tx_title_dotNominateConfirm: 'Confirmer les validateurs',
  tx_title_dotChillConfirm: 'Ne plus soutenir de validateur',
  tx_title_dotUnbondConfirm: 'Déstaker vos cryptos',
  tx_title_dotWithdrawConfirm: 'Récupérer vos cryptos',
  tx_title_governance: 'Confirmer votre vote',
  tx_title_rentEnergy: 'Payer l’énergie',
  tx_title_xrplEnableTrustSet: 'Accepter %{tokenSymbol}',
  tx_title_xrplDisableTrustSet: 'Ne plus accepter %{tokenSymbol}',

  tx_title_txPreview: 'Ce qui va se passer',
  tx_title_signData: 'Signer des données',
  tx_btn_preview_detail: 'Tous les effets',
  tx_title_previewDetail: 'Tous les effets',
  tx_des_disclaimer: 'Selon une vérification automatique, qui peut se tromper.',
  tx_balanceChange: 'Au total',
  cmm_details: 'Détails',
  tx_title_712_detail: 'Ce que vous signez',
  sk_1_con_des_riskAnnounce: 'Ce qui est signé ne peut pas être annulé. Ne signez que ce que vous comprenez.',

  assetChange_send: 'Vous envoyez',
  assetChange_receive: 'Vous recevez',
  assetChange_otherSends: 'Envoie',
  assetChange_otherReceives: 'Reçoit',
  assetChange_approve: 'Peut être dépensé',
  assetChange_stake: 'Vous stakez',
  assetChange_unstake: 'Vous déstakez',
  assetChange_withdraw: 'Vous retirez',
  assetChange_takeBack: 'Vous récupérez',
  assetChange_claimReward: 'Vous réclamez',
  assetChange_vote: 'Vous votez avec',
  assetChange_deposit: 'Vous déposez',

  cmm_txFee: 'Frais de réseau',
  btn_edit: 'Modifier',
  tx_con_feeUnknown: 'Pas encore connus',
  tx_con_feeExceedsBalance:
    'Vous avez %{balance} %{symbol}, c’est trop peu pour les frais. Alimentez l’adresse, ou baissez les frais.',
  tx_con_feeAndAmountExceedBalance:
    'Vous avez %{balance} %{symbol}, c’est trop peu pour le montant et les frais. Envoyez moins, ou alimentez l’adresse.',

  tx_label_sendFrom: 'De',
  label_contract_address: 'Contrat',
  txConfirmation_label_spenderAddress: 'Adresse autorisée',
  tx_con_des_issuerAddress: 'Émetteur',
  tx_label_receiveAddress: 'Destinataire',
  tx_label_stakingPool: 'Validateur',
  ma_1_con_des_message: 'Message',
  sk_1_con_des_txNote: 'Note',

  tx_con_maySpend: 'Peut dépenser',
  tx_con_maySpendMore: 'Peut dépenser, en plus de ce qui est déjà autorisé',
  tx_con_mayMove: 'Peut transférer',
  tx_con_noLongerMayMove: 'Ne peut plus transférer',
  tx_con_allOfCollection: 'Toute la collection %{collection}',
  tx_con_allOfCollection_unnamed: 'Toute cette collection',
  tx_con_requester: 'Qui',
  tx_con_network: 'Réseau',
  tx_con_unlimited: 'Illimité',
  tx_con_unknownAllowance: 'Lecture impossible',
  tx_title_editAllowance: 'Plafond de dépense',
  tx_btn_editAllowance: 'Fixer le plafond',
  tx_con_allowanceTooExact: 'Au plus %{decimals|# décimale|# décimales} pour %{symbol}.',
  tx_des_checkApproveStatement:
    'Je comprends que ces jetons peuvent être dépensés sans que l’on me redemande mon accord.',
  tx_des_checkNftApproveStatement:
    'Je comprends que l’on peut transférer %{nftDisplayInfo} sans me redemander mon accord.',
  tx_des_checkNftCollectionStatement:
    'Je comprends que l’on peut transférer toute la collection %{collection} sans me redemander mon accord.',
  tx_des_checkNftCollectionStatement_unnamed:
    'Je comprends que l’on peut transférer toute cette collection sans me redemander mon accord.',

  tx_security_phishing_website: 'Signalé comme arnaque',
  tx_security_otherSite: 'Cela vous connecte à %{site}, un autre site',
  tx_con_unknownSite: 'Site inconnu',
  tx_title_wouldFail: 'Impossible de confirmer',
  tx_des_balanceBelowAmount:
    'Le montant dépasse ce que l’adresse contient. Alimentez-la, ou refusez la demande.',
  tx_status_defective: 'Cette transaction échouerait : %{errorMsg}',
  tx_status_defective_signature:
    'L’essai de cette signature a échoué : %{errorMsg}. Elle pourrait quand même servir plus tard.',
  ex_error_alert_maliciousAddress: 'Cette adresse est connue pour des vols. Refusez cette demande.',
  ex_error_alert_scamAddress: 'C’est une arnaque connue. Elle pourrait prendre tout ce que vous avez ici.',
  ex_error_warning_confirmAddress: 'Cela ressemble à une erreur. Vérifiez encore une fois l’adresse.',
  ex_error_warning_confirmTransaction:
    'Vous recevriez bien moins que ce que vous donnez. Vérifiez les montants.',

  no_support_coin_for_fiat_title: 'Pas de taux pour votre devise',
  check_setting: 'Choisissez une autre devise dans les réglages.',
  tx_des_available_balance: 'Vous pouvez dépenser %{amount} maintenant.',
  sk_1_con_title_tooLargeMass: 'Trop de petits montants',
  sk_1_des_tooLargeMass: 'Votre solde se compose de nombreux petits paiements. Envoyez moins à la fois.',

  tx_mevIsOpened: 'Protection contre le devancement activée',
  tx_mevIsClosed: 'Protection contre le devancement désactivée',
  tx_title_mevProtection: 'Protection anti-devancement',
  tx_des_mevProtection:
    'Certains traders guettent les transactions en attente et achètent juste avant elles, à vos dépens. La protection envoie les vôtres là où ils ne les voient pas.',
  tx_label_mevProtection: 'Protéger mes transactions',
};
