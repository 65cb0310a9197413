/*
 * Provides Turkish text shared by staking screens: choosing an address, accepting terms,
 * authorising, entering an amount and previewing fee and time. The last group handles a payment
 * that cannot be seen yet, which the user can look for again or remove from the list.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The <a> pair in sk_agreeTerms_text marks the words that form the link, so both tags must survive
 * an edit. sk_error_least takes number and unit apart: 10 and USDC read "En az 10 USDC gerekir."
 * sk_des_notSeen asks for a look at the transaction before paying again, since unseen does not
 * mean unpaid.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'Kazanmaya başla',
  cmm_minStakeAmount: 'En az',
  sk_waitingTime: 'Cüzdanınıza dönüş',
  cmm_faq: 'Sorular',
  cmm_coinNameAddress: '%{coinName} adresi',
  cmm_addr: 'Adresler',
  sk_txHash: 'İşlem kimliği',
  cmm_staked: 'Kazandırıyor',

  sk_selectAddress_title: 'Adres seçin',
  sk_selectAddress_error_needAddCoin: '%{symbol} henüz cüzdanınızda yok.',
  sk_selectAddress_btn_addCoin: '%{symbol} ekle',
  sk_selectAddress_error_balanceNotEnough: 'Bu adreste hiçbir şey yok.',
  sk_agreeTerms_text: '<a>Kullanım koşullarını</a> kabul ediyorum',
  cmm_terms_title: '%{symbol} kullanım koşulları',

  sk_addStake_des_authorizeStep: 'Yetki ver',
  sk_addStake_des_stakeStep: 'Yatır',
  sk_con_title_authorize: 'Neden yetki gerekiyor?',
  sk_con_des_authorize: 'İmzanızla iş ortağı size LBTC gönderebilir ve kendi ücretini ondan kesebilir.',
  sk_0_button_title_addStake_btc: 'Stake et',

  sk_dopplerSelectAddress_des: 'Hangi adresten %{symbol} yatırmak istiyorsunuz?',
  sk_preview_provider: 'Yöneten',
  sk_preview_fee: 'Ağ ücreti',
  sk_preview_time: 'Süre',

  sk_amount: 'Tutar',
  balance: 'Bakiye',
  sk_error_least: 'En az %{amount} %{symbol} gerekir.',
  sk_error_balance: 'Bu, eldeki tutardan fazla.',
  sk_error_inscriptions: 'Hangi coinlerin inscription taşıdığı şu anda anlaşılamıyor.',

  sk_label_notSeen: 'Görülmedi',
  sk_btn_lookAgain: 'Yeniden bak',
  sk_des_notSeen: 'Bu ödeme henüz görünmüyor. Yeniden ödemeden önce işleme bakın.',
  sk_btn_forget: 'Bu listeden kaldır',
  sk_error_notSeen: 'Hâlâ görünmüyor. O zamana kadar toplamınızda sayılmaya devam eder.',
};
