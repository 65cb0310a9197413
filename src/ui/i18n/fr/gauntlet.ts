/*
 * Describes in French a vault that takes USDC, lends it out and gives the depositor shares in
 * return. The wording follows both directions: a deposit is in progress until the vault accepts
 * it, and a withdrawal is on its way until the vault pays. Either request can expire, which leads
 * to a recovery step with its own title, explanation and button. The introduction and the
 * questions and answers explain the same path in longer form, with fees and risks.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * Status words and subtitles go in pairs: "Expiré" stands for both a deposit and a withdrawal, and
 * only the subtitle tells them apart. Their remedies differ as well, since an expired deposit
 * returns money to its source address, while an expired withdrawal returns shares that keep
 * earning. Answer 1 quotes the label in `sk_gauntlet_con_des_processing`, so edit the two
 * together. Waiting times hold both forms: 1 is worded as "1 heure", 3 as "3 heures". `%{apy}`
 * needs a bare number because the percent sign follows it. In the introduction, the line breaks
 * and `- [x]` marks form a checklist and must survive translation.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'Vos USDC vont dans un coffre. Ses gestionnaires les prêtent là où ils rapportent le plus, et les déplacent quand cela change.\n\n- [x] Vous pouvez les retirer à tout moment\n- [x] Ce qu’ils rapportent reste dans le coffre, et rapporte à son tour\n- [x] Vous détenez des parts du coffre dans votre propre portefeuille\n\nLe rendement change d’un jour à l’autre, et un coffre peut perdre de l’argent.',
  sk_gauntlet_faq_q_1: 'Quand mon dépôt commence-t-il à rapporter ?',
  sk_gauntlet_faq_a_1:
    'Dès que le coffre l’a accepté, en général sous %{num|# heure|# heures}. Jusque-là, il porte la mention « En cours ».',
  sk_gauntlet_faq_q_2: 'Comment récupérer mon argent ?',
  sk_gauntlet_faq_a_2:
    'Touchez « Retirer », et indiquez le montant. En général, il est de retour à votre adresse sous %{num|# heure|# heures}.',
  sk_gauntlet_faq_q_3: 'Que se passe-t-il si une demande expire ?',
  sk_gauntlet_faq_a_3: 'Rien n’est perdu. Ici, vous récupérez votre dépôt ou vos parts en une seule étape.',
  sk_gauntlet_faq_q_4: 'Combien cela coûte-t-il ?',
  sk_gauntlet_faq_a_4:
    'Les frais de réseau de chaque étape. La part des gestionnaires est déjà déduite du rendement affiché.',
  sk_gauntlet_faq_q_5: 'Quels sont les risques ?',
  sk_gauntlet_faq_a_5:
    'Le coffre est un programme écrit par des tiers, et il prête à des tiers. Les deux peuvent être défaillants. N’y mettez que ce dont vous pouvez vous passer.',
  sk_gauntlet_des_estimatedTime: 'Sous %{num|# heure|# heures}',
  sk_gauntlet_des_approveStep: 'Autoriser',
  sk_gauntlet_btn_approve: 'Autoriser d’abord',
  sk_gauntlet_des_withdrawStep: 'Retirer',
  sk_gauntlet_des_inVault: 'Dans le coffre',
  sk_1_title_addStake_btc: 'Déposer',
  sk_1_des_balance: 'Solde',
  sk_gauntlet_title_withdraw: 'Retirer',
  sk_gauntlet_title_minReceivedAmount: 'Vous recevez au moins',
  sk_gauntlet_con_des_minReceivedAmount:
    'La valeur d’une part peut changer un peu jusqu’à ce que le coffre paie. Si vous deviez recevoir moins que ce montant, rien n’est payé, et vous récupérez vos parts. Celui qui exécute l’ordre peut en garder jusqu’à 1 %.',

  sk_gauntlet_error_closed: 'Le coffre ne prend pas de dépôt pour le moment.',
  sk_gauntlet_empty_title: 'Rien dans le coffre pour l’instant',
  sk_gauntlet_empty_des: 'Déposez des %{symbol} sur %{network}, et gagnez environ %{apy} % par an.',
  sk_gauntlet_con_des_processing: 'En cours',
  sk_gauntlet_con_des_depositExpired: 'Expiré',
  sk_gauntlet_con_des_withdrawing: 'En route',
  sk_gauntlet_con_des_withdrawExpired: 'Expiré',
  sk_gauntlet_subtitle_staked: 'Dans le coffre',
  sk_gauntlet_subtitle_processing: 'Dépôt, en général terminé sous %{num|# heure|# heures}',
  sk_gauntlet_subtitle_depositExpired: 'Le coffre n’a pas pris ce dépôt',
  sk_gauntlet_subtitle_withdrawing: 'Retrait, en général terminé sous %{num|# heure|# heures}',
  sk_gauntlet_subtitle_withdrawExpired: 'Le coffre n’a pas payé ce retrait',
  sk_gauntlet_con_label_depositAddress: 'De',
  sk_gauntlet_con_label_withdrawAddress: 'À',
  sk_gauntlet_con_btn_withdraw: 'Retirer',
  sk_gauntlet_btn_getBack: 'Récupérer',
  sk_gauntlet_con_btn_cancelWithdraw: 'Récupérer les parts',
  sk_gauntlet_title_reclaimDeposit: 'Récupérer votre dépôt ?',
  sk_gauntlet_des_reclaimDeposit:
    'Il retourne à l’adresse d’où il est parti. Vous payez les frais de réseau.',
  sk_gauntlet_btn_reclaimDeposit: 'Récupérer',
  sk_gauntlet_title_cancelWithdraw: 'Récupérer vos parts ?',
  sk_gauntlet_des_cancelWithdraw:
    'Vos parts retournent dans votre portefeuille, et continuent de rapporter. Vous payez les frais de réseau.',
  sk_gauntlet_btn_cancelWithdraw: 'Récupérer les parts',
};
