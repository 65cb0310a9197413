/*
 * Supplies the Russian wording for buying coins with ordinary currency: pick a currency and a
 * coin, enter an amount, compare offers, check the order, then continue on the seller's own page.
 * Separate texts cover the reasons an offer list can be empty, so the user learns whether to enter
 * an amount, change it, or pick another coin or currency. The strings are keyed by the English
 * table and do nothing by themselves.
 */
import type { purchase as english } from '../en/purchase';

/**
 * An empty offer list has four different explanations: noAmount when no sum was entered, failed
 * when loading broke, otherAmount when no seller takes that sum, and notsupport when nobody sells
 * the coin for that currency. Both order_failed and page_failed say nothing was paid, so they fit
 * failures before payment. %{vendor} is inserted without a case ending, as in "Перейти на сайт
 * %{vendor}", so the sentences are built to work with an uninflected name. The declaration also
 * warns that the price on the seller's page may differ slightly.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'Купить',
  purchase_label_getAbout: 'Вы получите около',
  purchase_title_currency: 'Чем платить',
  purchase_title_coin: 'Выберите монету',
  purchase_search_currency: 'Валюта или код',
  purchase_search_coin: 'Название или символ',
  purchase_des_notFound:
    'Монеты появятся, когда вы их добавите. Некоторые не продаются, другие продаются только в отдельных сетях.',
  purchase_des_balance: 'У вас %{amount} %{symbol}',
  purchase_title_offers: 'Предложения',
  purchase_des_noAmount: 'Введите сумму, чтобы увидеть, кто продаёт и по какой цене.',
  purchase_des_failed: 'Не удалось загрузить предложения.',
  purchase_des_otherAmount: 'Такую сумму никто не принимает. Введите другую.',
  purchase_hint_message_notsupport: 'Сейчас никто не продаёт эту монету за эту валюту. Выберите другую.',
  purchase_tag_best: 'Лучшая цена',
  ex_con_des_recommend: 'Рекомендуем',

  purchase_order_title: 'Ваш заказ',
  purchase_label_vendor: 'Продавец',
  purchase_label_address: 'Куда придёт',
  purchase_address_title: 'Адрес %{kind}',
  purchase_des_noAddress: 'В вашем кошельке нет адреса для этой монеты.',
  purchase_des_declaration:
    '%{vendor} продаёт вам монеты, принимает оплату на своей странице и отправляет их на этот адрес. Цена там могла немного измениться.',
  purchase_btn_checkout: 'Перейти на сайт %{vendor}',
  purchase_order_failed_title: 'Заказ не создан',
  purchase_order_failed_des:
    'Ничего не оплачено. Вернитесь назад, получите новое предложение и попробуйте ещё раз.',
  purchase_page_failed_title: 'Страница оплаты не открывается',
  purchase_page_failed_des: 'Ничего не оплачено. Попробуйте ещё раз или выберите другое предложение.',
};
