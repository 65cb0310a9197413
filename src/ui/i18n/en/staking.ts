/** Staking with a chain's own validators. */
export const staking = {
  staking_title: '%{symbol} staking',
  staking_total: 'Staked',
  staking_earned: '+ %{amount} %{symbol} earned',
  staking_positions: 'Your stakes',
  staking_btn_stake: 'Stake',
  staking_btn_unstake: 'Unstake',
  staking_btn_takeBack: 'Take back',
  staking_btn_claim: 'Claim reward',
  staking_empty_title: 'Nothing staked yet',
  staking_empty_des: 'Stake %{symbol} and earn about %{apy}% a year. It stays yours.',
  staking_empty_desUnknown: 'Stake %{symbol} and earn more of it. It stays yours.',
  staking_empty_btn: 'Stake %{symbol}',
  staking_noCoin_title: '%{symbol} isn’t in your wallet yet',
  staking_noCoin_des: 'Add it first. Then you can stake it here.',
  staking_noCoin_btn: 'Add %{symbol}',
  staking_oldFirmware_title: 'Your card needs an update',
  staking_oldFirmware_des: 'Its firmware is too old to stake %{symbol}. Update it in the card’s settings.',
  staking_error_prepare: 'This can’t be prepared right now. Nothing was sent.',

  staking_status_waits: 'Waiting for the network',
  staking_status_starts: 'Starts earning soon',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'Earning',
  staking_status_addMore: 'Too little to earn. Add more.',
  staking_status_noVote: 'Rewards are held back',
  staking_status_notFinished: 'One step left',
  staking_status_leaving: 'On its way back',
  staking_status_leavingDays: 'Back in %{days|# day|# days}',
  staking_status_free: 'Ready to take back',
  staking_status_failed: 'Failed',

  staking_alert_nominators_title: 'No room right now',
  staking_alert_nominators_des: 'The validators can’t take more people at the moment. Try again in a day.',
  staking_alert_oldTrx_title: 'Unstake your earlier TRX first',
  staking_alert_oldTrx_des: 'They were staked the old way, which the network no longer adds to.',
  staking_alert_solFirst_title: 'Unstake first',
  staking_alert_solFirst_des:
    'Staked SOL is free two or three days after you unstake it. Then you can take it back here.',
  staking_alert_adaReward_title: 'Claim your reward first',
  staking_alert_adaReward_des: 'Who stops staking with a reward left loses it.',
  staking_alert_adaVote_title: 'One step before your reward',
  staking_alert_adaVote_des:
    'Cardano pays rewards to people who take part in its votes. It is enough to register an abstention, once.',
  staking_alert_adaVote_btn: 'Abstain',
  staking_alert_dotMore_title: 'This stake is too small to earn',
  staking_alert_dotMore_des: 'The network pays for %{amount} %{symbol} and more. Add the rest.',
  staking_alert_dotMore_btn: 'Add more',
  staking_alert_dotLow_title: 'Little is left for fees',
  staking_alert_dotLow_des:
    'Keep at least %{amount} %{symbol} at this address, or you may not be able to unstake.',
  staking_alert_dotLow_btn: 'Stake anyway',

  staking_continue_title: 'One step left',
  staking_continue_nominate: 'Choose a validator',
  staking_continue_nominate_des: 'Your coins start earning.',
  staking_continue_unstake: 'Unstake',
  staking_continue_unstake_des: 'Your coins come back after the waiting time.',

  staking_select_unstake: 'What do you want to unstake?',
  staking_select_takeBack: 'What do you want to take back?',
  staking_select_claim: 'Whose reward do you want?',
  staking_back_days: 'Back in about %{days|# day|# days}. It earns nothing meanwhile.',
  staking_back_deposit: 'Your deposit of %{amount} %{symbol} comes back with it.',

  staking_add_title: 'Stake %{symbol}',
  staking_add_from: 'From',
  staking_add_validator: 'Validator',
  staking_validator_facts: '%{apy}% a year',
  staking_validator_days: '%{apy}% a year · back in %{days|# day|# days}',
  staking_validator_title: 'Choose a validator',
  staking_validator_none: 'No validator takes new stakes right now.',
  staking_add_amount: 'Amount',
  staking_add_whole:
    'Your whole balance counts as staked. It stays at your address, and you can spend it at any time.',
  staking_add_deposit: 'The network keeps %{amount} %{symbol} for as long as you stake.',
  staking_add_reward: 'Reward in a month',
  staking_add_rewardNote: 'At today’s rate. It may change.',
  staking_add_already: 'This address is staked already.',
  staking_add_topUp: 'Get more %{symbol}',
  staking_error_balance: 'This address holds %{amount} %{symbol}.',
  staking_error_staked: 'You have staked %{amount} %{symbol}.',
  staking_error_whole: 'Only whole TRX can be staked.',
  staking_error_keep: 'Keep %{amount} %{symbol} for fees.',
  staking_error_least: 'The least is %{amount} %{symbol}.',
  staking_tip_keep: 'Better keep %{amount} %{symbol} for fees.',

  staking_topUp_title: 'Get %{symbol}',
  staking_topUp_swap: 'Swap',
  staking_topUp_copy: 'Copy address',

  staking_help_title: 'How staking works',
  staking_help_eth:
    'Your Ether joins a pool that secures Ethereum, and earns with it.\n\n**The least** is %{entryAmount} ETH.\n\n**To get it back** you unstake it, wait some days until the network lets it go, and take it back here. Keep a little Ether for the fees of both.',
  staking_help_trx:
    'Your TRX is set aside, and you give its votes to a validator who shares what he earns.\n\n**Only whole TRX** count. A new vote takes the place of all earlier ones.\n\n**To get it back** you unstake it. After 14 days you take it back here.',
  staking_help_ada:
    'All ADA at your address is staked with a pool, and stays at hand: you can spend it at any time.\n\n**A deposit** of 2 ADA is kept until you unstake.\n\n**Rewards** come every five days. Claim them before you unstake.',
  staking_help_sol:
    'Your SOL secures the network with a validator, and earns every two or three days.\n\n**To get it back** you unstake it. Two or three days later you take it back here.',
  staking_help_dot:
    'Your coins are set aside and back a validator, who shares what he earns.\n\n**Two steps**: first they are set aside, then they are given to a validator.\n\n**To get them back** you unstake them and wait: 28 days for DOT, 7 for KSM.',
  staking_help_xtz:
    'All XTZ at your address backs a baker, and stays at hand: you can spend it at any time.\n\n**Rewards** come to your address by themselves.\n\n**To stop** you unstake. Nothing has to be waited for.',
  staking_help_token:
    'Your tokens are lent to others, who pay for them.\n\n**To get them back** you take out as much as you like, at any time.',
};
