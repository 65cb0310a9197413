/** The partner's vaults for USDC. */
export const gauntlet = {
  sk_gauntlet_Intro_des:
    'Your USDC goes into a vault. Its managers lend it where it earns most, and move it when that changes.\n\n- [x] You can take it out at any time\n- [x] What it earns stays in the vault and earns too\n- [x] You hold shares of the vault in your own wallet\n\nWhat it earns changes from day to day, and a vault can lose money.',
  sk_gauntlet_faq_q_1: 'When does my deposit start to earn?',
  sk_gauntlet_faq_a_1:
    'Once the vault has taken it, usually within 12 hours. Until then it shows as “In progress”.',
  sk_gauntlet_faq_q_2: 'How do I get my money back?',
  sk_gauntlet_faq_a_2:
    'Press “Withdraw” and say how much. Usually it is back at your address within 12 hours.',
  sk_gauntlet_faq_q_3: 'What if a request expires?',
  sk_gauntlet_faq_a_3:
    'Then nobody has taken your money. You get it back here with one press, and can try again.',
  sk_gauntlet_faq_q_4: 'What does it cost?',
  sk_gauntlet_faq_a_4:
    'The network’s fees for each step. What the managers take is out of the yield that you see already.',
  sk_gauntlet_faq_q_5: 'What can go wrong?',
  sk_gauntlet_faq_a_5:
    'The vault is a program that others have written, and it lends to others. Either can fail. Put in only what you can do without.',
  sk_gauntlet_des_estimatedTime: 'Within %{num|# hour|# hours}',
  sk_gauntlet_des_approveStep: 'Allow',
  sk_gauntlet_btn_approve: 'Allow first',
  sk_gauntlet_des_withdrawStep: 'Withdraw',
  sk_gauntlet_des_inVault: 'In the vault',
  sk_1_title_addStake_btc: 'Deposit',
  sk_1_des_balance: 'Balance',
  sk_gauntlet_title_withdraw: 'Withdraw',
  sk_gauntlet_title_minReceivedAmount: 'You receive at least',
  sk_gauntlet_con_des_minReceivedAmount:
    'What a share is worth may change a little until the vault pays. If it would be less than this, nothing is paid, and you get your shares back.',

  sk_gauntlet_empty_title: 'Nothing in the vault yet',
  sk_gauntlet_empty_des: 'Deposit %{symbol} on %{network} and earn about %{apy}% a year.',
  sk_gauntlet_con_des_processing: 'In progress',
  sk_gauntlet_con_des_depositExpired: 'Expired',
  sk_gauntlet_con_des_withdrawing: 'On its way',
  sk_gauntlet_con_des_withdrawExpired: 'Expired',
  sk_gauntlet_subtitle_staked: 'In the vault',
  sk_gauntlet_subtitle_processing: 'Deposit, usually done within 12 hours',
  sk_gauntlet_subtitle_depositExpired: 'The vault hasn’t taken this deposit',
  sk_gauntlet_subtitle_withdrawing: 'Withdrawal, usually done within 12 hours',
  sk_gauntlet_subtitle_withdrawExpired: 'The vault hasn’t paid this withdrawal',
  sk_gauntlet_con_label_depositAddress: 'From',
  sk_gauntlet_con_label_withdrawAddress: 'To',
  sk_gauntlet_con_btn_withdraw: 'Withdraw',
  sk_gauntlet_btn_getBack: 'Get it back',
  sk_gauntlet_con_btn_cancelWithdraw: 'Cancel withdrawal',
  sk_gauntlet_title_reclaimDeposit: 'Get your deposit back?',
  sk_gauntlet_des_reclaimDeposit: 'It returns to the address that it came from. You pay the network’s fee.',
  sk_gauntlet_btn_reclaimDeposit: 'Get it back',
  sk_gauntlet_title_cancelWithdraw: 'Cancel this withdrawal?',
  sk_gauntlet_des_cancelWithdraw:
    'Your shares return to your wallet and go on earning. You pay the network’s fee.',
  sk_gauntlet_btn_cancelWithdraw: 'Cancel withdrawal',
};
