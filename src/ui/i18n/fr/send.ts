/*
 * Provides the French texts for sending crypto: the recipient and amount form, warnings about
 * risky addresses, reasons a payment cannot go ahead, fee selection, speeding up a waiting
 * payment, and the contact list. Most errors come as a short title and a longer description under
 * a shared key stem, and the description often leans on its title for meaning. Many texts are
 * templates whose %{...} markers take amounts, symbols, networks or names. The type taken from the
 * English table guarantees that each key is present, but it does not compare markers, so a
 * misspelt one compiles and goes unnoticed until the text is shown.
 */
import type { send as english } from '../en/send';

/**
 * %{symbol} is what is being sent and %{feeSymbol} is what pays the fee, and they can differ: with
 * USDC, 0,002 and ETH, sendError_fee_des reads “Envoyer des USDC coûte environ 0,002 ETH”.
 * Swapping them would tell the user to top up the wrong asset. Symbols follow words such as “des”,
 * “Solde” or “jeton”, because “de” would need eliding before a vowel, as in ETH.
 * sendError_pendingWithBalance_des has no title of its own, and its “il” refers to the payment
 * named in sendError_pending_title. Texts quoting « Max » must match the MAX label. 'Tag
 * (Optional)' and 'Memo (Optional)' need quotes because they contain spaces and brackets.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: 'Envoyer %{symbol}',
  MAX: 'Max',
  crypto: 'Montant',
  address: 'À',
  cmm_pasteText: 'Coller',
  send_btn_scan: 'Scanner',
  send_btn_contacts: 'Contacts',
  send_btn_addContact: 'Créer un contact',
  cmm_enterReceiveAddress: 'Adresse du destinataire',
  send_error_invalidAddress: 'Ce n’est pas une adresse %{network}.',
  send_error_otherNetwork: 'Cette adresse est sur un autre réseau. Il vous faut une adresse %{network}.',
  send_des_notYet: 'Envoi pas encore possible ici',
  sendError_offline_title: 'Vous êtes hors ligne',
  sendError_offline_des: 'Rien n’a été envoyé. Réessayez dès le retour de la connexion.',
  send_des_nobody: 'Cette adresse n’appartient à personne. Ce que vous y envoyez est perdu.',
  send_des_contract:
    'Cette adresse est un contrat intelligent. N’envoyez que si son propriétaire vous l’a demandé : certains contrats ne peuvent pas rendre les cryptos.',
  send_des_payer: 'C’est l’adresse qui paie : rien ne bougerait. Vous pourriez quand même perdre les frais.',
  send_des_twin:
    'Cette adresse ne fait que ressembler à une adresse que vous connaissez : %{who}. Les escrocs créent de telles copies. Comparez l’adresse entière à celle qu’on vous a donnée.',
  send_des_issuer:
    'Cette adresse émet %{symbol}. N’envoyez que si son propriétaire vous l’a demandé : les jetons renvoyés à leur émetteur sont détruits.',
  send_des_bitcoins:
    'Cela pourrait aussi être une adresse Bitcoin. N’envoyez que si son propriétaire vous a dit qu’elle accepte %{symbol}.',
  send_des_noTrustLine:
    '%{symbol} ne peut pas encore arriver ici : le destinataire doit d’abord ajouter une ligne de confiance pour ce jeton.',
  send_des_zeroAdded:
    'Il manquait un chiffre : un 0 a été ajouté au début, car d’anciens portefeuilles l’omettent. Comparez l’adresse entière à celle qu’on vous a donnée.',
  cmm_insufficientBalance: 'Solde insuffisant',
  send_des_amountTooHigh: '%{name} contient %{balance} %{symbol}.',
  send_des_maxInParts:
    'C’est le maximum pour un seul paiement. Vous pourrez envoyer le reste avec le suivant.',
  send_des_restFirst:
    'Il faudra des %{symbol} pour les frais des jetons et du staking de cette adresse. Laissez-en un peu ici tant que tout n’est pas parti.',
  cmm_cannotFilterBalanceWithoutInscription:
    'Les bitcoins qui portent des inscriptions ne peuvent pas être distingués pour le moment.',
  send_btc_excludeInscription: 'Garder les inscriptions',
  send_btc_inscriptionWarning:
    'Ce paiement pourrait utiliser des bitcoins qui portent des inscriptions. Elles peuvent valoir bien plus que ces bitcoins eux-mêmes.',
  Done: 'Terminé',
  Add: 'Ajouter',
  'Tag (Optional)': 'Tag (facultatif)',
  'Memo (Optional)': 'Mémo (facultatif)',
  cmm_enterTag: 'Tag du destinataire',
  cmm_enterMemo: 'Mémo du destinataire',
  ct_X_con_des_InvalidAddr: 'Cela ne peut pas être juste. Vérifiez auprès du destinataire.',
  sendPage_des_memoTips:
    'Les plateformes d’échange en ont besoin pour savoir qu’un dépôt est à vous. Sans cela, vos cryptos peuvent être perdues.',
  send_closed_title: 'Envoi impossible pour le moment',
  send_closed_des: 'La crypto ou son adresse est masquée, ou ne fait plus partie de ce portefeuille.',

  sendError_amountTooSmall_title: 'Le montant est trop petit',
  sendError_amountTooSmall_des: 'Le réseau n’accepte pas un si petit montant. Envoyez plus.',
  sendError_token_title: 'Solde %{symbol} insuffisant',
  sendError_token_des: 'Cette adresse contient moins que ce que vous voulez envoyer. Saisissez moins.',
  sendError_amountAndFee_title: 'Pas assez pour le montant et les frais',
  sendError_amountAndFee_des:
    'Les frais de réseau, environ %{fee} %{feeSymbol}, s’ajoutent au montant. Saisissez moins, ou touchez « Max ».',
  sendError_fee_title: 'Solde %{feeSymbol} insuffisant pour les frais',
  sendError_fee_des:
    'Envoyer des %{symbol} coûte environ %{fee} %{feeSymbol}, que cette adresse ne contient pas. Ajoutez-y d’abord des %{feeSymbol}.',
  sendError_keep_title: 'Des %{feeSymbol} doivent rester',
  sendError_keep_des:
    'Le réseau garde %{remaining} %{feeSymbol} à cette adresse aussi longtemps qu’elle est utilisée. Saisissez moins, ou touchez « Max ».',
  sendError_burn_title: 'Le reste serait perdu',
  sendError_burn_des:
    'Une adresse qui contient moins de %{remaining} %{feeSymbol} est fermée, et ce qui y reste disparaît avec elle. Saisissez moins.',
  sendError_receiver_title: 'Le destinataire doit recevoir plus',
  sendError_receiver_des:
    'Une nouvelle adresse doit recevoir au moins %{remaining} %{feeSymbol}. Envoyez plus.',
  sendError_pending_title: 'Un paiement précédent est en route',
  sendError_pending_des:
    'Une partie de vos cryptos ne peut être dépensée qu’une fois ce paiement arrivé. Réessayez plus tard.',
  sendError_pendingWithBalance_des:
    'Tant qu’il n’est pas arrivé, vous pouvez dépenser %{available} %{symbol}.',
  sendError_withToken_title: 'Solde %{feeSymbol} insuffisant',
  sendError_withToken_des:
    'Les jetons partent toujours avec des %{feeSymbol}. Avec les frais, et ce qui reste auprès de vos autres jetons, ce paiement exige %{reserve} %{feeSymbol}.',
  sendError_besideTokens_title: 'Des %{feeSymbol} doivent rester',
  sendError_besideTokens_des:
    'Les jetons de cette adresse doivent garder des %{feeSymbol} auprès d’eux. Vous pouvez envoyer jusqu’à %{reserve} %{feeSymbol}.',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'Votre carte affichera le compte dans lequel le destinataire garde ce jeton : %{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'Votre carte affichera cette adresse sous la forme : %{address}',
  sd_xtz_reminder_reveal:
    'Avant son premier paiement, une adresse Tezos doit publier sa clé publique. Cela se fait d’abord, et n’envoie encore rien.',
  sendError_noWallet_title: 'Ce n’est pas l’adresse d’un portefeuille',
  sendError_noWallet_des:
    'Elle ne peut pas détenir %{symbol}. Demandez au destinataire l’adresse de son portefeuille Solana.',
  sendError_noTrust_title: 'Le destinataire ne peut pas encore détenir %{symbol}',
  sendError_noTrust_des: 'Il doit d’abord ajouter une ligne de confiance pour ce jeton. Rien n’a été envoyé.',
  sendError_memo_title: 'Ce mémo ne peut pas être envoyé',
  sendError_memo_des:
    'Il est trop long, ou contient des caractères que votre carte ne peut pas afficher. Raccourcissez-le, et n’utilisez que les lettres A à Z et des chiffres.',
  sendError_card_title: 'Votre carte ne peut pas signer ce paiement',
  sendError_cardAddress_des:
    'Votre carte ne peut pas payer à une adresse de ce type. Demandez-en une autre au destinataire, ou payez depuis un autre portefeuille.',
  sendError_needsMemo_title: 'Ce destinataire exige un mémo',
  sendError_needsMemo_des:
    'Beaucoup de personnes partagent cette adresse, et seul le mémo indique à qui est l’argent. Demandez-le au destinataire, et saisissez-le sous le montant.',
  sendError_needsTag_title: 'Ce destinataire exige un tag',
  sendError_needsTag_des:
    'Beaucoup de personnes partagent cette adresse, et seul le tag indique à qui est l’argent. Demandez-le au destinataire, et saisissez-le sous le montant.',
  sendError_blacklisted_title: 'Cette adresse est bloquée',
  sendError_blacklisted_des:
    'L’émetteur du jeton %{symbol} bloque son transfert depuis cette adresse. Rien n’a été envoyé. Seul l’émetteur peut lever ce blocage.',
  sendError_refused_title: 'Cette adresse n’accepte pas %{symbol}',
  sendError_refused_des: 'Le réseau refuserait ce paiement. Rien n’a été envoyé. Vérifiez le destinataire.',
  sendError_cost_title: 'Les frais de réseau sont inconnus',
  sendError_cost_des:
    'Le réseau n’a pas indiqué ce que cela coûte. Rien n’a été envoyé. Vérifiez votre connexion et le destinataire, puis réessayez.',

  evmFee_title: 'Frais de réseau',
  evmFee_label_fee: 'Frais',
  evmFee_label_total: 'Au plus',
  evmFee_label_gasLimit: 'Limite de gaz',
  evmFee_error_gas:
    'Il faudra sans doute plus de gaz. Si le gaz s’épuise, la transaction échoue, et vous payez quand même les frais.',
  evmFee_label_gasPrice: 'Prix du gaz',
  evmFee_label_maxFee: 'Frais max.',
  evmFee_label_priorityFee: 'Frais de priorité max.',
  cmm_transaction_calculate: 'Accélérer ce paiement ?',
  bumpFee_des_replaces:
    'Ceci remplace le paiement en attente. Un seul des deux aboutira. « Annuler » laisse le paiement en attente tel quel.',
  bumpFee_des_less: 'Les frais prennent une partie de ce que reçoit le destinataire.',
  bumpFee_des_tooLow: 'Le réseau accepte un remplacement à partir de %{amount} BTC de frais.',
  bumpFee_des_tooHigh: 'Les frais dépassent le montant. Choisissez-en de plus bas.',
  bumpFee_title_notPossible: 'Ce paiement ne peut pas être accéléré',
  bumpFee_des_arrived: 'Le réseau l’a déjà confirmé.',
  bumpFee_des_unproven: 'Ce téléphone ne peut pas en vérifier le destinataire ni le montant.',
  bumpFee_des_changeSpent:
    'Un paiement plus récent utilise la monnaie rendue par celui-ci, et ne serait plus valable si vous accélériez celui-ci. Accélérez le plus récent.',
  dialog_setting_firmware_update_str: 'Mettez d’abord votre carte à jour',
  spk_X_con_des_upadteInrto: 'Le firmware de cette carte ne peut pas encore signer un remplacement.',
  btcFee_label_rate: 'Taux de frais',
  fee_error_tooLow: 'Le réseau n’accepte pas des frais aussi bas.',
  btcFee_des_whole: 'Seuls les nombres entiers comptent ici : cela fait %{rate}.',
  btcFee_des_dust: 'Les frais comprennent %{amount} %{symbol}, trop peu pour vous être rendus.',
  solFee_label_price: 'Prix par unité',
  solFee_des_price: 'Un prix plus élevé fait passer le paiement avant d’autres quand le réseau est chargé.',
  evmFee_btn_apply: 'Utiliser ces frais',
  cmm_feeBasic: 'Simple',
  cmm_feeAdvanced: 'Avancé',
  cmm_slow: 'Lent',
  cmm_average: 'Moyen',
  cmm_fast: 'Rapide',
  ma_3_des_expectedTimeSlow: 'Prend quelques minutes ou plus',
  ma_3_des_expectedTimeAverage: 'Prend environ 30 secondes',
  ma_3_des_expectedTimeFast: 'Prend environ 15 secondes',
  validate_zero_fee_str: 'Les frais ne peuvent pas être nuls.',
  ma_X_des_lowerFeeAlert:
    'Les frais sont inférieurs à ce que demande le réseau. La transaction peut attendre longtemps.',
  approveAmount_label: 'Peut dépenser jusqu’à',
  tx_con_des_whatIsApprove:
    'Le contrat peut prélever ce montant sur votre adresse sans vous redemander votre accord. N’autorisez pas plus que ce qu’il vous faut maintenant.',

  settings_title_addressBook: 'Contacts',
  addressBook_management_title: 'Contacts',
  addressBook_choose_title: 'Choisir un contact',
  addressBook_title_hasNothing: 'Pas encore de contact',
  addressBook_title_noneHere: 'Pas encore de contact sur %{network}',
  addressBook_des_hasNothing:
    'Enregistrez les adresses auxquelles vous envoyez, et retrouvez-les par leur nom.',
  addressBook_des_notFound: 'Aucun contact ne correspond.',
  addressBook_search: 'Nom ou adresse',
  addressBook_title_new: 'Nouveau contact',
  addressBook_title_edit: 'Modifier le contact',
  addressBook_label_name: 'Nom',
  addressBook_label_network: 'Réseau',
  addressBook_btn_save: 'Enregistrer',
  addressBook_btn_add: 'Ajouter un contact',
  addressBook_btn_delete: 'Supprimer',
  addressBook_des_known: 'Vous avez enregistré cette adresse sous le nom %{label}.',
  addressBook_delete_title: 'Supprimer %{label} ?',
  addressBook_delete_des: 'Seul le contact disparaît. Vos cryptos et votre historique restent.',
  whatIsEVM: 'Un contact EVM vaut pour tous les réseaux EVM, sauf si c’est une plateforme d’échange.',
  btn_seeMore: 'En savoir plus',
  addressBook_evm_title: 'Qu’est-ce que l’EVM ?',
  addressBook_evm_des:
    'Ethereum et les réseaux construits comme lui partagent leurs adresses. Vous pouvez payer une personne sur n’importe lequel d’entre eux. Une plateforme d’échange n’accepte que les réseaux qu’elle indique : tout envoi par un autre réseau peut être perdu.',
  send_des_otherNetwork:
    'Ce contact est enregistré pour %{saved}. Sur %{network}, il peut avoir une autre adresse. Demandez-lui d’abord.',
};
