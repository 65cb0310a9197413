/*
 * Turkish wording for paying a Tron transfer's fee, either by burning TRX or by renting energy
 * first. Renting means two signatures, one for the energy payment and one for the transfer, which
 * goes out only after the energy has arrived. Most of the texts explain what happens between those
 * two steps: waiting, a late or missing delivery, an expired offer, and energy already paid for
 * that is gone or too little.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * After a failure the user has to know whether money moved, so the three errors must not be
 * merged: noAnswer promises that trying again does not pay twice, price says nothing was paid,
 * order says the transfer was not sent. The shortage texts differ too: one means the address lacks
 * the fee coin, the other that the fee comes on top of the amount, so sending 100 with a fee of 2
 * takes 102. "En fazla" marks the TRX figure as an upper limit. The <a> pair encloses the link
 * text and must stay paired.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'Ağ ücreti',
  payFee_label_payWith: 'Ödeme birimi',
  payFee_subtitle_energyLease: 'Enerji kirala',
  payFee_des_savingAmount: '%{amount} %{symbol} tasarruf',
  payFee_des_alreadySavings: 'Ücrete enerji dâhildir.',
  payFee_des_energySufficientTryRental: 'Adresinizin bunun için kendi enerjisi var.',
  payFee_subTitle_estimatedFee: 'Ücret',
  payFee_des_without: 'Kiralama olmadan: %{fee}',
  rentEnergy_des_twoSignatures: 'İki kez imzalarsınız: önce enerji, sonra transfer için.',
  rentEnergy_con_des_txHint:
    'Bu ödeme enerjinin ücretidir. Sırada transferiniz var; onu ayrıca onaylarsınız.',
  rentEnergy_des_firstLimit: 'Enerji zamanında gelmezse bu ödeme onun yerine en fazla %{amount} TRX yakar.',
  rentEnergy_des_renewed:
    'İlk teklifin süresi ödenmeden doldu. Bu yeni bir teklif. Transferinizin imzası geçerli.',
  rentEnergy_des_gone:
    'Daha önce ücretini ödediğiniz enerji kullanılamıyor: Hiç gelmedi, başka bir transferde harcandı ya da süresi doldu. Bu ödeme yeni enerjinin ücretidir. Sırada transferiniz var.',
  rentEnergy_des_notEnough:
    'Ücretini ödediğiniz enerji hâlâ yolda, ama bu transfere yetmiyor. Bu ödeme ek enerjinin ücretidir. Sırada transferiniz var.',
  rentEnergy_des_waiting: 'Enerji bekleniyor. Transferiniz hemen ardından gönderilir, uygulamayı açık tutun.',
  rentEnergy_des_late: 'Enerji henüz gelmedi ve transferiniz gönderilmedi.',
  rentEnergy_des_never: 'Hizmet sizin için enerji bulamadı ve transferiniz gönderilmedi.',
  rentEnergy_des_sendWithout: 'Enerji olmadan onun yerine en fazla %{amount} TRX yakılır.',
  rentEnergy_btn_wait: 'Beklemeye devam et',
  rentEnergy_btn_sendWithout: 'Enerji olmadan gönder',
  rentEnergy_con_des_maintenance:
    'Şu anda enerji kiralanamıyor. Ücret, her zamanki gibi TRX yakılarak ödenir.',
  rentEnergy_payFeeModal_title: 'Ücreti şununla öde',
  rentEnergy_payFeeModal_balance: 'Bakiyeniz %{amount}',
  rentEnergy_payFeeModal_add: 'Cüzdanınıza ekleyin',
  rentEnergy_helpModal_title: 'Enerji nedir?',
  rentEnergy_helpModal_content:
    'Tron’da tokenleri sözleşmeler taşır ve bunlar enerji kullanır. Enerjisi olmayan bir adres, enerji için TRX yakar. Tek bir transfer için enerji kiralamak genelde daha ucuzdur. <a>Bilgi al</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'Bu adreste ücret için gereken %{fee} %{symbol} yok. Ücreti başka bir coinle ödeyin ya da biraz ekleyin.',
  rentEnergy_error_onTop:
    'Tutara %{fee} %{symbol} ücret eklenir. Daha az gönderin ya da ücreti başka bir coinle ödeyin.',
  send_address_blacklisted: '%{tokenName} ihraççısı, bu adresten gönderime izin vermiyor.',
  rentEnergy_error_noAnswer:
    'Yanıt alınamadı. Tekrar denemek için “İleri” düğmesine basın: İki kez ödemiş olmazsınız.',
  rentEnergy_error_price:
    'Enerji bu arada pahalandı. Hiçbir şey ödenmedi. Yeni fiyat sayfada. Kabul etmek için “İleri” düğmesine tekrar basın.',
  rentEnergy_error_order:
    'Enerji şu anda kiralanamıyor ve transferiniz gönderilmedi. Tekrar deneyin ya da “Enerji kirala” seçeneğini kapatıp ücreti TRX ile ödeyin.',
};
