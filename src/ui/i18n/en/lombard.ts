/** Bitcoin at a partner who gives LBTC for it. */
export const lombard = {
  sk_title_btcStaking: 'Bitcoin that earns',
  sk_btcStakingList_title: 'Bitcoin that earns',
  sk_btc_title_addStake: 'Stake Bitcoin',
  sk_btc_empty_title: 'Nothing staked yet',
  sk_btc_empty_des:
    'Your Bitcoin earns while the partner keeps it. You get LBTC for it, and can change that back.',
  sk_btc_des_selectAddress:
    'Your Bitcoin goes to the partner. The LBTC for it comes to your Ethereum address.',
  sk_desc_btcStakingRestricted: 'The partner does not offer this where you are.',
  sk_btc_error_unknown: 'It can’t be told right now what became of your Bitcoin. Try again later.',
  sk_btc_error_onItsWay:
    'Bitcoin’s network has your payment, and the partner hasn’t seen it yet. Don’t pay again.',
  sk_btc_error_fee:
    'The partner asks for a fee of %{fee} BTC, which would take most of it. Nothing was signed.',
  sk_btc_error_noBitcoinAddress: 'Add Bitcoin (Taproot) to your wallet first: your coins come back there.',

  sk_btc_label_sent: 'Sent',
  sk_btc_label_notSeen: 'Not seen',
  cmm_waitingToBeMint: 'Waiting for LBTC',
  sk_btc_label_ready: 'Ready',
  sk_btc_label_signAgain: 'Sign again',
  sk_btc_label_onItsWayBack: 'On its way back',
  sk_btc_title_lbtcAddress: 'LBTC comes to',
  sk_btc_title_btcAddress: 'Bitcoin comes to',
  sk_btc_title_wait: 'Takes about',
  sk_btc_des_minutes: '%{minutes|# minute|# minutes}',
  sk_btc_btn_lookAgain: 'Look again',
  sk_btc_des_notSeen:
    'The partner hasn’t seen this payment in a day. Look at the transaction before you pay again.',
  sk_btc_btn_forget: 'Remove from this list',
  sk_btc_des_claim: 'Your LBTC is ready. Fetching it costs a network fee in ETH.',
  sk_btc_des_reauthorize:
    'Your signature for the partner’s fee has run out. Without a new one, no LBTC comes.',
  sk_btc_btn_unstake: 'Back to Bitcoin',
  sk_btc_title_unstake: 'Back to Bitcoin',

  sk_title_manualClaim: 'Fetch your LBTC?',
  sk_dialog_manualClaimAlert_content: 'You pay the network fee in ETH.',
  cmm_mint: 'Fetch LBTC',
  sk_btn_reauthorize: 'Sign again',
  sk_dialog_reauthorizeAlert_content:
    'You let the partner keep %{fee} BTC of your %{amount} BTC, and get LBTC for the rest.',
  cmm_sign: 'Sign',

  sk_con_title_expectedReceivedLbtc: 'You get about',
  sk_btc_title_apy: 'Earns in a year',
  sk_title_estimatedTransactionFee: 'Network fee',
  sk_con_title_mintingFee: 'Partner’s fee',
  sk_btc_label_mostFee: 'Fee, at most',
  sk_title_estimatedBtcToReceive: 'You get about',
  sk_btc_title_withdrawTime: 'Takes',
  sk_des_btcWithdrawTime: 'About 9 days',
  sk_title_networkSecurityFee: 'Partner’s fee',
  sk_title_serviceProvider: 'Partner',

  sk_lombard_Intro_des:
    'The partner keeps your Bitcoin and puts it to work. For it you get **LBTC** on Ethereum: it is yours, and its worth in Bitcoin grows.\n\n- You can change LBTC back at any time; that takes about 9 days.\n- While the partner keeps your Bitcoin, you trust the partner with it.',
  sk_btc_terms:
    '# What you should know\n\nYour Bitcoin leaves your wallet. The partner keeps it, and gives you LBTC for it.\n\nThe partner can fail, be attacked or be stopped by law. You could then lose all that it keeps for you.\n\nThe maker of this app does not keep your coins, and can’t bring them back.',
  sk_lombard_faq_q_1: 'What is LBTC?',
  sk_lombard_faq_a_1: 'A token on Ethereum that stands for the Bitcoin that the partner keeps for you.',
  sk_lombard_faq_q_2: 'What do I earn?',
  sk_lombard_faq_a_2: 'One LBTC slowly becomes worth more Bitcoin. Nobody can promise how much.',
  sk_lombard_faq_q_3: 'How do I get my Bitcoin back?',
  sk_lombard_faq_a_3: 'Open your stake and choose “Back to Bitcoin”. It takes about 9 days.',
  sk_lombard_faq_q_4: 'Why do I sign before I pay?',
  sk_lombard_faq_a_4:
    'Your signature says to which Ethereum address the LBTC goes, and what the partner may keep of it.',
  sk_lombard_faq_q_5: 'How long until the LBTC comes?',
  sk_lombard_faq_a_5:
    'Bitcoin’s network takes about an hour. Then the LBTC comes by itself, or waits for you to fetch it.',
  sk_lombard_faq_q_6: 'What does it cost?',
  sk_lombard_faq_a_6: 'A network fee on Bitcoin, the partner’s fee, and on the way back a fee on Ethereum.',
  sk_lombard_faq_q_7: 'Can I send LBTC to others?',
  sk_lombard_faq_a_7: 'Yes. Who has the LBTC can get the Bitcoin.',
  sk_lombard_faq_q_8: 'What are the risks?',
  sk_lombard_faq_a_8:
    'The partner, its contracts and those who approve its transactions can fail. Stake only what you can do without.',
  sk_lombard_faq_q_9: 'Why is it not offered everywhere?',
  sk_lombard_faq_a_9: 'Some countries don’t allow it.',
  sk_con_des_expectedReceivedLbtc:
    'This much LBTC comes to your Ethereum address, at today’s rate and less the partner’s fee.',
  sk_con_title_expectedAnnualReturn: 'A year brings about',
  sk_con_des_expectedAnnualReturn:
    'What your LBTC earns in a year if the yield stays as it is today. It changes, and nobody can promise it.',
  sk_con_des_mintingFee:
    'The partner keeps this of the LBTC that it sends you. You agree to it with your signature.',
  sk_error_insufficientFee: 'There is too little %{symbol} at this address for the network fee.',
} as const;
