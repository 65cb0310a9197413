/*
 * Gives the Turkish wording for setting up a wallet on the phone: creating one, writing down and
 * checking its recovery phrase, restoring from a phrase, reopening a wallet that is still there,
 * and replacing one. The table is plain data whose keys come from the English table, imported only
 * as a type, so no English text is pulled in at run time. `languages.tr` loads the Turkish areas
 * on demand and `merged` flattens them into one table, where a text is found by key alone. A key
 * therefore has to be unique across areas, not just within this one.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * The `Record` type makes a missing or additional key a compile error, so odd spellings such as
 * `varifyPhrase` must match the English table. It can't check what a string says: `%{word}` has to
 * survive translation unchanged, and the entry ending in `_url` holds an address, not wording.
 * `importWallet_error` tells the user that nothing was saved, so it fits only failures that leave
 * nothing behind. The three `overwriteWallet_des` texts differ by case: another wallet's phrase
 * was entered, a new wallet is being made, or the stored phrase can no longer be opened.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'Bu telefondaki cüzdan',
  activateSoftwareWallet_heading: 'Nasıl başlamak istersiniz?',
  activateSoftwareWallet_btn_create: 'Yeni cüzdan oluştur',
  activateSoftwareWallet_des_create: 'İlk coinleriniz için',
  activateSoftwareWallet_btn_restore: 'Cüzdan geri yükle',
  activateSoftwareWallet_des_restore: 'Kurtarma ifadesiyle',
  activateSoftwareWallet_btn_open: 'Bu telefondaki cüzdanı aç',
  activateSoftwareWallet_des_open: 'Şifresiyle',
  activateSoftwareWallet_btn_guest: 'Önce göz at',
  activateSoftwareWallet_btn_terms: 'Kullanım koşulları',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Bu kelimeleri kâğıda yazın',
  varifyPhrase_des: 'Bu sırayla. Onları sonradan burada göremezsiniz.',
  recoveryPhrase_con_yourPhrase: 'İfadeniz oluşturuluyor',
  recoveryPhrase_tip_paper: 'Kâğıt hacklenemez. Bir fotoğraf ya da buluttaki bir not hacklenebilir.',
  recoveryPhrase_tip_nobody: 'Bu kelimeler kimdeyse coinleriniz de onundur. Onları sizden asla istemeyiz.',
  recoveryPhrase_tip_lost: 'Cüzdan kaybolursa coinleri yalnızca bu kelimeler geri getirir.',
  btn_nextStep: 'İleri',
  generate_phrase_error: 'Kurtarma ifadesi oluşturulamadı. Tekrar deneyin.',

  varifyPhrase_title: 'Kelimelerinizi kontrol edin',
  varifyPhrase_des_selectWords: 'Kelimelere, yazdığınız sırayla dokunun.',
  varifyPhrase_des_incorrectInput: 'Sıradaki kelime bu değil. Geri almak için ona dokunun.',
  varifyPhrase_label_takeBack: 'Geri al: %{word}',
  createWallet_des_notConfirmed: 'Kelimeleriniz doğru. Şimdi cüzdanınızı onaylayın.',
  createWallet_btn_confirm: 'Onayla',
  varifyPhrase_btn_clear: 'Baştan başla',

  importPhrase_title: 'Cüzdanınızı geri yükleyin',
  importPhrase_btn: 'Cüzdanı geri yükle',
  importPhrase_des: 'Kurtarma ifadesi bu telefonda kalır.',
  importPhrase_des_bitcoin: 'Bitcoin (bc1q…, 1…) güvende, ama burada görünmez.',
  importPhrase_label_enterPhrase: 'Kurtarma ifadesi',
  importPhrase_input_placeholder: 'Kelimeler ya da sayılar, sırasıyla',
  recovery_dialog_seedPhraseError_content:
    'Bu ifade burada geçerli değil. Kelimeleri ve sıralarını kontrol edin. TON cüzdanlarının ifadeleri yalnızca orada geçerlidir.',
  recovery_dialog_seedPhraseError_word: '“%{word}” kelimesini tanımıyoruz.',
  cmm_done: 'Bitti',
  btn_tryAgain: 'Tekrar dene',
  importWallet_loading: 'Cüzdanınız kuruluyor',
  importWallet_error: 'Cüzdan kurulamadı. Hiçbir şey kaydedilmedi. Tekrar deneyin.',

  openKeptWallet_title: 'Bu telefonda hâlâ bir cüzdan var',
  openKeptWallet_des:
    'Uygulama verilerini kaybetti ama anahtarlar duruyor. Yeniden açmak için bu cüzdanın şifresini girin.',
  openKeptWallet_btn: 'Cüzdanı aç',
  openKeptWallet_btn_other: 'Başka bir cüzdanla başla',

  scamPhrase_title: 'Bu ifadeyi kullanmayın',
  scamPhrase_des:
    'Bu ifade dolandırıcılıklardan biliniyor: Başkalarında da var; oraya gönderdiğiniz her şeyi alırlar. Kendinize ait bir cüzdan oluşturun.',
  overwriteWallet_title: 'Bu telefondaki cüzdan değiştirilsin mi?',
  overwriteWallet_des:
    'Başka bir cüzdanın ifadesini girdiniz. O cüzdan, bu telefondakinin yerini alacak. Eski cüzdanı geri getirmek için eski kurtarma ifadesi gerekir.',
  overwriteWallet_des_new:
    'Yeni cüzdan, şu anda bu telefonda olanın yerini alacak. Eski cüzdanı yalnızca eski kurtarma ifadesi geri getirir. O ifadenin yazılı olduğu kâğıt elinizde mi?',
  overwriteWallet_des_unopened:
    'Bu telefonda artık açılamayan bir kurtarma ifadesi var. Onun yerini yenisi alır. O cüzdanı yalnızca kâğıda yazılmış aynı ifade geri getirir.',
  overwriteWallet_btn: 'Değiştir',
};
