/*
 * Contains the Traditional Chinese words for the coin list: adding coins, adding a custom token by
 * its contract address, and showing, hiding, sorting or deleting entries. Deletion texts stress
 * that a coin leaves only the list and its assets remain, and they treat Cardano separately
 * because its tokens appear by themselves.
 */
import type { coins as english } from '../en/coins';

/**
 * Adding one coin and adding several have separate keys, as in addCoin_btn_addMany, where count 3
 * gives 新增 3 個幣種. The two Bitcoin answers aren't interchangeable: the general one offers Native
 * SegWit for bc1q, while the phone one says that bc1q can't be shown. Their line breaks keep each
 * address prefix on its own row. Both dialog keys with title or msg in their names hold whole
 * sentences.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: '新增幣種',
  addCoin_btn_addOne: '新增 1 個幣種',
  addCoin_btn_addMany: '新增 %{count} 個幣種',
  addCoin_label_all: '全部',
  addCoin_btn_showNetworks: '所有網路',
  addCoin_chips_addNetwork: '新增網路',
  addCoin_label_added: '已新增',
  addCoin_label_uvoOnly: 'M 卡不支援',
  addCoin_label_needsUpdate: '需更新卡片',
  addCoin_label_needsReset: '需重置卡片',
  addCoin_des_howTo: '選擇你想看到的幣種。這裡沒顯示的幣種並沒有遺失：新增後就會顯示餘額。',
  addCoin_des_tokensShow: '代幣要新增後才會顯示。',
  AddCoin_des_tokenNotFound: '找不到你的代幣？',
  manageWallet_btn_addCustomToken: '新增自訂代幣',
  addTokenBitcoin_con_tips: 'Bitcoin 有好幾種地址。',
  AddCoinFAQ_btn_learnmore: '瞭解詳情',
  AddCoinFAQ_des_btc:
    '每種類型都有自己的地址和餘額。如果看不到以前的餘額，請依地址開頭新增對應的類型：\nbc1p：Bitcoin Taproot\nbc1q：Bitcoin Native SegWit\n3：Bitcoin 和 Bitcoin SegWit 都要新增\n1：無法在這裡顯示\n不確定的話，請新增所有類型。',
  AddCoinFAQ_des_btcOnPhone:
    '每種類型都有自己的地址和餘額。如果看不到以前的餘額，請依地址開頭新增對應的類型：\nbc1p：Bitcoin Taproot\n3：Bitcoin SegWit\n3（來自 M 卡）、bc1q 或 1：無法在這裡顯示\n你的資產仍然安全，在你以前用的錢包裡還是看得到。如果那個錢包在卡片上，而你已經沒有那張卡片，請用助記詞在新卡片上復原錢包。',
  addTokenCardano_con_tips: '將 Cardano 加入錢包後，Cardano 上的代幣會自動顯示。',
  tv_setting_reset_card_str: '重置卡片',
  ada_1_des_resetcard:
    '你的卡片設定時還不支援 Cardano。如要新增，請重置卡片，並用助記詞復原錢包。如果沒有助記詞，請勿重置，否則你的資產會遺失。',

  addToken_title: '新增自訂代幣',
  addToken_label_network: '網路',
  addToken_label_contract: '合約地址',
  addToken_label_placeholder: '取自代幣的官方網站',
  addToken_risk_malicious: '此代幣是已知的詐騙。請勿新增，也不要照它說的做。',
  addToken_risk_spam: '已知此代幣是垃圾代幣，毫無價值。',
  addToken_risk_warning: '此代幣曾遭檢舉。請確認這就是你要找的代幣。',
  addToken_des_trust: '任何人都能用任何名稱建立代幣。請從代幣的官方網站取得地址。',
  addToken_error_format: '這不是 %{network} 上的合約地址。請核對地址，或選擇其他網路。',
  addToken_error_notFound: '這個地址讀取不到代幣。請檢查地址、所選的區塊鏈網路，以及手機的網路連線。',
  addToken_des_decimals: '%{symbol} · %{decimals} 位小數',
  selectNetwork_title: '選擇網路',
  selectNetwork_searchBar_placeText: '搜尋網路',

  title_manage: '你的幣種',
  manage_btn_show: '顯示 %{name}',
  manage_btn_hide: '隱藏 %{name}',
  manage_btn_delete: '刪除 %{name}',
  manage_btn_sort: '排序',
  manage_des_swipe: '將幣種往旁邊滑動，即可刪除。',
  manage_des_hidden: '隱藏的幣種不會顯示在交易紀錄中。',
  btn_delete: '刪除',
  btn_continue: '繼續',
  dialog_title_deleting_coin_existed_token_formatted:
    '要從清單中刪除 %{name} 嗎？你的資產仍然安全。重新新增就能看到。',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} 用來支付其代幣的手續費。請先刪除 %{name} 的所有代幣，或改為隱藏 %{name}。',
  walletManagement_dialog_msg_hideCardanoToken:
    '只要你的地址上還有 %{name}，刪除後它會再次出現。要改為隱藏嗎？',
  walletManagement_dialog_msg_deleteCardanoAssets:
    '要從清單中刪除 Cardano 和它的所有代幣嗎？你的資產仍然安全。重新新增 Cardano 就能看到。',
  cmm_sortBy: '排序方式',
  walletManagement_sort_valueDesc: '價值',
  walletManagement_sort_blockchain: '網路',
  walletManagement_sort_custom: '自訂順序',
};
