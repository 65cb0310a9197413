/** XRP and RLUSD at a partner who pays interest. */
export const doppler = {
  sk_stakingListScreen_title: '%{symbol} that earns',
  sk_1_title_addStake: 'Deposit',
  sk_btn_startToEarnXrp: 'Start earning',
  sk_doppler_empty_title: 'Nothing deposited yet',
  sk_doppler_empty_des: 'Your %{symbol} earns interest while the partner has it.',

  cmm_unstaked: 'On its way back',
  cmm_claimable: 'Ready',
  sk_doppler_label_sent: 'Sent',
  sk_doppler_subtitle_staked: 'With the partner',
  sk_doppler_subtitle_unstaked: 'Withdrawal',
  sk_doppler_subtitle_claimable: 'Has come back, and waits for you',
  sk_doppler_subtitle_depositSent: 'Deposit, not counted yet',
  sk_doppler_subtitle_withdrawalSent: 'Withdrawal, not counted yet',
  sk_doppler_label_address: 'Address',
  sk_doppler_label_daysLeft: 'Days left',
  sk_doppler_btn_withdraw: 'Withdraw',
  sk_doppler_btn_claim: 'Take it back',

  sk_doppler_Intro_des:
    'The partner takes your %{symbol} and puts it to work. You deposit and withdraw on the partner’s own page, and sign each step here.\n\n- [x] You can ask for it back at any time\n- [x] It comes back in about 8 days\n\nWhile the partner has your %{symbol}, you trust the partner with it.',
  sk_doppler_faq_q_1: 'What do I earn?',
  sk_doppler_faq_a_1: 'Interest in %{symbol}. The rate changes, and nobody can promise it.',
  sk_doppler_faq_q_2: 'Who has my %{symbol}?',
  sk_doppler_faq_a_2: 'The partner. It leaves your wallet when you deposit it.',
  sk_doppler_faq_q_3: 'How do I deposit?',
  sk_doppler_faq_a_3:
    'Choose an address. The partner’s page opens: connect your wallet there, and say how much.',
  sk_doppler_faq_q_4: 'How do I get it back?',
  sk_doppler_faq_a_4:
    'Press “Withdraw” and ask for it on the partner’s page. After about 8 days it is ready, and you take it back there.',
  sk_doppler_faq_q_5: 'What does it cost?',
  sk_doppler_faq_a_5: 'The network’s fee for each step. The partner’s share is out of the rate already.',
  sk_doppler_faq_q_6: 'When does my deposit show?',
  sk_doppler_faq_a_6: 'Once the partner has counted it. Until then it shows as “Sent”.',
  sk_doppler_faq_q_8: 'What can go wrong?',
  sk_doppler_faq_a_8:
    'The partner can fail, be attacked or be stopped by law. Deposit only what you can do without.',
} as const;
