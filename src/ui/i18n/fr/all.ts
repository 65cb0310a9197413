/**
 * The words of the French texts. The person is "vous", of either gender: no participle or adjective agrees with them.
 * Buttons, menus and questions stand in the infinitive ("Envoyer", "Retirer ce réseau ?"), instructions in the
 * imperative. "De", "que" and "le" never stand before a name or symbol that is filled in: it may begin with a vowel.
 *
 * wallet            portefeuille (m.); software wallet: portefeuille logiciel
 * coin, token       crypto (f.), cryptos; jeton
 * card              carte; primary card: carte principale; backup card: carte de secours
 * set of cards      no name of its own: les cartes de ce portefeuille, une carte avec le même portefeuille
 * recovery phrase   phrase de récupération; its words or numbers: mots, nombres (of five chiffres)
 * way back          permettre de retrouver (le portefeuille, les cryptos); restore: restaurer
 * password          mot de passe, of the app alone. What has digits only is a code: code de la carte (eight digits),
 *                   code d’association (of a pairing)
 * pair, reset       associer, association; réinitialiser
 * hold to phone     approcher la carte (du téléphone); have ready: préparer
 * firmware          firmware (m.); app: l’app; settings: réglages; support: l’assistance
 * address, contact  adresse; contact; from, to: De, À; recipient: destinataire
 * memo, tag         mémo; tag
 * amount, balance   montant; solde
 * fee, gas          frais (always plural), frais de réseau; gaz
 * network           réseau; RPC URL: URL RPC; chain ID: ID de chaîne; block explorer: explorateur de blocs
 *                   currency symbol: symbole de la devise; transaction ID: ID de transaction
 * payment           paiement; of a bank: virement; deposit, withdraw: déposer, retirer (dépôt, retrait)
 * sign, confirm     signer; confirmer; reject: refuser; request: demande
 * approve           autoriser, autorisation; its limit: plafond de dépense; revoke: révoquer
 * trust line        ligne de confiance, to add: ajouter; to remove: retirer
 * custom token      jeton personnalisé; a network of one’s own: réseau ajouté (“personnel” is one’s Wi-Fi at home)
 * smart contract    contrat intelligent, then contrat
 * stake, unstake    staker, déstaker; staked: en staking; a stake: position
 * take back, claim  récupérer (also what a partner has ready, and shares); réclamer; reward: récompense
 * validator         validateur
 * earn, yield       rapporter; the tab and what it brings: rendement; the label of a rate: APY; vault: coffre
 * lend              prêter, always as a verb: a "prêt" at a rate is money that one owes
 * swap              échanger, échange; exchange: plateforme d’échange; provider: prestataire; order: commande
 * remove, delete    retirer (what can be added again as it was); supprimer; erase: effacer
 * MEV protection    protection MEV; call of a contract: opération (un appel is a phone call)
 * offline, failed   hors ligne; échec; pending: en attente; on its way: en route; got it: Compris
 *
 * No-break spaces: narrow (U+202F) before ; ! ? % and in thousands, wide (U+00A0) before a colon, inside « » and
 * between a number and its unit.
 */
export * from './accounts';
export * from './bankRamp';
export * from './banners';
export * from './browser';
export * from './cardBackups';
export * from './cardPassword';
export * from './cardSetup';
export * from './cards';
export * from './coins';
export * from './common';
export * from './confirmation';
export * from './diagnosis';
export * from './doppler';
export * from './earn';
export * from './energyRental';
export * from './errors';
export * from './explore';
export * from './firmware';
export * from './gauntlet';
export * from './history';
export * from './lombard';
export * from './market';
export * from './networks';
export * from './nft';
export * from './notices';
export * from './notifications';
export * from './onboarding';
export * from './overlays';
export * from './partnerStaking';
export * from './pay';
export * from './purchase';
export * from './qrLink';
export * from './receive';
export * from './roSetup';
export * from './security';
export * from './send';
export * from './settings';
export * from './signing';
export * from './signMessage';
export * from './softwareWallet';
export * from './staking';
export * from './start';
export * from './swap';
export * from './tokenPage';
export * from './wallet';
export * from './walletConnect';
export * from './webPage';
