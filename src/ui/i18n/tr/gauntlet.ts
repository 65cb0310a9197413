/*
 * Gives the Turkish text for a vault that takes USDC deposits and lends them out: introduction,
 * questions and answers, approval, deposit, withdrawal and the state of pending requests. A
 * deposit or withdrawal is shown as under way, then as complete or expired. The expired cases lead
 * to different ways out, one returning the deposited amount and the other returning the vault
 * shares.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * Some answers quote other labels, so change them together: sk_gauntlet_faq_a_1 names the state in
 * sk_gauntlet_con_des_processing, and sk_gauntlet_faq_a_2 names the withdraw button. The %{num}
 * placeholder is followed by the word for hours, so a value of 24 reads "24 saat içinde"; a number
 * of minutes or days would be wrong. In sk_gauntlet_empty_des the leading percent sign is text, so
 * an apy of 5 is meant to read "%5". The 1 percent in sk_gauntlet_con_des_minReceivedAmount is
 * fixed wording and does not follow a change of rate elsewhere. The introduction relies on its \n
 * breaks and [x] marks to form a checklist.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'USDC’niz bir kasaya girer. Kasanın yöneticileri onu en çok kazandıran yere ödünç verir, durum değişince yerini değiştirir.\n\n- [x] İstediğiniz zaman çekebilirsiniz\n- [x] Kazancınız kasada kalır ve o da kazandırır\n- [x] Kasanın payları kendi cüzdanınızda durur\n\nKazanç günden güne değişir ve bir kasa zarar edebilir.',
  sk_gauntlet_faq_q_1: 'Yatırdığım tutar ne zaman kazandırmaya başlar?',
  sk_gauntlet_faq_a_1:
    'Kasa onu aldığında; genelde %{num} saat içinde. O zamana kadar “Sürüyor” olarak görünür.',
  sk_gauntlet_faq_q_2: 'Paramı nasıl geri alırım?',
  sk_gauntlet_faq_a_2:
    '“Çek” düğmesine basın ve tutarı girin. Genelde %{num} saat içinde adresinize geri gelir.',
  sk_gauntlet_faq_q_3: 'Bir isteğin süresi dolarsa ne olur?',
  sk_gauntlet_faq_a_3:
    'Hiçbir şey kaybolmaz. Yatırdığınız tutarı ya da paylarınızı buradan tek adımda geri alabilirsiniz.',
  sk_gauntlet_faq_q_4: 'Ücreti ne kadar?',
  sk_gauntlet_faq_a_4:
    'Her adım için ağ ücreti. Yöneticilerin aldığı pay, gördüğünüz getiriden zaten düşülmüştür.',
  sk_gauntlet_faq_q_5: 'Ne gibi sorunlar çıkabilir?',
  sk_gauntlet_faq_a_5:
    'Kasa, başkalarının yazdığı bir programdır ve başkalarına ödünç verir. Program hatalı çıkabilir, ödünç alanlar geri ödemeyebilir. Yalnızca kaybetmeyi göze alabileceğiniz kadarını yatırın.',
  sk_gauntlet_des_estimatedTime: '%{num} saat içinde',
  sk_gauntlet_des_approveStep: 'İzin ver',
  sk_gauntlet_btn_approve: 'Önce izin ver',
  sk_gauntlet_des_withdrawStep: 'Çek',
  sk_gauntlet_des_inVault: 'Kasada',
  sk_1_title_addStake_btc: 'Yatır',
  sk_1_des_balance: 'Bakiye',
  sk_gauntlet_title_withdraw: 'Çek',
  sk_gauntlet_title_minReceivedAmount: 'En az alacağınız',
  sk_gauntlet_con_des_minReceivedAmount:
    'Bir payın değeri, kasa ödeyene kadar biraz değişebilir. Bundan azı çıkacaksa hiçbir şey ödenmez ve paylarınızı geri alırsınız. Emri yerine getiren taraf, bunun en fazla %1’ini alabilir.',

  sk_gauntlet_error_closed: 'Kasa şu anda para kabul etmiyor.',
  sk_gauntlet_empty_title: 'Kasada henüz bir şey yok',
  sk_gauntlet_empty_des: '%{network} ağında %{symbol} yatırın ve yılda yaklaşık %%{apy} kazanın.',
  sk_gauntlet_con_des_processing: 'Sürüyor',
  sk_gauntlet_con_des_depositExpired: 'Süresi doldu',
  sk_gauntlet_con_des_withdrawing: 'Yolda',
  sk_gauntlet_con_des_withdrawExpired: 'Süresi doldu',
  sk_gauntlet_subtitle_staked: 'Kasada',
  sk_gauntlet_subtitle_processing: 'Yatırma, genelde %{num} saat içinde tamamlanır',
  sk_gauntlet_subtitle_depositExpired: 'Kasa, yatırdığınız tutarı almadı',
  sk_gauntlet_subtitle_withdrawing: 'Çekim, genelde %{num} saat içinde tamamlanır',
  sk_gauntlet_subtitle_withdrawExpired: 'Kasa bu çekimi ödemedi',
  sk_gauntlet_con_label_depositAddress: 'Gönderen',
  sk_gauntlet_con_label_withdrawAddress: 'Alıcı',
  sk_gauntlet_con_btn_withdraw: 'Çek',
  sk_gauntlet_btn_getBack: 'Geri al',
  sk_gauntlet_con_btn_cancelWithdraw: 'Payları geri al',
  sk_gauntlet_title_reclaimDeposit: 'Yatırdığınız tutar geri alınsın mı?',
  sk_gauntlet_des_reclaimDeposit: 'Geldiği adrese döner. Ağ ücretini siz ödersiniz.',
  sk_gauntlet_btn_reclaimDeposit: 'Geri al',
  sk_gauntlet_title_cancelWithdraw: 'Paylarınız geri alınsın mı?',
  sk_gauntlet_des_cancelWithdraw:
    'Paylarınız cüzdanınıza döner ve kazandırmayı sürdürür. Ağ ücretini siz ödersiniz.',
  sk_gauntlet_btn_cancelWithdraw: 'Payları geri al',
};
