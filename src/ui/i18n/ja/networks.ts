/*
 * Holds the Japanese wording for listing, adding, editing and deleting EVM networks that the user
 * enters by RPC URL, and for adding coins to a wallet or writing balances to a card. The English
 * table is imported as a type only, so it fixes the set of keys at compile time and this import
 * loads nothing at run time. Further texts with the addNetwork_ prefix, for requests that come
 * from a web page, live in notices.ts.
 */
import type { networks as english } from '../en/networks';

/**
 * Similar refusals are separate because each names a different way out: officialChain tells the
 * user to add the coin, officialName to pick another name, ownNetwork to edit the entry in the
 * list. addNetwork_error_node covers both a silent RPC URL and one that serves another chain. The
 * card toasts also differ in fact: unknown says the card is unchanged, stale says the last
 * confirmed balance was written, and the third claims today's balance. The quoted OK in
 * manageWallet_alert_replaceCustomEvm has to match the button shown, as btn_confirm_str in
 * notices.ts does.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'ネットワーク',
  customNetworks_title: 'ネットワーク',
  customNetworks_title_empty: '追加したネットワークはありません',
  customNetworks_des_customNetworkIsEmpty:
    'RPC URLを指定して、どのEVMネットワークでも追加できます。追加すると、そのコインがウォレットに表示されます。',
  customNetworks_errorMessage_rpcIsAbnormal: 'RPC URLから応答がありません',
  customNetworks_btn_edit: '%{name}を変更',
  customNetworks_btn_add: 'ネットワークを追加',
  customNetworks_btn_delete: '%{name}を削除',
  customNetworks_title_delete: '%{name}を削除しますか？',
  customNetworks_des_delete:
    'このネットワークのコインはなくなりません。ここで表示や送金をするには、ネットワークをもう一度追加する必要があります。',
  customNetworks_btn_confirmDelete: '削除',
  Search: '検索',
  AddCoin_des_noMatchingResult: '見つかりませんでした',
  customNetwork_des_searchAgain: '別の名前か、チェーンIDでお試しください。',

  editNetwork_title: 'ネットワークを変更',
  editNetwork_btn_save: '保存',
  editNetwork_toast_saved: '保存しました',
  addNetwork_btn_add: 'ネットワークを追加',
  addNetwork_label_explorer: 'ブロックエクスプローラー（任意）',
  addNetwork_des_trustNode:
    '信頼できるRPC URLだけを使ってください。そのサーバーにはアドレスが知られ、残高もそこから取得します。',
  addNetwork_error_name: 'ネットワークの名前を入力してください。',
  addNetwork_error_symbol: '通貨記号を入力してください。',
  addNetwork_error_url: 'https:// で始まるアドレスを、省略せずに入力してください。',
  addNetwork_error_node:
    'RPC URLから応答がないか、別のチェーンのものです。URLとチェーンIDを確かめてください。',
  addNetwork_error_chainId: 'チェーンIDを整数で入力してください。',
  addNetwork_error_officialChain: 'このネットワークは、すでにアプリにあります。コインを追加してください。',
  addNetwork_error_officialName: 'この名前は、アプリのネットワークで使われています。別の名前にしてください。',
  addNetwork_error_ownNetwork: '追加済みのネットワークです。リストで変更してください。',
  manageWallet_alert_replaceCustomEvm:
    'アプリが%{networkName}に対応しました。「OK」を押すと、自分で追加した設定はアプリのものに置き換わります。コインと連絡先は引き継がれます。',

  settings_title_updateCardBalances: 'カードに残高を表示',
  settings_toast_cardBalances_unknown: '残高を読み込めませんでした。カードの表示は変わっていません。',
  settings_toast_cardBalances_stale: 'カードに、最後に確認した残高を表示しました',
  settings_toast_updateCardBalances: 'カードに、今日の残高を表示しました',
  addCoin_toast_added: 'ウォレットに追加しました',
  addCoin_error_failed: '追加できませんでした。ウォレットは元のままです。もう一度お試しください。',
  addCoin_error_otherWallet:
    'このウォレットでは%{coinName}を保管できません。UvoカードとRoカードなら保管できます。',
  addCoin_error_retired: '%{coinName}は、このアプリでは使えなくなりました。',
  addCoin_error_networkGone:
    'このコインのネットワークはアプリから削除されています。先にネットワークを追加してください。',
  addCoin_error_unknown:
    'このバージョンのアプリは、まだこのコインに対応していません。アプリを更新してください。',
};
