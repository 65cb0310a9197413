/*
 * Carries the French texts for three card tasks: copying a wallet to a backup card, making a
 * backup card the primary one, and resetting a card. The roles stay fixed throughout: the primary
 * card gives the copy, and the backup card receives it. Titles, steps and results are separate
 * entries, so their order on screen is not decided by their order here.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * Wording that carries a consequence has to survive any rephrasing. After a change of primary card
 * the old one still opens the wallet, which is why the closing text treats a kept, a lost and a
 * stolen card differently, and only theft calls for moving funds. The reset texts separate what
 * the card forgets from what the phone forgets, and ask for the recovery phrase or another card
 * with the same wallet first. The code is described as eight digits, in step with the code change
 * texts. Two keys share the label "Commencer" but can be reworded independently.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'Ajouter une carte de secours',
  addBackupCard_title_tapCard: 'Préparez une nouvelle carte',
  addBackupCard_des_tapCard: 'Elle reçoit une copie de votre portefeuille. Gardez-la dans un autre lieu.',
  addBackupCard_con_title_backupCard: 'Carte de secours',
  addBackupCard_con_des_backupCard: 'Touchez d’abord ici',
  addBackupCard_des_primaryCard:
    'Elle transmet à la nouvelle carte une copie de votre portefeuille, qu’aucune autre ne peut lire.',
  cardSetting_des_backupCard: 'Votre carte principale a donné la copie. Cette carte la reçoit maintenant.',
  cmm_backup_success: 'Votre carte de secours est prête',

  changePrimaryCard_title: 'Changer de carte principale',
  changePrimaryCard_des:
    'Si elle est perdue ou cassée, une carte de secours avec le même portefeuille prend sa place.',
  changePrimaryCard_step_1: 'Préparez le code de la carte.',
  changePrimaryCard_step_2:
    'Approchez une carte de secours du téléphone. Vos portefeuilles, noms et adresses restent tels quels.',
  changePrimaryCard_des_firmware:
    'La carte principale %{cardId} a un ancien firmware. Si vous l’avez encore, mettez-la d’abord à jour.',
  changePrimaryCard_btn_firmware: 'Mettre à jour',
  changePrimaryCard_des_inputPassword: 'Les huit chiffres communs à toutes les cartes de ce portefeuille.',
  tapCard_title: 'Préparez une carte de secours',
  changePrimaryCard_des_tapBackupCard: 'Elle devient votre nouvelle carte principale.',
  btn_startScan: 'Commencer',
  cmm_change_success: 'Modifié',
  changePrimaryCard_title_changed: '%{cardId} est maintenant votre carte principale',
  changePrimaryCard_des_changed:
    'L’ancienne carte ouvre toujours votre portefeuille. Si vous l’avez, gardez-la comme carte de secours ; si elle est perdue, ajoutez-en une nouvelle. Si elle a été volée, envoyez vos cryptos vers un nouveau portefeuille.',

  resetCard_title_checkCard: 'Quelle carte voulez-vous réinitialiser ?',
  btn_check: 'Commencer',
  resetCard_title_checkList: 'Avant de réinitialiser %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'Assurez-vous d’avoir la phrase de récupération de ce portefeuille, ou une autre carte qui le contient. Sinon, tout est perdu, même ce qui arrivera plus tard à ses adresses. Dans le doute, transférez d’abord tout vers un autre portefeuille.',
  resetCard_con_des_bankAccount:
    'Si vous ne comptez pas restaurer ce portefeuille, changez l’adresse où vont vos dépôts bancaires avant le prochain.',
  resetCard_con_des_seedWillClear: 'La carte oublie son portefeuille et tous les téléphones.',
  resetCard_con_des_appWillClear:
    'Ce téléphone oublie lui aussi le portefeuille, avec son historique et ses noms.',
  resetCardAlert_des_resetCardDes: 'Tout ce que contient la carte est effacé définitivement.',
};
