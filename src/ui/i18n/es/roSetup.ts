/*
 * Provides the Spanish texts that lead a user through setting up or recovering a set of cards.
 * They cover choosing the card type, adding a main card and up to two backups, updating firmware,
 * choosing and repeating the card password, and deciding whether the card or the phone creates the
 * keys. After that, the texts ask for one card at a time while the wallet is written to it. The
 * choice of who creates the keys determines the later advice: without a phrase, recovery needs a
 * card and its password, while with a phrase, whoever finds the words has the coins.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Several limits are written as words with no placeholder, so the type check cannot notice when
 * they go stale: eight digits for the card password, five failed attempts, twelve phrase words and
 * three cards per wallet. The last matches the labels, one main card plus two backups. The ~~
 * pairs in the password hint and the a-tags in the website button are markup around particular
 * words and must move with them in a rewording. cardSetting_error_notStored says that the card is
 * ready and only the phone failed to save, whereas cardSetting_error_phoneFull makes no claim
 * about the card.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: '¿Qué tarjeta tienes?',
  chooseCard_des_phoneTaken:
    'Sin tarjeta, un teléfono solo puede tener una billetera. Para tener otra, usa un segundo teléfono.',
  chooseCard_con_des_1_nolt: 'Se acerca al teléfono. Hasta tres comparten una billetera.',
  chooseCard_con_des_2_uvo: 'Tiene pantalla y botón, y se conecta por Bluetooth.',
  chooseCard_con_des_3_m: 'La primera de nuestras tarjetas, con Bluetooth.',
  chooseCard_con_noCards: 'Esta versión de la app no puede usar tarjetas.',
  chooseCard_des: '¿No sabes cuál?',
  chooseCard_btn_goToWebsite: '<a>Compara las tarjetas</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'Este teléfono no tiene NFC, y esta tarjeta lo necesita.',

  setupRo_title: 'Configura tus tarjetas',
  setupRo_des: 'Una billetera nueva o una que ya tengas.',
  nfcTutorial_android_des_closeToThePhone: 'Acercarás cada tarjeta a la parte trasera del teléfono',
  nfcTutorial_des_sensingPosition:
    'Usa la mitad superior de la parte trasera y no muevas la tarjeta hasta que el teléfono diga que ha terminado.',
  nfcTutorial_button_activityCard: 'Añadir la primera tarjeta',

  enableCard_title: 'Añade tus tarjetas',
  enableCard_des: 'Con una basta. Con tarjetas de respaldo, tus monedas sobreviven a la pérdida de una.',
  enableCard_primary: 'Tarjeta principal',
  enableCard_primary_des: 'Para el día a día',
  enableCard_backup1: 'Primera tarjeta de respaldo',
  enableCard_backup2: 'Segunda tarjeta de respaldo',
  enableCard_backup_des: 'Para guardar en otro sitio',
  enableCard_hint_noBackup: 'Las de respaldo se pueden añadir después.',
  enableCard_hint_noPrimary: '¿Solo tienes una tarjeta? Vuelve atrás y añádela como tarjeta principal.',

  setupRoFwUpdate_title: 'Actualiza antes estas tarjetas',
  setupRoFwUpdate_des:
    'Una billetera nueva necesita su firmware más reciente. Tarda unos minutos por tarjeta.',
  setupRoFwUpdate_btn_update: 'Actualizar',
  setupRoFwUpdate_alert_title_noNetwork: 'No tienes conexión',
  setupRoFwUpdate_alert_des_noNetwork:
    'La actualización se descarga de internet. Conecta este teléfono e inténtalo de nuevo.',

  setSeed_title: 'Contraseña de la tarjeta',
  setSeed_des: 'Ocho dígitos para todo el conjunto.',
  setSeed_con_title_createPasswordHint: 'Para qué sirve',
  setSeed_con_des_createPasswordHint:
    'Permite que ~~otro teléfono~~ use tus tarjetas. Evita fechas y dígitos seguidos: tras cinco intentos fallidos, una tarjeta no acepta ningún teléfono nuevo.',
  setSeed_con_des_backupCardHint:
    'Anótala y guárdala lejos de las tarjetas. Sin ella, un teléfono nuevo no puede usarlas.',
  confirmSeed_title: 'Escríbela otra vez',
  confirmSeed_des: 'Cópiala de tu nota, si puedes: así sabrás que está bien.',
  confirmSeed_checkbox_writtenDown: 'He anotado la contraseña de la tarjeta.',
  confirmSeed_checkbox_agreement: 'Sé que nadie puede recuperarla por mí.',
  enterSeed_title: 'Escribe la contraseña de la tarjeta',
  enterSeed_des: 'Los ocho dígitos que se eligieron al configurar las tarjetas.',
  enterSeed_label_enterSeed: 'Contraseña de la tarjeta',

  produceSeed_title_ro: '¿Quién crea tus claves?',
  produceSeed_des_ro: 'Solo ellas mueven tus monedas.',
  produceSeed_con_title_1_cardProduce_ro: 'La tarjeta',
  produceSeed_con_des_1_noPhrase: 'Sin frase',
  produceSeed_con_des_1: 'Tus claves nunca salen de tus tarjetas.',
  produceSeed_con_keep_1:
    'Tus monedas solo se recuperan con una tarjeta y la contraseña de la tarjeta. Guarda una tarjeta en otro sitio.',
  produceSeed_con_title_2_appProduce_ro: 'Este teléfono',
  produceSeed_con_des_2_writePhrase: 'Con frase',
  produceSeed_con_des_2: 'Muestra doce palabras para anotar y se las entrega a las tarjetas.',
  produceSeed_con_keep_2: 'Quien encuentre las palabras tiene tus monedas.',
  produceSeed_hint_chooseBest: 'Esto no se puede cambiar después.',

  btn_startSetting: 'Empezar',
  cardSetting_title: 'Tus tarjetas',
  cardSetting_title_primaryCard: 'Ten a mano tu tarjeta principal',
  cardSetting_des_primaryCard: 'Ahora recibe su billetera. Tarda unos segundos.',
  cardSetting_title_backupCard: 'Ten a mano tu tarjeta de respaldo',
  cardSetting_des_backupCard_first: 'La tarjeta principal está lista. Esta recibe la misma billetera.',
  cardSetting_des_backupCard_second: 'Ya hay una tarjeta de respaldo lista. Esta es la última.',
  cardSetting_title_withoutBackup: '¿Continuar sin esta tarjeta?',
  cardSetting_des_withoutBackup:
    'Acerca otra vez la tarjeta %{cardId} al teléfono y se abrirá su billetera. Las tarjetas de respaldo se pueden añadir en sus ajustes.',
  cardSetting_btn_withoutBackup: 'Continuar',
  cardSetting_title_recoverCard: 'Ten a mano una tarjeta de tu conjunto',
  cardSetting_des_recoverCard: 'La principal o una de respaldo: cualquiera abre tu billetera.',
  cardSetting_error_notStored:
    'Tu tarjeta está lista, pero este teléfono no pudo guardar la billetera. Libera espacio en él e inténtalo de nuevo.',
  cardSetting_error_phoneFull:
    'Este teléfono no pudo guardar lo que necesita para tu tarjeta. Libera espacio en él e inténtalo de nuevo.',

  recoveryMethod_title: '¿Qué tienes?',
  recoveryMethod_con_title_password: 'Una tarjeta con la billetera',
  recoveryMethod_con_des_password: 'Y la contraseña de la tarjeta. No hace falta ninguna frase.',
  recoveryMethod_con_title_mnemonic: 'La frase de recuperación',
  recoveryMethod_con_des_mnemonic: 'Y tarjetas nuevas, o tarjetas que se hayan restablecido.',
};
