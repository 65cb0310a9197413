/*
 * Labels the notification list in Korean: its title, empty state, unread marker and the buttons
 * that lead from a message to another part of the app.
 */
import type { notifications as english } from '../en/notifications';

/**
 * The button texts name a destination or action, so a changed target needs a changed label.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: '알림',
  notification_empty_title: '새 알림이 없어요',
  notification_empty_des: '내 코인과 이 앱의 소식이 여기에 표시돼요.',
  notification_btn_readAll: '모두 읽음으로 표시',
  notification_label_unread: '읽지 않음',
  notification_btn_earn: '수익',
  notification_btn_addCoin: '코인 추가',
  notification_btn_swap: '스왑',
  notification_btn_order: '주문 보기',
  notification_btn_more: '더 읽기',
  notification_btn_bank: '은행 이체',
};
