/** Creating and restoring the software wallet. */
export const softwareWallet = {
  activateSoftwareWallet_title: 'Wallet on this phone',
  activateSoftwareWallet_heading: 'How do you want to begin?',
  activateSoftwareWallet_btn_create: 'Create a new wallet',
  activateSoftwareWallet_des_create: 'For your first coins',
  activateSoftwareWallet_btn_restore: 'Restore a wallet',
  activateSoftwareWallet_des_restore: 'With its recovery phrase',
  activateSoftwareWallet_btn_guest: 'Look around first',
  activateSoftwareWallet_btn_terms: 'Terms of use',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Write down these words',
  varifyPhrase_des: 'In this order, on paper. They are the only way back to your coins.',
  recoveryPhrase_con_yourPhrase: 'Making your phrase',
  recoveryPhrase_tip_paper: 'Paper can’t be hacked. A photo or a note in a cloud can.',
  recoveryPhrase_tip_nobody: 'Whoever has these words has your coins. Nobody of us will ever ask for them.',
  recoveryPhrase_tip_lost: 'Once the wallet is lost, only these words bring the coins back.',
  btn_nextStep: 'Next',
  generate_phrase_error: 'No phrase could be made. Try again.',

  varifyPhrase_title: 'Check your words',
  varifyPhrase_des_selectWords: 'Tap them in the order that you wrote down.',
  varifyPhrase_des_incorrectInput: 'That is not the next word. Tap it to take it back.',
  varifyPhrase_label_takeBack: 'Take back %{word}',
  createWallet_des_notConfirmed: 'Your words are right. The wallet is not confirmed yet.',
  createWallet_btn_confirm: 'Confirm',
  varifyPhrase_btn_clear: 'Start over',

  importPhrase_title: 'Restore your wallet',
  importPhrase_btn: 'Restore wallet',
  importPhrase_des: 'The phrase stays on this phone.',
  importPhrase_label_enterPhrase: 'Recovery phrase',
  importPhrase_input_placeholder: 'The words, or the numbers, in their order',
  recovery_dialog_seedPhraseError_content: 'This is no recovery phrase. Check the words and their order.',
  cmm_done: 'Done',
  btn_tryAgain: 'Try again',
  importWallet_loading: 'Setting up your wallet',
  importWallet_error: 'The wallet could not be set up. Nothing was stored. Try again.',

  scamPhrase_title: 'Don’t use this phrase',
  scamPhrase_des:
    'It is known from scams: others have it too, and take whatever you send there. Create a wallet of your own.',
  overwriteWallet_title: 'Replace the wallet on this phone?',
  overwriteWallet_des:
    'This phrase belongs to another wallet. The one that is here now goes, and only its own phrase brings it back.',
  overwriteWallet_des_new:
    'The wallet that is here now goes, and only its own phrase brings it back. Have you written it down?',
  overwriteWallet_btn: 'Replace',
} as const;
