/*
 * Korean texts for the list of wallets and the settings of a card. Wallets on the phone and on
 * cards are listed under separate headings, and leaving them is worded differently: 제거 takes a
 * card's wallet off this phone, while 삭제 is used for a wallet kept on the phone itself. Further
 * texts cover pairing phones with a card, and what to do when this phone lacks a wallet's key or a
 * card may not recognise the phone. The object is passed on by all.ts under its own name, so
 * renaming the constant changes what importers of all.ts see.
 */
import type { accounts as english } from '../en/accounts';

/**
 * The noun after a slot carries the particle: a phone's name would need 을 or 를 by its last sound,
 * but in '%{phone} 기기를' the 를 follows 기기 and fits whatever the name is.
 * walletManagement_dialog_msg_deleteWallet promises that the coins stay on the card, so where the
 * card may no longer hold the wallet, walletManagement_dialog_msg_deleteLostWallet has to be shown
 * instead. repairCard_des asks to pair again, whereas repairCard_noWallet_des is for a card that
 * was reset, where pairing brings no wallet back and the phrase or another card of the set is
 * needed.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: '내 지갑',
  accounts_title_phone: '이 휴대폰',
  accounts_title_cards: '카드',
  accounts_btn_add: '지갑 추가',
  accounts_btn_actions: '%{name} 관리',
  accounts_btn_switch: '지갑 전환',
  accounts_empty: '아직 지갑이 없어요',
  accountAction_edit: '이름 변경',
  accountAction_delete: '이 휴대폰에서 제거',
  accountAction_delete_software: '이 지갑 삭제',
  addAccount_card: '카드',
  addAccount_card_des: '키를 이 휴대폰과 분리해 보관해요',
  addAccount_phone: '이 휴대폰의 지갑',
  addAccount_phone_des: '새로 만들거나 쓰던 지갑을 복구해요',
  walletQuestion_title_walletSwitcher: '지갑 안내',
  walletManagementHelp_des:
    '지갑마다 코인과 주소가 따로 있어요. 화면에 보이는 코인과 보내는 코인은 언제나 맨 위에 이름이 표시된 지갑의 것이에요.',
  walletManagement_title_editWalletLabel: '지갑 이름 변경',
  walletManagement_dialog_msg_deleteWallet:
    '이 카드의 지갑을 이 휴대폰에서 제거할까요? 코인은 카드에 안전하게 남고, 지갑은 다시 추가할 수 있어요. 휴대폰을 바꾸는 중이라면 새 휴대폰에 먼저 추가하세요.',
  walletManagement_dialog_msg_deleteLostWallet:
    '이 카드의 지갑을 이 휴대폰에서 제거할까요? 카드에 지갑이 더 이상 없을 수 있어요. 그런 경우 복구 문구로만 코인을 되찾을 수 있어요.',
  cmm_cardId: '카드 번호',
  cmm_walletName: '이름',
  cmm_edit_success: '이름을 저장했어요',
  cmm_delete_success: '지갑을 제거했어요',
  accounts_error_delete: '지갑을 제거하지 못했어요. 다시 시도하세요.',

  cardSettings_title: '카드 설정',
  cardSettings_des: '페어링, 주소, 초기화',
  cardSettings_title_card: '카드',
  cardSettings_title_devices: '휴대폰',
  cardSettings_title_account: '지갑',
  cardSettings_con_title_resetCard: '카드 초기화',
  tv_setting_allow_new_pairing_str: '새 휴대폰',
  set_btn_title_allowNewPairing: '새 휴대폰 허용',
  set_btn_des_allowNewPairing:
    '허용하면 페어링 비밀번호를 아는 사람은 누구나 이 카드에 휴대폰을 페어링할 수 있어요.',
  tv_setting_show_full_address_str: '카드의 주소 표시',
  tv_setting_enable_full_address_str: '전체 주소 표시',
  set_btn_des_fullAddress: '승인하기 전에 카드가 주소의 모든 글자를 보여 줘요.',
  st_title_pairing_password: '페어링 비밀번호',
  st_description_pairing_password:
    '이 카드와 페어링할 휴대폰에 입력하세요. 다른 사람에게는 알려 주지 마세요.',
  dialog_setting_plz_allow_new_pairing_device_title:
    '지금은 이 카드에 새 휴대폰을 페어링할 수 없어요. 먼저 새 휴대폰을 허용하세요.',
  deviceManagement_title: '페어링된 휴대폰',
  deviceManagement_des: '%{cardId} 카드를 쓸 수 있는 휴대폰이에요. 제거하려면 항목을 옆으로 밀거나 누르세요.',
  deviceManagement_btn_remove: '%{phone} 제거',
  current_device: '이 휴대폰',
  dialog_deviceManagement_removeDevice_content:
    '%{phone} 기기를 제거할까요? 제거한 기기에서 이 카드를 다시 쓰려면 페어링 비밀번호가 필요해요.',

  pls_recovery_wallet_alert_title: '지갑을 복구하세요',
  restoreHotWallet_des:
    '이 지갑의 키가 이 휴대폰에 없어요. 이 지갑의 복구 문구로 되찾을 수 있어요. 휴대폰을 바꿨다면 이전 휴대폰을 버리지 마세요. 거기서는 아직 코인을 보낼 수 있어요.',
  btn_maybeLater: '나중에',
  restoreHotWallet_btn_restore: '복구',
  restoreHotWallet_toast_restored: '지갑을 복구했어요',
  repairCard_title: '카드를 다시 페어링하세요',
  repairCard_des:
    '카드가 이 휴대폰을 알아보지 못할 수 있어요. 카드를 준비하고 다시 페어링하세요. 휴대폰을 바꿨다면, 모든 지갑을 여기서 쓸 수 있을 때까지 이전 휴대폰을 버리지 마세요.',
  repairCard_btn: '다시 페어링',
  repairCard_toast_paired: '카드를 페어링했어요',
  repairCard_noWallet_title: '빈 카드예요',
  repairCard_noWallet_des:
    '그사이 카드가 초기화되어 이 휴대폰에서 카드의 지갑을 쓸 수 없어요. 복구 문구로 카드에 지갑을 복구하거나, 같은 세트의 다른 카드를 사용하세요.',
};
