/*
 * Provides the Turkish texts for receiving coins: showing an address with its QR code, keeping
 * several addresses for one coin, adding an XRP Ledger trust line, and reading a code from the
 * camera, a picture or typed text. The warnings carry the most weight, since coins sent over
 * another network, or tokens sent to an address that cannot hold them yet, may be lost. Keys come
 * from the English table through a type-only import, so a missing or surplus entry fails type
 * checking.
 */
import type { receive as english } from '../en/receive';

/**
 * Go by the text rather than the key: xtzReveal_btn_reveal labels the button that adds a trust
 * line. tokenPage_xrpToken_trustSet_modal_text packs a title and a body into one string, so the
 * leading # and the blank line between them must survive edits. It also takes %{tokenSymbol},
 * while the neighbouring trust line texts take %{symbol}; swapping the names would leave a
 * placeholder unfilled. The limit of two empty addresses is written out as a word, whereas the
 * limit on visible addresses arrives as %{max}, so changing the first means editing the text here.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'Al',
  receive_title: '%{symbol} adresiniz',
  receive_btn_copy: 'Adresi kopyala',
  receive_label_code: 'Adresin QR kodu',
  receive_des_lostPairing:
    '“%{wallet}” cüzdanı şu anda bu telefonda kullanılamıyor. Adresini vermeden önce cüzdanı geri getirin.',
  receive_des_hidden: 'Bu adres gizli: Buraya gelenler gösterilmez.',
  receive_btn_showHidden: 'Göster',
  receive_des_allHidden: 'Bu coinin tüm adresleri gizli: Bakiyeleri gösterilmez.',
  receive_des_lostAddresses: 'Bu telefon bu coinin adreslerini kaybetti. Coinleriniz güvende.',
  receive_btn_restoreAddresses: 'Geri getir',
  receive_des_onlyThisNetwork:
    'Bu adrese yalnızca %{network} ağı üzerinden gönderin. Bunun dışındaki her şey kaybolabilir.',
  receive_des_onlyThisCoin:
    'Bu adrese yalnızca %{symbol} ve yalnızca %{network} ağı üzerinden gönderin. Bunun dışındaki her şey kaybolabilir.',
  receive_des_noMemo: 'Etiket (tag) ya da memo gerekmez.',

  fe_2_title_addresslist: 'Adresler',
  receive_des_hiddenAddresses: 'Gizli adresler toplamınıza ve geçmişinize dâhil edilmez.',
  receive_des_olderAddress:
    'Borsa bu adresi kabul etmiyor mu? Bunun yerine bir Bitcoin SegWit adresi kullanın.',
  receive_btn_addAddress: 'Adres ekle',
  receive_btn_rename: 'Adını değiştir: %{label}',
  receive_btn_show: 'Göster: %{label}',
  receive_btn_hide: 'Gizle: %{label}',
  receive_title_rename: 'Bu adrese ad verin',
  receive_label_name: 'Ad',
  receive_con_title_addNewAddress: 'Bir adres daha eklensin mi?',
  receive_con_des_addNewAddress:
    'Bu ağ üzerinden o adrese gönderilenler de bu cüzdana gelir. Yeni adresi başka bir ağda, telefonda ya da kartta da kullanacaksanız oraya da ekleyin. Şimdiki adresiniz çalışmaya devam eder.',
  receive_error_unsupportAddingAddress: 'Bu cüzdana %{blockchain} için başka adres eklenemez.',
  selectAddress_dialog_des_canNotAddAddress:
    'Adreslerinizden ikisi hâlâ boş. Birini kullanın ya da kimsenin bir şey göndermeyeceği adresi gizleyin: Gizli adrese gelenler gösterilmez.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'Zaten iki boş adres görünüyor. Önce birini gizleyin.',
  selectAddress_dialog_des_addressLimitReached: 'En fazla %{max} adres görünebilir. Önce birini gizleyin.',

  receive_trustLine_title: 'Bu adres henüz %{symbol} tutamıyor',
  receive_trustLine_des:
    'XRP Ledger’da bir adres, güven hattı (trust line) olmadan %{symbol} tutamaz. Eklemenin küçük bir ücreti vardır; ayrıca ağ, siz kaldırana kadar bir miktar XRP’yi rezervde tutar.',
  receive_trustLine_des_notYet:
    'Adrese önce XRP Ledger’da bir güven hattı (trust line) gerekir; bu da henüz buradan eklenemiyor. Bu adrese %{symbol} göndermeyin.',
  receive_trustLine_btn_remove: 'Güven hattını kaldır',
  tokenPage_xrpToken_trustSet_modal_text:
    '# Bu adres henüz %{tokenSymbol} tutamıyor\n\nXRP Ledger’da bir adres, güven hattı (trust line) olmadan %{tokenSymbol} tutamaz. Eklemenin küçük bir ücreti vardır; ayrıca ağ, siz kaldırana kadar bir miktar XRP’yi rezervde tutar.',
  xtzReveal_btn_reveal: 'Güven hattı ekle',
  xrpl_insufficientActivationBalance_modal_des:
    'Bu adresin %{symbol} tutabilmesi için içinde en az %{amount} XRP olmalıdır: Ağ bu tutarı rezervde tutar. Önce adrese biraz XRP gönderin.',

  scan_title: 'Kod tara',
  scan_des:
    'Adresin kodunu kameranın önünde tutun. Görüntü yoksa telefonunuzun ayarlarından kameraya izin verin.',
  scan_btn_picture: 'Kodun resmini seç',
  scan_label_text: 'Ya da kodda yazan metin',
  scan_btn_take: 'Bunu kullan',
  scan_error_noCode: 'Bu resimde kod yok.',
};
