/*
 * Provides the Spanish welcome texts, where the user says whether they own a card and accepts the
 * privacy policy.
 */
import type { onboarding as english } from '../en/onboarding';

/**
 * The link target “policy” is a fixed token inside Markdown, not prose, so it must stay
 * untranslated; cmm_privacyPolicyUrl holds the actual address.
 */
export const onboarding: Record<keyof typeof english, string> = {
  welcome_title: 'Tus claves.\nTus monedas.',
  welcome_des: 'Guárdalas en una tarjeta o en este teléfono.',
  welcome_btn_iHaveCard: 'Tengo una tarjeta',
  welcome_btn_iDoNotHaveCard: 'No tengo tarjeta',
  welcome_con_coldWallet: 'Billetera fría',
  welcome_con_hotWallet: 'Billetera caliente',
  welcome_title_2_doYouHaveCard: '¿Aún no tienes tarjeta?',
  welcome_btn_PurchaseNow: 'Comprar una',
  welcome_agreeToPrivacyPolicyMarkdown: 'Al continuar aceptas la [política de privacidad](policy).',
  cmm_privacyPolicyUrl: 'https://quendalion.example/privacy',
};
