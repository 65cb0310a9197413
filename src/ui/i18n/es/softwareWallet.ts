/*
 * Gives the Spanish texts for setting up a wallet kept on the phone. Two paths run through it:
 * creating one, where the user writes down the words, taps them back in order and confirms, and
 * restoring one from an existing recovery phrase. Further groups cover reopening a wallet whose
 * keys outlived the app's data, refusing a phrase known from scams, and replacing the wallet
 * already on the phone. Blank lines separate these steps, although key prefixes do not always
 * follow them: varifyPhrase_des belongs to writing the words down, not to checking them.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * activateSoftwareWallet_term_of_use_url is a link target rather than wording, so it has to remain
 * a valid URL. The three overwriteWallet_des texts are not interchangeable: the plain one is for
 * entering another wallet's phrase, _new is for creating a wallet and asks whether the old phrase
 * is on paper, and _unopened is for a stored phrase that can no longer be opened. Each must keep
 * saying that the old wallet comes back only through its own phrase, as replacement is otherwise
 * final. importWallet_error states that nothing was saved, so it fits only a failure that leaves
 * no wallet stored.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'Billetera en este teléfono',
  activateSoftwareWallet_heading: '¿Cómo quieres empezar?',
  activateSoftwareWallet_btn_create: 'Crear una billetera nueva',
  activateSoftwareWallet_des_create: 'Para tus primeras monedas',
  activateSoftwareWallet_btn_restore: 'Recuperar una billetera',
  activateSoftwareWallet_des_restore: 'Con su frase de recuperación',
  activateSoftwareWallet_btn_open: 'Abrir la billetera de este teléfono',
  activateSoftwareWallet_des_open: 'Con su contraseña',
  activateSoftwareWallet_btn_guest: 'Echar un vistazo antes',
  activateSoftwareWallet_btn_terms: 'Condiciones de uso',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Anota estas palabras',
  varifyPhrase_des: 'En este orden, en papel. No podrás volver a verlas aquí.',
  recoveryPhrase_con_yourPhrase: 'Creando tu frase',
  recoveryPhrase_tip_paper: 'El papel no se puede hackear. Una foto o una nota en la nube, sí.',
  recoveryPhrase_tip_nobody: 'Quien tenga estas palabras tiene tus monedas. Nunca te las pediremos.',
  recoveryPhrase_tip_lost:
    'Si se pierde la billetera, las monedas solo se pueden recuperar con estas palabras.',
  btn_nextStep: 'Siguiente',
  generate_phrase_error: 'No se pudo crear ninguna frase. Inténtalo de nuevo.',

  varifyPhrase_title: 'Comprueba tus palabras',
  varifyPhrase_des_selectWords: 'Tócalas en el orden en que las anotaste.',
  varifyPhrase_des_incorrectInput: 'No es la siguiente. Tócala para quitarla.',
  varifyPhrase_label_takeBack: 'Quitar %{word}',
  createWallet_des_notConfirmed: 'Tus palabras son correctas. Ahora confirma tu billetera.',
  createWallet_btn_confirm: 'Confirmar',
  varifyPhrase_btn_clear: 'Empezar de nuevo',

  importPhrase_title: 'Recupera tu billetera',
  importPhrase_btn: 'Recuperar billetera',
  importPhrase_des: 'La frase se queda en este teléfono.',
  importPhrase_des_bitcoin: 'El BTC en bc1q… o 1… está a salvo, pero no se ve aquí.',
  importPhrase_label_enterPhrase: 'Frase de recuperación',
  importPhrase_input_placeholder: 'Las palabras o los números, en su orden',
  recovery_dialog_seedPhraseError_content:
    'Esta frase no funciona aquí. Revisa las palabras y su orden. Las frases de billeteras TON solo funcionan allí.',
  recovery_dialog_seedPhraseError_word: 'No conocemos la palabra “%{word}”.',
  cmm_done: 'Listo',
  btn_tryAgain: 'Reintentar',
  importWallet_loading: 'Preparando tu billetera',
  importWallet_error: 'No se pudo configurar la billetera. No se guardó nada. Inténtalo de nuevo.',

  openKeptWallet_title: 'Todavía hay una billetera en este teléfono',
  openKeptWallet_des:
    'La app ha perdido sus datos, pero no las claves. Escribe la contraseña de esta billetera para volver a abrirla.',
  openKeptWallet_btn: 'Abrir la billetera',
  openKeptWallet_btn_other: 'Empezar con otra billetera',

  scamPhrase_title: 'No uses esta frase',
  scamPhrase_des:
    'Aparece en estafas: otros también la tienen y se llevan lo que envíes ahí. Crea una billetera propia.',
  overwriteWallet_title: '¿Sustituir la billetera de este teléfono?',
  overwriteWallet_des:
    'Has escrito la frase de otra billetera, que sustituirá a la de este teléfono. Para recuperar la billetera anterior necesitarás la frase de recuperación anterior.',
  overwriteWallet_des_new:
    'La billetera nueva sustituirá a la que está ahora en este teléfono. La anterior solo se puede recuperar con su propia frase de recuperación. ¿Tienes esa frase anterior en papel?',
  overwriteWallet_des_unopened:
    'Este teléfono aún guarda una frase de recuperación que ya no se puede abrir. Se sustituirá. Su billetera solo se puede recuperar con la misma frase escrita en papel.',
  overwriteWallet_btn: 'Sustituir',
};
