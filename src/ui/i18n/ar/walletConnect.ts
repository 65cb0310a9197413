/*
 * Holds the Arabic texts for linking the wallet to a website through WalletConnect. They follow
 * the connection from scanning a code, through choosing networks and addresses, to an open session
 * in which the site sends requests, and on to its end. Errors name the next step, since the cure
 * differs: a used or stale code calls for a fresh one, while an ended session is reconnected from
 * the site.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * Two errors send the user to «استكشاف», which has to match explorer_title in the start texts or
 * the user will look for a section that does not exist. The one about Solana also names a spot,
 * bottom left, so it depends on the layout there. WC2_0_error_cardChains and WC2_0_error_chains
 * differ in whether the card or the wallet lacks the network.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'المحفظة',
  WC2_0_des_scan: 'امسح ضوئيًا رمز WalletConnect الذي يعرضه موقع أو متجر على شاشة أخرى.',
  WC2_0_error_unknownCode:
    'هذا ليس رمز WalletConnect. اختر «WalletConnect» في الموقع، وامسح ضوئيًا الرمز الذي يظهر.',
  WC2_0_des_connecting: 'بانتظار الموقع…',
  WC2_0_title_notConnected: 'لم يتم الاتصال',
  WC2_0_error_ended: 'انتهى الاتصال بهذا الموقع. ارجع إلى الموقع، وأعد الاتصال من هناك.',
  WC2_0_error_timeout: 'لم يستجب الموقع. قد يكون رمزه قديمًا: حمّل رمزًا جديدًا هناك.',
  WC2_0_error_phoneTime: 'اضبط التاريخ والوقت في هاتفك، ثم امسح الرمز ضوئيًا مرة أخرى.',
  WC2_0_error_noWallet: 'تحتاج إلى محفظة أولًا. أعدّ واحدة، ثم افتح رابط الموقع مرة أخرى.',
  WC2_0_error_usedCode: 'سبق استخدام هذا الرمز. حمّل رمزًا جديدًا في الموقع.',
  WC2_0_error_cardChains: 'يحتاج الموقع إلى شبكة لا تدعمها هذه البطاقة.',
  WC2_0_error_chains: 'يحتاج الموقع إلى شبكة لا تدعمها هذه المحفظة.',
  WC2_0_btn_scanAgain: 'إعادة المسح الضوئي',

  WC2_0_des_request: 'يريد هذا الموقع الاتصال بمحفظتك.',
  WC2_0_label_selectBlockchain: 'الشبكات',
  WC2_0_error_sorryQuendalionNotSupport:
    'لا يعمل WalletConnect هنا مع شبكات هذا الموقع. إذا كان على Solana، فافتحه من «استكشاف»، واختر Solana من أسفل اليسار.',
  WC2_0_label_addresses: 'ما يراه الموقع',
  WC2_0_btn_editAddresses: 'تعديل',
  WC2_0_des_noAddress: 'لم تضف %{chainName} إلى محفظتك',
  WC2_0_error_selectOneAddressEveryChain: 'اختر عنوانًا واحدًا على الأقل على كل شبكة.',
  WC2_0_des_accessAndHint:
    'يرى الموقع هذه العناوين وما فيها، ويمكنه أن يطلب توقيعك. لا يُنقل شيء ما لم تؤكّده.',
  WC2_0_btn_connect: 'اتصال',
  WC2_0_error_notConnected: 'لم يتم الاتصال. حمّل رمزًا جديدًا في الموقع، وأعد المحاولة.',

  cmm_connected: 'متصل',
  dialog_title_reconnect: 'انقطع الاتصال',
  WC2_0_des_keepConnection: 'أبقِ هذه الصفحة مفتوحة أثناء استخدام الموقع. تظهر طلباته هنا.',
  disconnect_from_wallet_connect: 'قطع الاتصال',
  WC2_0_des_backToDapp: 'تم. ارجع إلى الموقع.',
  WC2_0_title_notSupport: 'غير ممكن هنا',
  WC2_0_error_chainOfRequest:
    'طلب الموقع استخدام الشبكة %{chainId}، وهي ليست في هذه المحفظة بعد. افتح الموقع من «استكشاف»: هناك يمكنه أن يعرض عليك إضافتها.',
  WC2_0_error_noContracts: 'يريد الموقع إنشاء عقد. لا تستطيع محفظتك ذلك.',
  WC2_0_title_switch: 'هل تريد استخدام %{chainName} أيضًا؟',
  WC2_0_des_switch: 'سيرى الموقع عنوانك هناك، ويمكنه أن يطلب توقيعك.',

  walletConnectQuestion_title: 'ما هو WalletConnect؟',
  walletConnectQuestion_des:
    'يربط هذه المحفظة بموقع على شاشة أخرى. الموقع يطلب، وأنت تقرّر هنا، وتبقى مفاتيحك مكانها.',
};
