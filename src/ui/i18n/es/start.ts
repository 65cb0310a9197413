/*
 * Spanish words for the second-window notice, the main section titles and the phone's own identity
 * check, keyed by the English table, which is imported as a type alone.
 */
import type { start as english } from '../en/start';

/**
 * A key missing here, or one the English table lacks, fails type checking. The check covers keys
 * only, not wording.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body:
    'Esta tarjeta no tiene ninguna billetera que se pueda recuperar.',
  otherWindow_des: 'Tu billetera está abierta en otra ventana.',
  otherWindow_btn: 'Usarla aquí',
  market_title: 'Mercado',
  setting_title: 'Ajustes',
  wallet_title: 'Billetera',
  explorer_title: 'Explorar',
  authentication_title_required: 'Confirma que eres tú',
  authentication_subtitle_required: 'Usa lo mismo que para desbloquear este teléfono.',
  authentication_error_notConfirmed:
    'Tu teléfono no pudo confirmar que eres tú. Bloquéalo, desbloquéalo con su PIN e inténtalo de nuevo.',
};
