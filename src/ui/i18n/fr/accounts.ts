/*
 * Contains the French text for managing wallets and cards on this phone: listing, renaming and
 * removing them, card settings, paired phones, and getting back a wallet whose keys or pairing are
 * gone. The constant reaches the rest of the app through the French all.ts, which re-exports each
 * table by name, so the name accounts must stay unique among the modules listed there. Typing
 * against the English keys makes a forgotten or stray entry a compile error. Apostrophes are the
 * curved ’, which needs no escape; a straight one would end the single-quoted string early.
 */
import type { accounts as english } from '../en/accounts';

/**
 * The two removal questions make different promises. The ordinary one says the coins stay on the
 * card and the wallet can be added again; the one for a lost wallet says the card may no longer
 * hold it, and then only the recovery phrase helps. Swapping them could lead someone to give up
 * their last access. The pairing message quotes « Accepter d’autres téléphones », which is the
 * label under set_btn_title_allowNewPairing, so both change together. Likewise, "Retirer" is used
 * for a card's wallet and "Supprimer" for a software wallet, because only the first comes back
 * without a phrase.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'Vos portefeuilles',
  accounts_title_phone: 'Sur ce téléphone',
  accounts_title_cards: 'Cartes',
  accounts_btn_add: 'Ajouter un portefeuille',
  accounts_btn_actions: 'Actions pour %{name}',
  accounts_btn_switch: 'Changer de portefeuille',
  accounts_empty: 'Pas encore de portefeuille',
  accountAction_edit: 'Renommer',
  accountAction_delete: 'Retirer de ce téléphone',
  accountAction_delete_software: 'Supprimer ce portefeuille',
  addAccount_card: 'Une carte',
  addAccount_card_des: 'Elle garde vos clés hors de ce téléphone',
  addAccount_phone: 'Un portefeuille sur ce téléphone',
  addAccount_phone_des: 'Créez-en un ou restaurez le vôtre',
  walletQuestion_title_walletSwitcher: 'À propos de vos portefeuilles',
  walletManagementHelp_des:
    'Chaque portefeuille a ses propres cryptos et ses propres adresses. Ce que vous voyez et envoyez appartient toujours à celui dont le nom figure en haut.',
  walletManagement_title_editWalletLabel: 'Renommer ce portefeuille',
  walletManagement_dialog_msg_deleteWallet:
    'Retirer de ce téléphone le portefeuille de cette carte ? Vos cryptos restent à l’abri sur la carte, et vous pourrez ajouter le portefeuille à nouveau. Si vous changez de téléphone, ajoutez-le d’abord sur le nouveau.',
  walletManagement_dialog_msg_deleteLostWallet:
    'Retirer de ce téléphone le portefeuille de cette carte ? La carte ne l’a peut-être plus. Dans ce cas, seule la phrase de récupération permet de retrouver vos cryptos.',
  cmm_cardId: 'Numéro de carte',
  cmm_walletName: 'Nom',
  cmm_edit_success: 'Nom enregistré',
  cmm_delete_success: 'Portefeuille retiré',
  accounts_error_delete: 'Le portefeuille n’a pas pu être retiré. Réessayez.',

  cardSettings_title: 'Réglages de la carte',
  cardSettings_des: 'Association, adresses, réinitialisation',
  cardSettings_title_card: 'Sur la carte',
  cardSettings_title_devices: 'Téléphones',
  cardSettings_title_account: 'Portefeuille',
  cardSettings_con_title_resetCard: 'Réinitialiser la carte',
  tv_setting_allow_new_pairing_str: 'Nouveaux téléphones',
  set_btn_title_allowNewPairing: 'Accepter d’autres téléphones',
  set_btn_des_allowNewPairing:
    'Toute personne qui connaît le code d’association peut alors associer un téléphone à cette carte.',
  tv_setting_show_full_address_str: 'Adresses sur la carte',
  tv_setting_enable_full_address_str: 'Afficher en entier',
  set_btn_des_fullAddress: 'La carte affiche alors chaque caractère d’une adresse avant votre confirmation.',
  st_title_pairing_password: 'Code d’association',
  st_description_pairing_password:
    'Saisissez-le sur le téléphone que vous voulez associer à cette carte. Ne le donnez à personne.',
  dialog_setting_plz_allow_new_pairing_device_title:
    'Cette carte n’accepte pas de nouveau téléphone pour le moment. Activez d’abord « Accepter d’autres téléphones ».',
  deviceManagement_title: 'Téléphones associés',
  deviceManagement_des:
    'Ces téléphones peuvent utiliser la carte %{cardId}. Pour en retirer un, balayez sa ligne ou touchez-la.',
  deviceManagement_btn_remove: 'Retirer %{phone}',
  current_device: 'Ce téléphone',
  dialog_deviceManagement_removeDevice_content:
    'Retirer %{phone} ? Ce téléphone ne pourra utiliser à nouveau la carte qu’avec le code d’association.',

  pls_recovery_wallet_alert_title: 'Restaurez votre portefeuille',
  restoreHotWallet_des:
    'Les clés de ce portefeuille ne sont pas sur ce téléphone. Sa phrase de récupération permet de les retrouver. Si vous avez changé de téléphone, gardez l’ancien : il peut encore envoyer vos cryptos.',
  btn_maybeLater: 'Plus tard',
  restoreHotWallet_btn_restore: 'Restaurer',
  restoreHotWallet_toast_restored: 'Portefeuille restauré',
  repairCard_title: 'Associez à nouveau votre carte',
  repairCard_des:
    'Votre carte ne reconnaît peut-être pas ce téléphone. Préparez-la pour l’associer à nouveau. Si vous avez changé de téléphone, gardez l’ancien jusqu’à ce que tous vos portefeuilles fonctionnent ici.',
  repairCard_btn: 'Associer',
  repairCard_toast_paired: 'Carte associée',
  repairCard_noWallet_title: 'Cette carte est vide',
  repairCard_noWallet_des:
    'Elle a été réinitialisée entre-temps : ce téléphone ne peut plus utiliser son portefeuille. Restaurez le portefeuille sur une carte à partir de sa phrase de récupération, ou utilisez une autre carte avec le même portefeuille.',
};
