/** The send form, what its transaction costs, and the people it goes to. */
export const send = {
  send_title: 'Send %{symbol}',
  MAX: 'Max',
  crypto: 'Amount',
  address: 'To',
  cmm_pasteText: 'Paste',
  send_btn_scan: 'Scan',
  send_btn_contacts: 'Contacts',
  send_btn_addContact: 'Save contact',
  cmm_enterReceiveAddress: 'Recipient’s address',
  send_error_invalidAddress: 'This isn’t a valid %{network} address.',
  send_error_otherNetwork: 'This address is on another network. You need one on %{network}.',
  send_des_notYet: 'Can’t be sent here yet',
  sendError_offline_title: 'You’re offline',
  sendError_offline_des: 'Nothing was sent. Try again once you’re back online.',
  send_des_nobody: 'This address belongs to nobody. What you send to it is lost.',
  send_des_contract:
    'This address is a smart contract. Only send to it if its owner told you to: not every contract can return coins.',
  send_des_payer: 'This is the address that pays, so nothing would move. You may still lose the fee.',
  send_des_twin:
    'This only looks like an address you know: %{who}. Thieves make such copies. Compare all of it with the one you were given.',
  send_des_issuer:
    'This address issues %{symbol}. Only send to it if its owner told you to: tokens sent back to their issuer are destroyed.',
  send_des_bitcoins:
    'This could also be a Bitcoin address. Only send to it if its owner told you that it accepts %{symbol}.',
  send_des_noTrustLine:
    '%{symbol} can’t arrive here yet: the recipient has to add a trust line for this token first.',
  send_des_zeroAdded:
    'This address was a digit short, so a 0 was put in front: older wallets leave it out. Compare all of it with the one you were given.',
  cmm_insufficientBalance: 'Insufficient balance',
  send_des_amountTooHigh: '%{name} has %{balance} %{symbol}.',
  send_des_maxInParts: 'This is as much as fits into one payment. The rest can follow in the next one.',
  send_des_restFirst:
    'Tokens and stakes at this address need %{symbol} for their own fees. Keep a little here until you’ve moved them.',
  cmm_cannotFilterBalanceWithoutInscription: 'We can’t tell right now which coins carry inscriptions.',
  send_btc_excludeInscription: 'Keep inscriptions',
  send_btc_inscriptionWarning:
    'This payment could use up coins that carry inscriptions. Those can be worth far more than their face value.',
  Done: 'Done',
  Add: 'Add',
  'Tag (Optional)': 'Tag (optional)',
  'Memo (Optional)': 'Memo (optional)',
  cmm_enterTag: 'Recipient’s tag',
  cmm_enterMemo: 'Recipient’s memo',
  ct_X_con_des_InvalidAddr: 'This doesn’t look right. Check it with the recipient.',
  sendPage_des_memoTips:
    'Exchanges need it to know that a deposit is yours. Without it, you may lose your coins.',
  send_closed_title: 'You can’t send this right now',
  send_closed_des: 'The coin or its address is hidden, or is no longer in this wallet.',

  sendError_amountTooSmall_title: 'The amount is too small',
  sendError_amountTooSmall_des: 'The network doesn’t accept amounts this small. Send more.',
  sendError_token_title: 'Not enough %{symbol}',
  sendError_token_des: 'This address has less than you want to send. Enter less.',
  sendError_amountAndFee_title: 'Not enough for the amount and the fee',
  sendError_amountAndFee_des:
    'The network fee of about %{fee} %{feeSymbol} is added to the amount. Enter less, or tap Max.',
  sendError_fee_title: 'Not enough %{feeSymbol} for the fee',
  sendError_fee_des:
    'Sending %{symbol} costs about %{fee} %{feeSymbol}, which this address doesn’t have. Add %{feeSymbol} to it first.',
  sendError_keep_title: 'Some %{feeSymbol} must stay',
  sendError_keep_des:
    'The network keeps %{remaining} %{feeSymbol} at this address for as long as it’s in use. Enter less, or tap Max.',
  sendError_burn_title: 'The rest would be lost',
  sendError_burn_des:
    'An address with less than %{remaining} %{feeSymbol} is closed, and whatever is left on it is lost. Enter less.',
  sendError_receiver_title: 'The recipient needs more',
  sendError_receiver_des: 'A new address must receive at least %{remaining} %{feeSymbol}. Send more.',
  sendError_pending_title: 'An earlier payment is on its way',
  sendError_pending_des: 'Some of your coins can’t be spent until it has arrived. Try again later.',
  sendError_pendingWithBalance_des: 'Until it has arrived you can spend %{available} %{symbol}.',
  sendError_withToken_title: 'Not enough %{feeSymbol}',
  sendError_withToken_des:
    'Tokens are sent with some %{feeSymbol}. With the fee, and what has to stay with your other tokens, this payment takes %{reserve} %{feeSymbol}.',
  sendError_besideTokens_title: 'Some %{feeSymbol} must stay',
  sendError_besideTokens_des:
    'The tokens at this address need some %{feeSymbol} to stay with them. You can send up to %{reserve} %{feeSymbol}.',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    'Your card will show the account where the recipient keeps this token: %{tokenAccount}',
  sd_ton_reminder_cardDisplay: 'Your card will show this address as: %{address}',
  sd_xtz_reminder_reveal:
    'Before its first payment, a Tezos address has to publish its public key. That happens first, and doesn’t send anything yet.',
  sendError_noWallet_title: 'This isn’t a wallet address',
  sendError_noWallet_des:
    'It can’t hold %{symbol}. Ask the recipient for the address of their Solana wallet.',
  sendError_noTrust_title: 'The recipient can’t hold %{symbol} yet',
  sendError_noTrust_des: 'They need to add a trust line for this token first. Nothing was sent.',
  sendError_memo_title: 'You can’t send this memo',
  sendError_memo_des:
    'It’s too long, or has characters your card can’t display. Make it shorter, with the letters A to Z and digits.',
  sendError_card_title: 'Your card can’t sign this payment',
  sendError_cardAddress_des:
    'Your card can’t pay to addresses of this kind. Ask the recipient for another one, or pay from another wallet.',
  sendError_needsMemo_title: 'This recipient needs a memo',
  sendError_needsMemo_des:
    'Many people share this address, and only the memo says whose money it is. Ask the recipient for it, and enter it below the amount.',
  sendError_needsTag_title: 'This recipient needs a tag',
  sendError_needsTag_des:
    'Many people share this address, and only the tag says whose money it is. Ask the recipient for it, and enter it below the amount.',
  sendError_blacklisted_title: 'This address is blocked',
  sendError_blacklisted_des:
    'The issuer of %{symbol} has blocked it at this address. Nothing was sent. Only the issuer can lift the block.',
  sendError_refused_title: 'This address doesn’t accept %{symbol}',
  sendError_refused_des: 'The network would refuse this payment. Nothing was sent. Check the recipient.',
  sendError_cost_title: 'We don’t know the network fee',
  sendError_cost_des:
    'The network didn’t say what this costs. Nothing was sent. Check your connection and the recipient, then try again.',

  evmFee_title: 'Network fee',
  evmFee_label_fee: 'Fee',
  evmFee_label_total: 'At most',
  evmFee_label_gasLimit: 'Gas limit',
  evmFee_error_gas:
    'This will probably need more gas. If the gas runs out, the transaction fails, and you still pay the fee.',
  evmFee_label_gasPrice: 'Gas price',
  evmFee_label_maxFee: 'Max fee',
  evmFee_label_priorityFee: 'Max priority fee',
  cmm_transaction_calculate: 'Speed up this payment?',
  bumpFee_des_replaces:
    'This replaces the pending payment. Only one of the two will go through. “Cancel” leaves the pending one as it is.',
  bumpFee_des_less: 'Part of the fee comes out of what the recipient gets.',
  bumpFee_des_tooLow: 'The network only accepts a replacement with a fee of at least %{amount} BTC.',
  bumpFee_des_tooHigh: 'The fee is more than the amount. Choose a lower one.',
  bumpFee_title_notPossible: 'You can’t speed up this payment',
  bumpFee_des_arrived: 'The network has already confirmed it.',
  bumpFee_des_unproven: 'This phone can’t check who it pays, or how much.',
  bumpFee_des_changeSpent:
    'A later payment uses the change from this one, and would fail if you sped this one up. Speed up the later one instead.',
  dialog_setting_firmware_update_str: 'Update your card first',
  spk_X_con_des_upadteInrto: 'This card’s firmware can’t sign a replacement yet.',
  btcFee_label_rate: 'Fee rate',
  fee_error_tooLow: 'The network doesn’t take a fee this low.',
  btcFee_des_whole: 'Only whole numbers count here: this is %{rate}.',
  btcFee_des_dust: '%{amount} %{symbol} of the fee would be too little to come back as change.',
  solFee_label_price: 'Price per unit',
  solFee_des_price: 'A higher price moves your payment ahead of others when the network is busy.',
  evmFee_btn_apply: 'Use this fee',
  cmm_feeBasic: 'Basic',
  cmm_feeAdvanced: 'Advanced',
  cmm_slow: 'Slow',
  cmm_average: 'Average',
  cmm_fast: 'Fast',
  ma_3_des_expectedTimeSlow: 'Takes a few minutes or longer',
  ma_3_des_expectedTimeAverage: 'Takes about 30 seconds',
  ma_3_des_expectedTimeFast: 'Takes about 15 seconds',
  validate_zero_fee_str: 'The fee can’t be zero.',
  ma_X_des_lowerFeeAlert: 'The fee is less than the network asks for. The transaction may take a long time.',
  approveAmount_label: 'May spend up to',
  tx_con_des_whatIsApprove:
    'The contract can take this much from your address without asking again. Don’t approve more than you need now.',

  settings_title_addressBook: 'Contacts',
  addressBook_management_title: 'Contacts',
  addressBook_choose_title: 'Choose a contact',
  addressBook_title_hasNothing: 'No contacts yet',
  addressBook_title_noneHere: 'No contacts for %{network} yet',
  addressBook_des_hasNothing: 'Save the addresses you send to, and pick them by name.',
  addressBook_des_notFound: 'No matching contacts.',
  addressBook_search: 'Name or address',
  addressBook_title_new: 'New contact',
  addressBook_title_edit: 'Edit contact',
  addressBook_label_name: 'Name',
  addressBook_label_network: 'Network',
  addressBook_btn_save: 'Save',
  addressBook_btn_add: 'Add contact',
  addressBook_btn_delete: 'Delete',
  addressBook_des_known: 'You’ve already saved this address as %{label}.',
  addressBook_delete_title: 'Delete %{label}?',
  addressBook_delete_des: 'This only deletes the contact. Your coins and your history stay.',
  whatIsEVM: 'One EVM contact works on all EVM networks, unless it’s an exchange.',
  btn_seeMore: 'Learn more',
  addressBook_evm_title: 'What is EVM?',
  addressBook_evm_des:
    'Ethereum and similar networks share the same addresses. You can pay a person on any of them. An exchange only accepts the networks it names: anything sent over another may be lost.',
  send_des_otherNetwork:
    'You saved this contact for %{saved}. On %{network}, they may have another address. Ask them first.',
} as const;
