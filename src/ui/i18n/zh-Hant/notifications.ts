/*
 * Supplies the Traditional Chinese texts for the list of notifications: its empty state, the
 * unread mark, and buttons that name where a notification leads, such as a swap or an order.
 */
import type { notifications as english } from '../en/notifications';

export const notifications: Record<keyof typeof english, string> = {
  notification_title: '通知',
  notification_empty_title: '沒有新通知',
  notification_empty_des: '與你的資產和此 App 有關的消息會顯示在這裡。',
  notification_btn_readAll: '全部標示為已讀',
  notification_label_unread: '未讀',
  notification_btn_earn: '賺取收益',
  notification_btn_addCoin: '新增幣種',
  notification_btn_swap: '兌換',
  notification_btn_order: '顯示訂單',
  notification_btn_more: '閱讀更多',
  notification_btn_bank: '銀行轉帳',
};
