/*
 * Holds the Japanese text for adding coins and networks, entering a custom token by its contract
 * address, and sorting, hiding or deleting entries. Screens look a text up by key and fill in its
 * placeholders. The wording keeps two ideas apart: hiding or deleting affects what is shown and
 * leaves the coins alone, while resetting a card without the recovery phrase loses them, so
 * neither message can stand in for the other.
 */
import type { coins as english } from '../en/coins';

/**
 * addCoin_btn_addOne has its 1 built in, while addCoin_btn_addMany takes count, so 3 gives 3種類を追加.
 * Line breaks inside the FAQ strings put each address prefix on its own line. The two Bitcoin
 * answers are not interchangeable: bc1q leads to a type to add in AddCoinFAQ_des_btc but is listed
 * as not displayable in AddCoinFAQ_des_btcOnPhone. The message about a coin that pays token fees
 * uses name three times, and one value fills them.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'コインを追加',
  addCoin_btn_addOne: '1種類を追加',
  addCoin_btn_addMany: '%{count}種類を追加',
  addCoin_label_all: 'すべて',
  addCoin_btn_showNetworks: 'すべてのネットワーク',
  addCoin_chips_addNetwork: 'ネットワークを追加',
  addCoin_label_added: '追加済み',
  addCoin_label_uvoOnly: 'Mカードは非対応',
  addCoin_label_needsUpdate: 'カードの更新が必要',
  addCoin_label_needsReset: 'カードのリセットが必要',
  addCoin_des_howTo:
    '表示するコインを選んでください。ここに見えないコインも、なくなったわけではありません。追加すると残高が表示されます。',
  addCoin_des_tokensShow: 'トークンは、追加すると表示されます。',
  AddCoin_des_tokenNotFound: 'トークンが見つかりませんか？',
  manageWallet_btn_addCustomToken: 'カスタムトークンを追加',
  addTokenBitcoin_con_tips: 'Bitcoinのアドレスには、いくつか種類があります。',
  AddCoinFAQ_btn_learnmore: '詳しく見る',
  AddCoinFAQ_des_btc:
    'アドレスと残高は、種類ごとに分かれています。以前の残高が表示されないときは、アドレスの先頭に合う種類を追加してください。\nbc1p：Bitcoin Taproot\nbc1q：Bitcoin Native SegWit\n3：BitcoinとBitcoin SegWitの両方\n1：ここでは表示できません\n迷ったら、すべて追加してください。',
  AddCoinFAQ_des_btcOnPhone:
    'アドレスと残高は、種類ごとに分かれています。以前の残高が表示されないときは、アドレスの先頭を見てください。\nbc1p：Bitcoin Taprootを追加\n3：Bitcoin SegWitを追加\n3（Mカードのアドレス）、bc1q、1：ここでは表示できません\nコインは無事です。以前お使いのウォレットでは、これまでどおり表示されます。それがもう手元にないカードのウォレットなら、新しいカードにリカバリーフレーズから復元してください。',
  addTokenCardano_con_tips: 'Cardanoをウォレットに追加すると、そのトークンは自動で表示されます。',
  tv_setting_reset_card_str: 'カードをリセット',
  ada_1_des_resetcard:
    'このカードは、Cardanoに対応する前に設定されたものです。追加するには、カードをリセットし、リカバリーフレーズからウォレットを復元してください。フレーズがない場合は、リセットしないでください。コインが失われます。',

  addToken_title: 'カスタムトークンを追加',
  addToken_label_network: 'ネットワーク',
  addToken_label_contract: 'コントラクトアドレス',
  addToken_label_placeholder: 'トークンの公式サイトで確認',
  addToken_risk_malicious:
    '詐欺として知られるトークンです。追加せず、書かれている指示にも従わないでください。',
  addToken_risk_spam: 'スパムとして知られるトークンです。価値はありません。',
  addToken_risk_warning:
    'このトークンには報告が寄せられています。目的のものに間違いないか、確かめてください。',
  addToken_des_trust:
    'どんな名前のトークンでも、誰にでも作れます。アドレスは、トークンの公式サイトで確認してください。',
  addToken_error_format:
    '%{network}のコントラクトアドレスではありません。アドレスを確かめるか、別のネットワークを選んでください。',
  addToken_error_notFound:
    'トークンを読み取れませんでした。アドレス、ネットワーク、通信状況を確認してください。',
  addToken_des_decimals: '%{symbol}・小数点以下%{decimals}桁',
  selectNetwork_title: 'ネットワークを選択',
  selectNetwork_searchBar_placeText: 'ネットワークを検索',

  title_manage: 'コインの管理',
  manage_btn_show: '%{name}を表示',
  manage_btn_hide: '%{name}を非表示',
  manage_btn_delete: '%{name}を削除',
  manage_btn_sort: '並べ替え',
  manage_des_swipe: '横にスワイプすると削除できます。',
  manage_des_hidden: '非表示のコインは、履歴に表示されません。',
  btn_delete: '削除',
  btn_continue: '続ける',
  dialog_title_deleting_coin_existed_token_formatted:
    '%{name}をこのリストから削除しますか？コインはなくなりません。もう一度追加すると表示されます。',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name}は、%{name}のトークンの手数料に使われます。先にそのトークンをすべて削除するか、%{name}を非表示にしてください。',
  walletManagement_dialog_msg_hideCardanoToken:
    'アドレスに%{name}が残っているあいだは、削除しても戻ってきます。代わりに非表示にしますか？',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Cardanoとそのトークンをすべて、このリストから削除しますか？コインはなくなりません。Cardanoをもう一度追加すると表示されます。',
  cmm_sortBy: '並べ替え',
  walletManagement_sort_valueDesc: '評価額',
  walletManagement_sort_blockchain: 'ネットワーク',
  walletManagement_sort_custom: '自分で並べた順',
};
