/*
 * Supplies the Turkish wording for a screen of outside services, popular sites, bank transfers,
 * swaps and wallet connections. The English table is imported as a type, so it adds nothing at run
 * time and serves as the list of keys the compiler holds this object to.
 */
import type { explore as english } from '../en/explore';

/**
 * A key missing here, or one that English lacks, fails to compile, but placeholders and links
 * inside the strings are not checked. Keep %{wallet} and %{symbol} spelled as they are, and
 * translate the bracketed words of the terms link while leaving its target in round brackets
 * alone.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'Açık sekmeler',
  explorer_recommend_title: 'Hizmetler',
  marketplace_service_disclaimer: 'Bu hizmetleri başkaları işletir; sorumluluk onlara aittir.',
  explorer_web3_title: 'Bağlan',
  explorer_web3_des: 'Bu cüzdanı, başka bir ekrandaki site ya da cüzdanla kullanın.',
  explorer_dapps_title: 'Popüler siteler',
  explorer_des_ofOthers: 'Bu hizmeti başkaları işletir. Orada kendi koşulları geçerlidir.',
  explorer_btn_go: 'Devam et',

  bridgeXyz_entranceModal_subtitle: 'Banka transferleri',
  bridgeXyz_entranceModal_tag: 'Banka',
  bridgeXyz_entranceModal_desMarkdown:
    'Banka hesabındaki parayı coine, coini yeniden paraya çevirin. [Kullanım koşullarına](local://bridge-xyz-terms-of-use) bakın.',
  mk_btn_title_perpetualContracts: 'Sürekli vadeli işlemler',
  mk_btn_des_perpetualContracts:
    'Coinlerinizi teminat göstererek yükselen ve düşen fiyatlar üzerinden işlem yapın.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'Zincirler arası takas',
  browser_referral_woofi_des: 'Takas',
  recommend_evm_des: 'Bir EVM zincirindeki coinleri başka bir zincirdekilerle takas edin.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'Bir sitenin başka bir ekranda gösterdiği kodu tarayın.',
  mk_btn_des_metamask: 'Başka bir telefondaki %{wallet}, kartınızdan imza isteyebilsin.',
  mk_pop_des_plzEnableCoin: 'Önce bir coin ekleyin',
  cmm_error_message_haveNotAddToWalletYet:
    'Bu hizmet için cüzdanınızda şunlardan biri bulunmalıdır: %{symbol}',
};
