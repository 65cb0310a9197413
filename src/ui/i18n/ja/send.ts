/*
 * Provides the Japanese wording for sending coins, from entering an address and amount through
 * network fees to speeding up a pending transfer, and for the contact list that supplies
 * addresses. Warnings under send_des_ mostly describe a recipient or amount the user should think
 * about, while sendError_ pairs join a title to a description of why a transfer cannot go ahead.
 * Several of those state that nothing was sent, so they belong only before broadcast. Network
 * rules explain many of the cases: minimum balances, trust lines, memos and tags, frozen addresses
 * and unspent change.
 */
import type { send as english } from '../en/send';

/**
 * %{symbol} is the coin being sent and %{feeSymbol} the one that pays the fee; swapping them
 * misdirects the user. For USDT with a fee of 0.001 ETH, sendError_fee_des asks for more ETH.
 * %{remaining} changes meaning: the balance to keep in keep_des, the level below which an address
 * closes in burn_des, the smallest first transfer in receiver_des. %{reserve} is the amount
 * required in withToken_des but the most that can be sent in besideTokens_des. The quoted 最大
 * repeats MAX. Keys such as 'Tag (Optional)' need quotes because of their spaces and parentheses.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: '%{symbol}を送金',
  MAX: '最大',
  crypto: '数量',
  address: '送り先',
  cmm_pasteText: 'ペースト',
  send_btn_scan: 'スキャン',
  send_btn_contacts: '連絡先',
  send_btn_addContact: '連絡先に保存',
  cmm_enterReceiveAddress: '送り先のアドレス',
  send_error_invalidAddress: '%{network}のアドレスではありません。',
  send_error_otherNetwork: 'これは別のネットワークのアドレスです。%{network}のアドレスが必要です。',
  send_des_notYet: 'ここからはまだ送金できません',
  sendError_offline_title: 'オフラインです',
  sendError_offline_des: '何も送られていません。インターネットにつながってから、もう一度お試しください。',
  send_des_nobody: '誰のものでもないアドレスです。ここに送ったものは失われます。',
  send_des_contract:
    'このアドレスはスマートコントラクトです。持ち主の案内があった場合だけ送ってください。コインを返せないコントラクトもあります。',
  send_des_payer: '支払い元と同じアドレスなので、何も動きません。手数料だけがかかることがあります。',
  send_des_twin:
    '見覚えのあるアドレス（%{who}）に似ていますが、別のアドレスです。詐欺でよく使われる手口です。受け取ったアドレスと全体を見比べてください。',
  send_des_issuer:
    '%{symbol}の発行者のアドレスです。持ち主の案内があった場合だけ送ってください。発行者に戻したトークンは消滅します。',
  send_des_bitcoins:
    'Bitcoinのアドレスの可能性もあります。%{symbol}を受け取れると持ち主から案内があった場合だけ送ってください。',
  send_des_noTrustLine:
    '%{symbol}はまだここに届きません。先に受取人が、このトークンのトラストラインを追加する必要があります。',
  send_des_zeroAdded:
    '1桁足りなかったため、先頭に0を補いました。古いウォレットでは省かれることがあります。受け取ったアドレスと全体を見比べてください。',
  cmm_insufficientBalance: '残高が足りません',
  send_des_amountTooHigh: '%{name}の残高は%{balance} %{symbol}です。',
  send_des_maxInParts: '1回の送金で送れるのは、この数量までです。残りは次の送金で送れます。',
  send_des_restFirst:
    'このアドレスのトークンやステーキング中のコインを動かす手数料にも、%{symbol}が必要です。移し終わるまで、少し残しておいてください。',
  cmm_cannotFilterBalanceWithoutInscription: 'インスクリプション付きのコインを、今は見分けられません。',
  send_btc_excludeInscription: 'インスクリプションを残す',
  send_btc_inscriptionWarning:
    'この送金で、インスクリプション付きのコインが使われることがあります。額面よりはるかに高い価値を持つ場合があります。',
  Done: '完了',
  Add: '追加',
  'Tag (Optional)': 'タグ（任意）',
  'Memo (Optional)': 'メモ（任意）',
  cmm_enterTag: '受取人に指定されたタグ',
  cmm_enterMemo: '受取人に指定されたメモ',
  ct_X_con_des_InvalidAddr: '正しくないようです。受取人に確認してください。',
  sendPage_des_memoTips:
    '取引所は、これを見て誰の入金かを判断します。入力しないと、コインが失われることがあります。',
  send_closed_title: '今は送金できません',
  send_closed_des: 'コインまたはアドレスが非表示か、このウォレットから削除されています。',

  sendError_amountTooSmall_title: '数量が少なすぎます',
  sendError_amountTooSmall_des: 'この数量では、ネットワークで送れません。もっと多く送ってください。',
  sendError_token_title: '%{symbol}が足りません',
  sendError_token_des: '送る数量が、このアドレスの残高を超えています。数量を減らしてください。',
  sendError_amountAndFee_title: '手数料を含めると足りません',
  sendError_amountAndFee_des:
    '送る数量のほかに、約%{fee} %{feeSymbol}のネットワーク手数料がかかります。数量を減らすか、「最大」を押してください。',
  sendError_fee_title: '手数料の%{feeSymbol}が足りません',
  sendError_fee_des:
    '%{symbol}の送金には約%{fee} %{feeSymbol}かかりますが、このアドレスの残高では足りません。先に%{feeSymbol}を追加してください。',
  sendError_keep_title: '%{feeSymbol}を一部残す必要があります',
  sendError_keep_des:
    'このアドレスを使っている間、%{remaining} %{feeSymbol}を残しておくことがネットワークで決められています。数量を減らすか、「最大」を押してください。',
  sendError_burn_title: '残りが失われます',
  sendError_burn_des:
    '残高が%{remaining} %{feeSymbol}を下回ったアドレスは閉鎖され、残ったコインも失われます。数量を減らしてください。',
  sendError_receiver_title: '送り先の最低額に足りません',
  sendError_receiver_des:
    '新しいアドレスには、%{remaining} %{feeSymbol}以上を送る必要があります。数量を増やしてください。',
  sendError_pending_title: '前の送金が処理中です',
  sendError_pending_des: '完了するまで、コインの一部は使えません。しばらくしてから、もう一度お試しください。',
  sendError_pendingWithBalance_des: '完了するまでに使えるのは、%{available} %{symbol}です。',
  sendError_withToken_title: '%{feeSymbol}が足りません',
  sendError_withToken_des:
    'トークンを送るには、%{feeSymbol}も一緒に送る必要があります。手数料と、ほかのトークンのために残す分を合わせて、%{reserve} %{feeSymbol}が必要です。',
  sendError_besideTokens_title: '%{feeSymbol}を一部残す必要があります',
  sendError_besideTokens_des:
    'このアドレスのトークンのために、%{feeSymbol}を一部残しておく必要があります。送れるのは%{reserve} %{feeSymbol}までです。',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'カードには、受取人がこのトークンを保管するアカウントが表示されます：%{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'カードには、このアドレスが次のように表示されます：%{address}',
  sd_xtz_reminder_reveal:
    'Tezosのアドレスは、最初の送金の前に公開鍵を公開する必要があります。先にその手続きをします。この時点では、まだ何も送られません。',
  sendError_noWallet_title: 'ウォレットのアドレスではありません',
  sendError_noWallet_des:
    'このアドレスでは%{symbol}を保有できません。受取人に、Solanaウォレットのアドレスを確認してください。',
  sendError_noTrust_title: '受取人はまだ%{symbol}を保有できません',
  sendError_noTrust_des:
    '先に受取人が、このトークンのトラストラインを追加する必要があります。何も送られていません。',
  sendError_memo_title: 'このメモは送れません',
  sendError_memo_des:
    '長すぎるか、カードで扱えない文字が含まれています。A〜Zの英字と数字で、短くしてください。',
  sendError_card_title: 'カードではこの送金に署名できません',
  sendError_cardAddress_des:
    'カードからは、この種類のアドレスに送金できません。受取人に別のアドレスを聞くか、別のウォレットから送金してください。',
  sendError_needsMemo_title: 'この送り先にはメモが必要です',
  sendError_needsMemo_des:
    'このアドレスは多くの人が共有していて、誰のお金かはメモでしか分かりません。受取人に確認し、数量の下に入力してください。',
  sendError_needsTag_title: 'この送り先にはタグが必要です',
  sendError_needsTag_des:
    'このアドレスは多くの人が共有していて、誰のお金かはタグでしか分かりません。受取人に確認し、数量の下に入力してください。',
  sendError_blacklisted_title: 'このアドレスは凍結されています',
  sendError_blacklisted_des:
    '%{symbol}の発行者が、このアドレスからの移動を止めています。何も送られていません。解除できるのは発行者だけです。',
  sendError_refused_title: 'このアドレスは%{symbol}を受け取れません',
  sendError_refused_des:
    'この送金はネットワークに拒否されます。何も送られていません。送り先を確認してください。',
  sendError_cost_title: 'ネットワーク手数料が不明です',
  sendError_cost_des:
    'ネットワークから手数料を取得できませんでした。何も送られていません。通信状況と送り先を確認して、もう一度お試しください。',

  evmFee_title: 'ネットワーク手数料',
  evmFee_label_fee: '手数料',
  evmFee_label_total: '最大',
  evmFee_label_gasLimit: 'ガスリミット',
  evmFee_error_gas:
    'この取引には、もっと多くのガスが必要になりそうです。ガスが足りないと取引は失敗し、手数料だけがかかります。',
  evmFee_label_gasPrice: 'ガス価格',
  evmFee_label_maxFee: '最大手数料',
  evmFee_label_priorityFee: '最大優先手数料',
  cmm_transaction_calculate: 'この送金を早めますか？',
  bumpFee_des_replaces:
    '処理待ちの送金と置き換えます。実行されるのは、どちらか一方だけです。「キャンセル」を押すと、処理待ちの送金はそのまま残ります。',
  bumpFee_des_less: '手数料の一部は、受取人に届く数量から引かれます。',
  bumpFee_des_tooLow: '置き換えには、%{amount} BTC以上の手数料が必要です。',
  bumpFee_des_tooHigh: '手数料が送金額を上回っています。もっと低くしてください。',
  bumpFee_title_notPossible: 'この送金は早められません',
  bumpFee_des_arrived: 'すでにネットワークで承認されています。',
  bumpFee_des_unproven: 'このスマホでは、送金先と金額を確認できません。',
  bumpFee_des_changeSpent:
    'この送金のお釣りが、後の送金で使われています。置き換えると、後の送金も無効になります。後の送金のほうを早めてください。',
  dialog_setting_firmware_update_str: '先にカードを更新してください',
  spk_X_con_des_upadteInrto: 'このカードのファームウェアは、送金の置き換えの署名にまだ対応していません。',
  btcFee_label_rate: '手数料率',
  fee_error_tooLow: '手数料が低すぎるため、ネットワークで受け付けられません。',
  btcFee_des_whole: 'ここでは整数だけが有効です。%{rate}として扱われます。',
  btcFee_des_dust: '手数料のうち%{amount} %{symbol}は、少なすぎてお釣りとして戻せない分です。',
  solFee_label_price: '単価',
  solFee_des_price: '単価を上げると、混雑時に優先して処理されます。',
  evmFee_btn_apply: 'この手数料にする',
  cmm_feeBasic: 'かんたん',
  cmm_feeAdvanced: '詳細',
  cmm_slow: '低速',
  cmm_average: '標準',
  cmm_fast: '高速',
  ma_3_des_expectedTimeSlow: '数分以上かかります',
  ma_3_des_expectedTimeAverage: '約30秒かかります',
  ma_3_des_expectedTimeFast: '約15秒かかります',
  validate_zero_fee_str: '手数料を0にはできません。',
  ma_X_des_lowerFeeAlert:
    '手数料がネットワークの求める額を下回っています。処理まで長くかかることがあります。',
  approveAmount_label: '使用を許可する数量',
  tx_con_des_whatIsApprove:
    'コントラクトは、この数量までなら、今後は確認なしにこのアドレスから使えます。今必要な分だけを許可してください。',

  settings_title_addressBook: '連絡先',
  addressBook_management_title: '連絡先',
  addressBook_choose_title: '連絡先を選択',
  addressBook_title_hasNothing: '連絡先はまだありません',
  addressBook_title_noneHere: '%{network}の連絡先はまだありません',
  addressBook_des_hasNothing: '送り先のアドレスを保存しておくと、名前で選べます。',
  addressBook_des_notFound: '一致する連絡先はありません。',
  addressBook_search: '名前またはアドレス',
  addressBook_title_new: '新しい連絡先',
  addressBook_title_edit: '連絡先を編集',
  addressBook_label_name: '名前',
  addressBook_label_network: 'ネットワーク',
  addressBook_btn_save: '保存',
  addressBook_btn_add: '連絡先を追加',
  addressBook_btn_delete: '削除',
  addressBook_des_known: 'このアドレスは「%{label}」として保存されています。',
  addressBook_delete_title: '「%{label}」を削除しますか？',
  addressBook_delete_des: '削除されるのは連絡先だけです。コインと履歴は残ります。',
  whatIsEVM: 'EVMの連絡先は、取引所を除き、1つですべてのEVMネットワークに使えます。',
  btn_seeMore: '詳しく見る',
  addressBook_evm_title: 'EVMとは',
  addressBook_evm_des:
    'Ethereumと、同じ仕組みのネットワークでは、アドレスが共通です。相手が個人なら、そのうちのどのネットワークでも送金できます。取引所は、指定のネットワークしか受け付けません。それ以外で送ると、失われることがあります。',
  send_des_otherNetwork:
    '%{saved}用の連絡先です。%{network}ではアドレスが違うことがあります。先に相手に確認してください。',
};
