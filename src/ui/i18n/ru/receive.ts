/*
 * Supplies the Russian wording for receiving coins: showing and copying an address, warning about
 * the right network, managing several addresses per coin, handling XRP Ledger trust lines and
 * scanning a code. A hidden address can still receive, but what arrives there is left out of the
 * total and the history, and that rule shapes many of these messages. Other texts guard against
 * losing funds by sending over the wrong network or to an address that can't hold the token yet.
 * The keys follow the English table.
 */
import type { receive as english } from '../en/receive';

/**
 * addressLimitReached carries plural forms inside its placeholder, split by bars, with # standing
 * for the number. After «не больше» Russian needs the genitive, so 1 gives "1 адреса" while 2 and
 * 5 give "2 адресов" and "5 адресов"; that is why the last two forms match. The tokenPage text
 * joins the same title and explanation as receive_trustLine_title and receive_trustLine_des, using
 * "# " and a blank line as markup and %{tokenSymbol} instead of %{symbol}, so wording changes
 * belong in both places. The button under xtzReveal_btn_reveal adds a trust line, whatever its key
 * suggests.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'Получить',
  receive_title: 'Получить %{symbol}',
  receive_btn_copy: 'Скопировать адрес',
  receive_label_code: 'Адрес в виде кода',
  receive_des_lostPairing:
    'Это адрес кошелька «%{wallet}», который сейчас недоступен на этом телефоне. Верните доступ, прежде чем что-то получать.',
  receive_des_hidden: 'Этот адрес скрыт: то, что на него приходит, не показывается.',
  receive_btn_showHidden: 'Показать',
  receive_des_allHidden: 'Все адреса этой монеты скрыты: то, что на них есть, не показывается.',
  receive_des_lostAddresses: 'Телефон потерял адреса этой монеты. Ваши монеты в безопасности.',
  receive_btn_restoreAddresses: 'Вернуть',
  receive_des_onlyThisNetwork:
    'Отправляйте на этот адрес только по сети %{network}. Всё остальное может быть потеряно.',
  receive_des_onlyThisCoin:
    'Отправляйте сюда только %{symbol} и только по сети %{network}. Всё остальное может быть потеряно.',
  receive_des_noMemo: 'Тег и мемо не нужны.',

  fe_2_title_addresslist: 'Адреса',
  receive_des_hiddenAddresses: 'Скрытые адреса не входят ни в общую сумму, ни в историю.',
  receive_des_olderAddress: 'Биржа не принимает этот адрес? Используйте адрес Bitcoin SegWit.',
  receive_btn_addAddress: 'Добавить адрес',
  receive_btn_rename: 'Переименовать %{label}',
  receive_btn_show: 'Показать %{label}',
  receive_btn_hide: 'Скрыть %{label}',
  receive_title_rename: 'Назовите этот адрес',
  receive_label_name: 'Название',
  receive_con_title_addNewAddress: 'Добавить ещё один адрес?',
  receive_con_des_addNewAddress:
    'То, что отправят на него по этой сети, тоже придёт в этот кошелёк. Если вы используете новый адрес и в другой сети, на другом телефоне или на другой карте, добавьте его и там. Нынешний адрес продолжит работать.',
  receive_error_unsupportAddingAddress: 'В этот кошелёк нельзя добавить другие адреса для %{blockchain}.',
  selectAddress_dialog_des_canNotAddAddress:
    'Два ваших адреса ещё пусты. Используйте один из них или скройте тот, на который вам ничего не отправят: то, что на него придёт, не будет показано.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'Два пустых адреса уже видны. Сначала скройте один из них.',
  selectAddress_dialog_des_addressLimitReached:
    'Видно может быть не больше %{max|# адреса|# адресов|# адресов}. Сначала скройте один из них.',

  receive_trustLine_title: 'Этот адрес пока не может хранить %{symbol}',
  receive_trustLine_des:
    'Чтобы хранить %{symbol}, адресу в XRP Ledger нужна линия доверия. За её добавление берётся небольшая комиссия. Пока линия не удалена, сеть держит немного XRP в резерве.',
  receive_trustLine_des_notYet:
    'Сначала ему нужна линия доверия в XRP Ledger, а добавить её здесь пока нельзя. Не отправляйте на него %{symbol}.',
  receive_trustLine_btn_remove: 'Удалить линию доверия',
  tokenPage_xrpToken_trustSet_modal_text:
    '# Этот адрес пока не может хранить %{tokenSymbol}\n\nЧтобы хранить %{tokenSymbol}, адресу в XRP Ledger нужна линия доверия. За её добавление берётся небольшая комиссия. Пока линия не удалена, сеть держит немного XRP в резерве.',
  xtzReveal_btn_reveal: 'Добавить линию доверия',
  xrpl_insufficientActivationBalance_modal_des:
    'Чтобы хранить %{symbol}, на этом адресе нужно не меньше %{amount} XRP: сеть держит их в резерве. Сначала отправьте на него XRP.',

  scan_title: 'Отсканировать код',
  scan_des:
    'Наведите камеру на код адреса. Если изображения нет, разрешите доступ к камере в настройках телефона.',
  scan_btn_picture: 'Выбрать изображение с кодом',
  scan_label_text: 'Или введите текст кода',
  scan_btn_take: 'Использовать',
  scan_error_noCode: 'На этом изображении нет кода.',
};
