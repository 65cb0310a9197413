/**
 * Words for linking the wallet to a site through WalletConnect, running from scanning the code
 * through choosing addresses to the open connection and its later requests. Tokens such as
 * %{chainName} are plain text here and have to be filled in before display: with “Polygon”, the
 * switch title reads “Use Polygon too?”. Keep their spelling when rewording, or the value no
 * longer finds its place. Two messages send people to “Explore”, which repeats the wording of
 * explorer_title in start.ts, so change them together. `as const` makes the entries read-only and
 * gives each its exact text as type, at compile time only.
 */
export const walletConnect = {
  wallet: 'Wallet',
  WC2_0_des_scan: 'Scan the WalletConnect code that a site or a shop shows on another screen.',
  WC2_0_error_unknownCode:
    'This isn’t a WalletConnect code. On the site, choose WalletConnect and scan the code it shows.',
  WC2_0_des_connecting: 'Waiting for the site…',
  WC2_0_title_notConnected: 'Not connected',
  WC2_0_error_ended: 'The connection to this site has ended. Go back to the site, and connect again.',
  WC2_0_error_timeout: 'The site didn’t answer. Its code may have expired. Get a new one there.',
  WC2_0_error_phoneTime: 'Set your phone’s date and time, then scan again.',
  WC2_0_error_noWallet: 'You need a wallet first. Set one up, then open the site’s link again.',
  WC2_0_error_usedCode: 'This code has already been used. Get a new one on the site.',
  WC2_0_error_cardChains: 'The site needs a network that this card doesn’t support.',
  WC2_0_error_chains: 'The site needs a network that this wallet doesn’t support.',
  WC2_0_btn_scanAgain: 'Scan again',

  WC2_0_des_request: 'This site wants to connect to your wallet.',
  WC2_0_label_selectBlockchain: 'Networks',
  WC2_0_error_sorryQuendalionNotSupport:
    'WalletConnect doesn’t work here with this site’s networks. If it’s on Solana, open it under “Explore”, and choose Solana at the bottom right.',
  WC2_0_label_addresses: 'What the site will see',
  WC2_0_btn_editAddresses: 'Edit',
  WC2_0_des_noAddress: '%{chainName} isn’t in your wallet',
  WC2_0_error_selectOneAddressEveryChain: 'Choose at least one address on every network.',
  WC2_0_des_accessAndHint:
    'It will see these addresses and what they hold, and can ask you to sign. Nothing moves unless you confirm it.',
  WC2_0_btn_connect: 'Connect',
  WC2_0_error_notConnected: 'The connection failed. Get a new code on the site and try again.',

  cmm_connected: 'Connected',
  dialog_title_reconnect: 'Disconnected',
  WC2_0_des_keepConnection: 'Keep this page open while you use the site. Its requests will show up here.',
  disconnect_from_wallet_connect: 'Disconnect',
  WC2_0_des_backToDapp: 'Done. Go back to the site.',
  WC2_0_title_notSupport: 'Not available here',
  WC2_0_error_chainOfRequest:
    'The site asked for network %{chainId}, which isn’t in this wallet yet. Open the site under “Explore”: there, it can offer to add it.',
  WC2_0_error_noContracts: 'The site wants to create a contract. This wallet can’t do that.',
  WC2_0_title_switch: 'Use %{chainName} too?',
  WC2_0_des_switch: 'The site will see your address there, and can ask you to sign.',

  walletConnectQuestion_title: 'What is WalletConnect?',
  walletConnectQuestion_des:
    'It connects this wallet to a site on another screen. The site asks, you decide here, and your keys never leave your wallet.',
} as const;
