/*
 * Japanese texts for connecting the wallet to a site through WalletConnect and answering the
 * site's requests. The path goes from scanning the site's code, through waiting for its answer and
 * choosing addresses, to an open connection on which requests appear. Failures are worded by what
 * helps next: a used or old code calls for a new one, a wrong phone clock has to be set, and an
 * ended connection is started again from the site.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * WC2_0_error_cardChains is for networks this card cannot sign for, WC2_0_error_chains for those
 * the wallet does not support. The 「見つける」 quoted in two of the errors has to match explorer_title
 * in start.ts, or people look for a section that is not there.
 * WC2_0_error_selectOneAddressEveryChain states a minimum per network: two addresses on one do not
 * make up for none on another.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'ウォレット',
  WC2_0_des_scan: 'サイトやお店の画面に表示された、WalletConnectのコードをスキャンしてください。',
  WC2_0_error_unknownCode:
    'WalletConnectのコードではありません。サイトで「WalletConnect」を選び、表示されたコードをスキャンしてください。',
  WC2_0_des_connecting: 'サイトの応答を待っています…',
  WC2_0_title_notConnected: '接続できませんでした',
  WC2_0_error_ended: 'このサイトとの接続は切れています。サイトに戻って、もう一度接続してください。',
  WC2_0_error_timeout:
    'サイトから応答がありません。コードが古い可能性があります。サイトで新しいコードを表示してください。',
  WC2_0_error_phoneTime: 'スマホの日付と時刻を正しく設定してから、もう一度スキャンしてください。',
  WC2_0_error_noWallet: '先にウォレットが必要です。設定してから、サイトのリンクをもう一度開いてください。',
  WC2_0_error_usedCode: 'このコードは使用済みです。サイトで新しいコードを表示してください。',
  WC2_0_error_cardChains: 'サイトが必要とするネットワークには、このカードで署名できません。',
  WC2_0_error_chains: 'サイトが必要とするネットワークに、このウォレットは対応していません。',
  WC2_0_btn_scanAgain: 'もう一度スキャン',

  WC2_0_des_request: 'このサイトが、ウォレットへの接続を求めています。',
  WC2_0_label_selectBlockchain: 'ネットワーク',
  WC2_0_error_sorryQuendalionNotSupport:
    'このサイトのネットワークは、ここではWalletConnectで使えません。Solanaのサイトなら、「見つける」から開き、右下でSolanaを選んでください。',
  WC2_0_label_addresses: 'サイトに見えるもの',
  WC2_0_btn_editAddresses: '編集',
  WC2_0_des_noAddress: '%{chainName}はウォレットにありません',
  WC2_0_error_selectOneAddressEveryChain: 'ネットワークごとに、アドレスを1つ以上選んでください。',
  WC2_0_des_accessAndHint:
    'サイトは、これらのアドレスと残高を見たり、署名を依頼したりできます。確定しない限り、何も動きません。',
  WC2_0_btn_connect: '接続',
  WC2_0_error_notConnected: '接続できませんでした。サイトで新しいコードを表示して、もう一度お試しください。',

  cmm_connected: '接続済み',
  dialog_title_reconnect: '切断されました',
  WC2_0_des_keepConnection:
    'サイトを使う間は、この画面を開いたままにしてください。サイトからのリクエストは、ここに表示されます。',
  disconnect_from_wallet_connect: '切断',
  WC2_0_des_backToDapp: '完了しました。サイトに戻ってください。',
  WC2_0_title_notSupport: 'ここではできません',
  WC2_0_error_chainOfRequest:
    'サイトが求めているネットワーク%{chainId}は、まだこのウォレットにありません。「見つける」からサイトを開くと、サイトから追加を提案されることがあります。',
  WC2_0_error_noContracts: 'サイトがコントラクトを作成しようとしています。このウォレットでは作成できません。',
  WC2_0_title_switch: '%{chainName}も使いますか？',
  WC2_0_des_switch: 'サイトは、そのネットワークのアドレスを見たり、署名を依頼したりできるようになります。',

  walletConnectQuestion_title: 'WalletConnectとは',
  walletConnectQuestion_des:
    'このウォレットを、別の画面のサイトにつなぐ仕組みです。サイトがリクエストを送り、応じるかどうかをここで決めます。秘密鍵が今の場所から動くことはありません。',
};
