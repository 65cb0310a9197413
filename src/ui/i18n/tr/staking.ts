/*
 * Supplies the Turkish wording for staking and for lending tokens, from the empty state through
 * choosing a validator and an amount to taking coins back. Most entries are templates: the caller
 * fills `%{symbol}`, `%{amount}`, `%{days}` or `%{apy}`, so one text serves several coins. Where
 * networks behave differently, separate entries carry the coin in their key, as in the help texts
 * and several alerts. Lending has its own `lending_` entries because its wording speaks of lending
 * and withdrawing instead of staking. The compiler checks the keys against the English table, but
 * not the placeholders inside the strings.
 */
import type { staking as english } from '../en/staking';

/**
 * In `%%{apy}` the first sign is a literal percent, which Turkish writes before the number: a rate
 * of 4 reads `yıllık %4`. Nouns stay singular after a number, so `%{days} gün` needs no plural
 * form. The help texts use `\n\n` between paragraphs and `**` around key words; keep both. Some
 * figures are fixed in the wording, such as the 2 ADA deposit and the two to three days for SOL,
 * while TRX and DOT take `%{days}`; a changed network rule means editing those strings.
 * Apostrophes are typographic because a straight one would end the literal.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: '%{symbol} stake',
  staking_total: 'Toplam',
  staking_earned: '+ %{amount} %{symbol} kazanıldı',
  staking_positions: 'Stake’leriniz',
  staking_btn_stake: 'Stake et',
  staking_btn_unstake: 'Stake’ten çıkar',
  staking_btn_takeBack: 'Geri al',
  staking_btn_claim: 'Ödülü al',
  staking_btn_vote: 'Oy ver',
  staking_empty_title: 'Henüz stake yok',
  staking_empty_des: '%{symbol} stake edin ve yılda yaklaşık %%{apy} kazanın. Coinleriniz sizin kalır.',
  staking_empty_desUnknown: '%{symbol} stake edin ve daha fazlasını kazanın. Coinleriniz sizin kalır.',
  staking_empty_btn: '%{symbol} stake et',
  staking_noCoin_title: '%{symbol} henüz cüzdanınızda yok',
  staking_noCoin_des: 'Önce ekleyin. Sonra burada onunla kazanabilirsiniz.',
  staking_noCoin_btn: '%{symbol} ekle',
  staking_oldFirmware_title: 'Kartınız güncellenmeli',
  staking_oldFirmware_des:
    'Kartın yazılımı %{symbol} ile kazanmak için çok eski. Kart ayarlarından güncelleyin.',
  staking_error_prepare: 'Bu şu anda hazırlanamıyor. Hiçbir şey gönderilmedi.',

  staking_status_waits: 'Ağ bekleniyor',
  staking_status_starts: 'Kazanç yakında',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'Kazandırıyor',
  staking_status_addMore: 'Kazandırmak için çok az. Ekleme yapın.',
  staking_status_noVote: 'Ödüller bekletiliyor',
  staking_status_notFinished: 'Bir adım kaldı',
  staking_status_leaving: 'Hazır değil',
  staking_status_leavingDays: '%{days} güne hazır',
  staking_status_free: 'Geri alınabilir',
  staking_status_failed: 'Başarısız',

  staking_alert_nominators_title: 'Şu anda yer yok',
  staking_alert_nominators_des:
    'Doğrulayıcılar şu anda daha fazla kişi kabul edemiyor. Bir gün sonra tekrar deneyin.',
  staking_alert_oldTrx_title: 'Önce eski TRX’lerinizi stake’ten çıkarın',
  staking_alert_oldTrx_des: 'Eski yöntemle stake edilmişler; ağ artık bunlara ekleme yapmıyor.',
  staking_alert_solFirst_title: 'Henüz geri alınacak bir şey yok',
  staking_alert_solFirst_des:
    'Stake edilen SOL, stake’ten çıkarıldıktan iki üç gün sonra serbest kalır. O zaman buradan geri alabilirsiniz.',
  staking_alert_adaReward_title: 'Önce ödülünüzü alın',
  staking_alert_adaReward_des: 'Ödülünüzü almadan stake’ten çıkarsanız ödülü kaybedersiniz.',
  staking_alert_adaVote_title: 'Ödülünüzden önce bir adım',
  staking_alert_adaVote_des:
    'Cardano, ödülleri oylamalarına katılanlara öder. Çekimser kalmak yeter; bunu yalnızca bir kez yaparsınız.',
  staking_alert_adaVote_btn: 'Çekimser kal',
  staking_alert_dotMore_title: 'Bu stake kazandırmak için çok küçük',
  staking_alert_dotMore_des: 'Ağ, %{amount} %{symbol} ve üzerine ödül verir. Eksik tutarı ekleyin.',
  staking_alert_dotMore_btn: 'Ekleme yap',
  staking_alert_dotLow_title: 'Ücretler için az kalıyor',
  staking_alert_dotLow_des:
    'Bu adreste en az %{amount} %{symbol} bırakın; yoksa stake’ten çıkaramayabilirsiniz.',
  staking_alert_dotLow_btn: 'Yine de stake et',

  staking_continue_title: 'Bir adım kaldı',
  staking_continue_nominate: 'Doğrulayıcı seç',
  staking_continue_nominate_des: 'Coinleriniz kazandırmaya başlar.',
  staking_continue_unstake: 'Stake’ten çıkar',
  staking_continue_unstake_des: 'Bekleme süresinden sonra coinlerinizi geri alabilirsiniz.',

  staking_select_unstake: 'Neyi stake’ten çıkarmak istiyorsunuz?',
  staking_select_takeBack: 'Neyi geri almak istiyorsunuz?',
  staking_select_claim: 'Hangi ödülü almak istiyorsunuz?',
  staking_back_days:
    'Yaklaşık %{days} gün sonra geri alabilirsiniz. Geri alana kadar hiçbir şey kazandırmaz.',
  staking_back_deposit: '%{amount} %{symbol} depozitonuz da onunla birlikte geri gelir.',

  staking_add_title: '%{symbol} stake et',
  staking_add_from: 'Gönderen adres',
  staking_add_validator: 'Doğrulayıcı',
  staking_validator_facts: 'yıllık %%{apy}',
  staking_validator_days: 'yıllık %%{apy} · %{days} günde geri alınır',
  staking_validator_title: 'Doğrulayıcı seçin',
  staking_validator_none: 'Şu anda hiçbir doğrulayıcı yeni stake kabul etmiyor.',
  staking_add_amount: 'Tutar',
  staking_add_whole:
    'Bakiyenizin tamamı stake edilmiş sayılır. Adresinizde kalır ve onu istediğiniz zaman harcayabilirsiniz.',
  staking_add_deposit: 'Ağ, stake sürdükçe %{amount} %{symbol} depozito tutar.',
  staking_add_reward: 'Bir aylık ödül',
  staking_add_rewardNote: 'Bugünkü orana göre. Değişebilir.',
  staking_add_already: 'Bu adres zaten stake edilmiş.',
  staking_add_topUp: '%{symbol} bakiyesi yükle',
  staking_error_balance: 'Bu adreste %{amount} %{symbol} var.',
  staking_error_staked: 'Stake’te %{amount} %{symbol} var.',
  staking_error_whole: 'TRX yalnızca tam sayı olarak stake edilebilir.',
  staking_error_keep: 'Ücretler için %{amount} %{symbol} bırakın.',
  staking_error_least: 'En az %{amount} %{symbol} gerekir.',
  staking_tip_keep: 'Ücretler için %{amount} %{symbol} bırakmanız iyi olur.',

  staking_topUp_title: '%{symbol} bakiyesi yükle',
  staking_topUp_swap: 'Takas et',
  staking_topUp_copy: 'Adresi kopyala',

  staking_help_title: 'Stake nasıl işler?',
  staking_help_eth:
    'Ether’iniz, Ethereum’un güvenliğini sağlayan bir havuza katılır ve bununla kazandırır.\n\n**En az** %{entryAmount} ETH gerekir.\n\n**Geri almak için** stake’ten çıkarın, ağ serbest bırakana kadar birkaç gün bekleyin ve buradan geri alın. Bu iki adımın ücretleri için biraz Ether ayırın.',
  staking_help_trx:
    'TRX’leriniz kenara ayrılır; oylarını, kazandığını paylaşan bir doğrulayıcıya verirsiniz.\n\n**Yalnızca tam sayı TRX** geçerlidir. Yeni bir oy, önceki tüm oyların yerini alır.\n\n**Geri almak için** stake’ten çıkarın. %{days} gün sonra buradan geri alabilirsiniz.',
  staking_help_ada:
    'Adresinizdeki tüm ADA bir havuzda stake edilir ve elinizin altında kalır: İstediğiniz zaman harcayabilirsiniz.\n\n**Depozito** olarak 2 ADA, siz stake’ten çıkana kadar tutulur.\n\n**Ödüller** beş günde bir gelir. Stake’ten çıkmadan önce ödüllerinizi alın.',
  staking_help_sol:
    'SOL’unuz, bir doğrulayıcıyla ağın güvenliğini sağlar ve iki üç günde bir kazandırır.\n\n**Geri almak için** stake’ten çıkarın. İki üç gün sonra buradan geri alırsınız.',
  staking_help_dot:
    'Coinleriniz kenara ayrılır ve kazandığını paylaşan bir doğrulayıcıyı destekler.\n\n**İki adım** vardır: Coinler önce kenara ayrılır, sonra bir doğrulayıcıya verilir.\n\n**Geri almak için** stake’ten çıkarın. %{days} gün sonra buradan geri alabilirsiniz.',
  staking_help_xtz:
    'Adresinizdeki tüm XTZ bir doğrulayıcıyı (baker) destekler ve elinizin altında kalır: İstediğiniz zaman harcayabilirsiniz.\n\n**Ödüller** adresinize kendiliğinden gelir.\n\n**Bırakmak için** stake’ten çıkın. Hiç beklemeniz gerekmez.',
  staking_help_token:
    'Tokenleriniz başkalarına ödünç verilir; onlar da faiz öder.\n\n**Geri almak için** istediğiniz zaman, istediğiniz kadarını çekersiniz.',
  lending_title: '%{symbol} ödünç verme',
  lending_total: 'Ödünç verilen',
  lending_positions: 'Ödünç verdikleriniz',
  lending_btn_lend: 'Ödünç ver',
  lending_btn_takeOut: 'Çek',
  lending_empty_title: 'Henüz ödünç verilen yok',
  lending_empty_des:
    '%{symbol} ödünç verin ve yılda yaklaşık %%{apy} kazanın. İstediğiniz zaman çekebilirsiniz.',
  lending_empty_desUnknown: '%{symbol} ödünç verin ve faiz kazanın. İstediğiniz zaman çekebilirsiniz.',
  lending_lend: '%{symbol} ödünç ver',
  lending_to: 'Ödünç verilecek yer',
  lending_to_none: 'Şu anda ödünç verilemiyor.',
  lending_error_lent: 'Ödünç verdiğiniz tutar: %{amount} %{symbol}.',
  lending_help_title: 'Ödünç verme nasıl işler?',
  lending_select_takeOut: 'Neyi çekmek istiyorsunuz?',
  sk_2_des_otherValidator: 'Diğer doğrulayıcılar',
  sk_2_des_otherValidatorDetail: 'Başka bir cüzdanda seçilmiş veya artık burada sunulmuyor.',
};
