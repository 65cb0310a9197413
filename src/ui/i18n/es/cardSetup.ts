/*
 * Supplies the Spanish wording for taking a card into use: finding it by Bluetooth, linking it
 * with the pairing password, then creating or recovering its wallet. A new phrase can come from
 * the card, which shows numbers to copy and checks their sum, or from the phone, which shows words
 * and hands them over. Recovery likewise happens on the phone or digit by digit on the card. Texts
 * for interrupted work say whether to go on or begin again. The pairing password, six to eight
 * digits, is a different thing from the eight-digit card password, and the two terms must not be
 * mixed.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Plurals sit inside the placeholder, singular form first, with # for the number: in
 * setupCard_words a count of 12 reads “12 palabras”, and in copyFromCard_step_3 it reads “los 12
 * números”, the article belonging to the plural alone. %{remainingTime} carries a number of
 * attempts, not a time. On-card entry takes five digits per number, so 12 numbers need 60 taps,
 * and the digits change boxes each time. The <span> tags and the bracketed link in
 * secureRecovery_help are markup to keep. 'Reset successful' needs its quotes because of the
 * space. Go by the texts: `ok` reads “Empezar” and `invalid` means out of reach.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'Busca tu tarjeta',
  cardSearch_des: 'Enciéndela y mantenla junto a este teléfono.',
  cardSearch_des_choose: 'Elige el número que está impreso en tu tarjeta.',
  cardSearch_des_late:
    'Aún no aparece ninguna tarjeta. ¿Está cargada y encendida? ¿O la está usando otro teléfono?',
  cardSearch_error_forbidden: 'Permite el Bluetooth para que este teléfono pueda conectar con tu tarjeta.',
  cardSearch_error_locationOff:
    'Activa la ubicación: esta versión de Android la necesita para buscar tarjetas.',
  cardSearch_btn_again: 'Buscar de nuevo',
  cardSearch_btn_reset: 'Restablecer %{cardId}',
  blePairingHint_des_enterCardNumber:
    'Puede que tu teléfono te pida vincularse con la tarjeta. Acéptalo y escribe el número que muestra la tarjeta.',
  blePairingHint_btn_startPairing: 'Empezar a vincular',

  uncheckedSeed_title: '¿Anotaste los números que mostró la tarjeta?',
  uncheckedSeed_des:
    'Esta tarjeta ha creado una frase de recuperación, pero la copia nunca se comprobó. Escribe la suma de sus números, o restablece la tarjeta y empieza de nuevo.',
  occupiedCard_title: 'Esta tarjeta ya tiene una billetera',
  occupiedCard_des:
    'Si restableces la tarjeta, esta billetera solo se puede recuperar con su frase de recuperación. Ábrela, o restablece la tarjeta para crear otra.',
  occupiedCard_btn_open: 'Abrir la billetera',
  uncheckedSeed_btn_sum: 'Escribir la suma',
  uncheckedSeed_btn_reset: 'Restablecer tarjeta',
  dialog_setting_confirm_reset_title: '¿Restablecer esta tarjeta?',
  dialog_setting_remove_account_content1:
    'Se borran su billetera y sus vinculaciones. La billetera solo se puede recuperar con la frase de recuperación.',
  'Reset successful': 'La tarjeta está vacía',
  snackbar_reset_cancel_successful_str: 'La tarjeta no se restableció',

  ble_dialog_duplicate_title: 'Esta billetera ya está aquí',
  ble_dialog_duplicate_msg: 'Está en este teléfono, con la tarjeta %{cardNumber}.',

  tv_input_password_title: 'Vincula tu tarjeta',
  tv_input_password_des:
    'Ya está vinculada con otro teléfono. Allí, cambia a esta tarjeta: encontrarás la contraseña de vinculación en los ajustes, en “Ajustes de la tarjeta”.',
  tv_input_password_lost:
    'Si ya no tienes ese teléfono, pero sí la frase de recuperación de la tarjeta, vuelve atrás, restablece la tarjeta y recupera su billetera.',
  tv_input_password_label: 'Contraseña de vinculación',
  tv_input_password_confirm: 'Vincular',
  tv_input_password_remainingTime: 'Contraseña incorrecta. Intentos restantes: %{remainingTime}.',
  tv_input_password_lastTry: 'Queda un intento. Si vuelves a fallar, no servirá ni la contraseña correcta.',
  tv_input_password_unfit: 'La tarjeta no aceptó esta contraseña. Tiene de 6 a 8 dígitos.',
  tv_input_password_tutorial_video: 'Ver cómo funciona',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'No encuentro la contraseña',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'Esta tarjeta ya está vinculada con todos los teléfonos que admite. Quita uno en sus ajustes, desde un teléfono vinculado.',
  dialog_btn_ok: 'Entendido',
  tv_lock_qd_message1_str: 'Esta tarjeta no acepta teléfonos nuevos',
  tv_lock_qd_message4_str:
    'Su dueño la ha bloqueado, o se escribió demasiadas veces una contraseña incorrecta.',
  tv_lock_qd_message2_str:
    'En un teléfono vinculado con ella, abre “Ajustes de la tarjeta” y permítelo en “Teléfonos nuevos”.',
  tv_lock_qd_message3_str:
    '¿Ya no tienes ese teléfono? Restablece la tarjeta y recupera su billetera con la frase de recuperación.',

  activateSoftwareWallet_btn_createWallet: 'Crear una billetera nueva',
  bt_empty_wallet_recover_wallet_str: 'Recuperar una billetera',
  setupCard_title: 'Tu tarjeta está vinculada',
  setupCard_des: 'Ahora necesita una billetera.',
  produceSeed_title: '¿Quién crea la frase de recuperación?',
  produceSeed_des: 'Es la única forma de recuperar tus monedas. La anotarás en papel.',
  produceSeed_con_title_1_cardProduce: 'La tarjeta',
  produceSeed_con_des_1_mUvo: 'Muestra números en su propia pantalla. Nunca llegan a este teléfono.',
  cmm_moreSafe: 'Lo más seguro',
  produceSeed_con_title_2_appProduce: 'Este teléfono',
  produceSeed_con_des_2_mUvo: 'Muestra palabras y se las entrega a la tarjeta.',
  basicRecovery_des: '¿Dónde quieres escribir tu frase de recuperación?',
  basicRecovery_con_title_1_simpleRecovery: 'En este teléfono',
  basicRecovery_con_des_1: 'Palabras o números, escritos o pegados.',
  basicRecovery_con_title_2_advanceRecovery: 'En la tarjeta',
  basicRecovery_con_des_2: 'Solo números, dígito a dígito. El teléfono nunca los conoce.',
  secure_recovery_tutorial_1: 'Saca la hoja con tu frase de recuperación. La necesitas en números.',
  battery_title: 'Carga antes tu tarjeta',
  battery:
    'Escribir la frase lleva unos minutos, y hay que empezar de nuevo si la tarjeta se queda sin batería.',
  tv_create_wallet_select_seed_length1_str: '¿Cuántas palabras tiene la frase de recuperación?',
  tv_create_wallet_select_seed_message_str: 'Doce palabras son seguras. Copiar más lleva más tiempo.',
  setupCard_words: '%{count|# palabra|# palabras}',
  btn_generate: 'Crear la frase',

  copyFromCard_title: 'Anota los números que muestra tu tarjeta',
  copyFromCard_step_1:
    'La tarjeta muestra %{count|# número|# números} de cinco dígitos. Anótalos en su orden.',
  copyFromCard_step_2:
    'Guarda la hoja donde solo tú la encuentres. Quien tenga los números tiene tus monedas.',
  copyFromCard_step_3:
    'Suma %{count|# número|los # números} en papel, no en un teléfono ni en una computadora. La tarjeta comprueba la suma, y con ella tu copia.',
  copyFromCard_btn: 'Ya los anoté',
  dialog_press_back_alert_str:
    'Tendrás que demostrar que tienes una copia antes de poder usar esta billetera. ¿Salir sin copia?',
  tv_number_seed_verify_message1_str: 'Escribe la suma',
  tv_number_seed_verify_message2_str:
    'Suma todos los números que anotaste de la tarjeta. Hazlo en papel: la calculadora de un teléfono puede guardarlos.',
  tv_number_seed_verify_label: 'Suma',
  tv_number_seed_verify_impossible: 'Ninguna frase da esta suma. Revisa tu copia y vuelve a sumar.',
  tv_number_seed_verify_refused: 'La tarjeta tiene otra suma. Revisa tu copia y vuelve a sumar.',
  btn_verify: 'Comprobar',
  cardSeed_loading: 'Tu tarjeta está creando su frase',
  cardSetup_loading: 'Preparando tu billetera',

  activateSoftwareWallet_btn_importPhrase: 'Escribe tu frase de recuperación',
  importPhrase_des_2:
    'Este teléfono se la entrega a la tarjeta y la olvida. Si alguien más la ha visto, aún podría quitarte las monedas: mejor pásalas a una billetera nueva.',
  importPhrase_des_3:
    'Si tu billetera de este teléfono tiene la misma frase, tus monedas también se podrán gastar sin la tarjeta. No elimines esa billetera hasta que la de la tarjeta muestre todas tus monedas.',
  phraseToCard_title: 'Aún no está terminado',
  phraseToCard_des:
    'Conserva la hoja que acabas de escribir: puede que tu tarjeta ya tenga su frase. Enciende la tarjeta e inténtalo de nuevo.',

  secureRecovery_tutorial_title: 'Escribe la frase en tu tarjeta',
  secureRecovery_tutorial_step_1:
    'La tarjeta muestra diez dígitos en casillas, y este teléfono las mismas casillas <span>sin dígitos</span>.',
  secureRecovery_tutorial_step_2:
    'Busca el siguiente dígito en la tarjeta y toca aquí <span>la casilla del mismo lugar</span>. Los dígitos cambian de sitio cada vez.',
  secureRecovery_tutorial_step_3:
    'Cada cinco dígitos, revisa el número en la tarjeta y <span>presiona su botón</span>.',
  secureRecovery_tutorial_label: 'Paso %{number}',
  secureRecovery_help:
    '¿No hay números en tu hoja? [Mira cómo pasar las palabras a números](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'Número %{number} de %{count}',
  secureRecovery_digits: '%{count} de 5 dígitos',
  secureRecovery_btn_again: 'Escribir otra vez este número',
  secureRecovery_box: 'Casilla %{number}',
  cmm_gridKeyboard: 'Toca la casilla donde la tarjeta muestra tu dígito',
  check_seed_title: '¿Es correcto el número que muestra la tarjeta?',
  check_seed_des: 'Presiona el botón de la tarjeta para aceptarlo.',
  ok: 'Empezar',
  invalid: 'La tarjeta está fuera de alcance',
  dialog_msg_reconnect: 'Enciéndela y mantenla cerca para continuar.',
  secureRecovery_forgotten_title: 'La tarjeta ha olvidado sus números',
  secureRecovery_forgotten_des:
    'Estuvo apagada un momento. Escribe la frase otra vez, desde el primer número.',
  secureRecovery_falseSeedPhrase_alert_title: 'No es correcto',
  secureRecovery_falseSeedPhrase_alert_des: 'Compáralo con tu hoja y escríbelo de nuevo.',
  btn_retry: 'Reintentar',
  btn_leave: 'Salir',
};
