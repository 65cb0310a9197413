/*
 * Contains the Japanese text for handing Bitcoin to a partner, receiving LBTC on Ethereum in
 * return, and later turning it back. The statuses trace that path: payment sent, waiting for LBTC,
 * ready to claim or needing a new signature, then on its way back. Side branches cover payments
 * that are too small, held because of sanctions, or failed. Messages shown before payment say that
 * nothing was signed or charged, while those shown after it send the user to the partner, so the
 * choice of key depends on how far the payment has come.
 */
import type { lombard as english } from '../en/lombard';

/**
 * sk_btc_error_onItsWay tells the user not to pay again because the network has already accepted
 * the payment; a generic retry message in its place could cause a second one. The renewed
 * signature text takes the whole amount and the partner's share: with amount 0.5 and fee 0.001,
 * LBTC for the remaining 0.499 is received. days appears in the introduction,
 * sk_des_btcWithdrawTime and sk_lombard_faq_a_3 and should agree. The introduction and terms are
 * Markdown, so heading, bold and list marks carry layout. sk_lombard_faq_a_3 quotes the label in
 * sk_btc_btn_unstake, so both must change together.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Bitcoinの運用',
  sk_btcStakingList_title: 'Bitcoinの運用',
  sk_btc_title_addStake: 'Bitcoinをステーキング',
  sk_btc_empty_title: 'ステーキングはまだありません',
  sk_btc_empty_des:
    '提携先に預けている間、Bitcoinが収益を生みます。代わりにLBTCを受け取り、あとでBitcoinに戻せます。',
  sk_btc_des_selectAddress:
    'Bitcoinは提携先に送られます。その分のLBTCが、自分のEthereumアドレスに届きます。Bitcoinを取り戻すには、そのアドレスに少しのETHが必要です。',
  sk_desc_btcStakingRestricted:
    '現在の地域では提携先がこのサービスを提供していないか、制裁のためにアドレスのいずれかを受け付けません。',
  sk_btc_error_unknown: 'Bitcoinの状況を、今は確認できません。しばらくしてから、もう一度お試しください。',
  sk_btc_error_onItsWay:
    'Bitcoinのネットワークは支払いを受け付けましたが、提携先ではまだ確認できていません。もう一度支払わないでください。',
  sk_btc_error_fee:
    '提携先が求める手数料は%{fee} BTCで、預ける分の大部分がなくなります。署名はしていません。',
  sk_btc_error_noBitcoinAddress:
    '先にBitcoin（Taproot）をウォレットに追加してください。コインはそこに戻ります。',
  sk_btc_error_sanctioned:
    '制裁のため、提携先はこのEthereumアドレスを受け付けません。支払いは発生していません。',
  sk_btc_error_noWayBack:
    '提携先では現在、LBTCをBitcoinに戻せません。しばらくしてから、もう一度お試しください。',

  sk_btc_label_sent: '送金済み',
  cmm_waitingToBeMint: 'LBTC待ち',
  sk_btc_label_ready: '受取可能',
  sk_btc_label_signAgain: '再署名が必要',
  sk_btc_label_onItsWayBack: '返却中',
  sk_btc_label_refused: '拒否',
  sk_btc_title_lbtcAddress: 'LBTCのアドレス',
  sk_btc_title_btcAddress: 'Bitcoinの受取先',
  sk_btc_title_wait: '所要時間（目安）',
  sk_btc_des_minutes: '%{minutes}分',
  sk_btc_des_claim: 'LBTCの準備ができました。受け取るには、ネットワーク手数料をETHで支払います。',
  sk_btc_des_reauthorize:
    '提携先の手数料に対する署名の期限が切れました。署名し直さないと、LBTCは届きません。',
  sk_btc_des_sanctioned:
    '制裁のため、提携先がこの支払いを保留しています。Bitcoinの扱いは、提携先にお問い合わせください。',
  sk_btc_des_tooSmall:
    '少額のため、提携先からLBTCは届きません。取り戻す方法は、提携先にお問い合わせください。',
  sk_btc_des_failed:
    '提携先がこの支払いを処理できませんでした。Bitcoinを取り戻す方法は、提携先にお問い合わせください。',
  sk_btc_btn_unstake: 'Bitcoinに戻す',
  sk_btc_title_unstake: 'Bitcoinに戻す',

  sk_title_manualClaim: 'LBTCを受け取りますか？',
  sk_dialog_manualClaimAlert_content: 'ネットワーク手数料をETHで支払います。',
  cmm_mint: '受け取る',
  sk_btn_reauthorize: 'もう一度署名',
  sk_dialog_reauthorizeAlert_content:
    '%{amount} BTCのうち、%{fee} BTCを提携先が受け取ることを認めます。残りの分のLBTCを受け取ります。',
  cmm_sign: '署名',

  sk_con_title_expectedReceivedLbtc: '受取数量（概算）',
  sk_title_estimatedTransactionFee: 'ネットワーク手数料',
  sk_con_title_mintingFee: '提携先の手数料',
  sk_btc_label_mostFee: '手数料の上限',
  sk_title_estimatedBtcToReceive: '受取数量（概算）',
  sk_btc_title_withdrawTime: '所要時間',
  sk_des_btcWithdrawTime: '約%{days}日',
  sk_title_networkSecurityFee: '提携先の手数料',
  sk_title_serviceProvider: '提携先',

  sk_lombard_Intro_des:
    '提携先がBitcoinを預かり、運用します。代わりに、Ethereum上の**LBTC**を受け取ります。LBTCは自分のもので、Bitcoinに換算した価値は通常上がっていきますが、下がることもあります。\n\n- LBTCは、いつでもBitcoinに戻せます。約%{days}日かかります。\n- 預けている間のBitcoinの安全は、提携先にかかっています。',
  sk_btc_terms:
    '# 知っておいていただきたいこと\n\nBitcoinはウォレットから出ていきます。提携先がBitcoinを預かり、代わりにLBTCを渡します。\n\n提携先が破綻したり、ハッキングされたり、法律で業務を止められたりする可能性があります。その場合、預けたものをすべて失うことがあります。\n\nこのアプリの開発元は、コインを預かっておらず、取り戻すこともできません。',
  sk_lombard_faq_q_1: 'LBTCとは？',
  sk_lombard_faq_a_1: '提携先に預けたBitcoinに相当する、Ethereum上のトークンです。',
  sk_lombard_faq_q_2: 'どんな収益がありますか？',
  sk_lombard_faq_a_2: '1 LBTCに相当するBitcoinは、通常、時間とともに増えます。ただし、減ることもあります。',
  sk_lombard_faq_q_3: 'Bitcoinを引き出すには？',
  sk_lombard_faq_a_3: '自分のステーキングを開き、「Bitcoinに戻す」を選んでください。約%{days}日かかります。',
  sk_lombard_faq_q_4: '支払う前に署名するのはなぜですか？',
  sk_lombard_faq_a_4:
    'LBTCをどのEthereumアドレスに送るか、提携先がそこからいくら差し引けるかを、署名で示すためです。',
  sk_lombard_faq_q_5: 'LBTCはいつ届きますか？',
  sk_lombard_faq_a_5:
    'Bitcoinのネットワークで約1時間かかります。その後、LBTCは自動で届くか、受け取れる状態になります。',
  sk_lombard_faq_q_6: '費用はかかりますか？',
  sk_lombard_faq_a_6:
    'Bitcoinのネットワーク手数料と、提携先の手数料がかかります。戻すときは、Ethereumの手数料がかかります。',
  sk_lombard_faq_q_7: 'LBTCをほかの人に送れますか？',
  sk_lombard_faq_a_7: 'はい。LBTCを持っている人が、Bitcoinを受け取れます。',
  sk_lombard_faq_q_8: 'どんなリスクがありますか？',
  sk_lombard_faq_a_8:
    '提携先、そのコントラクト、取引を承認する組織に問題が起きる可能性があります。なくなっても困らない分だけをステーキングしてください。',
  sk_lombard_faq_q_9: '利用できない地域があるのはなぜですか？',
  sk_lombard_faq_a_9: '法律で認められていない国があるためです。',
  sk_con_des_expectedReceivedLbtc:
    '本日のレートで、提携先の手数料を差し引いたこの数量のLBTCが、Ethereumアドレスに届きます。',
  sk_con_title_expectedAnnualReturn: '予想される年間収益',
  sk_con_des_expectedAnnualReturn:
    '利回りが今日のまま変わらない場合に、LBTCが1年間に得る収益です。利回りは変わり、誰にも約束できません。',
  sk_con_des_mintingFee: '提携先が送るLBTCから、この分を受け取ります。署名でこれに同意します。',
  sk_con_des_networkSecurityFee: 'Bitcoinに戻すLBTCから、提携先がこの分を受け取ります。',
  sk_error_insufficientFee: 'このアドレスには、ネットワーク手数料に足りる%{symbol}がありません。',
};
