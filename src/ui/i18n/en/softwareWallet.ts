/** Creating and restoring the software wallet. */
export const softwareWallet = {
  activateSoftwareWallet_title: 'Wallet on this phone',
  activateSoftwareWallet_heading: 'How do you want to start?',
  activateSoftwareWallet_btn_create: 'Create a new wallet',
  activateSoftwareWallet_des_create: 'For your first coins',
  activateSoftwareWallet_btn_restore: 'Restore a wallet',
  activateSoftwareWallet_des_restore: 'With its recovery phrase',
  activateSoftwareWallet_btn_open: 'Open the wallet on this phone',
  activateSoftwareWallet_des_open: 'With its password',
  activateSoftwareWallet_btn_guest: 'Look around first',
  activateSoftwareWallet_btn_terms: 'Terms of use',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Write down these words',
  varifyPhrase_des: 'In this order, on paper. You can’t look them up here later.',
  recoveryPhrase_con_yourPhrase: 'Creating your phrase',
  recoveryPhrase_tip_paper: 'Paper can’t be hacked. A photo or a note in the cloud can.',
  recoveryPhrase_tip_nobody: 'Anyone who has these words has your coins. We will never ask for them.',
  recoveryPhrase_tip_lost: 'If you lose the wallet, only these words bring your coins back.',
  btn_nextStep: 'Next',
  generate_phrase_error: 'The phrase couldn’t be created. Try again.',

  varifyPhrase_title: 'Check your words',
  varifyPhrase_des_selectWords: 'Tap them in the order you wrote them down.',
  varifyPhrase_des_incorrectInput: 'That’s not the next word. Tap it to remove it.',
  varifyPhrase_label_takeBack: 'Remove %{word}',
  createWallet_des_notConfirmed: 'Your words are right. Now confirm your wallet.',
  createWallet_btn_confirm: 'Confirm',
  varifyPhrase_btn_clear: 'Start over',

  importPhrase_title: 'Restore your wallet',
  importPhrase_btn: 'Restore wallet',
  importPhrase_des: 'Your phrase stays on this phone.',
  importPhrase_des_bitcoin: 'Bitcoin at bc1q… or 1… is safe, but won’t show here.',
  importPhrase_label_enterPhrase: 'Recovery phrase',
  importPhrase_input_placeholder: 'Your words or numbers, in order',
  recovery_dialog_seedPhraseError_content:
    'This phrase doesn’t work here. Check the words and their order. Phrases from TON wallets only work there.',
  recovery_dialog_seedPhraseError_word: 'We don’t know the word “%{word}”.',
  cmm_done: 'Done',
  btn_tryAgain: 'Try again',
  importWallet_loading: 'Setting up your wallet',
  importWallet_error: 'The wallet couldn’t be set up, and nothing was saved. Try again.',

  openKeptWallet_title: 'A wallet is still on this phone',
  openKeptWallet_des:
    'The app has lost its data, but not the keys. Enter this wallet’s password to open it again.',
  openKeptWallet_btn: 'Open the wallet',
  openKeptWallet_btn_other: 'Start with another wallet',

  scamPhrase_title: 'Don’t use this phrase',
  scamPhrase_des:
    'It’s known from scams. Others have it too, and will take anything you send there. Create your own wallet instead.',
  overwriteWallet_title: 'Replace the wallet on this phone?',
  overwriteWallet_des:
    'You’ve entered the phrase of a different wallet, which will replace the one on this phone. To get the old wallet back, you’ll need the old recovery phrase.',
  overwriteWallet_des_new:
    'The new wallet will replace the one that’s on this phone now. Only the old wallet’s recovery phrase can bring the old one back. Do you have it on paper?',
  overwriteWallet_des_unopened:
    'This phone still has a recovery phrase that can’t be opened any more. It will be replaced. Only the same phrase on paper can bring its wallet back.',
  overwriteWallet_btn: 'Replace',
} as const;
