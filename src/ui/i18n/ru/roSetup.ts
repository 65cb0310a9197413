/*
 * Supplies the Russian wording for setting up a wallet on cards: choosing the card type, adding a
 * primary card and backups, updating firmware, setting the card password, deciding who creates the
 * keys, and then writing the wallet to one card after another. Further texts cover recovery,
 * either from a card and its password or from a phrase and new or reset cards. Because the choice
 * of key source can't be changed later, its texts set out the consequences beforehand. The strings
 * contain the limits and counts as fixed words, so they have to agree with how the cards behave.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Several numbers are spelled out rather than passed in. The limit of three cards in
 * chooseCard_con_des_1_nolt matches one primary plus two backups, which is why
 * cardSetting_des_backupCard_second can call its card the last. The eight digits appear in both
 * setSeed_des and enterSeed_des, and changing one alone would give conflicting instructions.
 * setSeed_con_des_createPasswordHint mentions five wrong attempts, and its ~~ pair is emphasis
 * markup that has to stay balanced. chooseCard_btn_goToWebsite_url holds a link target instead of
 * a sentence, so it isn't text to translate. %{cardId} tells the user which card to hold to the
 * phone again.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: 'Какая у вас карта?',
  chooseCard_des_phoneTaken:
    'Без карты на телефоне может быть только один кошелёк. Для ещё одного нужен второй телефон.',
  chooseCard_con_des_1_nolt: 'Её прикладывают к телефону. У одного кошелька может быть до трёх карт.',
  chooseCard_con_des_2_uvo: 'У неё есть экран и кнопка, связь по Bluetooth.',
  chooseCard_con_des_3_m: 'Первая из наших карт, с Bluetooth.',
  chooseCard_con_noCards: 'Эта версия приложения не работает с картами.',
  chooseCard_des: 'Не уверены?',
  chooseCard_btn_goToWebsite: '<a>Сравните карты</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'В этом телефоне нет NFC, а этой карте он нужен.',

  setupRo_title: 'Настройте карты',
  setupRo_des: 'Новый кошелёк или тот, который у вас уже есть.',
  nfcTutorial_android_des_closeToThePhone: 'Каждую карту вы приложите к задней стороне телефона',
  nfcTutorial_des_sensingPosition:
    'Прикладывайте карту к верхней половине задней стороны и не двигайте её, пока телефон не сообщит, что всё готово.',
  nfcTutorial_button_activityCard: 'Добавить первую карту',

  enableCard_title: 'Добавьте карты',
  enableCard_des: 'Достаточно одной. С резервными картами вы не лишитесь монет, если одну потеряете.',
  enableCard_primary: 'Основная карта',
  enableCard_primary_des: 'На каждый день',
  enableCard_backup1: 'Первая резервная карта',
  enableCard_backup2: 'Вторая резервная карта',
  enableCard_backup_des: 'Храните в другом месте',
  enableCard_hint_noBackup: 'Резервные карты можно добавить и позже.',
  enableCard_hint_noPrimary: 'У вас только одна карта? Вернитесь назад и добавьте её как основную.',

  setupRoFwUpdate_title: 'Сначала обновите эти карты',
  setupRoFwUpdate_des: 'Новому кошельку нужна последняя прошивка. На каждую карту уйдёт несколько минут.',
  setupRoFwUpdate_btn_update: 'Обновить',
  setupRoFwUpdate_alert_title_noNetwork: 'Нет интернета',
  setupRoFwUpdate_alert_des_noNetwork:
    'Обновление загружается из интернета. Подключите телефон и попробуйте ещё раз.',

  setSeed_title: 'Придумайте пароль карты',
  setSeed_des: 'Восемь цифр, одни и те же для всех карт комплекта.',
  setSeed_con_title_createPasswordHint: 'Для чего он нужен',
  setSeed_con_des_createPasswordHint:
    'С ним вашими картами может пользоваться ~~другой телефон~~. Не берите даты и цифры подряд: после пяти неверных попыток карта не примет новый телефон.',
  setSeed_con_des_backupCardHint:
    'Запишите его и храните отдельно от карт. Без него новый телефон не сможет с ними работать.',
  confirmSeed_title: 'Введите его ещё раз',
  confirmSeed_des: 'Лучше по своей записи: так вы убедитесь, что она верна.',
  confirmSeed_checkbox_writtenDown: 'Пароль карты у меня записан.',
  confirmSeed_checkbox_agreement: 'Я знаю, что никто не сможет его восстановить.',
  enterSeed_title: 'Введите пароль карты',
  enterSeed_des: 'Восемь цифр, которые выбрали при настройке карт.',
  enterSeed_label_enterSeed: 'Пароль карты',

  produceSeed_title_ro: 'Кто создаст ваши ключи?',
  produceSeed_des_ro: 'Только они перемещают ваши монеты.',
  produceSeed_con_title_1_cardProduce_ro: 'Карта',
  produceSeed_con_des_1_noPhrase: 'Без фразы',
  produceSeed_con_des_1: 'Ключи всегда остаются на картах.',
  produceSeed_con_keep_1:
    'Вернуть монеты можно только с помощью карты и пароля карты. Храните карты в разных местах.',
  produceSeed_con_title_2_appProduce_ro: 'Этот телефон',
  produceSeed_con_des_2_writePhrase: 'С фразой',
  produceSeed_con_des_2: 'Он покажет двенадцать слов, которые нужно записать, и передаст их картам.',
  produceSeed_con_keep_2: 'Кто найдёт эти слова, у того и ваши монеты.',
  produceSeed_hint_chooseBest: 'Изменить это позже нельзя.',

  btn_startSetting: 'Начать',
  cardSetting_title: 'Настройка карт',
  cardSetting_title_primaryCard: 'Приготовьте основную карту',
  cardSetting_des_primaryCard: 'Сейчас на ней появится кошелёк. Это займёт несколько секунд.',
  cardSetting_title_backupCard: 'Приготовьте резервную карту',
  cardSetting_des_backupCard_first: 'Основная карта готова. На этой будет тот же кошелёк.',
  cardSetting_des_backupCard_second: 'Одна резервная карта готова. Эта — последняя.',
  cardSetting_title_withoutBackup: 'Продолжить без этой карты?',
  cardSetting_des_withoutBackup:
    'Ещё раз приложите к телефону карту %{cardId}, и её кошелёк откроется. Резервные карты можно добавить в её настройках.',
  cardSetting_btn_withoutBackup: 'Продолжить',
  cardSetting_title_recoverCard: 'Приготовьте карту комплекта',
  cardSetting_des_recoverCard: 'Основную или резервную: ваш кошелёк открывает любая.',
  cardSetting_error_notStored:
    'Карта готова, но телефон не смог сохранить кошелёк. Освободите на нём место и попробуйте ещё раз.',
  cardSetting_error_phoneFull:
    'Телефон не смог сохранить данные, нужные для карты. Освободите на нём место и попробуйте ещё раз.',

  recoveryMethod_title: 'Что у вас есть?',
  recoveryMethod_con_title_password: 'Карта с кошельком',
  recoveryMethod_con_des_password: 'И её пароль. Фраза не нужна.',
  recoveryMethod_con_title_mnemonic: 'Фраза восстановления',
  recoveryMethod_con_des_mnemonic: 'И новые карты или карты, которые сбросили.',
};
