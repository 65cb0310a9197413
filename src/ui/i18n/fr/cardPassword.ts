/*
 * Provides the French texts for giving a new code to the cards of one wallet. The flow they
 * describe has two passes: the cards are first checked and gathered, then brought to the phone
 * again to receive the code, starting with the primary card. Since cards change one at a time, a
 * set can be left half done, with both codes in use. The error texts say which card was presented
 * and what to do next.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * The old code stops working card by card, so the texts on leaving and on forgotten cards tell the
 * user to keep both codes; dropping that advice could lock someone out of an unchanged card.
 * changeRoPwd_leave_des_wiped takes %{cardIds}, while the errors take the singular %{cardId}, and
 * the two names are not interchangeable. Of the firmware errors, the one for a card that does not
 * know the phone gives a strict order: reset, update, then add again as a backup card.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'Changer le code de la carte',
  changeRoPwd_des:
    'Il permet à un autre téléphone d’utiliser vos cartes. Toutes les cartes d’un portefeuille ont le même.',
  changeRoPwd_step_1:
    'Rassemblez toutes les cartes de ce portefeuille : la carte principale et les cartes de secours.',
  changeRoPwd_step_2: 'Choisissez huit nouveaux chiffres, et notez-les.',
  changeRoPwd_step_3: 'Approchez encore une fois chaque carte du téléphone. Elle a alors le nouveau code.',
  changeRoPwd_title_checkCards: 'Vérifiez vos cartes',
  changeRoPwd_des_checkCards:
    'Ajoutez toutes les cartes de ce portefeuille. Une carte oubliée garde l’ancien code : conservez-le aussi.',
  changeRoPwd_row_check: 'Touchez d’abord ici',
  changeRoPwd_title_reset: 'Donnez-leur le nouveau code',
  changeRoPwd_des_reset:
    'Commencez par la carte principale. Dès qu’une carte est prête, l’ancien code n’y vaut plus.',
  changeRoPwd_leave_title: 'Il reste des cartes à modifier',
  changeRoPwd_leave_des:
    'Certaines ont le nouveau code, d’autres encore l’ancien. Gardez les deux jusqu’à ce que tout soit terminé.',
  changeRoPwd_leave_des_wiped:
    'Il n’y a plus rien sur %{cardIds}, pas même la copie de secours. Terminez ici, ou ajoutez plus tard une carte de secours.',
  changeRoPwd_leave_btn_stay: 'Rester',
  changeRoPwd_error_noWallet: 'Cette carte ne contient aucun portefeuille.',
  changeRoPwd_error_notPaired: 'Cette carte ne connaît pas ce téléphone. Associez-la d’abord.',
  changeRoPwd_error_notMainCard:
    'Ce n’est pas votre carte principale. Approchez la carte %{cardId} du téléphone.',
  changeRoPwd_error_mainCardOnBackupRow: 'C’est votre carte principale. Prenez une carte de secours.',
  changeRoPwd_error_duplicateBackupCard: 'Vous avez déjà vérifié cette carte. Prenez l’autre.',
  changeRoPwd_error_notRowCard: 'C’est une autre carte. Approchez la carte %{cardId} du téléphone.',
  changeRoPwd_error_privateKeyMismatch:
    'Cette carte ne contient pas le même portefeuille que votre carte principale %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired:
    'Cette carte doit être mise à jour avant de recevoir un nouveau code.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'Cette carte doit être mise à jour, et elle ne connaît pas ce téléphone. Réinitialisez-la, mettez-la à jour, puis ajoutez-la à nouveau comme carte de secours.',
  changeRoPwd_error_registerBackupPending:
    'Une mise à jour précédente de cette carte n’a pas été terminée. Mettez-la à jour à nouveau, puis changez son code.',
};
