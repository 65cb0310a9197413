/*
 * French texts for using a card with a wallet on another phone through QR codes. The order
 * matters: the account is shown to the other wallet once, then each request is scanned here,
 * signed with the card and returned as a code for the other phone, which does the sending.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * %{wallet} is the name of the app on the other phone. In qrLink_des_progress, the second percent
 * sign is a literal one: 40 gives "40 % lus". qrLink_error_unknown is for a code that isn't a
 * request for this card, while qrLink_error_other covers a request that can't be signed and gives
 * the reason.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    'Sur un autre téléphone, %{wallet} peut afficher ce que contient votre carte, et lui demander de signer. Votre clé ne quitte jamais la carte.',
  qrLink_des_onlyUvo: 'Cela ne fonctionne qu’avec la carte Uvo et la carte Ro.',
  qrLink_title_sync: 'Montrer votre compte',
  qrLink_des_sync: 'Une seule fois, pour le faire connaître à %{wallet}.',
  qrLink_des_syncCode: 'Dans %{wallet}, connectez un portefeuille matériel par code QR, et scannez ceci.',
  qrLink_label_first: 'La première adresse y sera',
  qrLink_error_noAccount: 'Ajoutez d’abord Ethereum ou une autre crypto EVM à votre portefeuille.',
  qrLink_title_scan: 'Scanner une demande',
  qrLink_des_scan: 'Chaque fois qu’un code à signer s’affiche dans %{wallet}.',
  qrLink_des_scanning:
    'Placez le code affiché par %{wallet} devant l’appareil photo jusqu’à ce qu’il soit lu.',
  qrLink_des_progress: '%{num} % lus. Gardez le code dans le champ.',
  qrLink_error_unknown:
    'Ce n’est pas une demande pour cette carte. Scannez le code qui demande une signature.',
  qrLink_error_other: 'Cette demande ne peut pas être signée ici. La raison : %{reason}',
  qrLink_title_signed: 'Signé',
  qrLink_des_signed: 'Scannez ceci avec %{wallet}. L’envoi se fait depuis l’autre téléphone, pas d’ici.',
  qrLink_title_help: 'Deux téléphones, une carte',
  qrLink_des_help:
    'Montrez d’abord votre compte à %{wallet}. Quand vous y envoyez quelque chose, un code s’affiche : scannez-le ici, signez-le avec votre carte, et faites scanner la réponse par %{wallet}.',
};
