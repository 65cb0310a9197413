/*
 * Holds the Turkish texts for signing a message with an address, which proves ownership without
 * sending or paying anything.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * Despite its key, signMessage_con_detail_enterDate prompts for the message itself. The
 * explanation warns that others can hold the signer to what was signed.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'Mesaj imzala',
  signMessage_con_title_address: 'İmzalayan adres',
  signMessage_con_title_data: 'Mesaj',
  signMessage_con_detail_enterDate: 'İmzalamak istediğinizi yazın ya da yapıştırın',
  signMessageDescription_title: 'İmza ne işe yarar?',
  signMessageDescription_con:
    'Bu adresin sizin olduğunu kanıtlar. Hiçbir şey gönderilmez, hiçbir şey ödenmez. Yalnızca anladığınızı imzalayın: Başkaları bu imzayla sizi sorumlu tutabilir.',
  cmm_success: 'İmzalandı',
  tokenPage_con_signMessage: 'İmza',
  signVerifiedSuccess_title_key: 'Açık anahtar',
  tokenPage_btn_signMessage: 'Mesaj imzala',
};
