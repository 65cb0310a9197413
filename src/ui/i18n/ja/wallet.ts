/*
 * Japanese texts for the wallet's main view: the total, balances, send and receive choices, and
 * the picker for the coin to send. Status lines separate being offline, a partial load, a failed
 * refresh and a load still under way, and wallet_con_des_knownAt dates the figures on show. Other
 * texts warn about coins that are going away and about wallets that exist on one card without a
 * phrase. In send_optionModal and receive_optionModal, suffix 1 is the route by address and suffix
 * 2 the one by bank account, for title and description alike.
 */
import type { wallet as english } from '../en/wallet';

/**
 * The ways a coin can end must not be mixed up. When support ends, a recovery phrase still makes
 * the coins usable in another wallet; when a network closes, coins not swapped by then are lost in
 * every wallet. networkCloses texts are for before that date and networkClosed for after it.
 * wallet_con_title_networkCloses with ABC and 3月1日 begins ABCのネットワークは3月1日に完全に終了します.
 * settings_title_affiliateprogram_url holds a web address to leave untranslated, and its label
 * stands in settings.ts.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: '総資産',
  wallet_btn_refresh: '更新',
  wallet_btn_notifications: 'お知らせ',
  wallet_con_loading: '残高を確認しています',
  wallet_con_ready: 'ウォレットの準備ができました。',
  wallet_btn_detail: '詳細',
  wallet_con_des_swipeChartHint: 'なぞると、手持ちコインの当時の価値がわかります',
  chart_period_day: '1日',
  chart_period_week: '1週間',
  chart_period_month: '1か月',
  wallet_con_title_spot: '利用可能',
  wallet_con_title_staked: 'ステーキング中',

  wallet_con_des_lookingForAddresses: 'ほかのアドレスに残高がないか、まだ確認しています。',
  wallet_con_des_addressesOnCard: 'カードを使うと、ほかのアドレスの残高も確認できます。',
  wallet_btn_searchWithCard: '確認する',
  wallet_toast_noMoreMoneyFound: 'ほかに残高は見つかりませんでした。',
  wallet_con_title_offline: 'オフラインです。',
  wallet_con_title_incomplete: '一部を読み込めませんでした。コインは無事です。',
  wallet_con_title_notRefreshed: '更新できませんでした。',
  wallet_con_title_awaited: 'まだ読み込んでいます。',
  wallet_con_des_knownAt: '%{time}時点の情報を表示しています。',

  wallet_btn_send: '送金',
  send_optionModal_subtitle1: 'アドレスへ',
  send_optionModal_des1: 'コインやトークンを、そのネットワークで送ります。',
  send_optionModal_subtitle2: '銀行口座へ',
  send_optionModal_des2: 'コインを売って、代金を口座で受け取ります。',
  wallet_btn_receive: '受取',
  receive_optionModal_subtitle1: '自分のアドレスへ',
  receive_optionModal_des1: 'コインやトークンを、そのネットワークで受け取ります。',
  receive_optionModal_subtitle2: '銀行口座から',
  receive_optionModal_des2: '振り込まれたお金を、コインで受け取ります。',
  wallet_btn_buy: '購入',
  wallet_btn_swap: '交換',
  wallet_button_manage: '管理',
  cmm_label_stock: '株式',

  wallet_con_title_empty: 'コインはまだありません',
  wallet_con_des_empty: 'ここに表示するコインを選んでください。',
  wallet_con_des_nonRecovered: 'ウォレットを作成または復元すると、コインがここに表示されます。',
  wallet_afterRecovery_btn: 'コインを追加',
  wallet_hint_hideAmounts: 'すべての金額を隠します',
  wallet_hint_showAmounts: 'すべての金額を表示します',
  wallet_afterRecovery_content: '未追加のコインも無事ですが、総資産には含まれません。',

  wallet_onlyCopy_content:
    'ウォレットが入っているのはこのカードだけで、リカバリーフレーズもありません。コインを受け取る前に、バックアップカードを追加してください。',
  wallet_emptiedCopy_content:
    '空になったカード：%{cardIds}。リカバリーフレーズもほかのバックアップカードもない場合、ウォレットが残っているのはメインカードだけです。',
  wallet_onlyCopy_btn: 'カードを追加',

  wallet_con_title_stopSupportSoon: '一部のコインは、まもなく対応を終了します。',
  wallet_con_btn_more: '詳しく見る',
  wallet_con_des_stopSupport: '対応終了',
  wallet_faq_title_stopSupport: '対応を終了するコイン',
  wallet_faq_des_stopSupport:
    '期日までに、これらのコインを別のウォレットへ移してください。期日を過ぎると、ここでは表示も送金もできません。リカバリーフレーズがない場合は、コインを取り戻す手段がなくなります。',
  walletManagement_des_stopSupportSoon: '%{date}まで対応',
  wallet_con_title_networkCloses:
    '%{coin}のネットワークは%{date}に完全に終了します。それまでに交換していないコインは失われます。',
  wallet_faq_des_networkCloses:
    '期日までに、これらのコインを交換してください。その後はネットワークが完全に終了し、残ったコインはどのウォレットでも失われます。',
  wallet_faq_des_networkClosed:
    'これらのコインのネットワークは永久に閉鎖されました。残っていたコインは、どのウォレットでも失われています。',
  wallet_faq_des_supportEnded:
    'これらのコインは、このアプリでは対応を終了しました。リカバリーフレーズがあれば、対応するウォレットで使えます。',
  walletManagement_des_networkCloses: '%{date}を過ぎると失われます',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'アドレスを選択',
  Search_or_enter: '名前またはシンボルで検索',
  sendSelectCoin_title: '送金',
  sendSelectCoin_nothing: '送金できるコインはまだありません',
  sendSelectCoin_nothing_des: 'ウォレットにコインが届くと、ここから送金できます。',
  selectCoin_des_replaced: 'ここでは%{symbol}を扱っていないため、別のコインを選択しています。',
  sendSelectCoin_noResult: 'コインが見つかりません',
  sendSelectCoin_noResult_des: '英語の正式な名前か、BTCのようなシンボルでお試しください。',
};
