/*
 * Supplies the Korean wording for the page that leads to outside services, such as bank transfers,
 * perpetual futures, swaps and WalletConnect. Its notices make clear that other companies run
 * these services under their own terms.
 */
import type { explore as english } from '../en/explore';

export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: '열린 탭',
  explorer_recommend_title: '서비스',
  marketplace_service_disclaimer: '다른 회사가 운영하고 책임져요.',
  explorer_web3_title: '연결',
  explorer_web3_des: '다른 화면에 있는 사이트나 지갑에서 이 지갑을 쓰세요.',
  explorer_dapps_title: '인기 사이트',
  explorer_des_ofOthers: '다른 회사가 운영하는 서비스예요. 그곳에서는 그 회사의 약관이 적용돼요.',
  explorer_btn_go: '계속',

  bridgeXyz_entranceModal_subtitle: '은행 이체',
  bridgeXyz_entranceModal_tag: '은행',
  bridgeXyz_entranceModal_desMarkdown:
    '은행 계좌의 돈을 코인으로, 코인을 다시 돈으로 바꾸세요. [이용약관](local://bridge-xyz-terms-of-use)을 확인하세요.',
  mk_btn_title_perpetualContracts: '무기한 선물',
  mk_btn_des_perpetualContracts: '코인을 담보로 가격이 오르거나 내리는 쪽에 거래해요.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: '체인 간 스왑',
  browser_referral_woofi_des: '스왑',
  recommend_evm_des: '한 EVM 체인의 코인을 다른 EVM 체인의 코인과 스왑해요.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: '다른 화면의 사이트에 표시된 코드를 스캔하세요.',
  mk_btn_des_metamask: '다른 휴대폰의 %{wallet}에서 내 카드에 서명을 요청할 수 있게 해요.',
  mk_pop_des_plzEnableCoin: '먼저 코인을 추가하세요',
  cmm_error_message_haveNotAddToWalletYet: '이 서비스를 쓰려면 지갑에 다음 중 하나가 있어야 해요: %{symbol}',
};
