/*
 * Provides the Turkish texts for approving a request, confirming it on the card, signing it,
 * sending it and learning the outcome. Outcomes fall into sent, refused, failed on the network
 * with the fee spent, and not yet known, and each tells the user whether paying again is sensible.
 * Warnings before approval separate what is known to leave the wallet from what could not be read,
 * and some texts say that signing is not possible at all. Translators must keep these degrees of
 * certainty, because users decide on money by them. Keys are checked against the English table at
 * compile time.
 */
import type { signing as english } from '../en/signing';

/**
 * Four entries about an earlier transfer look alike but differ in consequence. tx_des_earlierSent
 * means it went through, so approving pays again; with tx_des_earlierReplaced only one of the two
 * can happen; tx_des_earlierOpen asks the user to wait, at the latest until %{time}; with
 * tx_des_earlierBeside both may happen. Entries ending in _unnamed omit %{who} and refer to the
 * sender of the request instead. Where %{who} ends a sentence after a colon, and in %{address}
 * adresine, the inserted value needs no Turkish case suffix. tx_btn_pay puts the amount before the
 * verb, as Turkish word order requires.
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: 'İmzalanıyor',
  tx_loading_sending: 'Gönderiliyor',
  tx_title_sent: 'Gönderildi',
  tx_done_stake: 'Stake edildi',
  tx_done_unstake: 'Stake’ten çıkarıldı',
  tx_done_takeBack: 'Yeniden cüzdanınızda',
  tx_done_claim: 'Ödül alındı',
  tx_done_vote: 'Oy verildi',
  tx_done_deposit: 'Yatırıldı',
  tx_done_withdraw: 'Çekim yolda',
  tx_done_allow: 'İzin verildi',
  tx_done_forbid: 'İzin kaldırıldı',
  tx_done_upTo: 'En fazla %{amount}',
  tx_done_pay: 'Ödendi',
  tx_done_other: 'İşlem gönderildi',
  tx_title_signed: 'İmzalandı',
  tx_toast_sent: 'İşleminiz gönderildi',
  tx_btn_addContact: 'Kişiyi kaydet',
  tx_detail_id: 'İşlem kimliği',
  copied: 'Kopyalandı',
  tx_title_unclear: 'Gönderilip gönderilmediği belli değil',
  ana_X_con_title_sendingFailed: 'Hiçbir şey gönderilmedi',
  ana_X_con_des_sendingFailed:
    'Ağ yanıt vermedi. İşleminiz ulaşmış olabilir. Tekrar deneyin. İki kez ödemiş olmazsınız.',
  tx_con_des_customEvmSendingFailed:
    'Kendi eklediğiniz ağ yanıt vermedi. RPC URL’sini ayarlardan kontrol edin ya da tekrar deneyin. İki kez ödemiş olmazsınız.',
  tx_des_adaWithToken: 'Yanında %{amount} ADA da gider: Cardano’da tokenler hiçbir zaman tek başına gitmez.',
  tx_des_btcWithToken: 'Yanında %{amount} BTC de gider: Bitcoin’de tokenler hiçbir zaman tek başına gitmez.',
  tx_des_xtzRevealNote:
    'Bir Tezos adresi bunu yalnızca bir kez, ilk transferinden veya ilk stake işleminden önce yapar. Coin gönderilmez.',
  tx_des_xtzStakeNote:
    'Bakiyenizin tamamı stake edilmiş sayılır. Adresinizde kalır ve onu istediğiniz zaman harcayabilirsiniz.',
  tx_des_adaStakeNote:
    'Bakiyenizin tamamı stake edilmiş sayılır. Adresinizde kalır ve onu istediğiniz zaman harcayabilirsiniz. Depozito, stake’ten çıktığınızda geri gelir.',
  tx_des_xtzUnstakeNote: 'Coinleriniz olduğu yerde kalır. Yalnızca ödül kazanmayı bırakırlar.',
  tx_des_xrplEnableTrustSetNote:
    'Bu adres %{tokenSymbol} tutabilecek. Adres bu tokeni tuttuğu sürece ağ, biraz XRP’yi rezervde tutar.',
  tx_des_xrplDisableTrustSetNote: 'Bu adres artık %{tokenSymbol} tutamayacak.',
  tx_des_xrplTransferFee:
    '%{tokenSymbol} ihraççısı her transferden pay alır. Bu adresten toplam çıkacak tutar: %{amount}.',
  tx_con_title_solSigningTimeout: 'Çok geç imzalandı',
  tx_con_des_solSigningTimeout:
    'Ağ, imzalanan bir işlemi yalnızca kısa bir süre kabul eder. Hiçbir şey gönderilmedi: Yeniden imzalayın.',
  tx_des_refused: 'Ağ reddetti: %{reason}',
  tx_des_refusedFunds: 'Bu adreste tutar ve ücrete yetecek kadar yok.',
  tx_des_refusedFee: 'Ücret, ağın istediğinden az. Daha yüksek bir ücretle yeniden başlayın.',
  tx_des_refusedOutdated:
    'Bu adresten başka bir işlem, bundan önce gönderildi. Yeniden imzalayın: Ağ o zaman işleme yeni bir numara verir.',
  tx_des_refusedRegistered: 'Bu adres stake için zaten kayıtlı. Depozito olmadan bir kez daha imzalayın.',
  tx_des_refusedPlaceTaken:
    'Bu işlem büyük olasılıkla zaten ağda. Kontrol etmek için tekrar deneyin. İki kez ödemiş olmazsınız.',
  tx_title_failed: 'İşlem başarısız oldu',
  tx_des_failed: 'Ağ işleminizi yürüttü, ancak işlem başarısız oldu. Yalnızca ücreti ödendi.',
  tx_des_refusedEarlierSent: 'Son transferiniz yine de gerçekleşti ve bunun yerini aldı.',
  tx_des_refusedPlaceWaiting:
    'Bu adresten yapılan önceki bir transfer hâlâ yolda. Ulaştığında, bu transfere hâlâ ihtiyacınız olup olmadığına bakın.',
  tx_des_askerNotTold:
    'İsteği gönderen artık beklemiyordu ve işlemin gönderildiğini öğrenmedi. Sizden bir daha istenirse yeniden ödemeyin.',
  tx_toast_requestEnded: 'Bu istek artık açık değil.',
  tx_des_silent: 'Ağ henüz yanıt vermedi. İşlem yine de gerçekleşebilir. Bu sayfayı kapatabilirsiniz.',
  tx_des_untilMined: 'Ağ bunu onayladığında sonraki adım gelir.',
  tx_title_refusedOnCard: 'Kartta reddedildi',
  tx_des_refusedOnCard: 'Bu gönderilmedi.',
  tx_con_feeRange: 'Yaklaşık %{expected}, en fazla %{most}',
  tx_des_largeFee: 'Ağ ücreti çok yüksek. Yalnızca ödemek istiyorsanız onaylayın.',
  tx_des_opaqueCall:
    'Bu işlemin cüzdanınızdan neler alacağını bilmiyoruz. Yalnızca şu tarafa güveniyorsanız onaylayın: %{who}.',
  tx_des_mostTaken: '%{who} en fazla %{amount} alabilir; buna siz izin verdiniz.',
  tx_des_allowance: '%{who} bundan sonra size yeniden sormadan istediği zaman en fazla %{amount} alabilir.',
  tx_des_allowance_unlimited:
    '%{who} bundan sonra size yeniden sormadan istediği zaman tüm %{symbol} varlığınızı alabilir.',
  tx_des_nothingMovesYet:
    'Kontrole göre bu işlem cüzdanınızdan başka bir şey almıyor. Yine de başkalarının daha sonra bir şey almasına izin verebilir. Yalnızca şu tarafa güveniyorsanız onaylayın: %{who}.',
  tx_des_opaqueCall_unnamed:
    'Bu işlemin cüzdanınızdan neler alacağını bilmiyoruz. Yalnızca isteği gönderene güveniyorsanız onaylayın.',
  tx_des_nothingMovesYet_unnamed:
    'Kontrole göre bu işlem cüzdanınızdan başka bir şey almıyor. Yine de başkalarının daha sonra bir şey almasına izin verebilir. Yalnızca isteği gönderene güveniyorsanız onaylayın.',
  tx_des_changesUnknown: 'Ağ, bunun neyi taşıdığını henüz bildirmiyor. Bildirdiğinde onaylayabilirsiniz.',
  tx_des_priceLater: 'Bunun karşılığında ne alacağınız daha sonra belirlenir.',
  tx_des_otherNetwork:
    'Bu istek, seçili ağdan başka bir ağ için. Vereceğiniz imza orada kullanılabilir; bu yüzden burada imzalanamaz.',
  tx_des_otherRequest: 'Bu, istediğinizden başka bir şey yapar; bu yüzden imzalanamaz.',
  tx_des_givesRights:
    'Bu, başka birinin hesabınızı ya da tokenlerinizi sonradan kullanmasına da izin verir; bu yüzden imzalanamaz.',
  tx_des_partlyOpaque:
    'Bu işlemlerin bazıları denetlenemedi: Burada görünenden fazlasını alabilirler. Yalnızca şu tarafa güveniyorsanız onaylayın: %{who}.',
  tx_des_partlyOpaque_unnamed:
    'Bu işlemlerin bazıları denetlenemedi: Burada görünenden fazlasını alabilirler. Yalnızca isteği gönderene güveniyorsanız onaylayın.',
  tx_des_neverExpires: 'Bu imzanın süresi dolmaz. İşlem çok sonra da gönderilebilir.',
  tx_des_severalTransactions:
    'Aynı anda birkaç işlem imzalıyorsunuz ve her biri diğerleri olmadan gönderilebilir. Ödeme yapıp karşılığında hiçbir şey almayabilirsiniz.',
  tx_des_lowFee: 'Ücret, ağın istediğinden az. Daha yüksek bir ücret seçin.',
  tx_des_dearFee:
    'Olağan ücret yaklaşık %{amount} %{symbol}. Bu ücret ise kat kat fazla. Yalnızca ödemek istiyorsanız onaylayın.',
  tx_des_unreadableRequest: 'Bu istek okunamıyor; bu yüzden imzalanamaz.',
  tx_des_earlierSent:
    '%{address} adresine yaptığınız son transfer yine de gerçekleşti. Yalnızca bir kez daha ödemek istiyorsanız onaylayın.',
  tx_des_earlierReplaced:
    '%{address} adresine yaptığınız son transferin gerçekleşip gerçekleşmediği henüz bilinmiyor. Bu transfer onun yerini alır: İkisinden yalnızca biri gerçekleşebilir.',
  tx_des_earlierOpen:
    '%{address} adresine yaptığınız son transferin gerçekleşip gerçekleşmediği henüz bilinmiyor. Bu netleştiğinde yeniden ödeyebilirsiniz (en geç: %{time}).',
  tx_des_earlierBeside:
    '%{address} adresine yaptığınız son transfer hâlâ gerçekleşebilir. Yalnızca iki transferi de yapmak istiyorsanız onaylayın.',
  cmm_tryAgain: 'Tekrar dene',
  btn_signAgain: 'Yeniden imzala',
  cmm_error_signingFailed: 'İmzalanamadı: %{error}',
  tx_btc_double_spend_str: 'Önceki bir transfer hâlâ yolda. Ulaştığında tekrar deneyin.',
  QDM_notSupport: 'Bu, kartınızın bir seferde imzalayabileceğinden fazla.',
  tx_error_cardLimit: 'Kartınız bu tür istekleri imzalayamıyor.',
  tx_des_networkSilent:
    'Ağ yanıt vermedi; bu yüzden hiçbir şey imzalanmadı. Bağlantınızı kontrol edip tekrar deneyin.',
  tx_des_signedOtherwise:
    'İmzalanan, onayladığınız işlem değil; bu yüzden hiçbir yere gönderilmedi. Transferi yeniden başlatın; yine aynı şey olursa şimdilik buradan ödeme yapmayın.',
  tx_error_bleCardPowerOff: 'Karta artık ulaşılamıyor. Kartı açın, yakında tutun ve tekrar deneyin.',
  xtzReveal_title_revealRequest: 'Açık anahtarınızı yayımlayın',
  ma_1_title_signatureRequest: 'İmza isteği',
  ma_2_title_approvalRequest: 'İzin isteği',
  ma_2_title_cancelNftApprovalRequest: 'İzni kaldır',
  tx_btn_confirm: 'Onayla',
  tx_btn_pay: '%{amount} %{verb}',
  cmm_confirm_transaction: 'İşlemi onayla',
  cmm_totalAmount: 'Tutar',
  cardSigning_des_sending: 'İstek kartınıza iletiliyor.',
  cardSigning_des_approved: 'Onaylandı. Şimdi imzalanıyor.',
  sk_coin: 'Coin',
  fee: 'Ağ ücreti',
  sk_1_con_des_sendTo: 'Alıcı',
  sk_con_change: 'Size dönen',
  sk_con_changeTo: 'Kendi adresinize',
  sk_con_onCard: 'Kartta görünen',
  sk_1_con_title_txType: 'Tür',
  ma_1_con_des_yourAddress: 'Adresiniz',
  sk_1_button_title_pleasePressconfirm: 'Kartla karşılaştırın, sonra kartın düğmesine basın.',
  cardSigning_des_pressSoon: 'Kartla karşılaştırın, sonra yarım dakika içinde kartın düğmesine basın.',
  Tag: 'Etiket (tag)',
  Memo: 'Memo',
  tx_des_vaultWithdrawNote:
    'En az %{amount} size geri döner. Kasa %{date} tarihine kadar ödemezse paylarınızı geri alabilirsiniz.',
  tx_des_usdtAllowanceNote: 'USDT için yeni bir izin vermeden önce eski izin kaldırılmalıdır.',
  tx_des_vaultDepositNote: 'Kasa, yatırdığınız tutarı %{date} tarihine kadar almazsa geri alabilirsiniz.',
  tx_des_vaultTipNote: 'Emri yerine getiren taraf %{amount} alır.',
  tx_des_opaqueMessage:
    'Bu içerik okunamıyor ve bu adresin yönettiği her şeyi başkasına gönderme talimatı olabilir. Yalnızca ne için olduğunu tam olarak biliyorsanız onaylayın.',
  tx_des_notFound: 'Bu işlem ağda yok. Yine de gerçekleşirse geçmişinizde görünür.',
  tx_des_sentAgain:
    'Az önce tam olarak aynısını gönderdiniz. Yalnızca iki kez göndermek istiyorsanız onaylayın.',
};
