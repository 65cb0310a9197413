/*
 * Japanese texts that accompany a transaction or signing request, from the warnings before it,
 * through confirmation and the card's buttons, to the outcome. The object holds plain strings with
 * %{...} slots for values, and its keys are bound to the English texts at type level. Refusal
 * texts tell a person what to do next, such as raising the fee, signing again or waiting. Several
 * warnings come in two versions: one names the asker through %{who}, the other ends in _unnamed
 * and serves when there is no name to put in.
 */
import type { signing as english } from '../en/signing';

/**
 * The type checks keys, not slots: a misspelt %{amount} still compiles. Where the text prints the
 * unit, as in '%{amount} ADA', the slot takes a bare number; tx_des_vaultTipNote prints none, so
 * its amount must bring the unit along. tx_btn_pay puts the verb after を: 5 USDT and 支払う give 5
 * USDTを支払う. The tx_des_earlier texts are not interchangeable: Sent means the previous transfer
 * went through, Replaced that just one of the two can, Open that sending waits for the result,
 * Beside that both may arrive. The 30 seconds in cardSigning_des_pressSoon are fixed text.
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: '署名中',
  tx_loading_sending: '送信中',
  tx_title_sent: '送りました',
  tx_done_stake: 'ステーキングしました',
  tx_done_unstake: 'ステーキングを解除しました',
  tx_done_takeBack: 'ウォレットに戻りました',
  tx_done_claim: '受け取りました',
  tx_done_vote: '投票しました',
  tx_done_deposit: '預け入れました',
  tx_done_withdraw: '引き出しを受け付けました',
  tx_done_allow: '許可しました',
  tx_done_forbid: '許可を取り消しました',
  tx_done_upTo: '最大%{amount}',
  tx_done_pay: '支払いました',
  tx_done_other: '取引を送信しました',
  tx_title_signed: '署名しました',
  tx_toast_sent: '取引を送信しました',
  tx_btn_addContact: '連絡先に保存',
  tx_detail_id: '取引ID',
  copied: 'コピーしました',
  tx_title_unclear: '送信されたか確認できません',
  ana_X_con_title_sendingFailed: '何も送られていません',
  ana_X_con_des_sendingFailed:
    'ネットワークから応答がありません。取引は届いている可能性があります。もう一度お試しください。二重に支払われることはありません。',
  tx_con_des_customEvmSendingFailed:
    '自分で追加したネットワークから応答がありません。設定でRPC URLを確認するか、もう一度お試しください。二重に支払われることはありません。',
  tx_des_adaWithToken: '%{amount} ADAも一緒に送られます。Cardanoでは、トークンだけを送ることはできません。',
  tx_des_btcWithToken: '%{amount} BTCも一緒に送られます。Bitcoinでは、トークンだけを送ることはできません。',
  tx_des_xtzRevealNote:
    'Tezosのアドレスは、最初の送金またはステーキングの前に、一度だけこの手続きをします。コインは送られません。',
  tx_des_xtzStakeNote:
    '残高のすべてがステーキングの対象になります。コインはこのアドレスに残り、いつでも使えます。',
  tx_des_adaStakeNote:
    '残高のすべてがステーキングの対象になります。コインはこのアドレスに残り、いつでも使えます。デポジットは、ステーキングを解除すると戻ります。',
  tx_des_xtzUnstakeNote: 'コインは今の場所に残ります。報酬が付かなくなるだけです。',
  tx_des_xrplEnableTrustSetNote:
    'このアドレスで%{tokenSymbol}を保有できるようになります。その間、XRPが少し準備金として確保されます。',
  tx_des_xrplDisableTrustSetNote: 'このアドレスで%{tokenSymbol}を保有できなくなります。',
  tx_des_xrplTransferFee:
    '%{tokenSymbol}の発行者は、送金のたびに一部を受け取ります。このアドレスから出る合計は%{amount}です。',
  tx_con_title_solSigningTimeout: '署名が間に合いませんでした',
  tx_con_des_solSigningTimeout:
    '署名は、短い時間で無効になります。何も送られていません。もう一度署名してください。',
  tx_des_refused: 'ネットワークに拒否されました：%{reason}',
  tx_des_refusedFunds: 'このアドレスの残高では、送る数量と手数料に足りません。',
  tx_des_refusedFee:
    '手数料がネットワークの求める額を下回っています。より高い手数料で最初からやり直してください。',
  tx_des_refusedOutdated:
    'このアドレスから、別の取引が先に送信されました。もう一度署名すると、新しい番号が割り当てられます。',
  tx_des_refusedRegistered:
    'このアドレスは、すでにステーキングに登録されています。デポジットなしで、もう一度署名してください。',
  tx_des_refusedPlaceTaken:
    'この取引は、すでにネットワークに届いている可能性が高いです。もう一度試すと分かります。二重に支払われることはありません。',
  tx_title_failed: '取引は失敗しました',
  tx_des_failed: '取引は実行されましたが、失敗しました。かかったのは手数料だけです。',
  tx_des_refusedEarlierSent: '前回の送金が実行されていたため、この取引は行われませんでした。',
  tx_des_refusedPlaceWaiting:
    'このアドレスからの前の送金がまだ処理中です。完了したら、この送金がまだ必要か確認してください。',
  tx_des_askerNotTold:
    '依頼元の待ち時間が切れ、送信したことを伝えられませんでした。もう一度求められても、支払わないでください。',
  tx_toast_requestEnded: 'このリクエストは終了しています。',
  tx_des_silent:
    'ネットワークからまだ応答がありません。取引はこれから届く可能性があります。この画面は閉じてもかまいません。',
  tx_des_untilMined: 'ネットワークで承認されると、次の手順に進みます。',
  tx_title_refusedOnCard: 'カードで拒否しました',
  tx_des_refusedOnCard: 'このリクエストは送信されていません。',
  tx_con_feeRange: '約%{expected}、最大%{most}',
  tx_des_largeFee: 'ネットワーク手数料が非常に高額です。支払ってもよい場合だけ確定してください。',
  tx_des_opaqueCall:
    'この操作でウォレットから何が持ち出されるかを確認できません。%{who}を信頼できる場合だけ確定してください。',
  tx_des_mostTaken: '%{who}は、許可済みの最大%{amount}を使えます。',
  tx_des_allowance:
    '署名すると、%{who}はいつでも、再び確認することなく最大%{amount}を引き出せるようになります。',
  tx_des_allowance_unlimited:
    '署名すると、%{who}はいつでも、再び確認することなく%{symbol}をすべて引き出せるようになります。',
  tx_des_nothingMovesYet:
    'チェックでは、ウォレットからほかに持ち出されるものは見つかりませんでした。ただし、他者が後から何かを持ち出せるようになる可能性があります。%{who}を信頼できる場合だけ確定してください。',
  tx_des_opaqueCall_unnamed:
    'この操作でウォレットから何が持ち出されるかを確認できません。依頼元を信頼できる場合だけ確定してください。',
  tx_des_nothingMovesYet_unnamed:
    'チェックでは、ウォレットからほかに持ち出されるものは見つかりませんでした。ただし、他者が後から何かを持ち出せるようになる可能性があります。依頼元を信頼できる場合だけ確定してください。',
  tx_des_changesUnknown: '何が動くか、まだネットワークから分かりません。分かりしだい、確定できます。',
  tx_des_priceLater: '引き換えに受け取る分は、あとで決まります。',
  tx_des_otherNetwork:
    '選択中とは別のネットワーク向けのリクエストです。署名するとそちらで使われるおそれがあるため、ここでは署名できません。',
  tx_des_otherRequest: '依頼した内容と異なる動作をするため、署名できません。',
  tx_des_givesRights:
    '署名すると、ほかの人が後からアカウントやトークンを使えるようになるため、署名できません。',
  tx_des_partlyOpaque:
    '確認できなかった取引があります。ここに表示されている以上のものが引き出される可能性があります。%{who}を信頼できる場合だけ確定してください。',
  tx_des_partlyOpaque_unnamed:
    '確認できなかった取引があります。ここに表示されている以上のものが引き出される可能性があります。依頼元を信頼できる場合だけ確定してください。',
  tx_des_neverExpires: 'この署名には期限がありません。取引はずっと後になってからでも送信できます。',
  tx_des_severalTransactions:
    '複数の取引にまとめて署名します。それぞれ単独で送信できるため、支払うだけで、何も受け取れない可能性があります。',
  tx_des_lowFee: '手数料がネットワークの求める額を下回っています。手数料を上げてください。',
  tx_des_dearFee:
    '通常の手数料は約%{amount} %{symbol}です。今回の手数料は、それより桁違いに高額です。支払ってもよい場合だけ確定してください。',
  tx_des_unreadableRequest: 'リクエストを読み取れないため、署名できません。',
  tx_des_earlierSent:
    '%{address}への前回の送金は、実行されていました。もう一度送金したい場合だけ、確定してください。',
  tx_des_earlierReplaced:
    '%{address}への前回の送金が実行されたかどうか、まだ分かりません。今回の送金はその代わりになり、実行されるのはどちらか一方だけです。',
  tx_des_earlierOpen:
    '%{address}への前回の送金が実行されたかどうか、まだ分かりません。結果が分かれば、また送金できます。遅くとも%{time}には分かります。',
  tx_des_earlierBeside:
    '%{address}への前回の送金は、これから実行される可能性があります。両方届いてもよい場合だけ、確定してください。',
  cmm_tryAgain: '再試行',
  btn_signAgain: 'もう一度署名',
  cmm_error_signingFailed: '署名できませんでした：%{error}',
  tx_btc_double_spend_str: '前の送金がまだ処理中です。完了してから、もう一度お試しください。',
  QDM_notSupport: 'カードが一度に署名できる量を超えています。',
  tx_error_cardLimit: 'この種類のリクエストには、カードで署名できません。',
  tx_des_networkSilent:
    'ネットワークから応答がないため、署名していません。通信状況を確認して、もう一度お試しください。',
  tx_des_signedOtherwise:
    '確定した内容と異なるものに署名されたため、送信しませんでした。最初からやり直してください。また同じことが起きたら、当面ここから送金しないでください。',
  tx_error_bleCardPowerOff:
    'カードとの接続が切れました。カードの電源を入れて近づけ、もう一度お試しください。',
  xtzReveal_title_revealRequest: '公開鍵を公開',
  ma_1_title_signatureRequest: '署名のリクエスト',
  ma_2_title_approvalRequest: '使用許可のリクエスト',
  ma_2_title_cancelNftApprovalRequest: '使用許可の取り消し',
  tx_btn_confirm: '確定',
  tx_btn_pay: '%{amount}を%{verb}',
  cmm_confirm_transaction: '取引の確認',
  cmm_totalAmount: '数量',
  cardSigning_des_sending: 'リクエストをカードに送っています。',
  cardSigning_des_approved: '確定されました。署名しています。',
  sk_coin: 'コイン',
  fee: '手数料',
  sk_1_con_des_sendTo: '送り先',
  sk_con_change: 'お釣り',
  sk_con_changeTo: 'お釣りの宛先',
  sk_con_onCard: 'カードの表示',
  sk_1_con_title_txType: '種類',
  ma_1_con_des_yourAddress: 'マイアドレス',
  sk_1_button_title_pleasePressconfirm: 'カードの表示と見比べて、カードのボタンを押してください。',
  cardSigning_des_pressSoon: 'カードの表示と見比べて、30秒以内にカードのボタンを押してください。',
  Tag: 'タグ',
  Memo: 'メモ',
  tx_des_vaultWithdrawNote:
    '少なくとも%{amount}が戻ります。%{date}までにVaultが支払わない場合は、持分を取り戻せます。',
  tx_des_usdtAllowanceNote: 'USDTでは、以前の許可を取り消さないと、新しい許可を出せません。',
  tx_des_vaultDepositNote: '%{date}までにVaultが預け入れを受け付けない場合は、払い戻しを受けられます。',
  tx_des_vaultTipNote: '注文を執行する人が%{amount}を受け取ります。',
  tx_des_opaqueMessage:
    '内容を読み取れません。このアドレスで動かせる資産をすべて送金する指示である可能性があります。何のための署名か、はっきり分かる場合だけ確定してください。',
  tx_des_notFound: 'この取引は、ネットワーク上に見つかりません。後から届いた場合は、履歴に表示されます。',
  tx_des_sentAgain: 'まったく同じ取引を送信したばかりです。もう一度送る場合だけ、確定してください。',
};
