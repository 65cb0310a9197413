/*
 * French texts for receiving coins: showing and copying an address, managing several addresses,
 * setting up a trust line on the XRP Ledger and scanning a code. Much of the wording guards
 * against loss, by naming the network to use and by saying that coins arriving at a hidden address
 * are not displayed. Hidden addresses are also left out of the total and the history, which the
 * texts on hiding and limits rely on.
 */
import type { receive as english } from '../en/receive';

/**
 * The limit of two empty addresses is written out in two dialog texts, whereas the display limit
 * comes in as %{max}: 1 gives "1 adresse", 20 gives "20 adresses". A change to the first limit
 * therefore means editing the words. receive_trustLine_des and
 * tokenPage_xrpToken_trustSet_modal_text share the same explanation but use %{symbol} and
 * %{tokenSymbol}, so edit them together and keep each name. xtzReveal_btn_reveal holds the label
 * for adding the trust line, despite its key. receive_des_onlyThisCoin restricts both coin and
 * network, receive_des_onlyThisNetwork just the network.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'Recevoir',
  receive_title: 'Recevoir %{symbol}',
  receive_btn_copy: 'Copier l’adresse',
  receive_label_code: 'Code QR de l’adresse',
  receive_des_lostPairing:
    'Cette adresse appartient au portefeuille « %{wallet} », que ce téléphone ne peut pas utiliser pour le moment. Rétablissez-le avant d’y recevoir quoi que ce soit.',
  receive_des_hidden: 'Cette adresse est masquée : ce qui y arrive ne s’affiche pas.',
  receive_btn_showHidden: 'Afficher',
  receive_des_allHidden:
    'Toutes les adresses de cette crypto sont masquées : ce qu’elles contiennent ne s’affiche pas.',
  receive_des_lostAddresses:
    'Ce téléphone a perdu les adresses de cette crypto. Vos cryptos sont en sécurité.',
  receive_btn_restoreAddresses: 'Les récupérer',
  receive_des_onlyThisNetwork:
    'N’envoyez à cette adresse que par le réseau %{network}. Tout autre envoi peut être perdu.',
  receive_des_onlyThisCoin:
    'N’envoyez à cette adresse que des %{symbol}, par le réseau %{network}. Tout autre envoi peut être perdu.',
  receive_des_noMemo: 'Aucun tag ni mémo n’est nécessaire.',

  fe_2_title_addresslist: 'Adresses',
  receive_des_hiddenAddresses:
    'Les adresses masquées ne comptent ni dans votre total, ni dans votre historique.',
  receive_des_olderAddress:
    'Une plateforme d’échange refuse cette adresse ? Utilisez plutôt une adresse Bitcoin SegWit.',
  receive_btn_addAddress: 'Ajouter une adresse',
  receive_btn_rename: 'Renommer %{label}',
  receive_btn_show: 'Afficher %{label}',
  receive_btn_hide: 'Masquer %{label}',
  receive_title_rename: 'Nommer cette adresse',
  receive_label_name: 'Nom',
  receive_con_title_addNewAddress: 'Ajouter une autre adresse ?',
  receive_con_des_addNewAddress:
    'Ce qu’on lui envoie par ce réseau arrive aussi dans ce portefeuille. Si vous utilisez la nouvelle adresse sur un autre réseau, un autre téléphone ou une autre carte, il faut l’y ajouter aussi. Votre adresse actuelle reste valable.',
  receive_error_unsupportAddingAddress:
    'Vous ne pouvez pas ajouter d’autres adresses %{blockchain} à ce portefeuille.',
  selectAddress_dialog_des_canNotAddAddress:
    'Deux de vos adresses sont encore vides. Utilisez l’une d’elles, ou masquez-en une à laquelle personne n’enverra rien : ce qui y arrive ne s’affiche pas.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'Deux adresses vides sont déjà affichées. Masquez d’abord l’une d’elles.',
  selectAddress_dialog_des_addressLimitReached:
    'Vous pouvez afficher au plus %{max|# adresse|# adresses}. Masquez-en d’abord une.',

  receive_trustLine_title: 'Cette adresse ne peut pas encore détenir %{symbol}',
  receive_trustLine_des:
    'Sur le XRP Ledger, une adresse a besoin d’une ligne de confiance pour détenir %{symbol}. L’ajouter coûte de petits frais, et le réseau garde un peu d’XRP en réserve jusqu’à ce que vous la retiriez.',
  receive_trustLine_des_notYet:
    'Il lui faut d’abord une ligne de confiance sur le XRP Ledger, et il n’est pas encore possible de l’ajouter ici. Ne lui envoyez pas %{symbol}.',
  receive_trustLine_btn_remove: 'Retirer la ligne de confiance',
  tokenPage_xrpToken_trustSet_modal_text:
    '# Cette adresse ne peut pas encore détenir %{tokenSymbol}\n\nSur le XRP Ledger, une adresse a besoin d’une ligne de confiance pour détenir %{tokenSymbol}. L’ajouter coûte de petits frais, et le réseau garde un peu d’XRP en réserve jusqu’à ce que vous la retiriez.',
  xtzReveal_btn_reveal: 'Ajouter la ligne de confiance',
  xrpl_insufficientActivationBalance_modal_des:
    'Pour détenir %{symbol}, cette adresse doit avoir au moins %{amount} XRP : le réseau les garde en réserve. Envoyez-lui d’abord des XRP.',

  scan_title: 'Scanner un code',
  scan_des:
    'Placez le code d’une adresse devant l’appareil photo. Si l’image n’apparaît pas, autorisez l’appareil photo dans les réglages de votre téléphone.',
  scan_btn_picture: 'Choisir une image du code',
  scan_label_text: 'Ou le texte du code',
  scan_btn_take: 'Utiliser',
  scan_error_noCode: 'Cette image ne contient aucun code.',
};
