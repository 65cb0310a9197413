/*
 * Turns failures into French messages that say what went wrong and, for the most part, what to do
 * next. They range from lost connections and low balances to card, order, file and phone
 * permission problems. Many end with a code in brackets, which lets a reported message be matched
 * to its cause while the sentence stays readable.
 */
import type { errors as english } from '../en/errors';

/**
 * `general_error` and `pls_retry` share one sentence, but only the second shows a code: 1234 gives
 * "Cela n’a pas fonctionné. Réessayez. (1234)". A caller without a code should use an entry that
 * has no `%{code}`. `error_message` is nothing but its placeholder, so the inserted text is all
 * the user sees and must already be readable French. `sign_order_failed` says nothing was sent and
 * `ct_X_con_des_apiFaild` says nothing was modified; use them only where that holds.
 * `fill_order_failed` makes no such statement.
 */
export const errors: Record<keyof typeof english, string> = {
  oops: 'Un problème est survenu',
  understood: 'Compris',
  check_connection: 'Vous êtes hors ligne. Vérifiez votre connexion, et réessayez.',
  dialog_msg_no_coin_support_fiat: 'Ajoutez d’abord une crypto qui peut être achetée dans votre devise.',
  general_error: 'Cela n’a pas fonctionné. Réessayez.',
  error_message: '%{error}',
  pls_retry: 'Cela n’a pas fonctionné. Réessayez. (%{code})',
  balance_not_enough: 'Votre solde est trop faible pour cela.',
  all_balances_not_enough: 'Aucune de vos adresses n’a un solde suffisant pour cela.',
  qrcode_wrong_format: 'Ce code QR ne contient rien que le portefeuille puisse lire.',
  ct_X_con_title_apiFaild: 'Le service n’a pas répondu',
  ct_X_con_des_apiFaild: 'Rien n’a été modifié. Réessayez dans un instant.',
  get_card_info_failed: 'La carte n’a pas pu être lue. Approchez-la davantage, et réessayez. (%{code})',
  bluetooth_is_not_activated: 'Le Bluetooth est désactivé. Activez-le pour joindre votre carte.',
  bluetooth_exception: 'La connexion à votre carte a été perdue. Reconnectez-la. (%{code})',
  ple_open_card: 'Allumez votre carte, puis reconnectez-la.',
  pls_recovery_wallet_new:
    'Cette carte ne contient aucun portefeuille. Créez-en ou restaurez-en un d’abord. (%{code})',
  sign_order_failed: 'L’ordre n’a pas pu être signé. Rien n’a été envoyé. (%{code})',
  fill_order_failed: 'L’ordre n’a pas pu être exécuté. Réessayez. (%{code})',
  cancel_order_failed: 'L’ordre n’a pas pu être annulé. Réessayez. (%{code})',
  get_order_infos_failed: 'Vos ordres n’ont pas pu être chargés. Réessayez. (%{code})',
  get_exchange_failed: 'Le taux n’a pas pu être chargé. Réessayez. (%{code})',
  get_balance_failed: 'Votre solde n’a pas pu être chargé. Réessayez. (%{code})',
  read_balance_failed: 'Le solde de votre carte n’a pas pu être lu. Réessayez. (%{code})',
  estimate_fail: 'Les frais de réseau n’ont pas pu être estimés. Réessayez. (%{code})',
  setup_account_failed: 'Le compte n’a pas pu être configuré. Réessayez. (%{code})',
  save_qr_code_failed: 'Le code QR n’a pas pu être enregistré. Réessayez. (%{code})',
  import_files_failed: 'Le fichier n’a pas pu être importé. Réessayez. (%{code})',
  export_files_failed: 'Le fichier n’a pas pu être exporté. Réessayez. (%{code})',
  read_write_files_failed: 'Le téléphone n’a pas pu lire ou écrire le fichier. (%{code})',
  database_error:
    'Le téléphone n’a pas pu lire ses données. Fermez l’app, puis ouvrez-la à nouveau. (%{code})',
  request_permission_failed:
    'Il manque une autorisation à l’app. Accordez-la dans les réglages de votre téléphone. (%{code})',
  authenticate_lockout: 'Trop d’essais. Déverrouillez votre téléphone, puis réessayez.',
  authenticate_unknown_error:
    'Votre téléphone n’a pas pu confirmer que c’est bien vous. Réessayez. (%{code})',
};
