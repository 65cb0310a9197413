/*
 * Gathers the Japanese wording for alerts and prompts that interrupt normal use: Bluetooth
 * permission, storage failures, an unsafe phone, missing wallets, privacy consent, app updates and
 * a web page's request to add a network. Some values are plain sentences, while those with
 * Markdown in their key carry headings, quotes, lists or links. Those need a Markdown renderer, or
 * the user would see the raw symbols.
 */
import type { notices as english } from '../en/notices';

/**
 * The change-calculation help is a template literal, so its line breaks are part of the text. Its
 * later lines must stay at the left margin, because any indentation added there would enter the
 * string and could change how the Markdown is parsed. In the privacy text, \n\n separates the
 * paragraphs and %{url} sits inside a link target, so both the brackets and the token have to
 * survive an edit. state_notSaved warns that a change will be lost at the next start, whereas
 * change_notSaved says that this change could not be saved. releaseNote_des_lock directs users to
 * the name held by set_btn_title_txAuthentication in security.ts, so rename both together.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: 'カードにつなぐには、スマホの設定でBluetoothを許可してください。',
  cmm_goToSettings: '設定を開く',
  ble_alertMessage_powerOff: 'Bluetoothがオフです。カードにつなぐには、オンにしてください。',
  cmm_notSupportHot: 'これはカードでだけ使えます。カードのウォレットに切り替えてください。',
  state_notSaved:
    '直前の変更を保存できませんでした。スマホの空き容量が足りない可能性があります。容量を空けないと、次にアプリを起動したとき、変更は失われます。',
  change_notSaved: 'この変更を保存できませんでした。スマホの空き容量を増やしてから、もう一度お試しください。',
  tx_error_coinDataIncomplete:
    'データを読み込み直すまで、このコインは送金できません。リストから削除して、追加し直してください。',
  btn_goTo: '開く',
  fe_2_title_notice: '移せなかったウォレットがあります',
  walletManagement_migrationError:
    'アプリの更新時に、ウォレットの記録を1件移せませんでした。コインは無事です。ウォレットを復元するか、カードをもう一度接続してください。',
  btn_confirm_str: 'OK',

  highRisk_title: 'このスマホは安全ではありません',
  highRisk_des_rooted:
    'このスマホはroot化または脱獄されているため、ほかのアプリに秘密鍵を読み取られるおそれがあります。コインは、カードか別のスマホで保管してください。',
  highRisk_des_developerMode:
    '開発者向けオプションがオンです。ケーブルをつないだ人が、このウォレットに入れるおそれがあります。必要がなければ、オフにしてください。',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# 変動の計算方法
## チャートは、今お持ちのコインの、選んだ期間の評価額の推移です。
> 今の残高 × 過去の価格
> - 過去の入出金は反映されません。
> - リストにないコインは、合計に含まれません。`,
  wallet_con_des_clickPeriodTagHint: 'タップすると、変動の計算方法を確認できます。',

  selectFiatCurrency_title: '通貨',

  wallet_title_nonRecoveredHardWallet: 'カードにウォレットがありません',
  wallet_des_nonRecoveredHardwareWalletAlert: '使うには、ウォレットを作成または復元してください。',
  wallet_title_nonRecoveredWallet: 'ウォレットがまだありません',
  wallet_des_nonRecoveredSoftwareWalletAlert: '使うには、ウォレットを作成または復元してください。',
  wallet_btn_recoverWallet: '設定する',

  privacyPolicyConsent_title: 'スマホの外に送られるもの',
  privacyPolicyConsent_desMarkdown:
    '秘密鍵とリカバリーフレーズが、スマホやカードの外に出ることは決してありません。\n\nアドレスと送金の内容、署名したメッセージ、ここで開いたサイト、アプリの使い方、エラーの報告は、このアプリのIDとともに、当社と、当社が利用するサービスに送られます。誰が何を、なぜ受け取るかは、[プライバシーポリシー](%{url})をご覧ください。',
  privacyPolicyConsent_btn: '同意する',
  releaseNote_title: '知っておきたいこと',
  releaseNote_des_phrase:
    'リカバリーフレーズがある場合は、紙で保管してください。コインを取り戻す手段になります。',
  releaseNote_des_cards:
    'フレーズなしで設定したカードでは、カードとカードパスワードがそろわないと、コインを取り戻せません。パスワードを忘れた場合は、「カードの設定」で変更してください。',
  releaseNote_des_lock: 'アプリのロックは、「設定」の「セキュリティ」にあります。',
  wallet_con_title_latestVersion: 'バージョン%{version}が出ました',
  wallet_con_des_latestVersion: '今すぐダウンロードしますか？ウォレットはそのまま残ります。',
  btn_update: '更新',

  addNetwork_title: 'ネットワークを追加',
  addNetwork_title_allowAddNetwork:
    'このページが、ネットワークの追加を求めています。RPC URLのサーバーにアドレスが知られるため、先に内容を確かめてください。',
  addNetwork_title_faq: 'ネットワークとは',
  addNetwork_des_faq:
    'ネットワークは、独自のコインを持つブロックチェーンです。アプリは、RPC URLのサーバーに残高を問い合わせ、送金もそこに送ります。サーバーを信頼できるネットワークだけを追加してください。悪質なサーバーは偽の残高を表示できますが、コインを動かすことは決してできません。',
  addNetwork_error_refused:
    '追加できませんでした。ネットワークの情報が誤っているか、RPC URLが別のチェーンのものです。',
  networkName_title: '名前',
  chainID_title: 'チェーンID',
  rpcUrl_title: 'RPC URL',
  symbol_title: '通貨記号',
  blockchainExplore_title: 'ブロックエクスプローラー',
  cmm_add_success: '追加しました',
  notice: 'あと1つ手順があります',
  addNetworkNotice_coinNeedAdd: '%{networkName}のコインをリストに追加すると、表示して使えます。',
  storage_full:
    'スマホの空き容量がありません。容量を空けるまで、送金のあとも残高と履歴が古いまま表示されることがあります。',
};
