/*
 * Labels the list of notifications.
 */
import type { notifications as english } from '../en/notifications';

/**
 * Each button is named after the place or step it leads to, so a message can carry the one that
 * suits it.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: '通知',
  notification_empty_title: '没有新通知',
  notification_empty_des: '关于你的币种和此应用的消息会显示在这里。',
  notification_btn_readAll: '全部标为已读',
  notification_label_unread: '未读',
  notification_btn_earn: '赚币',
  notification_btn_addCoin: '添加币种',
  notification_btn_swap: '兑换',
  notification_btn_order: '查看订单',
  notification_btn_more: '阅读更多',
  notification_btn_bank: '银行转账',
};
