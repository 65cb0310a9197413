/*
 * Carries the French text for bank transfers in both directions: money paid into a personal bank
 * account that arrives as stablecoins, and stablecoins paid out to a bank account. The text is
 * split into three tables, each typed against its own English counterpart, so a key that moves
 * between the English tables must move here as well. The first covers entry, sign-up and identity
 * checks, the second the receiving accounts and the payment history, the third payouts. The French
 * all.ts re-exports all three under their own names. Some values contain markup besides slots, and
 * its marks must survive translation.
 */
import type {
  bankRamp as english,
  bankRampAccounts as englishAccounts,
  bankRampPayouts as englishPayouts,
} from '../en/bankRamp';

/**
 * Longer texts are Markdown: ### needs its line start and \n\n separates blocks, while ~~ comes in
 * pairs around filled-in values. In a link only the bracketed words are translated, never the
 * target. The terms fix the example sum at 10 000, so the received amount must be worked out for
 * that sum: a 0.5 % fee alone would leave 9 950. "Un à trois jours ouvrés" appears twice here and
 * as digits in bankRampPayouts, so a new delay means three edits. The sunset date follows "au" or
 * "le" and should begin with the day.
 */
export const bankRamp: Record<keyof typeof english, string> = {
  bridgeXyz_profile_title_onrampOfframp: 'Virements bancaires',
  bridgeXyz_welcome_tab1: 'Dépôt',
  bridgeXyz_welcome_tab2: 'Retrait',
  bridgeXyz_welcome_btn_start: 'Commencer',
  bridgeXyz_welcome_terms: 'En continuant, vous acceptez les <a>conditions d’utilisation</a>.',
  bridgeXyz_welcome_onramp_des2:
    '### Un virement, et vos cryptos arrivent\n\nVous recevez vos propres coordonnées bancaires, en dollars américains ou en euros. L’argent qui y est versé arrive dans votre portefeuille en dollars numériques (stablecoins).',
  bridgeXyz_welcome_onramp_des3:
    '### Bon à savoir\n\n- Les virements doivent venir d’un compte à votre nom, ou de votre employeur.\n- Pour ouvrir votre premier compte, votre passeport ou votre pièce d’identité est vérifié.\n- Les frais figurent dans les [conditions d’utilisation](local://bridge-xyz-terms-of-use).',
  bridgeXyz_welcome_offramp_des2:
    '### Vos cryptos partent, l’argent arrive\n\nEnvoyez des dollars numériques (stablecoins) depuis votre portefeuille, et des dollars américains arrivent sur votre compte bancaire. Comptez un à trois jours ouvrés.',
  bridgeXyz_welcome_offramp_des3:
    '### Bon à savoir\n\n- Vous pouvez retirer ~~%{supportTokens}~~.\n- Le compte bancaire doit être le vôtre, dans une banque aux États-Unis.\n- Les frais figurent dans les [conditions d’utilisation](local://bridge-xyz-terms-of-use).',
  bridgeXyz_sunset_banner: 'Ouvert aux nouveaux clients jusqu’au %{date}',
  bridgeXyz_sunset_banner_over: 'Fermé aux nouveaux clients depuis le %{date}',
  bridgeXyz_sunset_title: 'Ce service prend fin',
  bridgeXyz_sunset_modal:
    'Aucun nouveau client n’est accepté après le %{date}.\n\nSi vous avez déjà un compte, vous en voyez toujours les coordonnées et l’historique. Donnez à temps un autre compte aux personnes qui vous paient : nous ne pouvons pas dire jusqu’à quand les paiements seront acceptés.',
  bridgeXyz_modal_termsOfUseTitle: 'Conditions d’utilisation',
  bridgeXyz_modal_termsOfUseUsdMarkdown:
    '- Vers une adresse de votre carte : ~~%{coldWalletFee}~~ de chaque virement.\n- Vers une adresse du portefeuille sur votre téléphone : ~~%{hotWalletFee}~~.\n- Sur 10 000 dollars, vous recevez ~~%{receivedAmount}~~ en USDC, ou ~~%{receivedAmountUsdt}~~ en USDT.\n- Votre compte indique un montant minimum. Ne versez pas moins.',
  bridgeXyz_modal_termsOfUseEurMarkdown:
    '- Vers une adresse de votre carte : ~~%{coldWalletFee}~~ de chaque virement.\n- Vers une adresse du portefeuille sur votre téléphone : ~~%{hotWalletFee}~~.\n- Sur 10 000 euros, vous recevez la contre-valeur de ~~%{receivedAmount}~~ euros.\n- Les euros sont convertis en dollars au taux du jour.',

  bridgeXyz_onboardingPage_subtitle: 'Ouvrez votre compte',
  bridgeXyz_onboardingPage_des:
    'Votre nom doit être celui de votre passeport ou de votre pièce d’identité. Si vous avez déjà utilisé ce service, gardez la même adresse e-mail.',
  bridgeXyz_onboardingPage_label_name: 'Nom complet',
  bridgeXyz_onboardingPage_label_email: 'E-mail',
  bridgeXyz_onboardingPage_error_email: 'Cette adresse e-mail ne semble pas valide',
  bridgeXyz_onboardingPage_error_regionNotSupport:
    'Les comptes dans cette devise ne sont pas proposés là où vous habitez.',
  bridgeXyz_highRisk_title: 'Quelqu’un vous a-t-il dit de faire cela ?',
  bridgeXyz_highRisk_des:
    'Aucune personne honnête ne vous demande d’ouvrir un compte ici, puis d’envoyer ailleurs ce qui y arrive. Si quelqu’un vous l’a demandé, arrêtez-vous là.',
  bridgeXyz_highRisk_btn: 'Non, personne',
  bridgeXyz_verifyEmailPage_subtitle: 'Consultez vos e-mails',
  bridgeXyz_verifyEmailPage_des: 'Nous avons envoyé un code à %{email}.',
  bridgeXyz_verifyEmailPage_label_code: 'Code à 6 chiffres',
  bridgeXyz_verifyEmailPage_btn_wait: 'Nouveau code dans %{seconds} s',
  bridgeXyz_verifyEmailPage_btn_resend: 'Envoyer un nouveau code',
  bridgeXyz_verifyEmailPage_error_reachRetryMax: 'Trop de codes ont été envoyés. Réessayez demain.',
  bridgeXyz_verifyEmailPage_error_cooldown:
    'Un code vient d’être envoyé. Utilisez-le, ou attendez une minute.',
  bridgeXyz_verifyEmailPage_error_expiredCode: 'Ce code a expiré. Demandez-en un nouveau.',
  bridgeXyz_verifyEmailPage_error_invalidCode: 'Ce n’est pas le bon code. Vérifiez-le.',
  bridgeXyz_verifyEmailPage_error_reachErrorMax: 'Trop de codes incorrects. Demandez-en un nouveau.',
  bridgeXyz_disableRegistration_modal: 'Ce service n’accepte plus de nouveaux clients.',

  bridgeXyz_tos_modal_title: 'Conditions de service',
  bridgeXyz_profile_subtitle_kyc: 'Vérification d’identité',
  bridgeXyz_kyc_title_terms: 'Acceptez les conditions',
  bridgeXyz_kyc_des_terms: 'La banque qui tient votre compte le demande. Cela prend une minute.',
  bridgeXyz_kyc_btn_terms: 'Lire les conditions',
  bridgeXyz_kyc_title_papers: 'Prouvez votre identité',
  bridgeXyz_kyc_des_papers: 'Préparez votre passeport ou votre pièce d’identité.',
  bridgeXyz_kyc_btn_papers: 'Commencer',
  bridgeXyz_kyc_title_review: 'Nous examinons vos documents',
  bridgeXyz_kyc_des_review:
    'Cela prend le plus souvent quelques minutes. Vous pouvez fermer l’app en attendant.',
  bridgeXyz_kyc_title_rejected: 'Vos documents n’ont pas été acceptés',
  bridgeXyz_kyc_des_rejected: 'Corrigez ce qui est indiqué ici, puis envoyez-les à nouveau.',
  bridgeXyz_kyc_btn_again: 'Envoyer à nouveau',
  bridgeXyz_profile_heading_accounts: 'Vos comptes',
  bridgeXyz_profile_account: 'Compte %{currency}',
  bridgeXyz_entrance_customer: 'J’ai déjà un compte bancaire ici',
  bridgeXyz_entrance_customer_des: 'Le consulter, ou changer la destination de l’argent',
  bridgeXyz_profile_account_des: 'Arrive en %{symbol}',
  bridgeXyz_profile_account_strangeAddress: 'Paie vers une adresse hors de vos portefeuilles',
  bridgeXyz_con_des_accountDeactivated: 'Fermé. Écrivez à l’assistance en indiquant %{customerId}',
  bridgeXyz_profile_onramp_history: 'Dépôts',
  bridgeXyz_profile_heading_currencies: 'Ouvrir un compte',
  bridgeXyz_profile_currencies_des: 'Choisissez la devise dans laquelle on vous paie.',
  bridgeXyz_profile_currency_soon: 'Indisponible',
  bridgeXyz_profile_onramp_btn_start: 'Choisir une devise',
  bridgeXyz_profile_offramp_btn_start: 'Continuer',
  bridgeXyz_offrampMain_des: 'Comptez un à trois jours ouvrés. <a>Bon à savoir</a>',
  bridgeXyz_profile_offramp_start_title: 'Retirer',
  bridgeXyz_profile_offramp_start_subtitle: '%{supportTokens} vers votre compte bancaire',
  bridgeXyz_profile_offramp_history_title: 'Retraits',
  bridgeXyz_profile_offramp_history_subtitle: 'Ce qui est en route et ce qui est arrivé',
  bridgeXyz_createAccount_title: 'Compte en %{currency}',
  bridgeXyz_dialog_IagreeTerms: 'J’accepte les conditions d’utilisation',
  bridgeXyz_btn_startCreating: 'Continuer',
  bridgeXyz_btn_pleaseCompleteKyc: 'Vérifiez d’abord votre identité',
  bridgeXyz_alert_des_accountAbnormal:
    'Votre compte est suspendu. Écrivez à l’assistance en indiquant votre numéro de client %{customerId} (%{status}).',
  bridgeXyz_logoutAlert_title: 'Se déconnecter ?',
  bridgeXyz_logoutAlert_content:
    'Vos comptes restent ouverts. Pour les revoir, il vous faudra un code envoyé par e-mail.',
  bridgeXyz_logoutAlert_btn: 'Se déconnecter',
  bridgeXyz_virtualAccountDetail_updateAlert_title: 'Votre compte en euros a de nouvelles coordonnées',
  bridgeXyz_virtualAccountDetail_updateAlert_content:
    'La banque qui tient ce compte a changé. Donnez les nouvelles coordonnées aux personnes qui vous paient : les paiements vers les anciennes sont renvoyés.',
  bridgeXyz_editVirtualAccount_error_differs:
    'Les paiements ne vont pas à l’adresse que vous avez choisie. Vérifiez le compte avant de l’utiliser, et écrivez à l’assistance.',
  bridgeXyz_editVirtualAccount_saved: 'Les paiements vont désormais à la nouvelle adresse',
};

