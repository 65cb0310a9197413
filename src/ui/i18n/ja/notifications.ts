/*
 * Supplies the Japanese wording for the notification list: its title, empty state, unread marker
 * and the buttons that lead on from a message.
 */
import type { notifications as english } from '../en/notifications';

/**
 * Each button caption names a destination, such as earning, swapping or a bank transfer.
 * notification_btn_more is the general one, suited to a message that none of the specific captions
 * fits.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'お知らせ',
  notification_empty_title: '新しいお知らせはありません',
  notification_empty_des: 'コインやアプリに関するお知らせが、ここに表示されます。',
  notification_btn_readAll: 'すべて既読にする',
  notification_label_unread: '未読',
  notification_btn_earn: '運用',
  notification_btn_addCoin: 'コインを追加',
  notification_btn_swap: '交換',
  notification_btn_order: '注文を表示',
  notification_btn_more: '詳しく見る',
  notification_btn_bank: '銀行振込',
};
