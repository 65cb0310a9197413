/*
 * Holds the Traditional Chinese texts for the page of outside services: popular sites, bank
 * transfers, perpetual contracts, swaps between chains and connections to other screens. They also
 * tell the user that third parties run these services under their own terms.
 */
import type { explore as english } from '../en/explore';

/**
 * `bridgeXyz_entranceModal_desMarkdown` is Markdown, and its link has a `local:` target instead of
 * a web address. Only the words in square brackets are for the reader, so a new wording must leave
 * the target as it is.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: '開啟的分頁',
  explorer_recommend_title: '服務',
  marketplace_service_disclaimer: '由第三方經營，並由其自行負責。',
  explorer_web3_title: '連接',
  explorer_web3_des: '讓此錢包搭配其他螢幕上的網站或錢包使用。',
  explorer_dapps_title: '熱門網站',
  explorer_des_ofOthers: '此服務由第三方經營，適用其本身的條款。',
  explorer_btn_go: '繼續',

  bridgeXyz_entranceModal_subtitle: '銀行轉帳',
  bridgeXyz_entranceModal_tag: '銀行',
  bridgeXyz_entranceModal_desMarkdown:
    '將銀行帳戶裡的錢換成加密貨幣，也能換回來。請見[使用條款](local://bridge-xyz-terms-of-use)。',
  mk_btn_title_perpetualContracts: '永續合約',
  mk_btn_des_perpetualContracts: '以你的資產作為保證金，看漲或看跌都能交易。',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: '跨鏈兌換',
  browser_referral_woofi_des: '兌換',
  recommend_evm_des: '將一條 EVM 鏈上的資產，兌換成另一條鏈上的資產。',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: '掃描網站在其他螢幕上顯示的 QR Code。',
  mk_btn_des_metamask: '讓另一支手機上的 %{wallet} 請你的卡片簽署。',
  mk_pop_des_plzEnableCoin: '請先新增幣種',
  cmm_error_message_haveNotAddToWalletYet: '要使用此服務，錢包裡需要有其中一種：%{symbol}',
};
