/*
 * Guides a card's firmware update in Russian, from the offer through progress to success or
 * interruption. There are two ways of handling the card: one that is switched on, charged and kept
 * near the phone, and one held flat against the phone's back, whose offer and progress texts have
 * keys ending in _ro. A separate set covers firmware so old that updating wipes the card, which
 * then leads on to restoring the wallet. The last texts deal with checking a backup card
 * beforehand.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The interruption texts are not interchangeable. tv_firmware_update_message4 and
 * firmwareUpdate_alert_updateFailed say that everything on the card is kept, while
 * firmwareUpdate_empties_cutOff warns that it may already be empty and must be restored from the
 * recovery phrase; showing the wrong one would mislead the user about their wallet. The card
 * number is asked for because the card can't report it before the update, and
 * firmwareUpdate_alert_checkCardId answers a mismatch. In firmwareUpdate_progress_sheet the second
 * percent sign is plain text, so 40 reads «Готово 40%». The sync alert means the update itself
 * succeeded.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'Обновление карты',
  tv_firmware_update_message5: 'Для вашей карты есть новая прошивка.',
  btn_skip: 'Не сейчас',
  firmwareUpdate_available_title: 'Обновите карту',
  firmwareUpdate_available_des:
    'Это займёт несколько минут. Карта должна быть включена, заряжена и рядом с телефоном.',
  firmwareUpdate_available_des_noBackup:
    'При обновлении с такой старой прошивки карта стирается. Вернуть кошелёк сможет только фраза восстановления.',
  firmwareUpdate_empties_title: 'Обновление сотрёт всё на карте %{cardId}',
  firmwareUpdate_empties_des:
    'Её прошивка слишком старая, чтобы сохранить кошелёк. Вернуть его сможет только фраза восстановления: продолжайте, только если она у вас перед глазами.',
  firmwareUpdate_empties_des_unsaved:
    'Сохранить кошелёк заранее нельзя. Его вернёт только фраза восстановления или другая карта с этим кошельком. Продолжайте, только если что-то из этого у вас перед глазами.',
  firmwareUpdate_empties_btn: 'Стереть и обновить',
  firmwareUpdate_empties_cutOff:
    'Карта уже может быть пуста. Запустите обновление снова, чтобы завершить его, затем восстановите кошелёк по фразе восстановления.',
  firmwareUpdate_emptied_des: 'Карта обновлена и пуста. Теперь восстановите кошелёк по фразе восстановления.',
  firmwareUpdate_emptied_btn: 'Восстановить кошелёк',
  firmwareUpdate_progress_des: 'Не выключайте карту и не уходите с этой страницы.',
  firmwareUpdate_des_seVersion: 'Версия %{number}',
  firmwareUpdate_des_latestNoltSE: 'На вашей карте %{cardType} последняя прошивка.',
  dialog_setting_firmware_update_fail_str: 'Обновление прервалось',
  tv_firmware_update_message4:
    'Всё, что есть на карте, сохранено. Запустите обновление снова, чтобы завершить его.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Не все кошельки синхронизированы',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'Карта обновлена, монеты в безопасности. Осталось синхронизировать: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'Это займёт минуту. Прижмите карту плашмя к задней панели телефона и не убирайте, пока обновление не закончится.',
  firmwareUpdate_progress_des_ro: 'Не убирайте карту.',
  firmwareUpdate_progress_sheet: 'Готово %{percent}%. Не убирайте карту.',
  firmwareUpdate_alert_updateFailed:
    'Обновление прервалось. Всё, что есть на карте, сохранено. Приложите её к телефону снова, чтобы закончить.',
  firmwareUpdate_alert_checkCardId: 'Это другая карта. Сверьте номер, который на ней напечатан.',
  firmwareUpdate_title_cardId: 'Какая это карта?',
  firmwareUpdate_des_cardId: 'До обновления она не может сообщить свой номер. Он напечатан на карте.',
  firmwareUpdate_inputLabel_cardId: 'Номер карты',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Приготовьте резервную карту',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'Проверить',
  firmwareUpdate_checkBackupCard_title: 'Проверка резервной карты',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Приготовьте резервную карту',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'На ней должен быть тот же кошелёк, что и на карте, которую вы собираетесь обновить.',
};
