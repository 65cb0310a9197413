/*
 * Holds the French wording for setting up or reopening a wallet kept on the phone: creating one,
 * writing down and checking its recovery phrase, restoring from a phrase, opening a wallet whose
 * keys are still on the phone, and replacing an existing wallet. It is one flat object of plain
 * strings with no logic, so choosing a text and filling its slots is left to the code that reads
 * it. The English table supplies the list of keys and nothing else. Because that import is
 * type-only, it disappears when compiled, and loading the French texts does not load the English
 * ones.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * The annotation ties the keys to the English table: leaving one out, or adding one that English
 * lacks, fails type checking. Keys are therefore renamed in both places together, spelling
 * included. Values are merely string, so a lost or misspelled slot such as %{word} goes unnoticed
 * by the compiler; with "lune" in that slot, varifyPhrase_label_takeBack reads "Retirer lune". The
 * three overwriteWallet_des texts are not interchangeable: one follows entering another wallet's
 * phrase, one precedes a new wallet, and one covers a stored phrase that no longer opens.
 * importWallet_error promises that nothing was saved, so it fits just that outcome.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'Sur ce téléphone',
  activateSoftwareWallet_heading: 'Comment voulez-vous commencer ?',
  activateSoftwareWallet_btn_create: 'Créer un portefeuille',
  activateSoftwareWallet_des_create: 'Pour vos premières cryptos',
  activateSoftwareWallet_btn_restore: 'Restaurer un portefeuille',
  activateSoftwareWallet_des_restore: 'Avec sa phrase de récupération',
  activateSoftwareWallet_btn_open: 'Ouvrir le portefeuille de ce téléphone',
  activateSoftwareWallet_des_open: 'Avec son mot de passe',
  activateSoftwareWallet_btn_guest: 'Découvrir d’abord',
  activateSoftwareWallet_btn_terms: 'Conditions d’utilisation',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Notez ces mots',
  varifyPhrase_des: 'Dans cet ordre, sur papier. Vous ne pourrez pas les revoir ici.',
  recoveryPhrase_con_yourPhrase: 'Création de votre phrase',
  recoveryPhrase_tip_paper:
    'Le papier ne peut pas être piraté. Une photo ou une note dans un cloud peut l’être.',
  recoveryPhrase_tip_nobody:
    'Quiconque a ces mots a vos cryptos. Personne de chez nous ne vous les demandera jamais.',
  recoveryPhrase_tip_lost:
    'Si le portefeuille est perdu, seuls ces mots permettent de retrouver les cryptos.',
  btn_nextStep: 'Suivant',
  generate_phrase_error: 'Aucune phrase n’a pu être créée. Réessayez.',

  varifyPhrase_title: 'Vérifiez vos mots',
  varifyPhrase_des_selectWords: 'Touchez-les dans l’ordre où vous les avez notés.',
  varifyPhrase_des_incorrectInput: 'Ce n’est pas le mot suivant. Touchez-le pour le retirer.',
  varifyPhrase_label_takeBack: 'Retirer %{word}',
  createWallet_des_notConfirmed: 'Vos mots sont justes. Confirmez maintenant votre portefeuille.',
  createWallet_btn_confirm: 'Confirmer',
  varifyPhrase_btn_clear: 'Recommencer',

  importPhrase_title: 'Restaurez votre portefeuille',
  importPhrase_btn: 'Restaurer le portefeuille',
  importPhrase_des: 'La phrase reste sur ce téléphone.',
  importPhrase_des_bitcoin: 'Le BTC sur bc1q… ou 1… est à l’abri, mais invisible ici.',
  importPhrase_label_enterPhrase: 'Phrase de récupération',
  importPhrase_input_placeholder: 'Les mots, ou les nombres, dans leur ordre',
  recovery_dialog_seedPhraseError_content:
    'Cette phrase ne fonctionne pas ici. Vérifiez les mots et leur ordre. Les phrases de portefeuilles TON ne sont pas compatibles.',
  recovery_dialog_seedPhraseError_word: 'Nous ne connaissons pas le mot « %{word} ».',
  cmm_done: 'Terminé',
  btn_tryAgain: 'Réessayer',
  importWallet_loading: 'Préparation de votre portefeuille',
  importWallet_error: 'Le portefeuille n’a pas pu être configuré. Rien n’a été enregistré. Réessayez.',

  openKeptWallet_title: 'Un portefeuille est encore sur ce téléphone',
  openKeptWallet_des:
    'L’app a perdu ses données, mais pas les clés. Saisissez le mot de passe de ce portefeuille pour l’ouvrir à nouveau.',
  openKeptWallet_btn: 'Ouvrir le portefeuille',
  openKeptWallet_btn_other: 'Commencer avec un autre',

  scamPhrase_title: 'N’utilisez pas cette phrase',
  scamPhrase_des:
    'Elle est connue pour servir à des arnaques : d’autres l’ont aussi, et prennent tout ce que vous y envoyez. Créez un portefeuille à vous.',
  overwriteWallet_title: 'Remplacer le portefeuille sur ce téléphone ?',
  overwriteWallet_des:
    'Vous avez saisi la phrase d’un autre portefeuille, qui va remplacer celui de ce téléphone. Pour retrouver l’ancien portefeuille, il vous faudra l’ancienne phrase de récupération.',
  overwriteWallet_des_new:
    'Le nouveau portefeuille va remplacer celui qui est maintenant sur ce téléphone. Seule la phrase de récupération de l’ancien portefeuille permet de le retrouver. Avez-vous cette ancienne phrase sur papier ?',
  overwriteWallet_des_unopened:
    'Ce téléphone contient encore une phrase de récupération qui ne s’ouvre plus. Elle sera remplacée. Seule la même phrase, notée sur papier, permet de retrouver son portefeuille.',
  overwriteWallet_btn: 'Remplacer',
};
