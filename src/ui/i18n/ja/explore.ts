/*
 * Names and describes outside services and sites in Japanese, including notices that other
 * companies run them and the prompt to add a coin first.
 */
import type { explore as english } from '../en/explore';

export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: '開いているタブ',
  explorer_recommend_title: 'サービス',
  marketplace_service_disclaimer: '他社が運営し、責任を負うサービスです。',
  explorer_web3_title: '接続',
  explorer_web3_des: '別の画面のサイトやウォレットで、このウォレットを使えます。',
  explorer_dapps_title: '人気のサイト',
  explorer_des_ofOthers: 'このサービスは他社が運営し、その利用規約が適用されます。',
  explorer_btn_go: '続ける',

  bridgeXyz_entranceModal_subtitle: '銀行振込',
  bridgeXyz_entranceModal_tag: '銀行',
  bridgeXyz_entranceModal_desMarkdown:
    '銀行口座のお金をコインに、コインをお金に換えられます。[利用規約](local://bridge-xyz-terms-of-use)をご覧ください。',
  mk_btn_title_perpetualContracts: '無期限先物',
  mk_btn_des_perpetualContracts: 'コインを担保に、価格の上昇や下落を狙って取引します。',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'クロス\u200bチェーン',
  browser_referral_woofi_des: '交換',
  recommend_evm_des: 'EVMチェーンのコインを、別のEVMチェーンのコインと交換します。',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: '別の画面のサイトに表示されたコードをスキャンします。',
  mk_btn_des_metamask: '別のスマホの%{wallet}から、カードに署名を依頼できます。',
  mk_pop_des_plzEnableCoin: '先にコインを追加してください',
  cmm_error_message_haveNotAddToWalletYet:
    'このサービスを使うには、次のいずれかをウォレットに追加してください：%{symbol}',
};
