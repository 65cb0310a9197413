/*
 * Labels the notification list in Russian, with its empty and unread states and the buttons that
 * lead on from a message.
 */
import type { notifications as english } from '../en/notifications';

/**
 * Some buttons name a place that has its own title elsewhere: «Доход» matches earn_title and
 * «Банковские переводы» matches the bank transfer subtitle in the explore texts. Change them
 * together, so that a button and its destination agree.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'Уведомления',
  notification_empty_title: 'Ничего нового',
  notification_empty_des: 'Здесь появятся новости о ваших монетах и об этом приложении.',
  notification_btn_readAll: 'Отметить всё как прочитанное',
  notification_label_unread: 'Ещё не прочитано',
  notification_btn_earn: 'Доход',
  notification_btn_addCoin: 'Добавить монеты',
  notification_btn_swap: 'Обменять',
  notification_btn_order: 'Показать заказ',
  notification_btn_more: 'Подробнее',
  notification_btn_bank: 'Банковские переводы',
};
