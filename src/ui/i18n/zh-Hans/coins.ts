/*
 * Words the list of coins: adding coins, adding a token by its contract address, and sorting,
 * hiding or deleting what the list holds. The texts keep apart what is listed and what is owned,
 * saying that a deleted coin can be added again with its assets intact. A coin that pays the
 * network fees of its tokens can go only after them, and a Cardano token with a balance would come
 * back, so hiding is offered instead.
 */
import type { coins as english } from '../en/coins';

/**
 * Both Bitcoin answers map the start of an old address to the type to add, one per line through
 * \n, but for different wallets. For an address starting with 3, the first says to add Bitcoin and
 * Bitcoin SegWit, the one for the phone only Bitcoin SegWit. Some keys start with AddCoin and
 * others with addCoin; the case is part of the key.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: '添加币种',
  addCoin_btn_addOne: '添加 1 个币种',
  addCoin_btn_addMany: '添加 %{count} 个币种',
  addCoin_label_all: '全部',
  addCoin_btn_showNetworks: '所有网络',
  addCoin_chips_addNetwork: '添加网络',
  addCoin_label_added: '已添加',
  addCoin_label_uvoOnly: 'M 卡不支持',
  addCoin_label_needsUpdate: '需更新卡片',
  addCoin_label_needsReset: '需重置卡片',
  addCoin_des_howTo: '选择你想看到的币种。这里看不到的币并没有丢失：添加后就会显示余额。',
  addCoin_des_tokensShow: '代币添加后才会显示。',
  AddCoin_des_tokenNotFound: '没有找到你的代币？',
  manageWallet_btn_addCustomToken: '添加自定义代币',
  addTokenBitcoin_con_tips: 'Bitcoin 有几种地址类型。',
  AddCoinFAQ_btn_learnmore: '了解详情',
  AddCoinFAQ_des_btc:
    '每种类型都有自己的地址和余额。如果看不到以前的余额，请根据地址开头添加对应的类型：\nbc1p：Bitcoin Taproot\nbc1q：Bitcoin Native SegWit\n3：Bitcoin 和 Bitcoin SegWit 都要添加\n1：无法在这里显示\n如果不确定，请添加所有类型。',
  AddCoinFAQ_des_btcOnPhone:
    '每种类型都有自己的地址和余额。如果看不到以前的余额，请根据地址开头添加对应的类型：\nbc1p：Bitcoin Taproot\n3：Bitcoin SegWit\n3（来自 M 卡）、bc1q 或 1：无法在这里显示\n你的资产是安全的，在你以前用的钱包里仍能看到。如果那个钱包在卡片中，而那张卡片已不在你手中，请用助记词在新卡片上恢复钱包。',
  addTokenCardano_con_tips: '钱包中有 Cardano 后，它的代币会自动显示。',
  tv_setting_reset_card_str: '重置卡片',
  ada_1_des_resetcard:
    '你设置这张卡片时，它还不支持 Cardano。如需添加，请重置卡片，并用助记词恢复钱包。如果没有助记词，请勿重置，否则你的资产会丢失。',

  addToken_title: '添加自定义代币',
  addToken_label_network: '网络',
  addToken_label_contract: '合约地址',
  addToken_label_placeholder: '取自代币官网',
  addToken_risk_malicious: '此代币是已知的骗局。请勿添加，也不要照它说的做。',
  addToken_risk_spam: '已知此代币是垃圾代币，没有任何价值。',
  addToken_risk_warning: '有人举报过此代币。请确认它就是你要添加的那个。',
  addToken_des_trust: '任何人都能创建代币，并随意取名。请从代币官网获取地址。',
  addToken_error_format: '这不是 %{network} 上的合约地址。请检查地址，或选择其他网络。',
  addToken_error_notFound: '没有读取到代币。请检查地址、网络和你的连接。',
  addToken_des_decimals: '%{symbol} · %{decimals} 位小数',
  selectNetwork_title: '选择网络',
  selectNetwork_searchBar_placeText: '搜索网络',

  title_manage: '你的币种',
  manage_btn_show: '显示 %{name}',
  manage_btn_hide: '隐藏 %{name}',
  manage_btn_delete: '删除 %{name}',
  manage_btn_sort: '排序',
  manage_des_swipe: '向一侧滑动币种即可删除。',
  manage_des_hidden: '隐藏的币种不会显示在交易记录中。',
  btn_delete: '删除',
  btn_continue: '继续',
  dialog_title_deleting_coin_existed_token_formatted:
    '要从列表中删除 %{name} 吗？你的资产仍然安全。重新添加后即可看到。',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} 用于支付其代币的网络费用。请先删除它的所有代币，或改为隐藏 %{name}。',
  walletManagement_dialog_msg_hideCardanoToken:
    '只要你的地址上还有 %{name}，删除后它会再次出现。要改为隐藏吗？',
  walletManagement_dialog_msg_deleteCardanoAssets:
    '要从列表中删除 Cardano 及其所有代币吗？你的资产仍然安全。重新添加 Cardano 后即可看到。',
  cmm_sortBy: '排序方式',
  walletManagement_sort_valueDesc: '价值',
  walletManagement_sort_blockchain: '网络',
  walletManagement_sort_custom: '自定义顺序',
};
