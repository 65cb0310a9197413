/*
 * Gives the French texts for setting up a card, from finding it over Bluetooth to a working
 * wallet. They cover pairing with a code, a card that already holds a wallet, and the choice
 * between a phrase made by the card and one made by the phone. A phrase made by the card appears
 * as numbers, and the user proves the copy by entering their sum. Restoring works on the phone, in
 * words or numbers, or on the card, in numbers only. Interrupted steps have their own texts, since
 * the user may have to start again.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Go by the values, as some keys mislead: %{remainingTime} counts tries, ok reads "Commencer" and
 * invalid says the card is out of range. In %{count|# mot|# mots} the singular comes first and #
 * is the number, so 12 gives "12 mots" and 3 in secureRecovery_digits gives "3 chiffres sur 5".
 * 'Reset successful' needs quotes because of its space. The grid texts must keep saying that the
 * digits show only on the card and move each time; the user matches positions, so the phone never
 * learns the digits. Markup differs too: <span> marks emphasis, while secureRecovery_help uses a
 * bracketed link.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'Trouvez votre carte',
  cardSearch_des: 'Allumez-la et gardez-la près de ce téléphone.',
  cardSearch_des_choose: 'Choisissez le numéro imprimé sur votre carte.',
  cardSearch_des_late:
    'Aucune carte pour l’instant. Est-elle chargée et allumée ? Un autre téléphone l’utilise-t-il ?',
  cardSearch_error_forbidden: 'Autorisez le Bluetooth pour que ce téléphone puisse joindre votre carte.',
  cardSearch_error_locationOff:
    'Activez la localisation : cette version d’Android en a besoin pour chercher des cartes.',
  cardSearch_btn_again: 'Relancer la recherche',
  cardSearch_btn_reset: 'Réinitialiser %{cardId}',
  blePairingHint_des_enterCardNumber:
    'Votre téléphone peut demander à s’associer à la carte. Acceptez, et saisissez le numéro que la carte affiche.',
  blePairingHint_btn_startPairing: 'Associer',

  uncheckedSeed_title: 'Avez-vous noté les nombres affichés par la carte ?',
  uncheckedSeed_des:
    'Cette carte a créé une phrase de récupération, mais la copie n’a jamais été vérifiée. Saisissez la somme de ses nombres, ou réinitialisez la carte et recommencez.',
  occupiedCard_title: 'Cette carte contient déjà un portefeuille',
  occupiedCard_des:
    'Si vous réinitialisez la carte, seule la phrase de récupération de ce portefeuille permet de le retrouver. Ouvrez-le, ou réinitialisez la carte pour en créer un nouveau.',
  occupiedCard_btn_open: 'Ouvrir le portefeuille',
  uncheckedSeed_btn_sum: 'Saisir la somme',
  uncheckedSeed_btn_reset: 'Réinitialiser la carte',
  dialog_setting_confirm_reset_title: 'Réinitialiser cette carte ?',
  dialog_setting_remove_account_content1:
    'Son portefeuille et la liste des téléphones associés sont effacés. Seule la phrase de récupération permet de retrouver le portefeuille.',
  'Reset successful': 'La carte est vide',
  snackbar_reset_cancel_successful_str: 'La carte n’a pas été réinitialisée',

  ble_dialog_duplicate_title: 'Ce portefeuille est déjà ici',
  ble_dialog_duplicate_msg: 'Il est sur ce téléphone, avec la carte %{cardNumber}.',

  tv_input_password_title: 'Associez votre carte',
  tv_input_password_des:
    'Elle est déjà associée à un autre téléphone. Sur ce téléphone-là, passez à cette carte : vous trouverez le code d’association dans les réglages, sous « Réglages de la carte ».',
  tv_input_password_lost:
    'Si vous n’avez plus cet autre téléphone, mais que vous avez la phrase de récupération de la carte, revenez en arrière, réinitialisez la carte et restaurez son portefeuille.',
  tv_input_password_label: 'Code d’association',
  tv_input_password_confirm: 'Associer',
  tv_input_password_remainingTime: 'Code incorrect. Essais restants : %{remainingTime}.',
  tv_input_password_lastTry: 'Il reste un essai. En cas de nouvelle erreur, même le bon code sera refusé.',
  tv_input_password_unfit: 'La carte n’a pas accepté ce code. Il compte 6 à 8 chiffres.',
  tv_input_password_tutorial_video: 'Voir comment faire',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'Je ne trouve pas le code',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'Cette carte est associée à autant de téléphones qu’elle peut en retenir. Retirez-en un dans ses réglages, sur un téléphone associé.',
  dialog_btn_ok: 'Compris',
  tv_lock_qd_message1_str: 'Cette carte n’accepte pas de nouveau téléphone',
  tv_lock_qd_message4_str: 'Son propriétaire l’a verrouillée, ou un code incorrect a été saisi trop souvent.',
  tv_lock_qd_message2_str:
    'Sur un téléphone qui lui est associé, ouvrez « Réglages de la carte », puis « Nouveaux téléphones », et activez l’option.',
  tv_lock_qd_message3_str:
    'Vous n’avez plus aucun de ces téléphones ? Réinitialisez la carte, et restaurez son portefeuille à partir de la phrase de récupération.',

  activateSoftwareWallet_btn_createWallet: 'Créer un portefeuille',
  bt_empty_wallet_recover_wallet_str: 'Restaurer un portefeuille',
  setupCard_title: 'Votre carte est associée',
  setupCard_des: 'Il lui faut maintenant un portefeuille.',
  produceSeed_title: 'Qui crée la phrase de récupération ?',
  produceSeed_des: 'Elle est le seul moyen de retrouver vos cryptos. Vous allez la noter.',
  produceSeed_con_title_1_cardProduce: 'La carte',
  produceSeed_con_des_1_mUvo:
    'Elle affiche des nombres sur son propre écran. Ils n’arrivent jamais sur ce téléphone.',
  cmm_moreSafe: 'Le plus sûr',
  produceSeed_con_title_2_appProduce: 'Ce téléphone',
  produceSeed_con_des_2_mUvo: 'Il affiche des mots, et les transmet à la carte.',
  basicRecovery_des: 'Où voulez-vous saisir votre phrase de récupération ?',
  basicRecovery_con_title_1_simpleRecovery: 'Sur ce téléphone',
  basicRecovery_con_des_1: 'En mots ou en nombres, tapés ou collés.',
  basicRecovery_con_title_2_advanceRecovery: 'Sur la carte',
  basicRecovery_con_des_2: 'En nombres seulement, chiffre par chiffre. Le téléphone ne les connaît jamais.',
  secure_recovery_tutorial_1:
    'Prenez la feuille où est notée votre phrase de récupération. Il vous la faut en nombres.',
  battery_title: 'Chargez d’abord votre carte',
  battery: 'La saisie prend quelques minutes, et recommence à zéro si la carte n’a plus de batterie.',
  tv_create_wallet_select_seed_length1_str: 'Quelle longueur pour la phrase de récupération ?',
  tv_create_wallet_select_seed_message_str:
    'Douze mots suffisent à votre sécurité. Une phrase plus longue prend plus de temps à noter.',
  setupCard_words: '%{count|# mot|# mots}',
  btn_generate: 'Créer la phrase',

  copyFromCard_title: 'Notez les nombres affichés par votre carte',
  copyFromCard_step_1:
    'La carte affiche %{count|# nombre|# nombres} de cinq chiffres. Notez-les dans l’ordre.',
  copyFromCard_step_2:
    'Gardez la feuille là où personne d’autre ne la trouvera. Quiconque a les nombres a vos cryptos.',
  copyFromCard_step_3:
    'Additionnez les %{count|# nombre|# nombres} sur papier, et non sur un téléphone ou un ordinateur. La carte vérifie la somme, et donc votre copie.',
  copyFromCard_btn: 'Je les ai notés',
  dialog_press_back_alert_str:
    'Vous devrez montrer que vous avez une copie avant de pouvoir utiliser ce portefeuille. Quitter sans copie ?',
  tv_number_seed_verify_message1_str: 'Saisissez la somme',
  tv_number_seed_verify_message2_str:
    'Additionnez tous les nombres que vous avez notés depuis la carte. Faites-le sur papier : la calculatrice d’un téléphone peut les garder en mémoire.',
  tv_number_seed_verify_label: 'Somme',
  tv_number_seed_verify_impossible:
    'Aucune phrase n’a cette somme. Vérifiez votre copie, et refaites l’addition.',
  tv_number_seed_verify_refused:
    'La carte trouve une autre somme. Vérifiez votre copie, et refaites l’addition.',
  btn_verify: 'Vérifier',
  cardSeed_loading: 'Votre carte crée sa phrase',
  cardSetup_loading: 'Préparation de votre portefeuille',

  activateSoftwareWallet_btn_importPhrase: 'Saisissez votre phrase de récupération',
  importPhrase_des_2:
    'Ce téléphone la transmet à la carte, puis l’oublie. Si quelqu’un d’autre l’a vue, vos cryptos peuvent toujours être volées : envoyez-les plutôt vers un nouveau portefeuille.',
  importPhrase_des_3:
    'Si votre portefeuille sur ce téléphone a la même phrase, il permet toujours de dépenser vos cryptos sans la carte. Ne le supprimez pas avant d’avoir vu toutes vos cryptos dans celui de la carte.',
  phraseToCard_title: 'Pas encore terminé',
  phraseToCard_des:
    'Gardez la feuille que vous venez d’écrire : votre carte contient peut-être déjà cette phrase. Allumez la carte, et réessayez.',

  secureRecovery_tutorial_title: 'Saisissez la phrase sur votre carte',
  secureRecovery_tutorial_step_1:
    'La carte affiche dix chiffres dans des cases, et ce téléphone les mêmes cases <span>sans les chiffres</span>.',
  secureRecovery_tutorial_step_2:
    'Trouvez le chiffre suivant sur la carte, et touchez ici <span>la case au même endroit</span>. Les chiffres changent de place à chaque fois.',
  secureRecovery_tutorial_step_3:
    'Après cinq chiffres, vérifiez le nombre sur la carte et <span>appuyez sur son bouton</span>.',
  secureRecovery_tutorial_label: 'Étape %{number}',
  secureRecovery_help:
    'Pas de nombres sur votre feuille ? [Voir comment les mots deviennent des nombres](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'Nombre %{number} sur %{count}',
  secureRecovery_digits: '%{count|# chiffre|# chiffres} sur 5',
  secureRecovery_btn_again: 'Ressaisir ce nombre',
  secureRecovery_box: 'Case %{number}',
  cmm_gridKeyboard: 'Touchez la case où la carte affiche votre chiffre',
  check_seed_title: 'Le nombre sur la carte est-il juste ?',
  check_seed_des: 'Appuyez sur le bouton de la carte pour le valider.',
  ok: 'Commencer',
  invalid: 'La carte est hors de portée',
  dialog_msg_reconnect: 'Allumez-la, et gardez-la à proximité pour continuer.',
  secureRecovery_forgotten_title: 'La carte a oublié ses nombres',
  secureRecovery_forgotten_des:
    'Elle s’est éteinte un instant. Saisissez à nouveau la phrase, depuis le premier nombre.',
  secureRecovery_falseSeedPhrase_alert_title: 'Ce n’est pas correct',
  secureRecovery_falseSeedPhrase_alert_des: 'Comparez avec votre feuille, puis recommencez la saisie.',
  btn_retry: 'Réessayer',
  btn_leave: 'Quitter',
};
