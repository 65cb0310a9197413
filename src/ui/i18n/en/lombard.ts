/** Bitcoin at a partner who gives LBTC for it. */
export const lombard = {
  sk_title_btcStaking: 'Earn with Bitcoin',
  sk_btcStakingList_title: 'Earn with Bitcoin',
  sk_btc_title_addStake: 'Stake Bitcoin',
  sk_btc_empty_title: 'Nothing staked yet',
  sk_btc_empty_des:
    'Your Bitcoin earns while the partner holds it. You get LBTC in return, and can change it back.',
  sk_btc_des_selectAddress:
    'Your Bitcoin goes to the partner. You get LBTC in return, at your Ethereum address. You need a little ETH there to get your Bitcoin back.',
  sk_desc_btcStakingRestricted:
    'The partner doesn’t offer this where you are, or doesn’t accept one of your addresses because of sanctions.',
  sk_btc_error_unknown: 'We can’t check on your Bitcoin right now. Try again later.',
  sk_btc_error_onItsWay:
    'Your payment is on the Bitcoin network, but the partner hasn’t seen it yet. Don’t pay again.',
  sk_btc_error_fee:
    'The partner wants a fee of %{fee} BTC, which would take most of your amount. Nothing was signed.',
  sk_btc_error_noBitcoinAddress:
    'First add Bitcoin (Taproot) to your wallet. That’s where your coins will come back to.',
  sk_btc_error_sanctioned:
    'The partner doesn’t accept your Ethereum address because of sanctions. Nothing was paid.',
  sk_btc_error_noWayBack: 'The partner doesn’t change LBTC back right now. Try again later.',

  sk_btc_label_sent: 'Sent',
  cmm_waitingToBeMint: 'Waiting for LBTC',
  sk_btc_label_ready: 'Ready',
  sk_btc_label_signAgain: 'Sign again',
  sk_btc_label_onItsWayBack: 'On its way back',
  sk_btc_label_refused: 'Refused',
  sk_btc_title_lbtcAddress: 'LBTC address',
  sk_btc_title_btcAddress: 'Bitcoin arrives at',
  sk_btc_title_wait: 'Takes about',
  sk_btc_des_minutes: '%{minutes|# minute|# minutes}',
  sk_btc_des_claim: 'Your LBTC is ready. Claiming it costs a network fee in ETH.',
  sk_btc_des_reauthorize: 'Your signature for the partner’s fee has expired. Sign again to get your LBTC.',
  sk_btc_des_sanctioned:
    'The partner is holding this payment because of sanctions. Ask the partner what happens to your Bitcoin.',
  sk_btc_des_tooSmall: 'The partner gives no LBTC for so little Bitcoin. Ask the partner how to get it back.',
  sk_btc_des_failed:
    'The partner couldn’t process this payment. Ask the partner how to get your Bitcoin back.',
  sk_btc_btn_unstake: 'Back to Bitcoin',
  sk_btc_title_unstake: 'Back to Bitcoin',

  sk_title_manualClaim: 'Claim your LBTC?',
  sk_dialog_manualClaimAlert_content: 'You pay the network fee in ETH.',
  cmm_mint: 'Claim LBTC',
  sk_btn_reauthorize: 'Sign again',
  sk_dialog_reauthorizeAlert_content:
    'You let the partner keep %{fee} BTC of your %{amount} BTC, and get LBTC for the rest.',
  cmm_sign: 'Sign',

  sk_con_title_expectedReceivedLbtc: 'You get about',
  sk_title_estimatedTransactionFee: 'Network fee',
  sk_con_title_mintingFee: 'Partner’s fee',
  sk_btc_label_mostFee: 'Fee, at most',
  sk_title_estimatedBtcToReceive: 'You get about',
  sk_btc_title_withdrawTime: 'Takes',
  sk_des_btcWithdrawTime: 'About %{days|# day|# days}',
  sk_title_networkSecurityFee: 'Partner’s fee',
  sk_title_serviceProvider: 'Partner',

  sk_lombard_Intro_des:
    'The partner holds your Bitcoin and puts it to work. In return you get **LBTC** on Ethereum. It’s yours, and its value in Bitcoin usually grows, but can fall.\n\n- You can change LBTC back at any time. That takes about %{days|# day|# days}.\n- While the partner holds your Bitcoin, you’re trusting the partner with it.',
  sk_btc_terms:
    '# What you should know\n\nYour Bitcoin leaves your wallet. The partner holds it, and gives you LBTC in return.\n\nThe partner can go out of business, be hacked or be shut down by law. You could then lose everything it holds for you.\n\nThe maker of this app doesn’t hold your coins, and can’t bring them back.',
  sk_lombard_faq_q_1: 'What is LBTC?',
  sk_lombard_faq_a_1: 'A token on Ethereum that represents the Bitcoin the partner holds for you.',
  sk_lombard_faq_q_2: 'What do I earn?',
  sk_lombard_faq_a_2:
    'Over time, one LBTC usually becomes worth more Bitcoin. It can also become worth less.',
  sk_lombard_faq_q_3: 'How do I get my Bitcoin back?',
  sk_lombard_faq_a_3: 'Open your stake and choose “Back to Bitcoin”. It takes about %{days|# day|# days}.',
  sk_lombard_faq_q_4: 'Why do I sign before I pay?',
  sk_lombard_faq_a_4:
    'Your signature says which Ethereum address the LBTC goes to, and how much of it the partner may keep.',
  sk_lombard_faq_q_5: 'How long until I get my LBTC?',
  sk_lombard_faq_a_5:
    'The Bitcoin network takes about an hour. Then the LBTC arrives automatically, or is ready for you to claim.',
  sk_lombard_faq_q_6: 'What does it cost?',
  sk_lombard_faq_a_6: 'A network fee on Bitcoin, the partner’s fee, and on the way back a fee on Ethereum.',
  sk_lombard_faq_q_7: 'Can I send LBTC to others?',
  sk_lombard_faq_a_7: 'Yes. Whoever has the LBTC can get the Bitcoin.',
  sk_lombard_faq_q_8: 'What are the risks?',
  sk_lombard_faq_a_8:
    'The partner, its contracts and those who approve its transactions can fail. Only stake what you can afford to lose.',
  sk_lombard_faq_q_9: 'Why is it not offered everywhere?',
  sk_lombard_faq_a_9: 'Some countries don’t allow it.',
  sk_con_des_expectedReceivedLbtc:
    'How much LBTC will arrive at your Ethereum address, at today’s rate and after the partner’s fee.',
  sk_con_title_expectedAnnualReturn: 'Estimated yearly return',
  sk_con_des_expectedAnnualReturn:
    'What your LBTC earns in a year at today’s rate. The rate changes and isn’t guaranteed.',
  sk_con_des_mintingFee:
    'The partner takes this out of the LBTC it sends you. You agree to it with your signature.',
  sk_con_des_networkSecurityFee: 'The partner keeps this much of the LBTC that you change back.',
  sk_error_insufficientFee: 'This address doesn’t have enough %{symbol} for the network fee.',
} as const;
