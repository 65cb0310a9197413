/*
 * Gives the confirmation step its Japanese text: titles by kind of transaction, the preview of
 * what moves in and out, fees, address labels, spending permissions, and warnings about scams or
 * likely failure. The caller chooses a title and an assetChange label to match the operation, then
 * adds rows and warnings from the same map. Different keys may carry the same words, as
 * assetChange_withdraw and assetChange_takeBack do, yet they remain separate entries because the
 * key set is fixed by the English table. Users decide whether to sign from these texts, so a
 * changed nuance can change what they believe they are approving.
 */
import type { confirmation as english } from '../en/confirmation';

export const confirmation: Record<keyof typeof english, string> = {
  tx_title_stake: 'ステーキングの確認',
  tx_title_claimReward: '報酬を受け取る',
  tx_title_unstake: 'ステーキング解除の確認',
  tx_title_TrxUnfreeze: 'ステーキング解除の確認',
  tx_title_validator: '投票の確認',
  sk_gauntlet_title_depositConfirm: '預け入れの確認',
  sk_title_unstake: '引き出しの確認',
  sk_gauntlet_con_btn_reclaim: '預け入れた分を払い戻す',
  tx_title_unstakeConfirm: 'ステーキング解除の確認',
  tx_title_withdrawConfirm: '引き出しの確認',
  tx_title_dotBondConfirm: 'ステーキングの確認',
  tx_title_dotBondExtraConfirm: 'ステーキングの追加',
  tx_title_dotNominateConfirm: 'バリデーターの確認',
  tx_title_dotChillConfirm: 'ノミネートを停止',
  tx_title_dotUnbondConfirm: 'ステーキング解除の確認',
  tx_title_dotWithdrawConfirm: '引き出しの確認',
  tx_title_governance: '投票の確認',
  tx_title_rentEnergy: 'エネルギー代の支払い',
  tx_title_xrplEnableTrustSet: '%{tokenSymbol}を許可',
  tx_title_xrplDisableTrustSet: '%{tokenSymbol}の許可を終了',

  tx_title_txPreview: '実行される内容',
  tx_title_signData: 'データへの署名',
  tx_btn_preview_detail: 'すべての変動',
  tx_title_previewDetail: 'すべての変動',
  tx_des_disclaimer: '自動チェックの結果です。誤りがある場合もあります。',
  tx_balanceChange: '合計',
  cmm_details: '詳細',
  tx_title_712_detail: '署名する内容',
  sk_1_con_des_riskAnnounce: '署名したものは取り消せません。内容を理解できるものだけに署名してください。',

  assetChange_send: '送る',
  assetChange_receive: '受け取る',
  assetChange_otherSends: '送る分',
  assetChange_otherReceives: '受け取る分',
  assetChange_approve: '使用を許可',
  assetChange_stake: 'ステーキング',
  assetChange_unstake: 'ステーキング解除',
  assetChange_withdraw: '引き出し',
  assetChange_takeBack: '引き出し',
  assetChange_getBack: '戻る数量',
  assetChange_claimReward: '報酬の受取',
  assetChange_vote: '投票に使う分',
  assetChange_deposit: '預け入れ',

  cmm_txFee: 'ネットワーク\u200b手数料',
  btn_edit: '編集',
  tx_con_feeUnknown: 'まだ不明',
  tx_con_feeExceedsBalance:
    '残高は%{balance} %{symbol}で、手数料に足りません。残高を増やすか、手数料を下げてください。',
  tx_con_feeAndAmountExceedBalance:
    '残高は%{balance} %{symbol}で、送る数量と手数料の合計に足りません。数量を減らすか、残高を増やしてください。',

  tx_label_sendFrom: 'マイアドレス',
  label_contract_address: 'コントラクト',
  txConfirmation_label_spenderAddress: '許可先',
  tx_con_des_issuerAddress: '発行者',
  tx_label_receiveAddress: '受取人',
  tx_label_stakingPool: 'バリデーター',
  ma_1_con_des_message: 'メッセージ',
  sk_1_con_des_txNote: '備考',

  tx_con_maySpend: '使用を許可する数量',
  tx_con_maySpendMore: 'すでに許可した分に加えて、使用を許可する数量',
  tx_con_mayMove: '移動を許可するNFT',
  tx_con_noLongerMayMove: '移動の許可を終えるNFT',
  tx_con_allOfCollection: '%{collection}のすべて',
  tx_con_allOfCollection_unnamed: 'このコレクションのすべて',
  tx_con_requester: '許可先',
  tx_con_network: 'ネットワーク',
  tx_con_unlimited: '無制限',
  tx_con_unknownAllowance: '読み取れませんでした',
  tx_title_editAllowance: '使用できる上限',
  tx_btn_editAllowance: '上限を設定',
  tx_con_allowanceTooExact: '%{symbol}の小数点以下は%{decimals}桁までです。',
  tx_con_allowanceTooLow: '次の手順には%{amount} %{symbol}以上が必要です。',
  tx_des_checkApproveStatement:
    'これらのトークンが、今後は確認なしに使われる可能性があることを理解しました。',
  tx_des_checkNftApproveStatement:
    '%{nftDisplayInfo}が、今後は確認なしに移動される可能性があることを理解しました。',
  tx_des_checkNftCollectionStatement:
    '%{collection}のすべてが、今後は確認なしに移動される可能性があることを理解しました。',
  tx_des_checkNftCollectionStatement_unnamed:
    'このコレクションのすべてが、今後は確認なしに移動される可能性があることを理解しました。',

  tx_security_phishing_website: '詐欺の報告あり',
  tx_security_otherSite: 'これは別のサイト（%{site}）へのログインです',
  tx_con_unknownSite: '不明なサイト',
  tx_title_wouldFail: '確定できません',
  tx_des_balanceBelowAmount:
    '動く数量が、アドレスの残高を超えています。残高を増やすか、リクエストを拒否してください。',
  tx_status_defective: 'この取引は失敗します：%{errorMsg}',
  tx_status_defective_signature:
    'この署名を試したところ失敗しました：%{errorMsg}。それでも後で使われる可能性があります。',
  ex_error_alert_maliciousAddress:
    '資産を盗む手口が確認されているアドレスです。このリクエストを拒否してください。',
  ex_error_alert_scamAddress: '既知の詐欺です。ここにある資産をすべて奪われるおそれがあります。',
  ex_error_warning_confirmAddress: '誤りの可能性があります。アドレスをもう一度確認してください。',
  ex_error_warning_confirmTransaction:
    '渡す額に比べて、受け取る額が大幅に少なくなります。数量を確認してください。',

  no_support_coin_for_fiat_title: 'この通貨のレートがありません',
  check_setting: '設定で別の通貨を選んでください。',
  tx_des_available_balance: '今使えるのは%{amount}です。',
  sk_1_con_title_tooLargeMass: '少額の入金が多すぎます',
  sk_1_des_tooLargeMass: '残高が多数の少額の入金からできています。何回かに分けて送ってください。',

  tx_mevIsOpened: 'フロントランニングから保護されています',
  tx_mevIsClosed: 'フロントランニングからの保護をオフにしました',
  tx_title_mevProtection: 'フロントランニング対策',
  tx_des_mevProtection:
    '処理待ちの取引を監視し、直前に買って利益を得る業者がいます。その分、こちらが損をします。オンにすると、取引を業者から見えない経路で送ります。',
  tx_label_mevProtection: '取引を保護する',
};
