/*
 * Supplies the French wording for linking the wallet to a site through WalletConnect, from
 * scanning the code and approving the request to the open connection and its failures. The English
 * table is imported as a type alone, so it adds nothing at run time but fixes the set of keys: one
 * missing or one too many here stops compilation. The table holds plain strings; i18n.t picks one
 * by key while a screen renders and fills in its placeholders.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * Placeholder names must equal those in the English text, or the test of the tables fails; a name
 * for which i18n.t gets no value stays visible in the text. With chainName "Polygon",
 * WC2_0_des_noAddress begins "Polygon n’est pas". French sets off ; : ? ! » and «, but an ordinary
 * space there lets a line break before the mark, and a test rejects it, so use a no-break space.
 * Curly apostrophes need no escape inside the single quotes. Two texts name « Explorer », so they
 * go stale if that label changes.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'Portefeuille',
  WC2_0_des_scan: 'Scannez le code WalletConnect qu’un site ou un commerçant affiche sur un autre écran.',
  WC2_0_error_unknownCode:
    'Ce n’est pas un code WalletConnect. Choisissez « WalletConnect » sur le site, et scannez son code.',
  WC2_0_des_connecting: 'En attente du site…',
  WC2_0_title_notConnected: 'Pas de connexion',
  WC2_0_error_ended:
    'La connexion à ce site a pris fin. Retournez sur le site, et reconnectez votre portefeuille.',
  WC2_0_error_timeout:
    'Le site n’a pas répondu. Son code est peut-être trop ancien : chargez-en un nouveau sur le site.',
  WC2_0_error_phoneTime: 'Réglez la date et l’heure de votre téléphone, puis scannez à nouveau.',
  WC2_0_error_noWallet:
    'Il vous faut d’abord un portefeuille. Configurez-en un, puis rouvrez le lien du site.',
  WC2_0_error_usedCode: 'Ce code a déjà été utilisé. Chargez-en un nouveau sur le site.',
  WC2_0_error_cardChains: 'Le site exige un réseau pour lequel cette carte ne peut pas signer.',
  WC2_0_error_chains: 'Le site exige un réseau que ce portefeuille ne connaît pas.',
  WC2_0_btn_scanAgain: 'Scanner à nouveau',

  WC2_0_des_request: 'Ce site veut se connecter à votre portefeuille.',
  WC2_0_label_selectBlockchain: 'Réseaux',
  WC2_0_error_sorryQuendalionNotSupport:
    'WalletConnect ne fonctionne pas ici avec les réseaux de ce site. S’il est sur Solana, ouvrez-le dans « Explorer », et choisissez Solana en bas à droite.',
  WC2_0_label_addresses: 'Ce que le site voit',
  WC2_0_btn_editAddresses: 'Modifier',
  WC2_0_des_noAddress: '%{chainName} n’est pas dans votre portefeuille',
  WC2_0_error_selectOneAddressEveryChain: 'Choisissez au moins une adresse sur chaque réseau.',
  WC2_0_des_accessAndHint:
    'Il voit ces adresses et ce qu’elles contiennent, et peut vous demander de signer. Rien ne bouge sans votre confirmation.',
  WC2_0_btn_connect: 'Connecter',
  WC2_0_error_notConnected:
    'La connexion n’a pas pu s’établir. Chargez un nouveau code sur le site, et réessayez.',

  cmm_connected: 'Connecté',
  dialog_title_reconnect: 'Déconnecté',
  WC2_0_des_keepConnection:
    'Gardez cette page ouverte pendant que vous utilisez le site. Ses demandes s’affichent ici.',
  disconnect_from_wallet_connect: 'Déconnecter',
  WC2_0_des_backToDapp: 'C’est fait. Retournez sur le site.',
  WC2_0_title_notSupport: 'Impossible ici',
  WC2_0_error_chainOfRequest:
    'Le site a demandé le réseau %{chainId}, qui n’est pas encore dans ce portefeuille. Ouvrez le site dans « Explorer » : il pourra vous proposer de l’ajouter.',
  WC2_0_error_noContracts: 'Le site veut créer un contrat. Votre portefeuille ne peut pas le faire.',
  WC2_0_title_switch: 'Utiliser aussi %{chainName} ?',
  WC2_0_des_switch: 'Le site verra votre adresse sur ce réseau, et pourra vous demander de signer.',

  walletConnectQuestion_title: 'Qu’est-ce que WalletConnect ?',
  walletConnectQuestion_des:
    'Il connecte ce portefeuille à un site sur un autre écran. Le site demande, vous décidez ici, et vos clés restent où elles sont.',
};
