/*
 * Supplies the Russian wording for paying a shop from the wallet, from choosing what to pay with,
 * through the payment service's request for personal data, to the paid notice and the failures.
 * Much of the text separates three states of the money: nothing left this phone, something was
 * sent or signed earlier, or the outcome isn't known yet. Showing a text for the wrong state could
 * lead someone to pay twice or to give up on a payment that went through. The table holds strings
 * alone, keyed by the English one.
 */
import type { pay as english } from '../en/pay';

/**
 * Sent and signed payments have separate texts, sentBefore and signedBefore, because a signature
 * doesn't show that coins moved; both promise that continuing won't charge twice.
 * wc_pay_error_sentBefore instead tells the user to ask the shop before paying again, and adds the
 * current failure through %{reason}. wc_pay_error_other also takes %{reason} but states that
 * nothing was paid from this phone, so it fits just failures where that is certain. Several texts
 * quote the button «Далее», the word held by fe_3_btn_Next in the Russian security table; if the
 * button's label changes, these sentences must follow.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'Оплата',
  wc_pay_label_selectPaymentAddress: 'Платить нечем',
  wc_pay_des_noPaymentOptions: 'Этот магазин не принимает ни одну из монет в вашем кошельке.',
  wc_pay_btn_supportedNetworks: 'Чем можно платить',
  wc_pay_des_youWillPay: 'Вы платите %{amount} %{symbol} и комиссию сети',
  wc_pay_error_information: 'Страница не приняла ваши данные. Посмотрите, что на ней сказано.',
  wc_pay_error_mismatch:
    'Платёжный сервис просит не то, что вы выбрали, поэтому платёж остановлен. С этого телефона ничего не оплачено.',
  wc_pay_des_sentBefore:
    'Кошелёк уже отправил %{amount} %{symbol}. Нажмите «Далее», чтобы узнать у магазина, дошли ли они: дважды ничего не спишется.',
  wc_pay_des_signedBefore:
    'Вы уже подписали платёж на %{amount} %{symbol}. Нажмите «Далее», чтобы узнать у магазина, дошёл ли он: дважды ничего не спишется.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Выберите, чем платить',
  wc_pay_infoRequiredModal_title: 'Магазину нужны ваши данные',
  wc_pay_infoRequiredModal_desc:
    'При таком способе оплаты закон требует знать, кто платит. Платёжный сервис спросит вас на своей странице, и этот кошелёк ничего об этом не узнает.',
  wc_pay_btn_more: 'Подробнее',
  wc_pay_title_information: 'Ваши данные',
  wc_pay_title_paid: 'Оплачено',
  wc_pay_des_paid: 'Магазин: %{name}',

  wc_pay_error_activateOneEvmWallet: 'Чтобы платить так, нужен адрес Ethereum. Добавить Ethereum в кошелёк?',
  wc_pay_error_quoteExpired: 'Срок этой цены истёк. Узнать новую?',
  wc_pay_btn_refreshQuote: 'Узнать цену',
  wc_pay_error_paymentNotSettled:
    'Ваш платёж в пути и ещё не подтверждён. Не платите ещё раз: спросите в магазине через несколько минут.',
  wc_pay_error_paymentTerminated:
    'Платёжный сервис прекратил этот платёж. Если монеты ушли из кошелька, покажите магазину свою историю.',
  wc_pay_error_unknownLink: 'Эта ссылка на оплату неверна или устарела. Попросите у магазина новую.',
  wc_pay_error_notAllowed: 'Этим кошельком так заплатить нельзя. Спросите у магазина другой способ оплаты.',
  wc_pay_error_unconfirmed:
    'Магазин ещё не знает о вашем платеже. Нажмите «Далее» ещё раз, чтобы сообщить ему: дважды ничего не спишется.',
  wc_pay_error_sentBefore:
    'Ваш кошелёк уже отправил перевод по этому платежу. Прежде чем платить ещё раз, спросите в магазине, дошёл ли он. Что не получилось сейчас: %{reason}',
  wc_pay_error_other: 'Не получилось, и с этого телефона ничего не оплачено. Причина: %{reason}',
};
