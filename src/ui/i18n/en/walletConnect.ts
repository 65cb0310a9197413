export const walletConnect = {
  wallet: 'Wallet',
  WC2_0_des_scan: 'Scan the WalletConnect code that a site or a shop shows on another screen.',
  WC2_0_error_unknownCode:
    'This is no code of WalletConnect. Ask the site for “WalletConnect” and scan that.',
  WC2_0_des_connecting: 'Waiting for the site…',
  WC2_0_title_notConnected: 'Not connected',
  WC2_0_error_timeout: 'The site didn’t answer. Its code may be too old: load a new one there.',
  WC2_0_error_noWallet: 'You need a wallet first. Set one up, then open the site’s link again.',
  WC2_0_error_usedCode: 'This code has been used already. Load a new one on the site.',
  WC2_0_error_cardChains: 'The site needs a network that this card can’t sign for.',
  WC2_0_error_chains: 'The site needs a network that this wallet doesn’t know.',
  WC2_0_btn_scanAgain: 'Scan again',

  WC2_0_des_request: 'This site wants to connect to your wallet.',
  WC2_0_label_selectBlockchain: 'Networks',
  WC2_0_error_sorryQuendalionNotSupport: 'This wallet has none of the networks that the site uses.',
  WC2_0_label_addresses: 'What the site sees',
  WC2_0_btn_editAddresses: 'Edit',
  WC2_0_des_noAddress: '%{chainName} isn’t in your wallet',
  WC2_0_error_selectOneAddressEveryChain: 'Choose at least one address on every network.',
  WC2_0_des_accessAndHint:
    'It sees these addresses and what they hold, and can ask you to sign. Nothing moves unless you confirm it.',
  WC2_0_btn_connect: 'Connect',
  WC2_0_error_notConnected: 'The connection didn’t come about. Load a new code on the site and try again.',

  cmm_connected: 'Connected',
  dialog_title_reconnect: 'Disconnected',
  WC2_0_des_keepConnection: 'Keep this page open while you use the site. Its requests show here.',
  disconnect_from_wallet_connect: 'Disconnect',
  WC2_0_des_backToDapp: 'Done. Go back to the site.',
  WC2_0_title_notSupport: 'Not possible here',
  WC2_0_error_chainOfRequest: 'The site asked for network %{chainId}, which this wallet doesn’t know.',
  WC2_0_title_switch: 'Use %{chainName} too?',
  WC2_0_des_switch: '%{name} will see your address there, and can ask you to sign.',

  walletConnectQuestion_title: 'What is WalletConnect?',
  walletConnectQuestion_des:
    'It connects this wallet to a site on another screen. The site asks, you decide here, and your keys stay where they are.',
} as const;
