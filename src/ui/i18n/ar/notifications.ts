/*
 * Arabic wording for the list of notifications, its read state and the buttons that lead from an
 * entry to another part of the app.
 */
import type { notifications as english } from '../en/notifications';

/**
 * Button texts name the destination, such as earning, swapping or an order, so a new kind of
 * target needs its own key.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'الإشعارات',
  notification_empty_title: 'لا جديد',
  notification_empty_des: 'تظهر هنا أخبار عملاتك وهذا التطبيق.',
  notification_btn_readAll: 'تحديد الكل كمقروء',
  notification_label_unread: 'غير مقروء',
  notification_btn_earn: 'العوائد',
  notification_btn_addCoin: 'إضافة عملات',
  notification_btn_swap: 'مبادلة',
  notification_btn_order: 'عرض الطلب',
  notification_btn_more: 'قراءة المزيد',
  notification_btn_bank: 'التحويلات البنكية',
};
