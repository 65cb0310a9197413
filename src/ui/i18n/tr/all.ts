/*
 * The words of the Turkish texts. Whoever adds one uses the same.
 *
 * The person is "siz": "Tekrar deneyin." Buttons, menus and titles that name an action are bare: "Gönder", "Kartı sıfırla".
 * Questions before something happens are passive: "Bu kart sıfırlansın mı?" After a colon a whole sentence begins large.
 * A value takes no suffix, as nobody knows its vowels: "%{symbol} gönder", "Sil: %{name}", "%{cardId} numaralı kart".
 * Percent comes first ("%5"), decimals have a comma. coin, token and memo take suffixes directly (coinleriniz, tokeni,
 * tokenler); stake, inscription and names take ’ (stake’ten, Bitcoin’in).
 *
 * wallet cüzdan, software wallet telefon cüzdanı, card kart, primary card ana kart, backup card yedek kart, set set
 * recovery phrase kurtarma ifadesi (ifade where it was just named), write down kâğıda yazmak, restore geri yüklemek
 * password şifre, card password kart şifresi, pairing password eşleştirme şifresi, pair eşleştirmek
 * firmware kart yazılımı, update güncellemek, reset sıfırlamak, hold to the phone telefona yaklaştırmak
 * use a card: bir kart kullanın, as "kart alın" would be "buy a card"; have a card ready: bir kartı hazır bulundurun;
 * have your primary card ready, now that it is needed: sıra ana kartınızda
 * address adres, network ağ, chain zincir, chain ID zincir kimliği, block explorer blok gezgini
 * currency symbol para birimi sembolü, transaction ID işlem kimliği; RPC URL, APY and MEV as they are
 * coin coin, token token, balance bakiye, amount tutar, rate kur, total assets toplam varlık, reserve rezerv
 * send gönder, receive al, buy satın al, swap takas; "Receive ETH" is "ETH adresiniz", as "ETH al" would be "buy ETH"
 * arrives at varış adresi, get more of a coin bakiye yükle; meme coin meme coin, never "meme" alone, which is "breast"
 * from gönderen, to alıcı, contact kişi, memo memo, tag etiket (tag), as exchanges say either word
 * payment transfer between wallets, ödeme to a shop, a provider or a bank account; transaction işlem, history geçmiş
 * fee ücret, network fee ağ ücreti, gas gaz, change para üstü; confirm onaylamak, sign imzalamak, signature imza
 * allow and approve izin vermek, allowance and approval izin, revoke izni kaldırmak, spending limit harcama limiti
 * trust line güven hattı, with (trust line) where it is explained; authorise yetki vermek, reject reddetmek
 * smart contract akıllı sözleşme, contract sözleşme, issuer ihraççı, inscription inscription
 * earn kazanmak, by coins kazandırmak; stake stake etmek, staked stake’te, unstake stake’ten çıkarmak
 * take back and collect geri almak, claim a reward ödülü almak, reward ödül, validator doğrulayıcı, deposit of a chain depozito
 * partner iş ortağı, vault kasa, share pay, deposit yatırmak, withdraw çekmek, withdrawal and payout çekim
 * provider sağlayıcı, order of a swap emir, order of a purchase sipariş, arrived ulaştı, on its way yolda
 * cancel a dialog vazgeç, cancel a thing iptal et, next ileri, done bitti, got it anladım, more diğer, learn more bilgi al
 * lost kaybolur, erased silinir, only way back yeniden ulaşmanın tek yolu: never softer than that.
 */
export * from './accounts';
export * from './bankRamp';
export * from './banners';
export * from './browser';
export * from './cardBackups';
export * from './cardPassword';
export * from './cardSetup';
export * from './cards';
export * from './coins';
export * from './common';
export * from './confirmation';
export * from './diagnosis';
export * from './doppler';
export * from './earn';
export * from './energyRental';
export * from './errors';
export * from './explore';
export * from './firmware';
export * from './gauntlet';
export * from './history';
export * from './lombard';
export * from './market';
export * from './networks';
export * from './nft';
export * from './notices';
export * from './notifications';
export * from './onboarding';
export * from './overlays';
export * from './partnerStaking';
export * from './pay';
export * from './purchase';
export * from './qrLink';
export * from './receive';
export * from './roSetup';
export * from './security';
export * from './send';
export * from './settings';
export * from './signing';
export * from './signMessage';
export * from './softwareWallet';
export * from './staking';
export * from './start';
export * from './swap';
export * from './tokenPage';
export * from './wallet';
export * from './walletConnect';
export * from './webPage';
