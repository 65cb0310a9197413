/*
 * Words what happens between phone and card: connecting over Bluetooth or NFC, confirming on the
 * card, and the reasons why a card can't be used. The connection texts differ because one kind of
 * card has to be switched on and kept near, while the other lies on the back of the phone. The
 * later texts sort out whose wallet a card holds: none, another one, a damaged one or a copy. Each
 * names the way back to the assets that fits its case, so they can't stand in for one another.
 */
import type { cards as english } from '../en/cards';

/**
 * Keys ending in _set are for a card with others in its set and offer one of those as a way out;
 * their plain counterparts can't promise that. Values go in by name, not by position, so Chinese
 * may put the total first: with totalCount 3 and signedCount 1 it says that of 3 signatures 1 is
 * done. The limit of five wrong passwords is written into two texts, and only the number used is
 * filled in: amount 2 reads as 5 chances, 2 used. The text for %{cardId} in use quotes the label
 * of the cancel entry.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: '请将卡片开机',
  cmm_connectCard_inUse: '如果卡片已经开机，可能是另一台手机正在使用它。',
  cmm_connectCard_copy: '如需改用卡片 %{cardId}，请点按“取消”，然后在钱包列表中选择它。',
  cmm_cardSerial: '卡片编号',
  cmm_connectRequest: '连接成功前，请让卡片靠近这台手机。',
  hintPressingCard_pleasePressText: '请按下卡片的按键',
  title_confirm: '在卡片上确认',
  cancel: '取消',

  bleConnect_des_waiting: '卡片正在完成另一项操作，完成后会自动继续。',
  bleConnect_title_failed: '卡片没有响应',
  bleConnect_des_failed: '请确认卡片已开机、有电、靠近这台手机，且未被其他手机占用，然后重试。',

  bleConnect_title_refused: '卡片拒绝了请求',
  bleConnect_des_refused: '它返回代码 %{code}。请将卡片关机再开机，然后重试。',

  nfc_title_connecting: '将卡片贴近手机',
  nfc_des_connecting: '将卡片平贴在手机背面的上半部。如果没有反应，请稍微往上或往下移。',
  nfc_des_connecting_named: '将卡片 %{cardId} 平贴在手机背面的上半部。如果没有反应，请稍微往上或往下移。',
  nfc_title_waiting: '请稍候',
  nfc_des_preparing: '先查询网络，再由卡片签名。',
  nfc_des_waiting: '读卡器还在结束上一次读取。',
  nfc_des_connecting_set: '将卡片 %{cardId} 或同一组的其他卡片，平贴在手机背面的上半部。',
  tappingCard_des: '请勿移开',
  nfc_des_otherCard: '这不是你的卡片，或移开得太早。请只将你的卡片平贴在手机背面。',
  nfc_title_noCard: '未找到卡片',
  nfc_title_off: 'NFC 已关闭',
  nfc_des_off: '手机需要 NFC 才能连接卡片。请在设置中打开。',
  nfc_title_failed: '没有成功',
  nfc_errorSessionBusy: '这台手机仍在处理卡片，请稍后重试。',
  cardError_title_senseInterrupted: '卡片移开得太早',
  cardError_senseInterrupted: '请重试，手机完成前请勿移动卡片。',
  cardError_des_senseInterruptedWithProgress:
    '卡片移开得太早：%{totalCount} 个签名中已完成 %{signedCount} 个。请再次将卡片贴近手机，完成其余签名。',

  cmm_softwareWallet: '手机钱包',
  lostPairing_title: '未与这台手机配对',
  lostPairing_des: '要使用你的资产，请重新配对 %{cards}。',
  lostPairing_des_set: '%{cards} 未与这台手机配对。请改用同一组的其他卡片，或在“添加钱包”中配对这张卡片。',
  emptyCard_title: '这张卡片是空的',
  emptyCard_btn: '恢复钱包',
  emptyCard_des_set: '%{cardId} 中没有钱包。请改用同一组的其他卡片，或用助记词把钱包恢复到这张卡片。',
  emptyCard_des: '%{cardId} 中没有钱包。要重新使用你的资产，请用助记词把钱包恢复到这张卡片。',
  newWallet_des:
    '这台手机仍显示原钱包的资产。只有原钱包的助记词才能找回它们。打开新钱包后，它们将不再显示在这里。',
  emptyCard_des_known: '这台手机仍显示 %{cardId} 的原钱包。请先将其移除，再将卡片用于其他钱包。',
  badWallet_title: '这个钱包无法使用',
  badWallet_des:
    '早期固件的缺陷损坏了它。请先在另一个钱包中输入你的助记词，确认资产都在那里，然后再重置这张卡片。',
  otherWallet_title: '这张卡片中现在是另一个钱包',
  otherWallet_des:
    '%{cardId} 已被重新设置。你在这里看到的资产，只有原钱包的助记词才能找回。打开新钱包后，它们将不再显示在这台手机上。',
  otherWallet_des_set:
    '%{cardId} 已被重新设置。要使用你在这里看到的资产，请使用同一组的其他卡片，或原钱包的助记词。',
  otherWallet_btn: '打开新钱包',
  takePlace_title: '卡片 %{newCardId} 可以打开此钱包',
  takePlace_des:
    '在这台手机上，此钱包属于卡片 %{knownCardId}。如果那张卡片丢了，可以由这张接替。名称和地址都会保留。',
  takePlace_btn_keep: '没有丢失',
  takePlace_btn_replace: '替换',
  tv_warning_firmware_update_required: '卡片需要更新',
  dialog_msg_firmware_update_required: '它的固件太旧，不支持此操作。更新需要几分钟。',
  pls_update_firmware: '如果上一次更新中断了，这次更新会恢复卡片中保存的内容。如果你有助记词，也请准备好。',
  pls_update_firmware_kept: '上一次更新中断了。卡片中的内容仍然保留，更新后即可恢复。',

  cardErrorCreateWallet_des: '此卡片已与另一台手机配对。',
  cardErrorCreateWallet_title: '此卡片已在使用',
  cardErrorCreateWallet_des_choices: '请打开其中的钱包，或重置卡片以新建钱包。',
  card_des_whoseWallet:
    '卡片中的钱包不是你自己创建的？创建它的人可以拿走你转入的一切。请先将你的资产转到其他钱包，再重置卡片。',
  cardErrorCreateWallet_des_reset: '请换一张空卡片，或重置这张卡片。',
  cardErrorCreateWallet_des_copy: '卡片中是卡片 %{cardId} 的钱包副本，该钱包就在这台手机上。',
  cardErrorCreateWallet_con_desc_resetCard:
    '这会清除其中的钱包和配对。如果其他卡片中都没有此钱包，就只能用它的助记词找回。',
  cardErrorCreateWallet_con_title_resetCard: '要重置此卡片吗？',
  enableCard_error_cardIdWrong: '这是另一张卡片。请将卡片 %{cardId} 贴近手机。',
  enableCard_error_empty: '此卡片中还没有钱包。',
  enableCard_error_unknown: '这不是 Quendalion Ro 卡，或者它太旧，此应用无法支持。',
  enableCard_error_duplicate: '这张卡片刚刚已添加，请换下一张。',
  enterSeed_error_invalid:
    '卡片密码错误。共 5 次机会，已用 %{amount} 次。忘记密码了？可以在有此钱包的手机上更改。',
  change_card_failed_freeze:
    '密码已输错五次，此卡片不再接受新手机。请用已与它配对的手机更改卡片密码，或用同一组的其他卡片或助记词打开钱包。',
  changeCard_error_cardIsUnsuitable: '此卡片中是另一个钱包。请改用存有此钱包的同组卡片。',
  cardOfOtherSet_error: '此卡片中是另一个钱包。请改用卡片 %{cardId}，或同一组的其他卡片。',
  checkCard_error_primaryUnknown: '这台手机还不知道主卡中的钱包。请先核对主卡。',
  changeCard_error_lostCardUnknown: '这台手机上缺少丢失卡片的信息。请点按“添加钱包”，并在那里使用备份卡。',
  changeCard_error_isMainCard: '这已经是你的主卡。',
  addBackupCard_error_isMainCard: '这是你的主卡，请改用备份卡。',
  addBackupCard_error_isBackup: '这张卡片已经是此钱包的备份卡。请换一张空卡片。',
};
