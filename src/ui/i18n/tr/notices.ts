/*
 * Collects Turkish messages that interrupt or explain: Bluetooth access, storage that is full,
 * phone risks, privacy consent, release notes, missing wallets and a page's request to add a
 * network. Many of them state what has happened and then what the user can do about it. Several
 * also say what stays unharmed, such as coins after a failed wallet migration, and those
 * assurances have to remain true when the behaviour behind them changes.
 */
import type { notices as english } from '../en/notices';

/**
 * wallet_con_des_assetChangeCalculationHelpMarkdown is a template literal, so its line breaks are
 * part of the text and its lines start at the margin; indenting them to match the code would put
 * spaces before the heading and quote marks. It describes today's balance times past prices: 2
 * coins that went from 100 to 150 show a rise from 200 to 300, even if one of them arrived
 * yesterday. state_notSaved and change_notSaved differ: the first change is lost at restart unless
 * space is freed, the second has to be tried again. In the privacy text, %{url} sits inside a link
 * target and must stay there.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: 'Kartınıza ulaşmak için telefonunuzun ayarlarından Bluetooth’a izin verin.',
  cmm_goToSettings: 'Ayarları aç',
  ble_alertMessage_powerOff: 'Bluetooth kapalı. Kartınıza ulaşmak için açın.',
  cmm_notSupportHot: 'Bu yalnızca kartla çalışır. Kullanmak için bir kart cüzdanına geçin.',
  state_notSaved:
    'Son değişikliğiniz kaydedilemedi: Bu telefonun depolama alanı dolmuş olabilir. Yer açın; yoksa uygulama yeniden başladığında değişiklik kaybolur.',
  change_notSaved: 'Bu değişiklik kaydedilemedi. Telefonunuzda yer açıp yeniden deneyin.',
  tx_error_coinDataIncomplete:
    'Bu coini, verileri yeniden yüklenene kadar gönderemezsiniz. Listenizden kaldırıp yeniden ekleyin.',
  btn_goTo: 'Oraya git',
  fe_2_title_notice: 'Bir cüzdan taşınamadı',
  walletManagement_migrationError:
    'Güncelleme, bir cüzdanın kaydını taşıyamadı. Coinleriniz güvende. Cüzdanı geri yükleyin ya da kartını yeniden bağlayın.',
  btn_confirm_str: 'Anladım',

  highRisk_title: 'Bu telefon güvenli değil',
  highRisk_des_rooted:
    'Telefonun koruması kaldırılmış; bu yüzden başka uygulamalar anahtarlarınızı okuyabilir. Coinlerinizi bir kartta ya da başka bir telefonda tutun.',
  highRisk_des_developerMode:
    'Geliştirici seçenekleri açık. Kablosu olan biri bu cüzdana ulaşabilir. İhtiyacınız yoksa kapatın.',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# Değişim nasıl hesaplanır?
## Grafik, şu anda sahip olduğunuz coinlerin seçilen dönemdeki değerini gösterir.
> Bugünkü bakiye × geçmiş fiyatlar
> - Daha önce gelen ya da gidenler hesaba katılmaz.
> - Listenizde olmayan coinler toplama katılmaz.`,
  wallet_con_des_clickPeriodTagHint: 'Değişimin nasıl hesaplandığını görmek için süre etiketine dokunun.',

  selectFiatCurrency_title: 'Para birimi',

  wallet_title_nonRecoveredHardWallet: 'Bu kartta henüz cüzdan yok',
  wallet_des_nonRecoveredHardwareWalletAlert:
    'Bunu kullanmak için bir cüzdan oluşturun ya da sizinkini geri yükleyin.',
  wallet_title_nonRecoveredWallet: 'Henüz cüzdan yok',
  wallet_des_nonRecoveredSoftwareWalletAlert:
    'Bunu kullanmak için bir cüzdan oluşturun ya da sizinkini geri yükleyin.',
  wallet_btn_recoverWallet: 'Cüzdan kur',

  privacyPolicyConsent_title: 'Bu telefondan neler çıkar?',
  privacyPolicyConsent_desMarkdown:
    'Anahtarlarınız ve kurtarma ifadeniz bu telefondan ya da kartınızdan asla çıkmaz.\n\nAdresleriniz, transferleriniz, imzaladığınız mesajlar, burada açtığınız siteler, uygulamayı nasıl kullandığınız ve hata raporları, uygulamanın bir kimliğiyle birlikte bize ve kullandığımız hizmetlere gider. Kimin neyi, neden aldığı [gizlilik politikasında](%{url}) yazar.',
  privacyPolicyConsent_btn: 'Kabul et',
  releaseNote_title: 'Bilmekte yarar var',
  releaseNote_des_phrase:
    'Kurtarma ifadeniz varsa kâğıtta saklayın: Coinlerinize onunla yeniden ulaşırsınız.',
  releaseNote_des_cards:
    'Kartlarınızı kurtarma ifadesi olmadan kurduysanız coinlerinize yeniden ulaşmanın tek yolu, bir kart ile kart şifresidir. Şifreyi unuttunuz mu? “Kart ayarları”nda değiştirin.',
  releaseNote_des_lock: 'Uygulamayı kilitlemek için: Ayarlar, ardından Güvenlik.',
  wallet_con_title_latestVersion: 'Sürüm %{version} hazır',
  wallet_con_des_latestVersion: 'Şimdi indirilsin mi? Cüzdanlarınız olduğu gibi kalır.',
  btn_update: 'Güncelle',

  addNetwork_title: 'Ağ ekle',
  addNetwork_title_allowAddNetwork:
    'Bu sayfa bir ağ eklemek istiyor. Önce ağı kontrol edin: RPC URL’sindeki sunucu adreslerinizi görür.',
  addNetwork_title_faq: 'Ağ nedir?',
  addNetwork_des_faq:
    'Ağ, kendi coini olan bir blokzincirdir. RPC URL’si, bu uygulamanın bakiyelerinizi sorduğu ve transferlerinizi ilettiği sunucunun adresidir. Yalnızca sunucusuna güvendiğiniz ağları ekleyin: Kötü bir sunucu yanlış bakiye gösterebilir, ama coinlerinizi asla taşıyamaz.',
  addNetwork_error_refused: 'Eklenmedi: Ağın bilgileri yanlış ya da RPC URL’si başka bir zincire ait.',
  networkName_title: 'Ad',
  chainID_title: 'Zincir kimliği',
  rpcUrl_title: 'RPC URL',
  symbol_title: 'Para birimi sembolü',
  blockchainExplore_title: 'Blok gezgini',
  cmm_add_success: 'Eklendi',
  notice: 'Bir adım daha',
  addNetworkNotice_coinNeedAdd: 'Görmek ve kullanmak için %{networkName} ağının coinini listenize ekleyin.',
  storage_full:
    'Bu telefonun depolama alanı dolu. Yer açana kadar bakiyeler ve geçmiş, bir transferden sonra bile güncel olmayabilir.',
};
