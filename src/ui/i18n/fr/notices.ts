/*
 * French texts for messages that can interrupt the user in different parts of the app: Bluetooth
 * access, failed saving, a phone at risk, a wallet not yet set up, privacy consent, release notes,
 * a newer version and a web page asking to add a network. Most entries pair a title or explanation
 * with a button label stored under its own key. The longer ones explain a consequence before
 * asking for a decision, so shortening them can remove what the user needs to know to choose.
 */
import type { notices as english } from '../en/notices';

/**
 * state_notSaved and change_notSaved are not interchangeable: the first warns that a change will
 * be lost at the next start unless space is freed, the second that the change was not recorded and
 * must be made again. The Markdown help text is a template literal, so its line breaks and any
 * leading spaces belong to the string; indenting it to match the code would alter the Markdown. In
 * the consent text, %{url} is the link target and must stay inside the parentheses. Typographic
 * apostrophes matter too: a straight one would end a single-quoted string.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body:
    'Autorisez le Bluetooth dans les réglages de votre téléphone pour joindre votre carte.',
  cmm_goToSettings: 'Ouvrir les réglages',
  ble_alertMessage_powerOff: 'Le Bluetooth est désactivé. Activez-le pour joindre votre carte.',
  cmm_notSupportHot:
    'Cela ne fonctionne qu’avec une carte. Passez à un portefeuille sur carte pour l’utiliser.',
  state_notSaved:
    'Votre dernière modification n’a pas pu être enregistrée : la mémoire de ce téléphone est peut-être pleine. Libérez de l’espace, sinon la modification sera perdue au prochain démarrage de l’app.',
  change_notSaved:
    'Cette modification n’a pas pu être enregistrée. Libérez de l’espace sur votre téléphone, puis réessayez.',
  tx_error_coinDataIncomplete:
    'Vous ne pourrez envoyer cette crypto qu’une fois ses données rechargées. Retirez-la de votre liste, puis ajoutez-la à nouveau.',
  btn_goTo: 'Ouvrir',
  fe_2_title_notice: 'Un portefeuille n’a pas été repris',
  walletManagement_migrationError:
    'La mise à jour n’a pas pu reprendre les données d’un portefeuille. Vos cryptos sont en sécurité. Restaurez le portefeuille, ou reconnectez sa carte.',
  btn_confirm_str: 'Compris',

  highRisk_title: 'Ce téléphone n’est pas sûr',
  highRisk_des_rooted:
    'Sa protection a été retirée : d’autres apps peuvent donc lire vos clés. Gardez vos cryptos sur une carte, ou sur un autre téléphone.',
  highRisk_des_developerMode:
    'Les options pour les développeurs sont activées. Une personne munie d’un câble pourrait accéder à ce portefeuille. Désactivez-les si vous n’en avez pas besoin.',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# Comment la variation est calculée
## Le graphique montre ce que valaient, sur la période choisie, les cryptos que vous avez maintenant.
> Solde du jour × prix passés
> - Ce qui est entré ou sorti auparavant n’est pas pris en compte.
> - Les cryptos absentes de votre liste ne sont pas comprises dans le total.`,
  wallet_con_des_clickPeriodTagHint: 'Touchez la période pour voir comment la variation est calculée.',

  selectFiatCurrency_title: 'Devise',

  wallet_title_nonRecoveredHardWallet: 'Pas encore de portefeuille sur cette carte',
  wallet_des_nonRecoveredHardwareWalletAlert: 'Créez-en un ou restaurez le vôtre pour utiliser ceci.',
  wallet_title_nonRecoveredWallet: 'Pas encore de portefeuille',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'Créez-en un ou restaurez le vôtre pour utiliser ceci.',
  wallet_btn_recoverWallet: 'Configurer',

  privacyPolicyConsent_title: 'Ce qui quitte ce téléphone',
  privacyPolicyConsent_desMarkdown:
    'Vos clés et votre phrase de récupération ne quittent jamais ce téléphone ou votre carte.\n\nNous et nos prestataires recevons vos adresses et vos paiements, les messages que vous signez, les sites que vous ouvrez ici, la façon dont vous utilisez l’app et les rapports d’erreur, avec un identifiant de cette app. La [politique de confidentialité](%{url}) explique qui reçoit quoi, et pourquoi.',
  privacyPolicyConsent_btn: 'Accepter',
  releaseNote_title: 'Bon à savoir',
  releaseNote_des_phrase:
    'Si vous avez une phrase de récupération, gardez-la sur papier : c’est le moyen de retrouver vos cryptos.',
  releaseNote_des_cards:
    'Si vos cartes ont été configurées sans phrase, il faut une carte et le code de la carte pour retrouver vos cryptos. Code oublié ? Changez-le dans « Réglages de la carte ».',
  releaseNote_des_lock: 'Pour verrouiller l’app : Réglages, puis Sécurité.',
  wallet_con_title_latestVersion: 'La version %{version} est là',
  wallet_con_des_latestVersion: 'La télécharger maintenant ? Vos portefeuilles restent tels quels.',
  btn_update: 'Mettre à jour',

  addNetwork_title: 'Ajouter un réseau',
  addNetwork_title_allowAddNetwork:
    'Cette page veut ajouter un réseau. Vérifiez-le d’abord : le serveur de son URL RPC verra vos adresses.',
  addNetwork_title_faq: 'Qu’est-ce qu’un réseau ?',
  addNetwork_des_faq:
    'Un réseau est une blockchain avec sa propre crypto. Son URL RPC mène au serveur auquel cette app demande vos soldes et envoie vos paiements. N’ajoutez que des réseaux dont le serveur a votre confiance : un mauvais serveur peut afficher de faux soldes, mais jamais déplacer vos cryptos.',
  addNetwork_error_refused:
    'Réseau non ajouté : ses données sont incorrectes, ou son URL RPC mène à une autre chaîne.',
  networkName_title: 'Nom',
  chainID_title: 'ID de chaîne',
  rpcUrl_title: 'URL RPC',
  symbol_title: 'Symbole de la devise',
  blockchainExplore_title: 'Explorateur de blocs',
  cmm_add_success: 'Ajouté',
  notice: 'Encore une étape',
  addNetworkNotice_coinNeedAdd:
    'Ajoutez la crypto du réseau %{networkName} à votre liste pour la voir et l’utiliser.',
  storage_full:
    'La mémoire de ce téléphone est pleine. Tant que vous ne libérez pas d’espace, les soldes et l’historique peuvent ne pas être à jour, même après un paiement.',
};
