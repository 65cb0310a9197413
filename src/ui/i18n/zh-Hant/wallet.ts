/*
 * Holds the Traditional Chinese texts for the main wallet page: total, chart, balances, the
 * buttons for sending, receiving, buying and swapping, and the choice of a coin to send. Banners
 * around them report what may be out of date, such as a lost connection or a failed refresh, and
 * what needs action, such as a wallet without a second copy or a coin that is about to go.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two kinds of farewell to a coin must stay apart. In the `stopSupport` texts only this wallet
 * drops it, so moving the assets to another wallet in time is enough, and a recovery phrase still
 * helps later. In the `networkCloses` texts the network itself ends, so assets that were not
 * swapped are lost in every wallet. Likewise, `wallet_onlyCopy_content` is about a single card
 * without a phrase, while `wallet_emptiedCopy_content` lists in `%{cardIds}` the backup cards that
 * turned out empty.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: '總資產',
  wallet_btn_refresh: '重新整理',
  wallet_btn_notifications: '通知',
  wallet_con_loading: '正在查詢你的餘額',
  wallet_btn_detail: '詳細資訊',
  wallet_con_des_swipeChartHint: '在圖表上滑動，查看每個時刻',
  chart_period_day: '1 天',
  chart_period_week: '1 週',
  chart_period_month: '1 個月',
  wallet_con_title_spot: '可用',
  wallet_con_title_staked: '已質押',

  wallet_con_des_lookingForAddresses: '仍在尋找你其他地址上的資金。',
  wallet_con_des_addressesOnCard: '用你的卡可以檢查更多地址上的資金。',
  wallet_btn_searchWithCard: '檢查',
  wallet_toast_noMoreMoneyFound: '沒有找到更多資金。',
  wallet_con_title_offline: '目前沒有網路連線。',
  wallet_con_title_incomplete: '有些內容無法載入。你的資產仍然安全。',
  wallet_con_title_notRefreshed: '無法重新整理。',
  wallet_con_des_knownAt: '這裡顯示的是 %{time} 的資料。',

  wallet_btn_send: '轉帳',
  send_optionModal_subtitle1: '轉到地址',
  send_optionModal_des1: '透過各自的網路轉出幣種和代幣。',
  send_optionModal_subtitle2: '轉到銀行帳戶',
  send_optionModal_des2: '賣出加密貨幣，款項匯入銀行帳戶。',
  wallet_btn_receive: '收款',
  receive_optionModal_subtitle1: '收到自己的地址',
  receive_optionModal_des1: '透過各自的網路收取幣種和代幣。',
  receive_optionModal_subtitle2: '來自銀行帳戶',
  receive_optionModal_des2: '匯入的款項會以穩定幣入帳。',
  wallet_btn_buy: '購買',
  wallet_btn_swap: '兌換',
  wallet_button_manage: '管理',
  cmm_label_stock: '股票',

  wallet_con_title_empty: '還沒有幣種',
  wallet_con_des_empty: '選擇你想在這裡看到的幣種。',
  wallet_con_des_nonRecovered: '建立新錢包或復原你的錢包，你的資產就會顯示在這裡。',
  wallet_afterRecovery_btn: '新增幣種',
  wallet_hint_hideAmounts: '隱藏所有金額',
  wallet_hint_showAmounts: '顯示所有金額',
  wallet_afterRecovery_content: '還有其他幣種嗎？請在這裡新增。',

  wallet_onlyCopy_content: '只有這張卡片存有你的錢包，而且沒有助記詞。收款之前，請先製作副本。',
  wallet_emptiedCopy_content:
    '空的卡片：%{cardIds}。如果你沒有助記詞，也沒有其他備份卡，主卡就是唯一的副本。',
  wallet_onlyCopy_btn: '新增卡片',

  wallet_con_title_stopSupportSoon: '你有些幣種即將不再支援。',
  wallet_con_btn_more: '更多',
  wallet_con_des_stopSupport: '不再支援',
  wallet_faq_title_stopSupport: '即將移除的幣種',
  wallet_faq_des_stopSupport:
    '請在期限之前，將這些資產轉到其他錢包。期限過後，就無法在這裡查看或轉出；如果沒有助記詞，就再也無法找回這些資產。',
  walletManagement_des_stopSupportSoon: '支援至 %{date}',
  wallet_con_title_networkCloses: '%{coin} 網路將於 %{date}永久關閉。在此之前沒有兌換的資產將會遺失。',
  wallet_faq_des_networkCloses:
    '請在期限之前兌換這些資產。期限過後，網路將永久關閉，剩下的資產無論在哪個錢包都會遺失。',
  walletManagement_des_networkCloses: '%{date}後遺失',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: '選擇地址',
  Search_or_enter: '搜尋名稱或代號',
  sendSelectCoin_title: '轉帳',
  sendSelectCoin_nothing: '還沒有可轉出的資產',
  sendSelectCoin_nothing_des: '轉入你錢包的資產，可以從這裡轉出。',
  sendSelectCoin_noResult: '找不到幣種',
  sendSelectCoin_noResult_des: '請試試完整名稱或代號。',
};
