/*
 * Contains the Simplified Chinese words of the wallet's main view: totals, chart periods, loading
 * and offline notices, actions, backup warnings, coins losing support, and the choice of a coin to
 * send. Keys come from the English table through a type, so both tables must gain or lose a key
 * together.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Dates, times and card numbers are inserted as finished text, so their format is settled before
 * they get here. The emptied-copy text puts cardIds between a colon and a full stop, and several
 * cards therefore need their separators inside the value. The affiliate address sits in this table
 * although its title is in settings.ts.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: '总资产',
  wallet_btn_refresh: '刷新',
  wallet_btn_notifications: '通知',
  wallet_con_loading: '正在查询余额',
  wallet_btn_detail: '详情',
  wallet_con_des_swipeChartHint: '在图表上滑动，查看每个时刻',
  chart_period_day: '1 天',
  chart_period_week: '1 周',
  chart_period_month: '1 个月',
  wallet_con_title_spot: '可用',
  wallet_con_title_staked: '已质押',

  wallet_con_des_lookingForAddresses: '仍在查找你其他地址上的资金。',
  wallet_con_title_offline: '没有网络连接。',
  wallet_con_title_incomplete: '部分内容未能加载。你的资产是安全的。',
  wallet_con_title_notRefreshed: '未能刷新。',
  wallet_con_des_knownAt: '显示的是 %{time} 的数据。',

  wallet_btn_send: '转账',
  send_optionModal_subtitle1: '转到地址',
  send_optionModal_des1: '币和代币，通过各自的网络。',
  send_optionModal_subtitle2: '转到银行账户',
  send_optionModal_des2: '卖出资产，并将款项汇入银行。',
  wallet_btn_receive: '收款',
  wallet_btn_buy: '购买',
  wallet_btn_swap: '兑换',
  wallet_button_manage: '管理',
  cmm_label_stock: '股票',

  wallet_con_title_empty: '还没有币种',
  wallet_con_des_empty: '选择你想在这里看到的币种。',
  wallet_con_des_nonRecovered: '新建或恢复一个钱包，你的资产就会显示在这里。',
  wallet_afterRecovery_btn: '添加币种',
  wallet_hint_hideAmounts: '隐藏所有金额',
  wallet_hint_showAmounts: '显示所有金额',
  wallet_afterRecovery_content: '以前有更多币种？请在这里添加。其他地址上的资金会自动找到。',

  wallet_onlyCopy_content: '只有这张卡片存有你的钱包，而且没有助记词。请在收款之前制作一份副本。',
  wallet_emptiedCopy_content: '已清空：%{cardIds}。如果你没有助记词，也没有其他备份卡，主卡就是唯一的副本。',
  wallet_onlyCopy_btn: '添加卡片',

  wallet_con_title_stopSupportSoon: '你的部分币种即将停止支持。',
  wallet_con_btn_more: '更多',
  wallet_con_des_stopSupport: '已停止支持',
  wallet_faq_title_stopSupport: '即将停止支持的币种',
  wallet_faq_des_stopSupport:
    '请在各自的截止日期前，将这些币转到其他钱包。此后将无法在这里查看或转出；如果没有助记词，就再也无法找回它们。',
  walletManagement_des_stopSupportSoon: '支持到 %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: '选择地址',
  Search_or_enter: '按名称或代号搜索',
  sendSelectCoin_title: '转账',
  sendSelectCoin_nothing: '还没有可转出的资产',
  sendSelectCoin_nothing_des: '到达你钱包的币，可以从这里转出。',
  sendSelectCoin_noResult: '没有找到币种',
  sendSelectCoin_noResult_des: '请尝试完整名称或代号。',
};
