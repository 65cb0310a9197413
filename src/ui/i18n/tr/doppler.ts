/*
 * Turkish wording for earning interest by handing coins to a partner. It covers the empty state,
 * the stages of a deposit or withdrawal, an introduction and a list of questions and answers. The
 * wording keeps stressing that deposited coins leave the wallet and are in the partner's hands
 * until they are taken back.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Question and answer share a number, running from 1 to 6 and then 8, so code that walks the pairs
 * cannot count on an unbroken sequence. The introduction is Markdown: the blank lines and the "-
 * [x]" items make the checklist. %{days} appears there and in answer 4 and needs the same value,
 * or the two would contradict each other. Answers 4 and 6 quote “Çek” and “Gönderildi”, the values
 * of the withdraw button and the sent label.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: '%{symbol} ile kazanın',
  sk_1_title_addStake: 'Yatır',
  sk_btn_startToEarnXrp: 'Kazanmaya başla',
  sk_doppler_empty_title: 'Henüz bir şey yatırılmadı',
  sk_doppler_empty_des: 'İş ortağındayken %{symbol} size faiz kazandırır.',

  cmm_unstaked: 'Hazır değil',
  cmm_claimable: 'Hazır',
  sk_doppler_label_sent: 'Gönderildi',
  sk_doppler_subtitle_staked: 'İş ortağında',
  sk_doppler_subtitle_unstaked: 'Çekim',
  sk_doppler_subtitle_claimable: 'Geri alınabilir',
  sk_doppler_subtitle_depositSent: 'Yatırma, henüz işlenmedi',
  sk_doppler_subtitle_withdrawalSent: 'Çekim, henüz işlenmedi',
  sk_doppler_label_address: 'Adres',
  sk_doppler_label_daysLeft: 'Kalan gün',
  sk_doppler_btn_withdraw: 'Çek',
  sk_doppler_btn_claim: 'Geri al',

  sk_doppler_Intro_des:
    'İş ortağı, yatırdığınız %{symbol} tutarını alır ve değerlendirir. Yatırma ve çekme işlemlerini iş ortağının kendi sayfasında yapar, her adımı burada imzalarsınız.\n\n- [x] İstediğiniz zaman çekebilirsiniz\n- [x] Yaklaşık %{days} gün sürer\n\n%{symbol} iş ortağında kaldığı sürece onu iş ortağına emanet etmiş olursunuz.',
  sk_doppler_faq_q_1: 'Ne kazanırım?',
  sk_doppler_faq_a_1: '%{symbol} olarak faiz. Oran değişir ve garanti edilmez.',
  sk_doppler_faq_q_2: 'Yatırdığım %{symbol} kimde?',
  sk_doppler_faq_a_2: 'İş ortağında. Yatırdığınızda cüzdanınızdan çıkar.',
  sk_doppler_faq_q_3: 'Nasıl yatırırım?',
  sk_doppler_faq_a_3:
    'Bir adres seçin. İş ortağının sayfası açılır: Cüzdanınızı orada bağlayın ve tutarı girin.',
  sk_doppler_faq_q_4: 'Nasıl geri alırım?',
  sk_doppler_faq_a_4:
    '“Çek” düğmesine basın ve iş ortağının sayfasında çekim isteyin. Yaklaşık %{days} gün sonra hazır olur; coinlerinizi oradan alırsınız.',
  sk_doppler_faq_q_5: 'Ücreti ne kadar?',
  sk_doppler_faq_a_5: 'Her adım için ağ ücreti. İş ortağının payı, orandan zaten düşülmüştür.',
  sk_doppler_faq_q_6: 'Yatırdığım tutar ne zaman görünür?',
  sk_doppler_faq_a_6: 'İş ortağı onu işlediğinde. O zamana kadar “Gönderildi” olarak görünür.',
  sk_doppler_faq_q_8: 'Ne gibi sorunlar çıkabilir?',
  sk_doppler_faq_a_8:
    'İş ortağı batabilir, hacklenebilir ya da yasayla durdurulabilir. Yalnızca kaybetmeyi göze alabileceğiniz kadarını yatırın.',
};
