/*
 * Holds the Russian texts that take a card from first contact to a usable wallet: finding it over
 * Bluetooth, pairing it, then creating or restoring a recovery phrase. The phrase part splits by
 * where the secret appears. A phrase made by the card is shown as numbers on its own screen and
 * checked through their sum, one made by the phone is shown as words and handed to the card, and a
 * restored one is entered on either device. Wording must keep these routes apart, since the
 * promises about what the phone learns hold for some of them and not for others.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Slots with bars list the Russian plural forms for one, few and many, with the hash standing for
 * the number: 12 reads «12 слов», 24 reads «24 слова», 21 reads «21 слово». Keep all three forms
 * in that order. The span tags and the square-bracket link in the secureRecovery strings are
 * markup inside the text and must survive rewording. The key 'Reset successful' is quoted because
 * it contains a space. The pairing password here has 6 to 8 digits and is not the eight-digit card
 * password, so the two names must not be swapped.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'Найдите карту',
  cardSearch_des: 'Включите её и держите рядом с телефоном.',
  cardSearch_des_choose: 'Выберите номер, который напечатан на вашей карте.',
  cardSearch_des_late: 'Карты пока не видно. Она заряжена, включена и не занята другим телефоном?',
  cardSearch_error_forbidden: 'Разрешите Bluetooth, чтобы телефон мог связаться с картой.',
  cardSearch_error_locationOff: 'Включите геолокацию: без неё эта версия Android не ищет карты.',
  cardSearch_btn_again: 'Искать снова',
  cardSearch_btn_reset: 'Сбросить %{cardId}',
  blePairingHint_des_enterCardNumber:
    'Телефон может запросить сопряжение с картой. Разрешите его и введите число, которое покажет карта.',
  blePairingHint_btn_startPairing: 'Начать сопряжение',

  uncheckedSeed_title: 'Вы записали числа с экрана карты?',
  uncheckedSeed_des:
    'Карта создала фразу восстановления, но запись ещё не проверена. Введите сумму чисел или сбросьте карту и начните заново.',
  occupiedCard_title: 'На этой карте есть кошелёк',
  occupiedCard_des:
    'Если сбросить карту, вернуть этот кошелёк сможет только его фраза восстановления. Откройте его или сбросьте карту, чтобы создать новый.',
  occupiedCard_btn_open: 'Открыть кошелёк',
  uncheckedSeed_btn_sum: 'Ввести сумму',
  uncheckedSeed_btn_reset: 'Сбросить карту',
  dialog_setting_confirm_reset_title: 'Сбросить эту карту?',
  dialog_setting_remove_account_content1:
    'Кошелёк карты и все её привязки будут стёрты. Вернуть кошелёк сможет только фраза восстановления.',
  'Reset successful': 'Карта пуста',
  snackbar_reset_cancel_successful_str: 'Карта не сброшена',

  ble_dialog_duplicate_title: 'Этот кошелёк уже добавлен',
  ble_dialog_duplicate_msg: 'Он есть на этом телефоне, с картой %{cardNumber}.',

  tv_input_password_title: 'Привяжите карту',
  tv_input_password_des:
    'Она уже привязана к другому телефону. Переключитесь там на эту карту: пароль привязки есть в настройках, в разделе «Настройки карты».',
  tv_input_password_lost:
    'Если того телефона больше нет, но у вас есть фраза восстановления этой карты, вернитесь назад, сбросьте карту и восстановите её кошелёк.',
  tv_input_password_label: 'Пароль привязки',
  tv_input_password_confirm: 'Привязать',
  tv_input_password_remainingTime: 'Неверный пароль. Осталось попыток: %{remainingTime}.',
  tv_input_password_lastTry: 'Последняя попытка. Если ошибётесь, не подойдёт даже верный пароль.',
  tv_input_password_unfit: 'Карта не приняла этот пароль. В нём от 6 до 8 цифр.',
  tv_input_password_tutorial_video: 'Посмотреть видео',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'Не получается найти пароль',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'К этой карте привязано столько телефонов, сколько она может запомнить. Уберите один в её настройках на привязанном телефоне.',
  dialog_btn_ok: 'Понятно',
  tv_lock_qd_message1_str: 'Эта карта не принимает новые телефоны',
  tv_lock_qd_message4_str: 'Её заблокировал владелец, или неверный пароль ввели слишком много раз.',
  tv_lock_qd_message2_str:
    'На телефоне, который к ней привязан, откройте «Настройки карты» и разрешите это в разделе «Новые телефоны».',
  tv_lock_qd_message3_str:
    'Такого телефона больше нет? Сбросьте карту и восстановите её кошелёк по фразе восстановления.',

  activateSoftwareWallet_btn_createWallet: 'Создать новый кошелёк',
  bt_empty_wallet_recover_wallet_str: 'Восстановить кошелёк',
  setupCard_title: 'Карта привязана',
  setupCard_des: 'Теперь ей нужен кошелёк.',
  produceSeed_title: 'Кто создаст фразу восстановления?',
  produceSeed_des: 'Это единственный способ вернуть монеты. Вам нужно будет её записать.',
  produceSeed_con_title_1_cardProduce: 'Карта',
  produceSeed_con_des_1_mUvo: 'Покажет числа на своём экране. На телефон они не попадут.',
  cmm_moreSafe: 'Надёжнее',
  produceSeed_con_title_2_appProduce: 'Этот телефон',
  produceSeed_con_des_2_mUvo: 'Покажет слова и передаст их карте.',
  basicRecovery_des: 'Где вы хотите ввести фразу восстановления?',
  basicRecovery_con_title_1_simpleRecovery: 'На этом телефоне',
  basicRecovery_con_des_1: 'Слова или числа. Можно набрать или вставить.',
  basicRecovery_con_title_2_advanceRecovery: 'На карте',
  basicRecovery_con_des_2: 'Только числа, цифра за цифрой. Телефон их не узнает.',
  secure_recovery_tutorial_1: 'Достаньте лист с фразой восстановления. Она нужна вам в виде чисел.',
  battery_title: 'Сначала зарядите карту',
  battery: 'Ввод займёт несколько минут и начнётся заново, если карта разрядится.',
  tv_create_wallet_select_seed_length1_str: 'Какой длины фраза восстановления?',
  tv_create_wallet_select_seed_message_str: 'Двенадцать слов — это надёжно. Больше слов дольше записывать.',
  setupCard_words: '%{count|# слово|# слова|# слов}',
  btn_generate: 'Создать фразу',

  copyFromCard_title: 'Запишите числа с экрана карты',
  copyFromCard_step_1: 'Карта покажет %{count|# число|# числа|# чисел} по пять цифр. Запишите их по порядку.',
  copyFromCard_step_2: 'Храните лист там, где его найдёте только вы. У кого числа, у того и ваши монеты.',
  copyFromCard_step_3:
    'Сложите все %{count|# число|# числа|# чисел} на бумаге, а не на телефоне или компьютере. Карта проверит сумму, а с ней и вашу запись.',
  copyFromCard_btn: 'Числа записаны',
  dialog_press_back_alert_str:
    'Кошельком нельзя будет пользоваться, пока вы не введёте сумму чисел. Выйти, не записав их?',
  tv_number_seed_verify_message1_str: 'Введите сумму',
  tv_number_seed_verify_message2_str:
    'Сложите все числа, которые вы переписали с карты. Считайте на бумаге: калькулятор телефона может их сохранить.',
  tv_number_seed_verify_label: 'Сумма',
  tv_number_seed_verify_impossible: 'Такой суммы нет ни у одной фразы. Проверьте запись и сложите ещё раз.',
  tv_number_seed_verify_refused: 'У карты другая сумма. Проверьте запись и сложите ещё раз.',
  btn_verify: 'Проверить',
  cardSeed_loading: 'Карта создаёт фразу',
  cardSetup_loading: 'Настраиваем кошелёк',

  activateSoftwareWallet_btn_importPhrase: 'Введите фразу восстановления',
  importPhrase_des_2:
    'Телефон передаст её карте и забудет. Если её видел кто-то ещё, он по-прежнему может забрать ваши монеты: лучше переведите их в новый кошелёк.',
  importPhrase_des_3:
    'Если у кошелька на этом телефоне та же фраза, монеты можно тратить и без карты. Не удаляйте его, пока не увидите все свои монеты в кошельке карты.',
  phraseToCard_title: 'Ещё не всё готово',
  phraseToCard_des:
    'Сохраните лист, который вы только что заполнили: фраза уже может быть на карте. Включите карту и попробуйте ещё раз.',

  secureRecovery_tutorial_title: 'Введите фразу на карте',
  secureRecovery_tutorial_step_1:
    'Карта показывает десять цифр в клетках, а телефон — такие же клетки <span>без цифр</span>.',
  secureRecovery_tutorial_step_2:
    'Найдите на карте следующую цифру и нажмите на телефоне <span>клетку на том же месте</span>. Цифры каждый раз меняются местами.',
  secureRecovery_tutorial_step_3:
    'После пяти цифр проверьте число на карте и <span>нажмите её кнопку</span>.',
  secureRecovery_tutorial_label: 'Шаг %{number}',
  secureRecovery_help:
    'На листе нет чисел? [Как превратить слова в числа](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'Число %{number} из %{count}',
  secureRecovery_digits: 'Цифры: %{count} из 5',
  secureRecovery_btn_again: 'Ввести число заново',
  secureRecovery_box: 'Клетка %{number}',
  cmm_gridKeyboard: 'Нажмите клетку, в которой карта показывает вашу цифру',
  check_seed_title: 'Число на карте верное?',
  check_seed_des: 'Чтобы принять его, нажмите кнопку на карте.',
  ok: 'Начать',
  invalid: 'Нет связи с картой',
  dialog_msg_reconnect: 'Чтобы продолжить, включите её и держите рядом.',
  secureRecovery_forgotten_title: 'Карта забыла числа',
  secureRecovery_forgotten_des: 'Она ненадолго выключилась. Введите фразу заново, с первого числа.',
  secureRecovery_falseSeedPhrase_alert_title: 'Неверно',
  secureRecovery_falseSeedPhrase_alert_des: 'Сверьтесь с листом и введите ещё раз.',
  btn_retry: 'Повторить',
  btn_leave: 'Выйти',
};
