/*
 * Holds the Russian prompts and errors shown while the phone talks to a card, whether a Bluetooth
 * card that must be switched on or an NFC card held against the back. Further groups cover a card
 * that turns out to be unpaired, empty, outdated, already in use or carrying another wallet. Many
 * situations have several variants, chosen by what is known: nfc_des_connecting names no card, the
 * named variant asks for one number, and the set variant also accepts another card of the same
 * set. Choosing among them is left to the code that reads the table.
 */
import type { cards as english } from '../en/cards';

/**
 * In the progress error the total follows «из» and so needs the genitive: 3 of 5 gives «3 из 5
 * подписей», while 21 gives «из 21 подписи». The few and many forms are therefore equal, and the
 * second must not be changed to the usual «подписи». The takePlace texts use two slots, newCardId
 * for the card being held and knownCardId for the one on record; swapping them would name the
 * wrong card as lost. The count in enterSeed_error_invalid is attempts used out of five, unlike
 * the pairing password text, which gives attempts left.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'Включите карту',
  cmm_cardSerial: 'Номер карты',
  cmm_connectRequest: 'Держите её рядом с телефоном, пока не появится связь.',
  hintPressingCard_pleasePressText: 'Нажмите кнопку на карте',
  title_confirm: 'Подтвердите на карте',
  cancel: 'Отмена',

  bleConnect_des_waiting: 'Карта сначала закончит другое действие. Потом всё продолжится само.',
  bleConnect_title_failed: 'Карта не ответила',
  bleConnect_des_failed:
    'Проверьте, что она включена, заряжена и находится рядом с телефоном. Затем попробуйте ещё раз.',

  bleConnect_title_refused: 'Карта отклонила запрос',
  bleConnect_des_refused: 'Она ответила кодом %{code}. Выключите её, включите снова и попробуйте ещё раз.',

  nfc_title_connecting: 'Приложите карту к телефону',
  nfc_des_connecting: 'Прижмите её плашмя к задней панели и не убирайте.',
  nfc_des_connecting_named: 'Возьмите карту %{cardId} и прижмите её плашмя к задней панели.',
  nfc_title_waiting: 'Одну минуту',
  nfc_des_preparing: 'Сначала запрос уйдёт в сеть. Потом карта подпишет.',
  nfc_des_waiting: 'Телефон ещё завершает прошлое считывание.',
  nfc_des_connecting_set:
    'Возьмите карту %{cardId} или другую из её комплекта и прижмите плашмя к задней панели.',
  tappingCard_des: 'Не убирайте карту',
  nfc_des_otherCard:
    'Это не ваша карта, или её убрали слишком рано. Прижмите к задней панели только свою карту.',
  nfc_title_noCard: 'Карта не найдена',
  nfc_title_off: 'NFC выключен',
  nfc_des_off: 'Он нужен телефону для связи с картой. Включите его в настройках.',
  nfc_title_failed: 'Не получилось',
  nfc_errorSessionBusy: 'Телефон ещё занят картой. Попробуйте чуть позже.',
  cardError_title_senseInterrupted: 'Карту убрали слишком рано',
  cardError_senseInterrupted: 'Попробуйте ещё раз и не двигайте карту, пока телефон не закончит.',
  cardError_des_senseInterruptedWithProgress:
    'Карту убрали слишком рано: получено %{signedCount} из %{totalCount|# подписи|# подписей|# подписей}. Приложите её к телефону снова, чтобы получить остальные.',

  cmm_softwareWallet: 'Кошелёк на телефоне',
  lostPairing_title: 'Нет привязки к этому телефону',
  lostPairing_des: 'Монеты в безопасности. Чтобы пользоваться ими, привяжите снова: %{cards}.',
  lostPairing_des_set: 'Карта %{cards} не знает этот телефон. Возьмите другую карту комплекта.',
  emptyCard_title: 'Эта карта пуста',
  emptyCard_btn: 'Восстановить',
  emptyCard_des_set:
    'На карте %{cardId} нет кошелька. Возьмите другую карту комплекта или восстановите кошелёк на этой по фразе восстановления.',
  emptyCard_des:
    'На карте %{cardId} нет кошелька. Монеты в безопасности: чтобы пользоваться ими, восстановите на ней кошелёк.',
  badWallet_title: 'Этот кошелёк непригоден',
  badWallet_des:
    'Старая прошивка создала его с ошибкой. Сначала восстановите фразу в другом кошельке и найдите там свои монеты. Затем сбросьте эту карту.',
  otherWallet_title: 'Теперь на карте другой кошелёк',
  otherWallet_des:
    'Карту %{cardId} настроили заново. Монеты, которые вы здесь видите, вернёт их собственная фраза восстановления. Они исчезнут с телефона, когда вы откроете новый кошелёк.',
  otherWallet_btn: 'Открыть',
  takePlace_title: 'Карта %{newCardId} открывает этот кошелёк',
  takePlace_des:
    'На этом телефоне кошелёк привязан к карте %{knownCardId}. Если она потеряна, эта карта займёт её место. Имена и адреса останутся.',
  takePlace_btn_keep: 'Не потеряна',
  takePlace_btn_replace: 'Заменить',
  tv_warning_firmware_update_required: 'Карту нужно обновить',
  dialog_msg_firmware_update_required:
    'Её прошивка слишком старая для этого. Обновление займёт несколько минут.',
  pls_update_firmware:
    'Без обновления она не работает. Держите под рукой фразу восстановления, если она у вас есть.',
  pls_update_firmware_kept:
    'Прошлое обновление прервалось. Всё, что было на карте, сохранено и вернётся после обновления.',

  cardErrorCreateWallet_des: 'Эта карта уже привязана к другому телефону.',
  cardErrorCreateWallet_title: 'Эта карта уже занята',
  cardErrorCreateWallet_des_choices:
    'Откройте кошелёк, который на ней есть, или сбросьте её, чтобы создать новый.',
  cardErrorCreateWallet_des_reset: 'Возьмите пустую карту или сбросьте эту.',
  cardErrorCreateWallet_des_copy: 'На ней копия кошелька карты %{cardId}, который есть на этом телефоне.',
  cardErrorCreateWallet_con_desc_resetCard:
    'Кошелёк карты и все её привязки будут стёрты. Вернуть кошелёк сможет только фраза восстановления или другая карта того же комплекта.',
  cardErrorCreateWallet_con_title_resetCard: 'Сбросить эту карту?',
  enableCard_error_cardIdWrong: 'Это другая карта. Приложите к телефону карту %{cardId}.',
  enableCard_error_empty: 'На этой карте ещё нет кошелька.',
  enableCard_error_unknown: 'Это не карта Quendalion Ro, или она слишком старая для этого приложения.',
  enableCard_error_duplicate: 'Эту карту вы только что добавили. Возьмите следующую.',
  enterSeed_error_invalid: 'Неверный пароль карты. Использовано попыток: %{amount} из 5.',
  change_card_failed_freeze:
    'Эта карта не принимает новые телефоны: неверный пароль ввели пять раз. Задайте ей новый пароль на телефоне, который она знает, или откройте кошелёк другой картой комплекта либо фразой восстановления.',
  changeCard_error_cardIsUnsuitable:
    'На этой карте другой кошелёк. Возьмите карту из комплекта, на котором хранится этот.',
  cardOfOtherSet_error: 'На этой карте другой кошелёк. Возьмите карту %{cardId} или другую из её комплекта.',
  checkCard_error_primaryUnknown:
    'Этот телефон ещё не знает, какой кошелёк на основной карте. Сначала проверьте основную карту.',
  changeCard_error_lostCardUnknown:
    'Телефон слишком мало знает о потерянной карте. Нажмите «Добавить кошелёк» и приложите там резервную карту.',
  changeCard_error_isMainCard: 'Это уже ваша основная карта.',
  addBackupCard_error_isMainCard: 'Это основная карта. Возьмите резервную.',
  addBackupCard_error_isBackup: 'Это уже резервная карта этого кошелька. Возьмите пустую карту.',
};
