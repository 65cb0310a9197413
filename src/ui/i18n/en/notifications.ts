/** What the maker tells people. */
export const notifications = {
  notification_title: 'Notifications',
  notification_empty_title: 'Nothing new',
  notification_empty_des: 'News about your coins and this app will show up here.',
  notification_btn_readAll: 'Mark all as read',
  notification_label_unread: 'Unread',
  notification_btn_earn: 'Earn',
  notification_btn_addCoin: 'Add coins',
  notification_btn_swap: 'Swap',
  notification_btn_order: 'See the order',
  notification_btn_more: 'Read more',
  notification_btn_bank: 'Bank transfers',
} as const;
