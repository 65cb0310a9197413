/** XRP and RLUSD at a partner who pays interest. */
export const doppler = {
  sk_stakingListScreen_title: 'Earn with %{symbol}',
  sk_1_title_addStake: 'Deposit',
  sk_btn_startToEarnXrp: 'Start earning',
  sk_doppler_empty_title: 'Nothing deposited yet',
  sk_doppler_empty_des: 'Your %{symbol} earns interest while the partner holds it.',

  cmm_unstaked: 'Not ready yet',
  cmm_claimable: 'Ready',
  sk_doppler_label_sent: 'Sent',
  sk_doppler_subtitle_staked: 'With the partner',
  sk_doppler_subtitle_unstaked: 'Withdrawal',
  sk_doppler_subtitle_claimable: 'Ready to collect',
  sk_doppler_subtitle_depositSent: 'Deposit, not credited yet',
  sk_doppler_subtitle_withdrawalSent: 'Withdrawal, not processed yet',
  sk_doppler_label_address: 'Address',
  sk_doppler_label_daysLeft: 'Days left',
  sk_doppler_btn_withdraw: 'Withdraw',
  sk_doppler_btn_claim: 'Collect',

  sk_doppler_Intro_des:
    'The partner holds your %{symbol} and puts it to work. You deposit and withdraw on the partner’s own page, and sign each step here.\n\n- [x] You can withdraw at any time\n- [x] It takes about %{days|# day|# days}\n\nWhile the partner holds your %{symbol}, you’re trusting the partner with it.',
  sk_doppler_faq_q_1: 'What do I earn?',
  sk_doppler_faq_a_1: 'Interest in %{symbol}. The rate changes and isn’t guaranteed.',
  sk_doppler_faq_q_2: 'Who holds my %{symbol}?',
  sk_doppler_faq_a_2: 'The partner does. It leaves your wallet when you deposit it.',
  sk_doppler_faq_q_3: 'How do I deposit?',
  sk_doppler_faq_a_3:
    'Choose an address. The partner’s page opens. Connect your wallet there and enter an amount.',
  sk_doppler_faq_q_4: 'How do I get it back?',
  sk_doppler_faq_a_4:
    'Tap “Withdraw” and request it on the partner’s page. It’s ready after about %{days|# day|# days}, and you collect it there.',
  sk_doppler_faq_q_5: 'What does it cost?',
  sk_doppler_faq_a_5:
    'A network fee for each step. The partner’s share is already taken out of the rate you see.',
  sk_doppler_faq_q_6: 'When will I see my deposit?',
  sk_doppler_faq_a_6: 'Once the partner has credited it. Until then it shows as “Sent”.',
  sk_doppler_faq_q_8: 'What can go wrong?',
  sk_doppler_faq_a_8:
    'The partner can go out of business, be hacked or be shut down by law. Only deposit what you can afford to lose.',
} as const;
