/*
 * French texts for paying a merchant from the wallet: choosing what to pay with, giving personal
 * details when the law requires them, confirming, and learning the outcome. Many messages deal
 * with a payment that was interrupted or whose result is unknown. They tell the user whether money
 * may have left the wallet, and whether to continue, wait or ask the merchant.
 */
import type { pay as english } from '../en/pay';

/**
 * Choose these keys by what has already happened. wc_pay_des_sentBefore is for a payment the
 * wallet has sent, wc_pay_des_signedBefore for one that was signed; both promise that continuing
 * won't pay twice. wc_pay_error_other states that nothing was paid from this phone, so it must not
 * be used once something has been sent; wc_pay_error_sentBefore covers that case. Both end with
 * %{reason} after a colon, so the reason needs its own closing punctuation. Three texts quote the
 * button "Suivant", whose label is not in this table and has to match.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'Payer',
  wc_pay_label_selectPaymentAddress: 'Aucun moyen de payer',
  wc_pay_des_noPaymentOptions: 'Ce commerçant n’accepte aucune des cryptos de votre portefeuille.',
  wc_pay_btn_supportedNetworks: 'Ce qui est accepté',
  wc_pay_des_youWillPay: 'Vous payez %{amount} %{symbol}, plus les frais de réseau',
  wc_pay_error_information: 'La page n’a pas accepté vos informations. Regardez ce qu’elle indique.',
  wc_pay_error_mismatch:
    'Le service de paiement demande autre chose que ce que vous avez choisi : il a été arrêté. Rien n’a été payé depuis ce téléphone.',
  wc_pay_des_sentBefore:
    'Votre portefeuille a déjà envoyé %{amount} %{symbol}. Touchez « Suivant » pour vérifier auprès du commerçant. Vous ne paierez pas deux fois.',
  wc_pay_des_signedBefore:
    'Vous avez déjà signé un paiement de %{amount} %{symbol}. Touchez « Suivant » pour vérifier auprès du commerçant. Vous ne paierez pas deux fois.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Choisissez avec quoi payer',
  wc_pay_infoRequiredModal_title: 'Le commerçant doit savoir qui vous êtes',
  wc_pay_infoRequiredModal_desc:
    'Pour cette façon de payer, la loi exige de savoir qui paie. Le service de paiement vous le demande sur sa propre page, et ce portefeuille n’en apprend rien.',
  wc_pay_btn_more: 'En savoir plus',
  wc_pay_title_information: 'Vos informations',
  wc_pay_title_paid: 'Payé',
  wc_pay_des_paid: 'Payé à %{name}.',

  wc_pay_error_activateOneEvmWallet:
    'Pour payer ainsi, il vous faut une adresse Ethereum. Ajouter Ethereum à votre portefeuille maintenant ?',
  wc_pay_error_quoteExpired: 'Ce prix a expiré. En demander un nouveau ?',
  wc_pay_btn_refreshQuote: 'Nouveau prix',
  wc_pay_error_paymentNotSettled:
    'Votre paiement est en route, et pas encore confirmé. Ne payez pas une nouvelle fois : demandez au commerçant dans quelques minutes.',
  wc_pay_error_paymentTerminated:
    'Le service de paiement a mis fin à ce paiement. Si des cryptos ont quitté votre portefeuille, montrez votre historique au commerçant.',
  wc_pay_error_unknownLink:
    'Ce lien de paiement est incorrect ou a expiré. Demandez-en un nouveau au commerçant.',
  wc_pay_error_notAllowed:
    'Ce portefeuille ne peut pas payer ainsi. Demandez un autre moyen de paiement au commerçant.',
  wc_pay_error_unconfirmed:
    'Le commerçant n’a pas encore été informé de votre paiement. Touchez à nouveau « Suivant » pour le prévenir. Vous ne paierez pas deux fois.',
  wc_pay_error_sentBefore:
    'Votre portefeuille a déjà effectué un envoi pour ce paiement. Avant de payer de nouveau, demandez au commerçant s’il l’a reçu. Ce qui a échoué cette fois : %{reason}',
  wc_pay_error_other:
    'Cela n’a pas fonctionné, et rien n’a été payé depuis ce téléphone. La raison : %{reason}',
};
