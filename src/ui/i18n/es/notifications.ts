/*
 * Provides the Spanish labels for the notification list, covering its empty state, the unread
 * marker and the buttons that lead from a notice to an action such as swapping or adding coins.
 */
import type { notifications as english } from '../en/notifications';

export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'Notificaciones',
  notification_empty_title: 'Nada nuevo',
  notification_empty_des: 'Aquí verás noticias sobre tus monedas y esta app.',
  notification_btn_readAll: 'Marcar todo como leído',
  notification_label_unread: 'Sin leer',
  notification_btn_earn: 'Ganar',
  notification_btn_addCoin: 'Añadir monedas',
  notification_btn_swap: 'Canjear',
  notification_btn_order: 'Ver la orden',
  notification_btn_more: 'Leer más',
  notification_btn_bank: 'Transferencias bancarias',
};
