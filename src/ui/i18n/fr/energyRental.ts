/*
 * Covers in French the payment of network fees on Tron, above all the choice between renting
 * energy and burning TRX. The texts follow a fixed order that the user is told about: the energy
 * payment is signed first, the transfer second, and the transfer leaves once the energy has
 * arrived. Around that path sit the exceptions, such as an expired offer, energy that is late,
 * lost or insufficient, and a price that rose before payment.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * Pick a state text by what has really happened, because many say whether money moved:
 * `rentEnergy_error_price` states that nothing was paid, `rentEnergy_error_noAnswer` promises no
 * second payment, and the late and never texts say the transfer was not sent. Where TRX is written
 * into the sentence, `%{amount}` is the bare number: 14 gives "jusqu’à 14 TRX". The order error
 * quotes the switch label held in `payFee_subtitle_energyLease`, so both must change together. The
 * help text wraps its link words in an `<a>` pair that a translation must keep, and
 * `rentEnergy_learnMore_url` is a link target, not a sentence.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'Frais de réseau',
  payFee_label_payWith: 'Payés en',
  payFee_subtitle_energyLease: 'Louer l’énergie',
  payFee_des_savingAmount: 'Économise %{amount} %{symbol}',
  payFee_des_alreadySavings: 'Les frais comprennent déjà l’énergie.',
  payFee_des_energySufficientTryRental: 'Votre adresse a déjà l’énergie nécessaire.',
  payFee_subTitle_estimatedFee: 'Frais',
  payFee_des_without: 'Sans location : %{fee}',
  rentEnergy_des_twoSignatures: 'Vous signez deux fois : d’abord pour l’énergie, puis pour le transfert.',
  rentEnergy_con_des_txHint: 'Ceci paie l’énergie. Votre transfert vient ensuite, et se confirme à part.',
  rentEnergy_des_firstLimit:
    'Si l’énergie n’arrive pas à temps, ce paiement brûle jusqu’à %{amount} TRX à la place.',
  rentEnergy_des_renewed:
    'La première offre a expiré avant d’être payée. En voici une nouvelle. Votre transfert reste signé.',
  rentEnergy_des_gone:
    'L’énergie que vous aviez payée ne peut pas être utilisée : elle n’est jamais arrivée, un autre transfert l’a consommée, ou elle a expiré. Ce paiement couvre une nouvelle location. Votre transfert vient ensuite.',
  rentEnergy_des_notEnough:
    'L’énergie que vous avez payée est encore en route, mais elle ne suffit pas pour ce transfert. Ceci en paie davantage. Votre transfert vient ensuite.',
  rentEnergy_des_waiting: 'En attente de l’énergie. Votre transfert part juste après : gardez l’app ouverte.',
  rentEnergy_des_late: 'L’énergie n’est pas encore arrivée, et votre transfert n’a pas été envoyé.',
  rentEnergy_des_never:
    'Le service n’a pas trouvé d’énergie pour vous, et votre transfert n’a pas été envoyé.',
  rentEnergy_des_sendWithout: 'Sans énergie, jusqu’à %{amount} TRX sont brûlés à la place.',
  rentEnergy_btn_wait: 'Attendre encore',
  rentEnergy_btn_sendWithout: 'Envoyer sans énergie',
  rentEnergy_con_des_maintenance:
    'L’énergie ne peut pas être louée pour le moment. Les frais sont brûlés en TRX, comme d’habitude.',
  rentEnergy_payFeeModal_title: 'Payer les frais en',
  rentEnergy_payFeeModal_balance: 'Vous avez %{amount}',
  rentEnergy_payFeeModal_add: 'À ajouter au portefeuille',
  rentEnergy_helpModal_title: 'Qu’est-ce que l’énergie ?',
  rentEnergy_helpModal_content:
    'Sur Tron, les jetons sont transférés par des contrats, qui consomment de l’énergie. Une adresse sans énergie brûle des TRX pour l’obtenir. Louer l’énergie d’un transfert coûte le plus souvent moins cher. <a>En savoir plus</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'Cette adresse ne contient pas les %{fee} %{symbol} de frais. Payez-les dans une autre crypto, ou alimentez l’adresse.',
  rentEnergy_error_onTop:
    'Les frais de %{fee} %{symbol} s’ajoutent au montant. Envoyez moins, ou payez-les dans une autre crypto.',
  send_address_blacklisted: 'L’émetteur du jeton %{tokenName} bloque son transfert depuis cette adresse.',
  rentEnergy_error_noAnswer:
    'Aucune réponse n’est arrivée. Touchez « Suivant » pour réessayer. Vous ne paierez pas deux fois.',
  rentEnergy_error_price:
    'L’énergie coûte plus cher à présent. Rien n’a été payé. Le nouveau prix est sur la page : pour l’accepter, touchez de nouveau « Suivant ».',
  rentEnergy_error_order:
    'L’énergie ne peut pas être louée pour le moment, et votre transfert n’a pas été envoyé. Réessayez, ou payez les frais en TRX en désactivant « Louer l’énergie ».',
};
