/*
 * Supplies the Turkish texts for a transfer, from recipient, amount and memo through fee settings,
 * and also for speeding up a pending transfer, limiting what a contract may take, and managing
 * contacts. Notes about the recipient warn of lookalike addresses, contracts, token issuers and
 * addresses nobody owns, while most sendError entries come as a title and an explanation that says
 * what to do next. Several of them state that nothing was sent, so they hold only for failures
 * before the transaction goes out. The English table sets the required keys through a type-only
 * import.
 */
import type { send as english } from '../en/send';

/**
 * The same placeholder can mean different things. In sendError_withToken_des %{reserve} is what
 * the transfer needs; in sendError_besideTokens_des it is the most that can be sent. %{remaining}
 * is a balance that must stay in sendError_keep_des, the level below which an address is closed in
 * sendError_burn_des, and the least a new recipient must get in sendError_receiver_des. Texts
 * quoting “Maks” must match the MAX entry, and “Vazgeç” in bumpFee_des_replaces matches
 * menu_add_cancel in the security table. Keys containing spaces, such as 'Tag (Optional)', need
 * their quotes. Typographic apostrophes keep suffixes like stake’leri from ending the string.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: '%{symbol} gönder',
  MAX: 'Maks',
  crypto: 'Tutar',
  address: 'Alıcı',
  cmm_pasteText: 'Yapıştır',
  send_btn_scan: 'Tara',
  send_btn_contacts: 'Kişiler',
  send_btn_addContact: 'Kişiyi kaydet',
  cmm_enterReceiveAddress: 'Alıcının adresi',
  send_error_invalidAddress: 'Bu bir %{network} adresi değil.',
  send_error_otherNetwork: 'Bu adres başka bir ağa ait. Bir %{network} adresi gerekiyor.',
  send_des_notYet: 'Henüz buradan gönderilemiyor',
  sendError_offline_title: 'İnternet bağlantısı yok',
  sendError_offline_des: 'Hiçbir şey gönderilmedi. Bağlandığınızda tekrar deneyin.',
  send_des_nobody: 'Bu adres kimseye ait değil. Oraya gönderdikleriniz kaybolur.',
  send_des_contract:
    'Bu adres bir akıllı sözleşme. Yalnızca sahibi sizden istediyse gönderin: Her sözleşme coinleri geri veremez.',
  send_des_payer:
    'Ödemeyi yapan adres de bu, yani hiçbir şey yer değiştirmez. Yine de ücreti kaybedebilirsiniz.',
  send_des_twin:
    'Bu adres, bildiğiniz bir adrese yalnızca benziyor: %{who}. Dolandırıcılar böyle kopyalar oluşturur. Adresin tamamını size verilenle karşılaştırın.',
  send_des_issuer:
    'Bu adres %{symbol} ihraç ediyor. Yalnızca sahibi sizden istediyse gönderin: İhraççısına geri gönderilen tokenler yok olur.',
  send_des_bitcoins:
    'Bu bir Bitcoin adresi de olabilir. Yalnızca sahibi %{symbol} kabul ettiğini söylediyse gönderin.',
  send_des_noTrustLine:
    '%{symbol} buraya henüz ulaşamaz: Alıcının önce bu token için güven hattı (trust line) eklemesi gerekir.',
  send_des_zeroAdded:
    'Bir hane eksikti, bu yüzden başa 0 eklendi: Eski cüzdanlar onu yazmaz. Adresin tamamını size verilenle karşılaştırın.',
  cmm_insufficientBalance: 'Yetersiz bakiye',
  send_des_amountTooHigh: '%{name}: %{balance} %{symbol} var.',
  send_des_maxInParts:
    'Tek transfere en fazla bu tutar sığıyor. Kalanını sonraki transferle gönderebilirsiniz.',
  send_des_restFirst:
    'Bu adresteki tokenleri ve stake’leri taşımanın ücreti de %{symbol} ile ödenir. Hepsini taşıyana kadar burada biraz bırakın.',
  cmm_cannotFilterBalanceWithoutInscription: 'Inscription taşıyan coinler şu anda ayırt edilemiyor.',
  send_btc_excludeInscription: 'Inscription’ları koru',
  send_btc_inscriptionWarning:
    'Bu transfer, inscription taşıyan coinleri harcayabilir. Bunların değeri, tutarlarından çok daha fazla olabilir.',
  Done: 'Bitti',
  Add: 'Ekle',
  'Tag (Optional)': 'Etiket (tag), isteğe bağlı',
  'Memo (Optional)': 'Memo, isteğe bağlı',
  cmm_enterTag: 'Alıcının etiketi (tag)',
  cmm_enterMemo: 'Alıcının memosu',
  ct_X_con_des_InvalidAddr: 'Bu doğru olamaz. Alıcıya sorup kontrol edin.',
  sendPage_des_memoTips:
    'Borsalar, gelen tutarın sizin olduğunu bununla anlar. Bu bilgi olmadan coinleriniz kaybolabilir.',
  send_closed_title: 'Bu şu anda gönderilemez',
  send_closed_des: 'Coin ya da adresi gizli veya artık bu cüzdanda değil.',

  sendError_amountTooSmall_title: 'Tutar çok küçük',
  sendError_amountTooSmall_des: 'Ağ bu kadar küçük tutarları taşımıyor. Daha fazla gönderin.',
  sendError_token_title: 'Yeterli %{symbol} yok',
  sendError_token_des: 'Bu adreste göndermek istediğinizden azı var. Daha düşük bir tutar girin.',
  sendError_amountAndFee_title: 'Tutar ve ücrete yetmiyor',
  sendError_amountAndFee_des:
    'Tutara yaklaşık %{fee} %{feeSymbol} ağ ücreti eklenir. Daha düşük bir tutar girin ya da “Maks” düğmesine basın.',
  sendError_fee_title: 'Ücret için yeterli %{feeSymbol} yok',
  sendError_fee_des:
    '%{symbol} göndermenin ücreti yaklaşık %{fee} %{feeSymbol}; bu adreste o kadar yok. Önce adrese %{feeSymbol} ekleyin.',
  sendError_keep_title: 'Bir miktar %{feeSymbol} kalmalı',
  sendError_keep_des:
    'Bu adres kullanıldığı sürece içinde %{remaining} %{feeSymbol} kalmalıdır; ağ bunu şart koşar. Daha düşük bir tutar girin ya da “Maks” düğmesine basın.',
  sendError_burn_title: 'Kalan tutar kaybolur',
  sendError_burn_des:
    'Bakiyesi %{remaining} %{feeSymbol} altına düşen bir adres, içinde kalanla birlikte kapatılır. Daha düşük bir tutar girin.',
  sendError_receiver_title: 'Alıcıya daha fazlası gerekiyor',
  sendError_receiver_des: 'Yeni bir adrese en az %{remaining} %{feeSymbol} gelmelidir. Daha fazla gönderin.',
  sendError_pending_title: 'Önceki bir transfer yolda',
  sendError_pending_des:
    'Coinlerinizin bir bölümü ancak o transfer ulaştıktan sonra harcanabilir. Daha sonra tekrar deneyin.',
  sendError_pendingWithBalance_des: 'O transfer ulaşana kadar %{available} %{symbol} harcayabilirsiniz.',
  sendError_withToken_title: 'Yeterli %{feeSymbol} yok',
  sendError_withToken_des:
    'Tokenlerle birlikte bir miktar %{feeSymbol} da gider. Ücret ve diğer tokenlerinizin yanında kalan tutar da sayılınca bu transfer için %{reserve} %{feeSymbol} gerekir.',
  sendError_besideTokens_title: 'Bir miktar %{feeSymbol} kalmalı',
  sendError_besideTokens_des:
    'Bu adresteki tokenlerin yanında bir miktar %{feeSymbol} bulunmalıdır. En fazla %{reserve} %{feeSymbol} gönderebilirsiniz.',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'Kartınız, alıcının bu tokeni tuttuğu hesabı gösterecek: %{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'Kartınız bu adresi şöyle gösterecek: %{address}',
  sd_xtz_reminder_reveal:
    'Bir Tezos adresi, ilk transferinden önce açık anahtarını yayımlamak zorundadır. Önce bu yapılır; bu adımda henüz bir şey gönderilmez.',
  sendError_noWallet_title: 'Bu bir cüzdan adresi değil',
  sendError_noWallet_des: 'Bu adres %{symbol} tutamaz. Alıcıdan Solana cüzdanının adresini isteyin.',
  sendError_noTrust_title: 'Alıcı henüz %{symbol} tutamıyor',
  sendError_noTrust_des:
    'Alıcının önce bu token için güven hattı (trust line) eklemesi gerekir. Hiçbir şey gönderilmedi.',
  sendError_memo_title: 'Bu memo gönderilemez',
  sendError_memo_des:
    'Memo çok uzun ya da kartınızın gösteremediği karakterler içeriyor. Daha kısa yazın; Türkçe karakter kullanmayın, yalnızca A–Z harfleri ve rakam kullanın.',
  sendError_card_title: 'Kartınız bu transferi imzalayamıyor',
  sendError_cardAddress_des:
    'Kartınız bu tür adreslere gönderim yapamıyor. Alıcıdan başka bir adres isteyin veya başka bir cüzdandan gönderin.',
  sendError_needsMemo_title: 'Bu alıcı için memo gerekli',
  sendError_needsMemo_des:
    'Bu adresi birçok kişi kullanır; paranın kime ait olduğunu yalnızca memo belirtir. Memoyu alıcıdan isteyin ve tutarın altına girin.',
  sendError_needsTag_title: 'Bu alıcı için etiket (tag) gerekli',
  sendError_needsTag_des:
    'Bu adresi birçok kişi kullanır; paranın kime ait olduğunu yalnızca etiket (tag) belirtir. Etiketi alıcıdan isteyin ve tutarın altına girin.',
  sendError_blacklisted_title: 'Bu adres engellenmiş',
  sendError_blacklisted_des:
    '%{symbol} ihraççısı, bu adresten gönderime izin vermiyor. Hiçbir şey gönderilmedi. Engeli yalnızca ihraççı kaldırabilir.',
  sendError_refused_title: 'Bu adres %{symbol} kabul etmiyor',
  sendError_refused_des: 'Ağ bu transferi reddederdi. Hiçbir şey gönderilmedi. Alıcıyı kontrol edin.',
  sendError_cost_title: 'Ağ ücreti bilinmiyor',
  sendError_cost_des:
    'Ağ, bu işlemin ücretini bildirmedi. Hiçbir şey gönderilmedi. Bağlantınızı ve alıcıyı kontrol edin, sonra tekrar deneyin.',

  evmFee_title: 'Ağ ücreti',
  evmFee_label_fee: 'Ücret',
  evmFee_label_total: 'En fazla',
  evmFee_label_gasLimit: 'Gaz limiti',
  evmFee_error_gas:
    'Bu işlem büyük olasılıkla daha fazla gaz ister. Gaz yetmezse işlem başarısız olur, ücreti ise yine de ödersiniz.',
  evmFee_label_gasPrice: 'Gaz fiyatı',
  evmFee_label_maxFee: 'Maks. ücret',
  evmFee_label_priorityFee: 'Maks. öncelik ücreti',
  cmm_transaction_calculate: 'Bu transfer hızlandırılsın mı?',
  bumpFee_des_replaces:
    'Bu, bekleyen transferin yerini alır. İkisinden yalnızca biri gerçekleşir. “Vazgeç”, bekleyen transferi olduğu gibi bırakır.',
  bumpFee_des_less: 'Ücretin bir bölümü, alıcıya gidecek tutardan kesilir.',
  bumpFee_des_tooLow:
    'Ağ, bekleyen transferin yerine geçecek işlemi %{amount} BTC ve üzeri ücretle kabul eder.',
  bumpFee_des_tooHigh: 'Ücret tutardan fazla. Daha düşük bir ücret seçin.',
  bumpFee_title_notPossible: 'Bu transfer hızlandırılamaz',
  bumpFee_des_arrived: 'Ağ bu transferi zaten onayladı.',
  bumpFee_des_unproven: 'Bu telefon alıcıyı ve tutarı doğrulayamıyor.',
  bumpFee_des_changeSpent:
    'Daha sonraki bir transfer, bu transferden size dönen tutarı kullanıyor; bu değişirse o da geçersiz olur. Sonraki transferi hızlandırın.',
  dialog_setting_firmware_update_str: 'Önce kartınızı güncelleyin',
  spk_X_con_des_upadteInrto:
    'Bu kartın yazılımı, başka bir işlemin yerine geçen işlemleri henüz imzalayamıyor.',
  btcFee_label_rate: 'Ücret oranı',
  fee_error_tooLow: 'Ağ bu kadar düşük bir ücreti kabul etmiyor.',
  btcFee_des_whole: 'Burada yalnızca tam sayılar geçerlidir: Bu, %{rate} olur.',
  btcFee_des_dust: 'Ücretin %{amount} %{symbol} kadarı, para üstü olarak dönemeyecek kadar az.',
  solFee_label_price: 'Birim fiyatı',
  solFee_des_price: 'Ağ yoğunken daha yüksek bir fiyat, transferi diğerlerinin önüne geçirir.',
  evmFee_btn_apply: 'Bu ücreti kullan',
  cmm_feeBasic: 'Basit',
  cmm_feeAdvanced: 'Gelişmiş',
  cmm_slow: 'Yavaş',
  cmm_average: 'Orta',
  cmm_fast: 'Hızlı',
  ma_3_des_expectedTimeSlow: 'Birkaç dakika ya da daha uzun sürer',
  ma_3_des_expectedTimeAverage: 'Yaklaşık 30 saniye sürer',
  ma_3_des_expectedTimeFast: 'Yaklaşık 15 saniye sürer',
  validate_zero_fee_str: 'Ücret sıfır olamaz.',
  ma_X_des_lowerFeeAlert: 'Ücret, ağın istediğinden az. İşlem uzun süre bekleyebilir.',
  approveAmount_label: 'En fazla harcanabilecek',
  tx_con_des_whatIsApprove:
    'Sözleşme, bu tutara kadar olan kısmı adresinizden size yeniden sormadan alabilir. Şu anda gerekenden fazlasına izin vermeyin.',

  settings_title_addressBook: 'Kişiler',
  addressBook_management_title: 'Kişiler',
  addressBook_choose_title: 'Kişi seçin',
  addressBook_title_hasNothing: 'Henüz kişi yok',
  addressBook_title_noneHere: '%{network} için henüz kişi yok',
  addressBook_des_hasNothing: 'Gönderim yaptığınız adresleri kaydedin, sonra adlarıyla seçin.',
  addressBook_des_notFound: 'Eşleşen kişi yok.',
  addressBook_search: 'Ad ya da adres',
  addressBook_title_new: 'Yeni kişi',
  addressBook_title_edit: 'Kişiyi düzenle',
  addressBook_label_name: 'Ad',
  addressBook_label_network: 'Ağ',
  addressBook_btn_save: 'Kaydet',
  addressBook_btn_add: 'Kişi ekle',
  addressBook_btn_delete: 'Sil',
  addressBook_des_known: 'Bu adresi %{label} adıyla kaydettiniz.',
  addressBook_delete_title: '%{label} silinsin mi?',
  addressBook_delete_des: 'Yalnızca kişi silinir. Coinleriniz ve geçmişiniz kalır.',
  whatIsEVM: 'Bir EVM kişisi, borsa olmadığı sürece tüm EVM ağlarında geçerlidir.',
  btn_seeMore: 'Bilgi al',
  addressBook_evm_title: 'EVM nedir?',
  addressBook_evm_des:
    'Ethereum ve onun gibi kurulmuş ağlar aynı adresleri kullanır. İnsanlara bu ağların herhangi birinden gönderim yapabilirsiniz. Borsalar ise yalnızca belirttikleri ağları kabul eder: Başka bir ağ üzerinden gönderilenler kaybolabilir.',
  send_des_otherNetwork:
    'Bu kişiyi %{saved} için kaydettiniz. %{network} ağında adresi farklı olabilir. Önce kendisine sorun.',
};
