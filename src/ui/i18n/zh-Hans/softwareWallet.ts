/*
 * Carries the Simplified Chinese words for a wallet kept on the phone: creating one, writing down
 * and checking its phrase, restoring from a phrase, reopening a wallet whose app data was lost,
 * and replacing an existing one. The keys follow the English table, checked at compile time only.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * Three overwrite texts cover different losses: restoring another phrase, creating a new wallet,
 * and replacing a phrase that can no longer be opened. Each says that only the old phrase brings
 * the old wallet back, which a shortened text must keep. A phrase error has a general text and one
 * that names the unknown word. The key ending in url holds a web address, not words to translate.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: '手机钱包',
  activateSoftwareWallet_heading: '你想如何开始？',
  activateSoftwareWallet_btn_create: '新建钱包',
  activateSoftwareWallet_des_create: '存放你的第一笔资产',
  activateSoftwareWallet_btn_restore: '恢复钱包',
  activateSoftwareWallet_des_restore: '使用它的助记词',
  activateSoftwareWallet_btn_open: '打开这台手机上的钱包',
  activateSoftwareWallet_des_open: '使用它的密码',
  activateSoftwareWallet_btn_guest: '先看看',
  activateSoftwareWallet_btn_terms: '使用条款',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: '抄下这些单词',
  varifyPhrase_des: '请按此顺序写在纸上。以后无法在这里查看。',
  recoveryPhrase_con_yourPhrase: '正在生成助记词',
  recoveryPhrase_tip_paper: '纸不怕黑客，照片和云笔记却可能被盗。',
  recoveryPhrase_tip_nobody: '谁拿到这些单词，谁就能拿走你的资产。我们绝不会向你索要。',
  recoveryPhrase_tip_lost: '一旦钱包丢失，只有这些单词才能找回资产。',
  btn_nextStep: '下一步',
  generate_phrase_error: '未能生成助记词，请重试。',

  varifyPhrase_title: '核对单词',
  varifyPhrase_des_selectWords: '请按你抄写的顺序点按。',
  varifyPhrase_des_incorrectInput: '顺序不对，点按可撤回。',
  varifyPhrase_label_takeBack: '撤回 %{word}',
  createWallet_des_notConfirmed: '单词正确。现在请确认钱包。',
  createWallet_btn_confirm: '确认',
  varifyPhrase_btn_clear: '重新开始',

  importPhrase_title: '恢复你的钱包',
  importPhrase_btn: '恢复钱包',
  importPhrase_des: '助记词只会留在这台手机上。',
  importPhrase_des_bitcoin: 'bc1q… 或 1… 地址的 Bitcoin 仍然安全，但这里不会显示。',
  importPhrase_label_enterPhrase: '助记词',
  importPhrase_input_placeholder: '按顺序输入单词或数字',
  recovery_dialog_seedPhraseError_content:
    '这组助记词在这里无效。请检查单词及其顺序。TON 钱包的助记词只能在 TON 钱包中使用。',
  recovery_dialog_seedPhraseError_word: '无法识别单词“%{word}”。',
  cmm_done: '完成',
  btn_tryAgain: '重试',
  importWallet_loading: '正在设置你的钱包',
  importWallet_error: '未能设置钱包。没有保存任何内容，请重试。',

  openKeptWallet_title: '这台手机上还有一个钱包',
  openKeptWallet_des: '应用的数据丢失了，但私钥还在。输入这个钱包的密码，即可重新打开。',
  openKeptWallet_btn: '打开钱包',
  openKeptWallet_btn_other: '使用其他钱包',

  scamPhrase_title: '请勿使用这组助记词',
  scamPhrase_des: '它是已知的诈骗助记词：别人也持有它，并会拿走你转入的一切。请新建自己的钱包。',
  overwriteWallet_title: '要替换手机钱包吗？',
  overwriteWallet_des:
    '你输入的是另一个钱包的助记词，它会替换这台手机上现有的钱包。之后要找回旧钱包，需要旧钱包的助记词。',
  overwriteWallet_des_new:
    '新钱包会替换这台手机上现有的钱包。只有旧钱包的助记词才能找回旧钱包。你把它抄在纸上了吗？',
  overwriteWallet_des_unopened:
    '这台手机上还有一份已无法打开的助记词。它会被替换，只有写在纸上的同一份助记词才能找回那个钱包。',
  overwriteWallet_btn: '替换',
};