/**
 * The USDT surcharge of 0,1 % is written into its sentence, not filled in: on 10 000 it adds 10 to
 * the fees. After a lost reply the outcome is unknown, so that text asks for a look at the
 * accounts before another try, as the first request may have gone through. In the history, "Il",
 * "Arrivé" and "Renvoyé" agree with "paiement", and "elles" with "cryptos"; changing either noun
 * breaks the agreement. Cancelled, failed, undeliverable and returned payouts say the coins are
 * coming back, while the refunded note alone says they have arrived.
 */
export const bankRampAccounts: Record<keyof typeof englishAccounts, string> = {
  bridgeXyz_createVirtualAccount_title: 'Nouveau compte %{currency}',
  bridgeXyz_createVirtualAccount_des: 'Choisissez où l’argent arrive.',
  bridgeXyz_createVirtualAccount_label_wallet: 'Portefeuille',
  bridgeXyz_createVirtualAccount_label_coin: 'Arrive en',
  bridgeXyz_createVirtualAccount_choose: 'Choisir',
  bridgeXyz_createVirtualAccount_btn: 'Ouvrir le compte',
  bridgeXyz_createVirtualAccount_error_differs:
    'Le compte a été ouvert pour une autre adresse que la vôtre. Ne l’utilisez pas, et écrivez à l’assistance.',
  bridgeXyz_editVirtualAccount_title: 'Changer l’adresse',
  bridgeXyz_editVirtualAccount_des:
    'Les paiements déjà en route peuvent encore aller à l’ancienne adresse. Vous recevrez un code par e-mail pour confirmer.',
  bridgeXyz_editVirtualAccount_developerFee: 'Frais : %{developerFee}',
  bridgeXyz_editVirtualAccount_mintFee: 'Avec l’USDT, 0,1 % du virement s’ajoute aux frais.',
  bridgeXyz_virtualAccountDetail_title: 'Compte %{currency}',
  bridgeXyz_virtualAccountDetail_des: 'Donnez ces coordonnées aux personnes qui vous paient.',
  bridgeXyz_virtualAccountDetail_bankName: 'Banque',
  bridgeXyz_virtualAccountDetail_bankAddress: 'Adresse de la banque',
  bridgeXyz_virtualAccountDetail_routingNumber: 'Numéro de routage',
  bridgeXyz_virtualAccountDetail_accountNumber: 'Numéro de compte',
  bridgeXyz_virtualAccountDetail_beneficiaryName: 'Titulaire du compte',
  bridgeXyz_virtualAccountDetail_beneficiaryAddress: 'Adresse du titulaire',
  bridgeXyz_virtualAccountDetail_iban: 'IBAN',
  bridgeXyz_virtualAccountDetail_bic: 'BIC',
  bridgeXyz_virtualAccountDetail_rails: 'Virements acceptés',
  bridgeXyz_virtualAccountDetail_minimum: 'Montant minimum',
  bridgeXyz_virtualAccountDetail_fee: 'Frais',
  bridgeXyz_virtualAccountDetail_heading_crypto: 'Destination',
  bridgeXyz_virtualAccountDetail_heading_owner: 'Arrive dans %{wallet}',
  bridgeXyz_virtualAccountDetail_strangeAddress:
    'Aucun portefeuille de ce téléphone n’a l’adresse vers laquelle ce compte paie. Changez l’adresse avant de donner ces coordonnées à qui que ce soit.',
  bridgeXyz_virtualAccountDetail_coin: 'Crypto',
  bridgeXyz_virtualAccountDetail_btn_edit: 'Changer l’adresse',
  bridgeXyz_virtualAccountDetail_btn_copy: 'Copier : %{name}',
  bridgeXyz_virtualAccountDetail_copied: 'Copié',
  bridgeXyz_virtualAccountDetail_closed: 'Ce compte est fermé. Les paiements vers ce compte sont renvoyés.',
  bridgeXyz_virtualAccountDetail_unknownCurrency:
    'Cette version de l’app ne peut pas afficher un compte en %{currency}. Mettez l’app à jour pour voir les coordonnées.',
  bridgeXyz_error_lostReply:
    'La connexion a été interrompue, et nous ne savons pas si l’opération a abouti. Vérifiez vos comptes avant de réessayer.',
  bridgeXyz_history_empty_title: 'Rien ici pour l’instant',
  bridgeXyz_history_empty_des: 'Chaque paiement s’affiche ici, de sa première étape à la dernière.',
  bridgeXyz_history_offrampDescription: 'Ce que vous envoyez s’affiche ici dès que le réseau l’a confirmé.',
  bridgeXyz_history_btn_receipt: 'Ouvrir le reçu',
  bridgeXyz_history_tag_microDeposit: 'Paiement test',
  bridgeXyz_history_tag_inProgress: 'En route',
  bridgeXyz_history_tag_success: 'Arrivé',
  bridgeXyz_history_tag_refunding: 'En retour',
  bridgeXyz_history_tag_refunded: 'Renvoyé',
  bridgeXyz_history_process_fundsReceived: 'Reçu',
  bridgeXyz_history_process_paymentSubmitted: 'Transmis',
  bridgeXyz_history_process_paymentProcessed: 'Arrivé',
  bridgeXyz_history_con_waitFewMinutes: 'Cela prend quelques minutes.',
  bridgeXyz_history_con_inReview: 'Ce paiement est en cours d’examen. Cela peut prendre un jour ouvré.',
  bridgeXyz_history_con_mayBeDelayed: 'Il arrive dès que le réseau l’a confirmé.',
  bridgeXyz_history_con_receiveFromBank: 'Il est dans votre portefeuille.',
  bridgeXyz_history_offramp_notes_inReview:
    'Ce paiement est en cours d’examen. Cela peut prendre un jour ouvré.',
  bridgeXyz_history_offramp_notes_PaymentProcessed:
    'Votre banque l’a reçu. Il peut mettre un jour ouvré à s’afficher sur votre compte.',
  bridgeXyz_history_offramp_notes_cancel:
    'Il a été annulé. Vos cryptos reviennent à l’adresse d’où elles sont parties.',
  bridgeXyz_history_offramp_notes_error:
    'Il a échoué. Vos cryptos reviennent à l’adresse d’où elles sont parties.',
  bridgeXyz_history_offramp_notes_undeliverable:
    'Votre compte bancaire n’a pas pu être crédité. Vos cryptos reviennent à l’adresse d’où elles sont parties.',
  bridgeXyz_history_offramp_notes_returned:
    'Il a été renvoyé. Vos cryptos reviennent à l’adresse d’où elles sont parties.',
  bridgeXyz_history_offramp_notes_refunded:
    'Vos cryptos sont revenues à l’adresse d’où elles étaient parties.',
  cmm_alreadyUpdated: 'À jour',
};

