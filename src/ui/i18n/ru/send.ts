/*
 * Supplies the Russian wording for sending coins: entering the recipient and amount, warnings
 * about risky addresses, reasons a transfer can't go ahead, network fees, speeding up a waiting
 * transfer, and the contact book. Most sendError entries come as a title and a description that
 * have to be shown together, since the title names the problem and the description says what to
 * do. Many descriptions state that nothing was sent, which makes them fit for checks before
 * broadcasting and wrong afterwards. Amounts and symbols arrive through placeholders, while the
 * keys come from the English table.
 */
import type { send as english } from '../en/send';

/**
 * %{symbol} is the coin being sent and %{feeSymbol} the one that pays the fee; for a token they
 * differ, so swapping them would tell the user to top up the wrong coin. Shared placeholder names
 * change meaning: %{remaining} is a held balance in keep_des but a minimum arrival in
 * receiver_des, and %{reserve} is the amount needed in withToken_des but the most that can be sent
 * in besideTokens_des. Texts quoting «Всё» refer to the MAX label, and «Отмена» in
 * bumpFee_des_replaces has to match the cancel button. 'Tag (Optional)' and 'Memo (Optional)' are
 * quoted because they contain spaces and brackets.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: 'Отправить %{symbol}',
  MAX: 'Всё',
  crypto: 'Сумма',
  address: 'Куда',
  cmm_pasteText: 'Вставить',
  send_btn_scan: 'QR-код',
  send_btn_contacts: 'Контакты',
  send_btn_addContact: 'В контакты',
  cmm_enterReceiveAddress: 'Адрес получателя',
  send_error_invalidAddress: 'Это не адрес сети %{network}.',
  send_error_otherNetwork: 'Это адрес другой сети. Нужен адрес сети %{network}.',
  send_des_notYet: 'Здесь отправить пока нельзя',
  sendError_offline_title: 'Нет интернета',
  sendError_offline_des: 'Ничего не отправлено. Попробуйте ещё раз, когда подключитесь.',
  send_des_nobody: 'Этот адрес никому не принадлежит. Всё, что вы туда отправите, будет потеряно.',
  send_des_contract:
    'Этот адрес — смарт-контракт. Отправляйте, только если так сказал его владелец: не каждый контракт может вернуть монеты.',
  send_des_payer:
    'С этого же адреса идёт оплата, так что ничего не переместится. Комиссию сеть всё равно может списать.',
  send_des_twin:
    'Этот адрес только похож на тот, который вы знаете: %{who}. Такие копии делают мошенники. Сравните весь адрес с тем, что вам дали.',
  send_des_issuer:
    'Этот адрес выпускает %{symbol}. Отправляйте, только если так сказал его владелец: токены, которые возвращаются к эмитенту, уничтожаются.',
  send_des_bitcoins:
    'Это может быть и адрес Bitcoin. Отправляйте, только если его владелец сказал, что принимает %{symbol}.',
  send_des_noTrustLine:
    '%{symbol} сюда пока не дойдёт: сначала получатель должен добавить линию доверия для этого токена.',
  send_des_zeroAdded:
    'Не хватало одного знака, поэтому в начало добавлен 0: старые кошельки его опускают. Сравните весь адрес с тем, что вам дали.',
  cmm_insufficientBalance: 'Недостаточно средств',
  send_des_amountTooHigh: '%{name}: доступно %{balance} %{symbol}.',
  send_des_maxInParts: 'Больше в один перевод не помещается. Остальное можно отправить следующим.',
  send_des_restFirst:
    'Чтобы вывести с этого адреса токены и стейкинг, нужна комиссия в %{symbol}. Оставьте здесь немного, пока не выведете всё.',
  cmm_cannotFilterBalanceWithoutInscription: 'Сейчас нельзя отличить монеты с инскрипциями от остальных.',
  send_btc_excludeInscription: 'Сохранить инскрипции',
  send_btc_inscriptionWarning:
    'Этот перевод может потратить монеты с инскрипциями. Они бывают намного дороже своего номинала.',
  Done: 'Готово',
  Add: 'Добавить',
  'Tag (Optional)': 'Тег (необязательно)',
  'Memo (Optional)': 'Мемо (необязательно)',
  cmm_enterTag: 'Тег получателя',
  cmm_enterMemo: 'Мемо получателя',
  ct_X_con_des_InvalidAddr: 'Здесь ошибка. Уточните у получателя.',
  sendPage_des_memoTips: 'По нему биржа узнаёт, что перевод ваш. Без него монеты могут быть потеряны.',
  send_closed_title: 'Сейчас это нельзя отправить',
  send_closed_des: 'Монета или её адрес скрыты либо больше не входят в этот кошелёк.',

  sendError_amountTooSmall_title: 'Сумма слишком мала',
  sendError_amountTooSmall_des: 'Так мало сеть не переводит. Отправьте больше.',
  sendError_token_title: 'Не хватает %{symbol}',
  sendError_token_des: 'На этом адресе меньше, чем вы хотите отправить. Введите меньшую сумму.',
  sendError_amountAndFee_title: 'Не хватает на сумму и комиссию',
  sendError_amountAndFee_des:
    'Комиссия сети, около %{fee} %{feeSymbol}, берётся сверх суммы. Введите меньше или нажмите «Всё».',
  sendError_fee_title: 'Не хватает %{feeSymbol} на комиссию',
  sendError_fee_des:
    'Отправка %{symbol} стоит около %{fee} %{feeSymbol}, а на этом адресе столько нет. Сначала отправьте на него %{feeSymbol}.',
  sendError_keep_title: 'Часть %{feeSymbol} должна остаться',
  sendError_keep_des:
    'Пока этот адрес используется, сеть держит на нём %{remaining} %{feeSymbol}. Введите меньше или нажмите «Всё».',
  sendError_burn_title: 'Остаток будет потерян',
  sendError_burn_des:
    'Адрес, на котором меньше %{remaining} %{feeSymbol}, закрывается, и остаток пропадает. Введите меньшую сумму.',
  sendError_receiver_title: 'Получателю нужно больше',
  sendError_receiver_des:
    'На новый адрес должно прийти не меньше %{remaining} %{feeSymbol}. Отправьте больше.',
  sendError_pending_title: 'Предыдущий перевод ещё в пути',
  sendError_pending_des: 'Часть монет можно будет потратить, только когда он дойдёт. Попробуйте позже.',
  sendError_pendingWithBalance_des: 'Пока он не дошёл, вы можете потратить %{available} %{symbol}.',
  sendError_withToken_title: 'Не хватает %{feeSymbol}',
  sendError_withToken_des:
    'Вместе с токенами уходит немного %{feeSymbol}. С комиссией и тем, что остаётся при других ваших токенах, для этого перевода нужно %{reserve} %{feeSymbol}.',
  sendError_besideTokens_title: 'Часть %{feeSymbol} должна остаться',
  sendError_besideTokens_des:
    'При токенах на этом адресе должно оставаться немного %{feeSymbol}. Вы можете отправить до %{reserve} %{feeSymbol}.',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'Карта покажет аккаунт, на котором получатель хранит этот токен: %{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'Карта покажет этот адрес так: %{address}',
  sd_xtz_reminder_reveal:
    'Перед первым переводом адрес Tezos должен опубликовать свой открытый ключ. Это делается сначала, и при этом ещё ничего не отправляется.',
  sendError_noWallet_title: 'Это не адрес кошелька',
  sendError_noWallet_des:
    'На нём нельзя хранить %{symbol}. Попросите у получателя адрес его кошелька Solana.',
  sendError_noTrust_title: 'Получатель пока не может хранить %{symbol}',
  sendError_noTrust_des: 'Сначала он должен добавить линию доверия для этого токена. Ничего не отправлено.',
  sendError_memo_title: 'Это мемо нельзя отправить',
  sendError_memo_des:
    'Оно слишком длинное, или в нём есть символы, которые карта не может показать. Сократите его и пишите латинскими буквами от A до Z и цифрами.',
  sendError_card_title: 'Ваша карта не может подписать этот перевод',
  sendError_cardAddress_des:
    'Ваша карта не может отправлять на адреса такого вида. Попросите у получателя другой адрес или отправьте из другого кошелька.',
  sendError_needsMemo_title: 'Этому получателю нужно мемо',
  sendError_needsMemo_des:
    'Этот адрес общий для многих людей, и только по мемо видно, чьи это деньги. Узнайте его у получателя и введите под суммой.',
  sendError_needsTag_title: 'Этому получателю нужен тег',
  sendError_needsTag_des:
    'Этот адрес общий для многих людей, и только по тегу видно, чьи это деньги. Узнайте его у получателя и введите под суммой.',
  sendError_blacklisted_title: 'Этот адрес заблокирован',
  sendError_blacklisted_des:
    'Эмитент %{symbol} не разрешает переводить этот токен с этого адреса. Ничего не отправлено. Снять запрет может только эмитент.',
  sendError_refused_title: 'Этот адрес не принимает %{symbol}',
  sendError_refused_des: 'Сеть отклонила бы этот перевод. Ничего не отправлено. Проверьте получателя.',
  sendError_cost_title: 'Комиссия сети неизвестна',
  sendError_cost_des:
    'Сеть не сообщила, сколько это стоит. Ничего не отправлено. Проверьте подключение и получателя и попробуйте ещё раз.',

  evmFee_title: 'Комиссия сети',
  evmFee_label_fee: 'Комиссия',
  evmFee_label_total: 'Не больше',
  evmFee_label_gasLimit: 'Лимит газа',
  evmFee_error_gas:
    'Газа, скорее всего, понадобится больше. Если его не хватит, транзакция не пройдёт, а комиссия всё равно спишется.',
  evmFee_label_gasPrice: 'Цена газа',
  evmFee_label_maxFee: 'Макс. комиссия',
  evmFee_label_priorityFee: 'Макс. за приоритет',
  cmm_transaction_calculate: 'Ускорить этот перевод?',
  bumpFee_des_replaces:
    'Это заменит перевод, который ждёт. Пройдёт только один из двух. «Отмена» оставит прежний перевод как есть.',
  bumpFee_des_less: 'Комиссия заберёт часть того, что придёт получателю.',
  bumpFee_des_tooLow: 'Сеть примет замену с комиссией от %{amount} BTC.',
  bumpFee_des_tooHigh: 'Комиссия больше суммы. Выберите меньшую.',
  bumpFee_title_notPossible: 'Этот перевод нельзя ускорить',
  bumpFee_des_arrived: 'Сеть его уже подтвердила.',
  bumpFee_des_unproven: 'Этот телефон не может проверить получателя и сумму.',
  bumpFee_des_changeSpent:
    'Более поздний перевод использует сдачу с этого и не пройдёт, если ускорить этот. Ускорьте более поздний.',
  dialog_setting_firmware_update_str: 'Сначала обновите карту',
  spk_X_con_des_upadteInrto: 'Прошивка этой карты ещё не умеет подписывать замену.',
  btcFee_label_rate: 'Ставка комиссии',
  fee_error_tooLow: 'Сеть не принимает такую низкую комиссию.',
  btcFee_des_whole: 'Здесь учитываются только целые числа: это %{rate}.',
  btcFee_des_dust: 'Из комиссии %{amount} %{symbol} — остаток, который слишком мал, чтобы вернуться сдачей.',
  solFee_label_price: 'Цена за единицу',
  solFee_des_price: 'Когда сеть загружена, перевод с более высокой ценой проходит раньше других.',
  evmFee_btn_apply: 'Применить',
  cmm_feeBasic: 'Просто',
  cmm_feeAdvanced: 'Подробно',
  cmm_slow: 'Медленно',
  cmm_average: 'Средне',
  cmm_fast: 'Быстро',
  ma_3_des_expectedTimeSlow: 'Займёт несколько минут или дольше',
  ma_3_des_expectedTimeAverage: 'Займёт около 30 секунд',
  ma_3_des_expectedTimeFast: 'Займёт около 15 секунд',
  validate_zero_fee_str: 'Комиссия не может быть нулевой.',
  ma_X_des_lowerFeeAlert: 'Комиссия меньше, чем просит сеть. Транзакция может долго ждать.',
  approveAmount_label: 'Сможет потратить до',
  tx_con_des_whatIsApprove:
    'Контракт сможет взять столько с вашего адреса, больше не спрашивая. Не разрешайте больше, чем нужно сейчас.',

  settings_title_addressBook: 'Контакты',
  addressBook_management_title: 'Контакты',
  addressBook_choose_title: 'Выберите контакт',
  addressBook_title_hasNothing: 'Контактов пока нет',
  addressBook_title_noneHere: 'Контактов для %{network} пока нет',
  addressBook_des_hasNothing: 'Сохраняйте адреса, на которые отправляете, и выбирайте их по имени.',
  addressBook_des_notFound: 'Такого контакта нет.',
  addressBook_search: 'Имя или адрес',
  addressBook_title_new: 'Новый контакт',
  addressBook_title_edit: 'Изменить контакт',
  addressBook_label_name: 'Имя',
  addressBook_label_network: 'Сеть',
  addressBook_btn_save: 'Сохранить',
  addressBook_btn_add: 'Добавить контакт',
  addressBook_btn_delete: 'Удалить',
  addressBook_des_known: 'Этот адрес у вас уже сохранён: %{label}.',
  addressBook_delete_title: 'Удалить контакт «%{label}»?',
  addressBook_delete_des: 'Удалится только контакт. Монеты и история останутся.',
  whatIsEVM: 'Один контакт EVM подходит для всех сетей EVM, если это не биржа.',
  btn_seeMore: 'Подробнее',
  addressBook_evm_title: 'Что такое EVM?',
  addressBook_evm_des:
    'У Ethereum и сетей, которые построены так же, общие адреса. Людям можно отправлять по любой из этих сетей. Биржа принимает монеты только в тех сетях, которые указала: всё, что отправлено по другой сети, может быть потеряно.',
  send_des_otherNetwork:
    'Вы сохранили этот контакт для %{saved}. В сети %{network} адрес может быть другим. Сначала уточните его.',
};
