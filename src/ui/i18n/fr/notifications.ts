/*
 * French labels for the notification list: its title, its empty state, the unread mark and the
 * buttons that lead from a message to the matching part of the app.
 */
import type { notifications as english } from '../en/notifications';

/**
 * The button labels name a destination or an action and take no placeholders, so each must make
 * sense without the message it belongs to.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'Notifications',
  notification_empty_title: 'Rien de nouveau',
  notification_empty_des: 'Les nouvelles de vos cryptos et de cette app s’affichent ici.',
  notification_btn_readAll: 'Tout marquer comme lu',
  notification_label_unread: 'Non lu',
  notification_btn_earn: 'Rendement',
  notification_btn_addCoin: 'Ajouter des cryptos',
  notification_btn_swap: 'Échanger',
  notification_btn_order: 'Voir la commande',
  notification_btn_more: 'Lire la suite',
  notification_btn_bank: 'Virements bancaires',
};
