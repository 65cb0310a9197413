/*
 * Carries the Turkish text for handing Bitcoin to a partner, receiving LBTC on Ethereum for it and
 * later turning that back into Bitcoin. The wording follows the payment: choosing addresses,
 * signing for the partner's fee, waiting, claiming the LBTC with a network fee in ETH, and the way
 * back. Separate texts cover an expired signature, which needs a new one, and payments the partner
 * refuses, holds or cannot process. The introduction, terms and questions explain the same course
 * at length, so a change to the process touches them as well as the short labels.
 */
import type { lombard as english } from '../en/lombard';

/**
 * The error texts state exactly how far things went, and that tells the user whether paying again
 * is sensible. sk_btc_error_fee says nothing was signed, sk_btc_error_sanctioned says nothing was
 * paid, and sk_btc_error_onItsWay says the payment is out and must not be repeated, whereas
 * sk_btc_des_sanctioned is about a payment the partner already holds. In
 * sk_dialog_reauthorizeAlert_content the order matters: amount 0.5 and fee 0.0001 mean 0.0001 BTC
 * is taken out of 0.5 BTC. The %{days} value appears in the introduction, an answer and the
 * withdrawal time, so these should agree. Curly apostrophes keep the single-quoted strings intact;
 * a straight one would end them.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Bitcoin ile kazanın',
  sk_btcStakingList_title: 'Bitcoin ile kazanın',
  sk_btc_title_addStake: 'Bitcoin stake et',
  sk_btc_empty_title: 'Henüz stake yok',
  sk_btc_empty_des:
    'Bitcoin’iniz, iş ortağı onu tuttuğu sürece kazandırır. Karşılığında LBTC alırsınız ve bunu geri çevirebilirsiniz.',
  sk_btc_des_selectAddress:
    'Bitcoin’iniz iş ortağına gider. Karşılığındaki LBTC, Ethereum adresinize gelir. Bitcoin’inizi geri almak için o adreste biraz ETH gerekir.',
  sk_desc_btcStakingRestricted:
    'İş ortağı bunu bulunduğunuz yerde sunmuyor veya yaptırımlar nedeniyle adreslerinizden birini kabul etmiyor.',
  sk_btc_error_unknown: 'Bitcoin’inizin durumu şu anda bilinemiyor. Daha sonra tekrar deneyin.',
  sk_btc_error_onItsWay: 'Ödemeniz Bitcoin ağında; iş ortağı onu henüz görmedi. Yeniden ödeme yapmayın.',
  sk_btc_error_fee: 'İş ortağı %{fee} BTC ücret istiyor; bu, tutarın çoğunu alır. Hiçbir şey imzalanmadı.',
  sk_btc_error_noBitcoinAddress: 'Önce cüzdanınıza Bitcoin (Taproot) ekleyin: Coinleriniz oraya geri gelir.',
  sk_btc_error_sanctioned:
    'İş ortağı, yaptırımlar nedeniyle Ethereum adresinizi kabul etmiyor. Hiçbir şey ödenmedi.',
  sk_btc_error_noWayBack: 'İş ortağı şu anda LBTC’yi geri çevirmiyor. Daha sonra tekrar deneyin.',

  sk_btc_label_sent: 'Gönderildi',
  cmm_waitingToBeMint: 'LBTC bekleniyor',
  sk_btc_label_ready: 'Hazır',
  sk_btc_label_signAgain: 'Yeniden imzalayın',
  sk_btc_label_onItsWayBack: 'Geri dönüyor',
  sk_btc_label_refused: 'Reddedildi',
  sk_btc_title_lbtcAddress: 'LBTC adresi',
  sk_btc_title_btcAddress: 'Bitcoin varış adresi',
  sk_btc_title_wait: 'Yaklaşık süre',
  sk_btc_des_minutes: '%{minutes} dakika',
  sk_btc_des_claim: 'LBTC’niz hazır. Almak için ETH ile ağ ücreti ödenir.',
  sk_btc_des_reauthorize:
    'İş ortağının ücreti için verdiğiniz imzanın süresi doldu. Yeni bir imza olmadan LBTC gelmez.',
  sk_btc_des_sanctioned:
    'İş ortağı bu ödemeyi yaptırımlar nedeniyle tutuyor. Bitcoin’inize ne olacağını iş ortağına sorun.',
  sk_btc_des_tooSmall:
    'İş ortağı bu kadar az Bitcoin için LBTC vermiyor. Nasıl geri alacağınızı iş ortağına sorun.',
  sk_btc_des_failed:
    'İş ortağı bu ödemeyi işleyemedi. Bitcoin’inizi nasıl geri alacağınızı iş ortağına sorun.',
  sk_btc_btn_unstake: 'Bitcoin’e geri çevir',
  sk_btc_title_unstake: 'Bitcoin’e geri çevir',

  sk_title_manualClaim: 'LBTC’niz cüzdanınıza alınsın mı?',
  sk_dialog_manualClaimAlert_content: 'Ağ ücretini ETH ile ödersiniz.',
  cmm_mint: 'LBTC’yi al',
  sk_btn_reauthorize: 'Yeniden imzala',
  sk_dialog_reauthorizeAlert_content:
    'İş ortağının, %{amount} BTC’nizden %{fee} BTC almasına izin verirsiniz; kalanı için LBTC alırsınız.',
  cmm_sign: 'İmzala',

  sk_con_title_expectedReceivedLbtc: 'Yaklaşık alacağınız',
  sk_title_estimatedTransactionFee: 'Ağ ücreti',
  sk_con_title_mintingFee: 'İş ortağı ücreti',
  sk_btc_label_mostFee: 'En yüksek ücret',
  sk_title_estimatedBtcToReceive: 'Yaklaşık alacağınız',
  sk_btc_title_withdrawTime: 'Süre',
  sk_des_btcWithdrawTime: 'Yaklaşık %{days} gün',
  sk_title_networkSecurityFee: 'İş ortağı ücreti',
  sk_title_serviceProvider: 'İş ortağı',

  sk_lombard_Intro_des:
    'İş ortağı Bitcoin’inizi tutar ve değerlendirir. Karşılığında Ethereum’da **LBTC** alırsınız: LBTC sizindir ve Bitcoin olarak değeri genelde artar, ama düşebilir de.\n\n- LBTC’yi istediğiniz zaman geri çevirebilirsiniz. Bu yaklaşık %{days} gün sürer.\n- İş ortağı Bitcoin’inizi tuttuğu sürece onu iş ortağına emanet etmiş olursunuz.',
  sk_btc_terms:
    '# Bilmeniz gerekenler\n\nBitcoin’iniz cüzdanınızdan çıkar. İş ortağı onu tutar ve karşılığında size LBTC verir.\n\nİş ortağı batabilir, hacklenebilir ya da yasayla durdurulabilir. O zaman sizin için tuttuğu her şeyi kaybedebilirsiniz.\n\nBu uygulamanın geliştiricisi coinlerinizi tutmaz ve onları geri getiremez.',
  sk_lombard_faq_q_1: 'LBTC nedir?',
  sk_lombard_faq_a_1: 'İş ortağının sizin için tuttuğu Bitcoin’i temsil eden, Ethereum’daki bir tokendir.',
  sk_lombard_faq_q_2: 'Ne kazanırım?',
  sk_lombard_faq_a_2: 'Bir LBTC genelde zamanla daha çok Bitcoin eder. Ama daha az da edebilir.',
  sk_lombard_faq_q_3: 'Bitcoin’imi nasıl geri alırım?',
  sk_lombard_faq_a_3:
    'Stake’inizi açın ve “Bitcoin’e geri çevir” seçeneğine dokunun. Yaklaşık %{days} gün sürer.',
  sk_lombard_faq_q_4: 'Neden ödemeden önce imzalıyorum?',
  sk_lombard_faq_a_4:
    'İmzanız, LBTC’nin hangi Ethereum adresine gideceğini ve iş ortağının ondan ne kadar kesebileceğini belirtir.',
  sk_lombard_faq_q_5: 'LBTC ne kadar sürede gelir?',
  sk_lombard_faq_a_5:
    'Bitcoin ağında yaklaşık bir saat sürer. Sonra LBTC kendiliğinden gelir ya da sizin almanızı bekler.',
  sk_lombard_faq_q_6: 'Ücreti ne kadar?',
  sk_lombard_faq_a_6: 'Bitcoin’de ağ ücreti, iş ortağının ücreti ve dönüşte Ethereum’da bir ücret.',
  sk_lombard_faq_q_7: 'LBTC’yi başkalarına gönderebilir miyim?',
  sk_lombard_faq_a_7: 'Evet. LBTC kimdeyse Bitcoin’i o alabilir.',
  sk_lombard_faq_q_8: 'Riskler neler?',
  sk_lombard_faq_a_8:
    'İş ortağı batabilir; sözleşmeleri ya da işlemlerini onaylayanlar hata yapabilir. Yalnızca kaybetmeyi göze alabileceğiniz kadarını stake edin.',
  sk_lombard_faq_q_9: 'Neden her yerde sunulmuyor?',
  sk_lombard_faq_a_9: 'Bazı ülkeler buna izin vermiyor.',
  sk_con_des_expectedReceivedLbtc:
    'Bugünkü kurla ve iş ortağının ücreti düşüldükten sonra Ethereum adresinize bu kadar LBTC gelir.',
  sk_con_title_expectedAnnualReturn: 'Tahmini yıllık kazanç',
  sk_con_des_expectedAnnualReturn:
    'Getiri bugünkü gibi kalırsa LBTC’nizin bir yılda kazanacağı tutar. Getiri değişir ve garanti edilmez.',
  sk_con_des_mintingFee:
    'İş ortağı size gönderdiği LBTC’den bu kadarını alır. Bunu imzanızla kabul edersiniz.',
  sk_con_des_networkSecurityFee: 'İş ortağı, geri çevirdiğiniz LBTC’den bu kadarını alır.',
  sk_error_insufficientFee: 'Bu adreste ağ ücreti için yeterli %{symbol} yok.',
};
