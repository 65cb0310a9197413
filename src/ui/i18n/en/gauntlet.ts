/** The partner's vaults for USDC. */
export const gauntlet = {
  sk_gauntlet_Intro_des:
    'Your USDC goes into a vault. Its managers lend it out where it earns the most, and move it when that changes.\n\n- [x] You can withdraw at any time\n- [x] Earnings stay in the vault and earn too\n- [x] You hold shares of the vault in your own wallet\n\nThe rate changes from day to day, and a vault can lose money.',
  sk_gauntlet_faq_q_1: 'When does my deposit start earning?',
  sk_gauntlet_faq_a_1:
    'Once the vault has accepted it, usually within %{num|# hour|# hours}. Until then it shows as “In progress”.',
  sk_gauntlet_faq_q_2: 'How do I get my money back?',
  sk_gauntlet_faq_a_2:
    'Tap “Withdraw” and enter an amount. It’s usually back at your address within %{num|# hour|# hours}.',
  sk_gauntlet_faq_q_3: 'What if a request expires?',
  sk_gauntlet_faq_a_3:
    'Nothing is lost. In one step, you can withdraw the deposit here, or get your shares back.',
  sk_gauntlet_faq_q_4: 'What does it cost?',
  sk_gauntlet_faq_a_4:
    'A network fee for each step. The managers’ share is already taken out of the rate you see.',
  sk_gauntlet_faq_q_5: 'What can go wrong?',
  sk_gauntlet_faq_a_5:
    'The vault is a program written by others, and it lends to others. Either can fail. Only put in what you can afford to lose.',
  sk_gauntlet_des_estimatedTime: 'Within %{num|# hour|# hours}',
  sk_gauntlet_des_approveStep: 'Approve',
  sk_gauntlet_btn_approve: 'Approve first',
  sk_gauntlet_des_withdrawStep: 'Withdraw',
  sk_gauntlet_des_inVault: 'In the vault',
  sk_1_title_addStake_btc: 'Deposit',
  sk_1_des_balance: 'Balance',
  sk_gauntlet_title_withdraw: 'Withdraw',
  sk_gauntlet_title_minReceivedAmount: 'You receive at least',
  sk_gauntlet_con_des_minReceivedAmount:
    'The value of a share may change slightly until the vault pays. If you’d get less than this, nothing is paid and you get your shares back. Whoever fills the order may keep up to 1% of it.',

  sk_gauntlet_error_closed: 'The vault takes no deposits right now.',
  sk_gauntlet_empty_title: 'Nothing in the vault yet',
  sk_gauntlet_empty_des: 'Deposit %{symbol} on %{network} and earn about %{apy}% a year.',
  sk_gauntlet_con_des_processing: 'In progress',
  sk_gauntlet_con_des_depositExpired: 'Expired',
  sk_gauntlet_con_des_withdrawing: 'On its way',
  sk_gauntlet_con_des_withdrawExpired: 'Expired',
  sk_gauntlet_subtitle_staked: 'In the vault',
  sk_gauntlet_subtitle_processing: 'Deposit, usually done within %{num|# hour|# hours}',
  sk_gauntlet_subtitle_depositExpired: 'The vault didn’t take this deposit',
  sk_gauntlet_subtitle_withdrawing: 'Withdrawal, usually done within %{num|# hour|# hours}',
  sk_gauntlet_subtitle_withdrawExpired: 'The vault didn’t pay this withdrawal',
  sk_gauntlet_con_label_depositAddress: 'From',
  sk_gauntlet_con_label_withdrawAddress: 'To',
  sk_gauntlet_con_btn_withdraw: 'Withdraw',
  sk_gauntlet_btn_getBack: 'Withdraw',
  sk_gauntlet_con_btn_cancelWithdraw: 'Get shares back',
  sk_gauntlet_title_reclaimDeposit: 'Withdraw this deposit?',
  sk_gauntlet_des_reclaimDeposit: 'It goes back to the address it came from. You pay the network fee.',
  sk_gauntlet_btn_reclaimDeposit: 'Withdraw',
  sk_gauntlet_title_cancelWithdraw: 'Get your shares back?',
  sk_gauntlet_des_cancelWithdraw:
    'Your shares return to your wallet and keep earning. You pay the network fee.',
  sk_gauntlet_btn_cancelWithdraw: 'Get shares back',
};
