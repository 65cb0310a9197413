/*
 * Provides the French texts needed around the app's entry: main section titles, the notice that
 * another window is in use, and the identity check.
 */
import type { start as english } from '../en/start';

/**
 * Typographic apostrophes (’) keep these single-quoted strings intact; a straight one would end
 * the literal unless escaped.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'Cette carte ne contient aucun portefeuille à restaurer.',
  otherWindow_des: 'Votre portefeuille est ouvert dans une autre fenêtre.',
  otherWindow_btn: 'L’utiliser ici',
  market_title: 'Marché',
  setting_title: 'Réglages',
  wallet_title: 'Portefeuille',
  explorer_title: 'Explorer',
  authentication_title_required: 'Confirmez que c’est bien vous',
  authentication_subtitle_required: 'Faites comme pour déverrouiller ce téléphone.',
  authentication_error_notConfirmed:
    'Votre téléphone n’a pas pu confirmer que c’est bien vous. Verrouillez-le, déverrouillez-le avec son code, puis réessayez.',
};
