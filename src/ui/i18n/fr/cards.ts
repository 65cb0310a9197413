/*
 * Collects the French texts shown while the phone talks to a card, over Bluetooth or NFC, and when
 * the card is not the one expected. They ask for the card, report a lost or refused connection,
 * and then explain its state: unpaired, empty, damaged, holding another wallet or needing an
 * update. Several states come in variants, where those ending in _set also accept another card
 * with the same wallet. Many texts name the recovery phrase as the way back, because a reset
 * erases the wallet from the card.
 */
import type { cards as english } from '../en/cards';

/**
 * Parameters are easy to mix up here. takePlace_title takes %{newCardId} and takePlace_des
 * %{knownCardId}; swapping them would name the wrong card as lost. %{amount} counts tries used, so
 * 2 gives "2 sur 5", whereas the pairing texts count tries left; the 5 is fixed in the text and
 * agrees with the five wrong codes in change_card_failed_freeze. With 2 and 5, the interrupted
 * signing text reads "après 2 des 5 signatures". Apostrophes are typographic, as a straight one
 * would end the quoted string. For a damaged wallet, the order matters: restore elsewhere, check
 * the funds, then reset.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'Allumez votre carte',
  cmm_connectCard_inUse: 'Si la carte est déjà allumée, un autre téléphone l’utilise peut-être.',
  cmm_connectCard_copy:
    'Pour utiliser plutôt la carte %{cardId}, annulez, puis choisissez-la dans la liste de vos portefeuilles.',
  cmm_cardSerial: 'Numéro de carte',
  cmm_connectRequest: 'Gardez-la près de ce téléphone jusqu’à ce que la connexion soit établie.',
  hintPressingCard_pleasePressText: 'Appuyez sur le bouton de votre carte',
  title_confirm: 'Confirmez sur votre carte',
  cancel: 'Annuler',

  bleConnect_des_waiting: 'Votre carte termine d’abord autre chose. Ensuite, cela continue tout seul.',
  bleConnect_title_failed: 'Votre carte n’a pas répondu',
  bleConnect_des_failed:
    'Vérifiez qu’elle est allumée, chargée et proche de ce téléphone, et qu’aucun autre ne l’utilise. Puis réessayez.',

  bleConnect_title_refused: 'Votre carte a refusé',
  bleConnect_des_refused: 'Elle a répondu par le code %{code}. Éteignez-la, rallumez-la, puis réessayez.',

  nfc_title_connecting: 'Approchez votre carte du téléphone',
  nfc_des_connecting:
    'Posez-la à plat au dos du téléphone, sur la moitié supérieure. S’il ne se passe rien, essayez un peu plus haut ou plus bas.',
  nfc_des_connecting_named:
    'Posez la carte %{cardId} à plat au dos du téléphone, sur la moitié supérieure. S’il ne se passe rien, essayez un peu plus haut ou plus bas.',
  nfc_title_waiting: 'Un instant',
  nfc_des_preparing: 'Le réseau est interrogé d’abord. Ensuite, votre carte signe.',
  nfc_des_waiting: 'Le lecteur termine encore la lecture précédente.',
  nfc_des_connecting_set:
    'Prenez la carte %{cardId}, ou une autre avec le même portefeuille, et posez-la à plat au dos du téléphone, sur la moitié supérieure.',
  tappingCard_des: 'Laissez-la en place',
  nfc_des_otherCard:
    'Ce n’était pas votre carte, ou elle a été retirée trop tôt. Posez votre carte seule au dos du téléphone.',
  nfc_title_noCard: 'Aucune carte trouvée',
  nfc_title_off: 'Le NFC est désactivé',
  nfc_des_off: 'Votre téléphone en a besoin pour joindre la carte. Activez-le dans les réglages.',
  nfc_title_failed: 'Cela n’a pas fonctionné',
  nfc_errorSessionBusy: 'Ce téléphone est encore occupé avec une carte. Réessayez dans un instant.',
  cardError_title_senseInterrupted: 'La carte a été retirée trop tôt',
  cardError_senseInterrupted: 'Réessayez, et ne bougez pas la carte avant que le téléphone ait fini.',
  cardError_des_senseInterruptedWithProgress:
    'La carte a été retirée trop tôt, après %{signedCount} des %{totalCount|# signature|# signatures}. Approchez-la à nouveau du téléphone pour les autres.',

  cmm_softwareWallet: 'Portefeuille logiciel',
  lostPairing_title: 'Pas associée à ce téléphone',
  lostPairing_des: 'Pour utiliser vos cryptos, refaites l’association : %{cards}.',
  lostPairing_des_set:
    'La carte %{cards} n’est pas associée à ce téléphone. Prenez-en une autre avec le même portefeuille, ou associez celle-ci sous « Ajouter un portefeuille ».',
  emptyCard_title: 'Cette carte est vide',
  emptyCard_btn: 'Restaurer',
  emptyCard_des_set:
    '%{cardId} ne contient aucun portefeuille. Prenez une carte qui contient le vôtre, ou restaurez-le sur celle-ci avec sa phrase de récupération.',
  emptyCard_des:
    '%{cardId} ne contient aucun portefeuille. Pour utiliser à nouveau vos cryptos, restaurez le portefeuille sur cette carte à partir de sa phrase de récupération.',
  newWallet_des:
    'Ce téléphone affiche encore les cryptos de l’ancien portefeuille de la carte. Seule la phrase de récupération de l’ancien portefeuille permet de les retrouver. Elles disparaîtront d’ici quand vous ouvrirez le nouveau.',
  emptyCard_des_known:
    'Ce téléphone affiche encore l’ancien portefeuille de %{cardId}. Retirez-le d’abord pour utiliser la carte avec un autre portefeuille.',
  badWallet_title: 'Ce portefeuille est inutilisable',
  badWallet_des:
    'Un défaut d’un ancien firmware l’a endommagé. Saisissez d’abord votre phrase de récupération dans un autre portefeuille, et vérifiez que vos cryptos y sont. Réinitialisez ensuite cette carte.',
  otherWallet_title: 'Cette carte contient un autre portefeuille',
  otherWallet_des:
    '%{cardId} a été configurée à nouveau. Seule la phrase de récupération de l’ancien portefeuille permet de retrouver les cryptos affichées ici. Elles disparaîtront de ce téléphone quand vous ouvrirez le nouveau portefeuille.',
  otherWallet_des_set:
    '%{cardId} a été configurée à nouveau. Pour les cryptos affichées ici, prenez une autre carte qui contient l’ancien portefeuille, ou la phrase de récupération de l’ancien portefeuille.',
  otherWallet_btn: 'Ouvrir le nouveau',
  takePlace_title: 'La carte %{newCardId} ouvre ce portefeuille',
  takePlace_des:
    'Sur ce téléphone, le portefeuille est celui de la carte %{knownCardId}. Si vous l’avez perdue, celle-ci peut prendre sa place. Les noms et les adresses restent.',
  takePlace_btn_keep: 'Je l’ai encore',
  takePlace_btn_replace: 'La remplacer',
  tv_warning_firmware_update_required: 'Votre carte doit être mise à jour',
  dialog_msg_firmware_update_required:
    'Son firmware est trop ancien pour cela. La mise à jour prend quelques minutes.',
  pls_update_firmware:
    'Si sa dernière mise à jour a été interrompue, la nouvelle restaure ce que la carte a sauvegardé. Ayez aussi votre phrase de récupération sous la main, si vous en avez une.',
  pls_update_firmware_kept:
    'Sa dernière mise à jour a été interrompue. Le contenu de la carte est conservé, et revient avec la mise à jour.',

  cardErrorCreateWallet_des: 'Cette carte est déjà associée à un autre téléphone.',
  cardErrorCreateWallet_title: 'Cette carte est déjà utilisée',
  cardErrorCreateWallet_des_choices:
    'Ouvrez le portefeuille qu’elle contient, ou réinitialisez-la pour en créer un nouveau.',
  card_des_whoseWallet:
    'Vous n’avez pas créé vous-même le portefeuille de cette carte ? La personne qui l’a créé peut prendre tout ce que vous y envoyez. Transférez ce qui est à vous vers un autre portefeuille, puis réinitialisez la carte.',
  cardErrorCreateWallet_des_reset: 'Prenez une carte vide, ou réinitialisez celle-ci.',
  cardErrorCreateWallet_des_copy:
    'Elle contient une copie du portefeuille de la carte %{cardId}, qui est sur ce téléphone.',
  cardErrorCreateWallet_con_desc_resetCard:
    'Son portefeuille et la liste des téléphones associés sont effacés. Si aucune autre carte ne contient encore ce portefeuille, seule sa phrase de récupération permet de le retrouver.',
  cardErrorCreateWallet_con_title_resetCard: 'Réinitialiser cette carte ?',
  enableCard_error_cardIdWrong: 'C’est une autre carte. Approchez la carte %{cardId} du téléphone.',
  enableCard_error_empty: 'Cette carte ne contient pas encore de portefeuille.',
  enableCard_error_unknown: 'Ce n’est pas une carte Quendalion Ro, ou elle est trop ancienne pour cette app.',
  enableCard_error_duplicate: 'Vous venez d’ajouter cette carte. Prenez la suivante.',
  enterSeed_error_invalid:
    'Code de la carte incorrect. Essais utilisés : %{amount} sur 5. Code oublié ? Vous pouvez le changer sur un téléphone qui a ce portefeuille.',
  change_card_failed_freeze:
    'Cette carte n’accepte plus de nouveau téléphone : elle a reçu cinq codes incorrects. Donnez-lui un nouveau code sur un téléphone qu’elle connaît, ou ouvrez votre portefeuille avec une autre carte qui le contient, ou avec la phrase de récupération.',
  changeCard_error_cardIsUnsuitable:
    'Cette carte contient un autre portefeuille. Prenez une carte qui contient celui que vous utilisez.',
  cardOfOtherSet_error:
    'Cette carte contient un autre portefeuille. Prenez la carte %{cardId}, ou une autre avec le même portefeuille qu’elle.',
  checkCard_error_primaryUnknown:
    'Ce téléphone ne connaît pas encore le portefeuille de votre carte principale. Vérifiez d’abord votre carte principale.',
  changeCard_error_lostCardUnknown:
    'Ce téléphone en sait trop peu sur la carte perdue. Touchez « Ajouter un portefeuille » et utilisez-y votre carte de secours.',
  changeCard_error_isMainCard: 'C’est déjà votre carte principale.',
  addBackupCard_error_isMainCard: 'C’est votre carte principale. Prenez une carte de secours.',
  addBackupCard_error_isBackup:
    'Cette carte est déjà une carte de secours de ce portefeuille. Prenez une carte vide.',
};
