/*
 * Supplies the French wording for setting up a wallet on cards: choosing a card, updating
 * firmware, setting the card code, deciding who creates the keys, preparing each card and
 * recovering a wallet. It is plain data with no logic. The English table is imported as a type
 * alone, so it fixes which keys must exist here and leaves no import behind at run time. A key
 * added to the English table stops this file from compiling until its French text is written. The
 * types see each text as just a string, so limits and counts repeated across several texts have to
 * be kept in step by hand.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Several texts depend on the same numbers. chooseCard_con_des_1_nolt allows three cards per
 * wallet, which matches one enableCard_primary plus enableCard_backup1 and enableCard_backup2, and
 * cardSetting_des_backupCard_second calls the second backup the last one; a fourth card would make
 * all of these wrong. The eight digits appear in both setSeed_des and enterSeed_des. Keep
 * %{cardId}, the <a> tags and the ~~ marks exactly as written, because a damaged one still
 * compiles. Apostrophes are the curly ’, since a straight one would end the single-quoted literal.
 * chooseCard_btn_goToWebsite_url is an address, not prose to translate.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: 'Quelle carte avez-vous ?',
  chooseCard_des_phoneTaken:
    'Sans carte, un téléphone ne peut contenir qu’un seul portefeuille. Pour en avoir un autre, utilisez un second téléphone.',
  chooseCard_con_des_1_nolt: 'Vous l’approchez du téléphone. Jusqu’à trois cartes partagent un portefeuille.',
  chooseCard_con_des_2_uvo: 'Elle a un écran et un bouton, et communique par Bluetooth.',
  chooseCard_con_des_3_m: 'La première de nos cartes, avec Bluetooth.',
  chooseCard_con_noCards: 'Cette version de l’app ne peut pas utiliser de cartes.',
  chooseCard_des: 'Vous hésitez ?',
  chooseCard_btn_goToWebsite: '<a>Comparer les cartes</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'Ce téléphone n’a pas le NFC, dont cette carte a besoin.',

  setupRo_title: 'Configurez vos cartes',
  setupRo_des: 'Un nouveau portefeuille, ou un portefeuille que vous avez déjà.',
  nfcTutorial_android_des_closeToThePhone: 'Vous approcherez chaque carte du dos du téléphone',
  nfcTutorial_des_sensingPosition:
    'Posez la carte sur la moitié supérieure du dos, et laissez-la en place jusqu’à ce que le téléphone indique que c’est terminé.',
  nfcTutorial_button_activityCard: 'Ajouter la première carte',

  enableCard_title: 'Ajoutez vos cartes',
  enableCard_des:
    'Une seule suffit. Avec des cartes de secours, vos cryptos survivent à la perte d’une carte.',
  enableCard_primary: 'Carte principale',
  enableCard_primary_des: 'Pour tous les jours',
  enableCard_backup1: 'Première carte de secours',
  enableCard_backup2: 'Deuxième carte de secours',
  enableCard_backup_des: 'À garder dans un autre lieu',
  enableCard_hint_noBackup: 'Des cartes de secours peuvent aussi être ajoutées plus tard.',
  enableCard_hint_noPrimary:
    'Vous n’avez qu’une carte ? Revenez en arrière, et ajoutez-la comme carte principale.',

  setupRoFwUpdate_title: 'Mettez d’abord ces cartes à jour',
  setupRoFwUpdate_des:
    'Un nouveau portefeuille exige leur firmware le plus récent. Comptez quelques minutes par carte.',
  setupRoFwUpdate_btn_update: 'Mettre à jour',
  setupRoFwUpdate_alert_title_noNetwork: 'Vous êtes hors ligne',
  setupRoFwUpdate_alert_des_noNetwork:
    'La mise à jour vient d’Internet. Connectez ce téléphone, et réessayez.',

  setSeed_title: 'Choisissez le code de la carte',
  setSeed_des: 'Huit chiffres, les mêmes pour toutes les cartes du portefeuille.',
  setSeed_con_title_createPasswordHint: 'À quoi il sert',
  setSeed_con_des_createPasswordHint:
    'Il permet à ~~un autre téléphone~~ d’utiliser vos cartes. Évitez les dates et les suites de chiffres : après cinq essais incorrects, une carte n’accepte plus de nouveau téléphone.',
  setSeed_con_des_backupCardHint:
    'Notez-le, et gardez-le à l’écart des cartes. Sans ce code, un nouveau téléphone ne peut pas les utiliser.',
  confirmSeed_title: 'Saisissez-le encore une fois',
  confirmSeed_des: 'Si possible, en le lisant sur votre note : vous saurez ainsi qu’elle est juste.',
  confirmSeed_checkbox_writtenDown: 'J’ai noté le code de la carte.',
  confirmSeed_checkbox_agreement: 'Je sais que personne ne peut le retrouver pour moi.',
  enterSeed_title: 'Saisissez le code de la carte',
  enterSeed_des: 'Les huit chiffres choisis lors de la configuration des cartes.',
  enterSeed_label_enterSeed: 'Code de la carte',

  produceSeed_title_ro: 'Qui crée vos clés ?',
  produceSeed_des_ro: 'Elles seules permettent de déplacer vos cryptos.',
  produceSeed_con_title_1_cardProduce_ro: 'La carte',
  produceSeed_con_des_1_noPhrase: 'Sans phrase',
  produceSeed_con_des_1: 'Vos clés restent sur vos cartes.',
  produceSeed_con_keep_1:
    'Pour retrouver vos cryptos, il faut une carte et le code de la carte. Gardez une carte ailleurs.',
  produceSeed_con_title_2_appProduce_ro: 'Ce téléphone',
  produceSeed_con_des_2_writePhrase: 'Avec une phrase',
  produceSeed_con_des_2: 'Il affiche douze mots à noter, et les transmet aux cartes.',
  produceSeed_con_keep_2: 'Quiconque trouve ces mots a vos cryptos.',
  produceSeed_hint_chooseBest: 'Ce choix ne pourra pas être modifié.',

  btn_startSetting: 'Commencer',
  cardSetting_title: 'Vos cartes',
  cardSetting_title_primaryCard: 'Préparez votre carte principale',
  cardSetting_des_primaryCard: 'Elle reçoit maintenant son portefeuille. Cela prend quelques secondes.',
  cardSetting_title_backupCard: 'Préparez votre carte de secours',
  cardSetting_des_backupCard_first: 'La carte principale est prête. Celle-ci reçoit le même portefeuille.',
  cardSetting_des_backupCard_second: 'Une carte de secours est prête. Voici la dernière.',
  cardSetting_title_withoutBackup: 'Continuer sans cette carte ?',
  cardSetting_des_withoutBackup:
    'Approchez encore une fois la carte %{cardId} du téléphone, et son portefeuille s’ouvre. Des cartes de secours peuvent être ajoutées dans ses réglages.',
  cardSetting_btn_withoutBackup: 'Continuer',
  cardSetting_title_recoverCard: 'Préparez l’une de vos cartes',
  cardSetting_des_recoverCard:
    'La carte principale ou une carte de secours : chacune ouvre votre portefeuille.',
  cardSetting_error_notStored:
    'Votre carte est prête, mais ce téléphone n’a pas pu enregistrer le portefeuille. Libérez de l’espace, puis réessayez.',
  cardSetting_error_phoneFull:
    'Ce téléphone n’a pas pu enregistrer ce qu’il lui faut pour votre carte. Libérez de l’espace, puis réessayez.',

  recoveryMethod_title: 'De quoi disposez-vous ?',
  recoveryMethod_con_title_password: 'Une carte qui contient le portefeuille',
  recoveryMethod_con_des_password: 'Et le code de la carte. Aucune phrase n’est nécessaire.',
  recoveryMethod_con_title_mnemonic: 'La phrase de récupération',
  recoveryMethod_con_des_mnemonic: 'Et des cartes neuves, ou réinitialisées.',
};