/**
 * Length errors hold both number forms in one slot, singular first, with # for the count: 1 gives
 * "Au moins 1 caractère" and 8 gives "Au moins 8 caractères". Amount slots differ: the minimum
 * adds its own symbol, so 20 and USDC give "Au moins 20 USDC", whereas the preview line has no
 * symbol slot and its amount must bring the currency along. The address error states that nothing
 * was sent, so it is true only before the transfer leaves the wallet. Received sums say "environ",
 * since they depend on the price when the payment reaches the partner.
 */
export const bankRampPayouts: Record<keyof typeof englishPayouts, string> = {
  bridgeXyz_choice_nothing: 'Aucun résultat',
  bridgeXyz_offramp_accounts_title: 'Retirer vers',
  bridgeXyz_offramp_accounts_btn_add: 'Ajouter un compte',
  bridgeXyz_offramp_accounts_empty_title: 'Pas encore de compte bancaire',
  bridgeXyz_offramp_accounts_empty_des:
    'Ajoutez le compte qui recevra votre argent. Il doit être à votre nom.',
  bridgeXyz_offramp_dialog_externalAccountDeactivated_title: 'Ce compte est fermé',
  bridgeXyz_offramp_dialog_externalAccountDeactivated: 'Plus rien ne peut y être versé. Ajoutez-en un autre.',
  bridgeXyz_offramp_account_des: 'Un compte dans une banque aux États-Unis, à votre nom.',
  bridgeXyz_offramp_account_heading_address: 'Votre domicile',
  bridgeXyz_input_title_accountOwnerName: 'Titulaire du compte',
  bridgeXyz_input_title_bankName: 'Banque',
  bridgeXyz_input_title_routingNumber: 'Numéro de routage',
  bridgeXyz_input_title_accountNumber: 'Numéro de compte',
  bridgeXyz_input_title_addressLine1: 'Numéro et rue',
  bridgeXyz_input_title_addressLine2: 'Appartement, étage (facultatif)',
  bridgeXyz_input_title_city: 'Ville',
  bridgeXyz_input_title_postalCode: 'Code postal',
  bridgeXyz_input_title_country: 'Pays',
  bridgeXyz_offramp_account_noCountries: 'Les pays n’ont pas pu être chargés.',
  bridgeXyz_input_title_state: 'État',
  bridgeXyz_input_title_transferMethod: 'Virement',
  cmm_error_minCharacters: 'Au moins %{minCharacters|# caractère|# caractères}',
  cmm_error_maxCharacters: 'Au plus %{maxCharacters|# caractère|# caractères}',
  cmm_error_specificDigits: 'Il faut %{digits|# chiffre|# chiffres}',
  cmm_error_mustBeNumeric: 'Chiffres uniquement',
  cmm_error_onlyASCII: 'Lettres sans accent uniquement',
  cmm_error_InvalidpostalCodeFormat: 'Code postal non valide pour ce pays (%{country})',
  cmm_bankAccountNum: 'Compte',
  bridgeXyz_selectOfframpCoin_title: 'Que voulez-vous retirer ?',
  bridgeXyz_offramp_selectCoin_empty_title: 'Rien à retirer',
  bridgeXyz_offramp_selectCoin_des_emptyCoin:
    'Vous pouvez retirer %{supportTokens}. Votre portefeuille ne contient aucune de ces cryptos.',
  bridgeXyz_offramp_amount_title: 'Retirer %{symbol}',
  bridgeXyz_offramp_amount_label: 'Montant',
  bridgeXyz_offramp_error_minimum: 'Au moins %{amount} %{symbol}',
  bridgeXyz_offramp_error_noAccount: 'Ce compte bancaire n’est plus connu. Choisissez-le à nouveau.',
  bridgeXyz_offramp_error_onlyDollars_title: 'Comptes en dollars uniquement',
  bridgeXyz_offramp_error_onlyDollars:
    'Seuls les comptes en dollars américains peuvent être crédités. Choisissez-en un autre.',
  bridgeXyz_offramp_error_unsafe:
    'L’adresse de ce paiement n’a pas pu être vérifiée. Rien n’a été envoyé. Réessayez plus tard.',
  bridgeXyz_offramp_noRate:
    'Le prix de cette crypto (%{symbol}) ne peut pas être chargé pour le moment. Vos cryptos sont en sécurité.',
  bridgeXyz_offramp_fee_des: 'Le partenaire qui convertit vos cryptos en dollars les déduit du montant.',
  bridgeXyz_offramp_received_des:
    'Il dépend du prix de %{symbol} au moment où le paiement arrive chez le partenaire.',
  bridgeXyz_title_estimatedFee: 'Frais',
  bridgeXyz_title_amountReceived: 'Vous recevez environ',
  bridgeXyz_offramp_preview_title: 'Vérifiez votre retrait',
  bridgeXyz_offramp_preview_receive: 'Environ %{amount} pour vous',
  bridgeXyz_offramp_preview_address: 'Envoyé à',
  bridgeXyz_offramp_estimateTime_ach: '1 à 3 jours ouvrés',
  sk_title_estimatedWithdrawTime: 'Arrive sous',
};
