/*
 * Carries the Turkish text for paying a shop from the wallet: choosing a coin, giving details,
 * confirming, and what to say when the outcome is unclear. Much of it guards against paying twice,
 * by separating payments that never left the phone from those already signed, sent or awaiting
 * confirmation.
 */
import type { pay as english } from '../en/pay';

/**
 * wc_pay_error_mismatch and wc_pay_error_other promise that nothing was paid from this phone, so
 * they fit only when nothing was sent; wc_pay_error_sentBefore is the wording for a failure after
 * coins have gone out. Both texts with %{reason} place it last, after a colon, so a whole sentence
 * can be inserted without breaking the grammar. Three messages quote the “İleri” button and say
 * that pressing it again does not pay twice, which holds only while that button asks the shop
 * about the existing payment instead of starting a new one.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'Öde',
  wc_pay_label_selectPaymentAddress: 'Ödeme yapılacak coin yok',
  wc_pay_des_noPaymentOptions: 'Bu mağaza, cüzdanınızdaki coinlerin hiçbirini kabul etmiyor.',
  wc_pay_btn_supportedNetworks: 'Neler kullanılabilir?',
  wc_pay_des_youWillPay: '%{amount} %{symbol} ve ağ ücretini ödersiniz',
  wc_pay_error_information: 'Sayfa bilgilerinizi kabul etmedi. Sayfada yazanlara bakın.',
  wc_pay_error_mismatch:
    'Ödeme hizmeti seçtiğinizden başka bir şey istiyor; bu yüzden durduruldu. Bu telefondan hiçbir şey ödenmedi.',
  wc_pay_des_sentBefore:
    'Cüzdanınız %{amount} %{symbol} göndermiş durumda. Mağazaya sormak için “İleri” düğmesine basın: İki kez ödemiş olmazsınız.',
  wc_pay_des_signedBefore:
    '%{amount} %{symbol} tutarındaki ödemeyi zaten imzaladınız. Mağazaya sormak için “İleri” düğmesine basın: İki kez ödemiş olmazsınız.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Neyle ödeyeceğinizi seçin',
  wc_pay_infoRequiredModal_title: 'Mağaza bilgilerinizi istiyor',
  wc_pay_infoRequiredModal_desc:
    'Yasa, bu ödeme yönteminde kimin ödediğinin bilinmesini ister. Ödeme hizmeti bunu size kendi sayfasında sorar; bu cüzdan bundan hiçbir şey öğrenmez.',
  wc_pay_btn_more: 'Bilgi al',
  wc_pay_title_information: 'Bilgileriniz',
  wc_pay_title_paid: 'Ödendi',
  wc_pay_des_paid: 'Mağaza: %{name}',

  wc_pay_error_activateOneEvmWallet:
    'Bu yolla ödemek için bir Ethereum adresi gerekir. Cüzdanınıza şimdi Ethereum eklensin mi?',
  wc_pay_error_quoteExpired: 'Bu fiyatın süresi doldu. Yenisi alınsın mı?',
  wc_pay_btn_refreshQuote: 'Yeni fiyat al',
  wc_pay_error_paymentNotSettled:
    'Ödemeniz yolda ve henüz onaylanmadı. Yeniden ödemeyin: Birkaç dakika sonra mağazaya sorun.',
  wc_pay_error_paymentTerminated:
    'Ödeme hizmeti bu ödemeyi sonlandırdı. Cüzdanınızdan coin çıktıysa mağazaya geçmişinizi gösterin.',
  wc_pay_error_unknownLink: 'Bu ödeme bağlantısı yanlış ya da süresi dolmuş. Mağazadan yenisini isteyin.',
  wc_pay_error_notAllowed: 'Bu cüzdan bu yolla ödeme yapamıyor. Mağazadan başka bir ödeme yolu isteyin.',
  wc_pay_error_unconfirmed:
    'Mağazanın ödemenizden henüz haberi yok. Bildirmek için yeniden “İleri” düğmesine basın: İki kez ödemiş olmazsınız.',
  wc_pay_error_sentBefore:
    'Cüzdanınızdan bu ödeme için zaten gönderim yapıldı. Yeniden ödemeden önce mağazaya sorun: Ödeme ulaştı mı? Şimdiki hatanın nedeni: %{reason}',
  wc_pay_error_other: 'Ödeme yapılamadı ve bu telefondan hiçbir şey ödenmedi. Nedeni: %{reason}',
};
