/*
 * Supplies the Russian wording for using a card with a wallet on another phone by exchanging QR
 * codes. Two flows are described: showing the account once to connect the other wallet, and then,
 * for each signature, scanning its request, signing with the card and letting it scan the answer.
 * The texts keep stressing that the key stays on the card and that sending happens on the other
 * phone, since a signed result here is not yet a sent transfer.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * %{wallet} stands for the wallet on the other phone, not this app; swapping the two would reverse
 * the instructions. In qrLink_des_progress the second percent sign is literal text after the
 * placeholder, so num 40 gives "Прочитано 40%." and num has to arrive as a bare number.
 * qrLink_error_unknown covers a code that isn't a signing request for this card, while
 * qrLink_error_other covers a request that was recognised but can't be signed, with its cause in
 * %{reason}.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    '%{wallet} на другом телефоне может показывать, что есть на вашей карте, и запрашивать её подпись. Ключ никогда не покидает карту.',
  qrLink_des_onlyUvo: 'Работает только с картами Uvo и Ro.',
  qrLink_title_sync: 'Показать аккаунт',
  qrLink_des_sync: 'Один раз, чтобы подключить %{wallet}.',
  qrLink_des_syncCode: 'В %{wallet} подключите аппаратный кошелёк по QR-коду и отсканируйте этот код.',
  qrLink_label_first: 'Первый адрес, который там появится',
  qrLink_error_noAccount: 'Сначала добавьте в кошелёк Ethereum или другую монету EVM.',
  qrLink_title_scan: 'Отсканировать запрос',
  qrLink_des_scan: 'Каждый раз, когда %{wallet} показывает код для подписи.',
  qrLink_des_scanning: 'Держите код из %{wallet} перед камерой, пока он не прочитается.',
  qrLink_des_progress: 'Прочитано %{num}%. Не убирайте код из кадра.',
  qrLink_error_unknown: 'Это не запрос для этой карты. Отсканируйте код, который запрашивает подпись.',
  qrLink_error_other: 'Этот запрос нельзя подписать здесь. Причина: %{reason}',
  qrLink_title_signed: 'Подписано',
  qrLink_des_signed: 'Отсканируйте этот код в %{wallet}. Отправка идёт оттуда, а не отсюда.',
  qrLink_title_help: 'Два телефона, одна карта',
  qrLink_des_help:
    'Сначала покажите свой аккаунт в %{wallet}. Когда вы будете что-то отправлять оттуда, появится код: отсканируйте его здесь, подпишите картой и отсканируйте ответ в %{wallet}.',
};
