/*
 * Supplies Turkish labels for a list of notifications, its empty state and the buttons that lead
 * on from an entry.
 */
import type { notifications as english } from '../en/notifications';

/**
 * The buttons name where they lead, such as earning, swapping or an order, so a label has to
 * change along with its destination.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'Bildirimler',
  notification_empty_title: 'Yeni bir şey yok',
  notification_empty_des: 'Coinleriniz ve bu uygulama hakkındaki haberler burada görünür.',
  notification_btn_readAll: 'Tümünü okundu say',
  notification_label_unread: 'Henüz okunmadı',
  notification_btn_earn: 'Kazan',
  notification_btn_addCoin: 'Coin ekle',
  notification_btn_swap: 'Takas et',
  notification_btn_order: 'Emri göster',
  notification_btn_more: 'Devamını oku',
  notification_btn_bank: 'Banka transferleri',
};
