/*
 * Arabic texts for the page that leads to outside services, popular sites and wallet connections.
 * They tell the user that others run these services under their own terms. The English table
 * supplies the required keys.
 */
import type { explore as english } from '../en/explore';

/**
 * The bank transfer description is Markdown whose link points to a local target, so translate the
 * link text but leave the target alone. The missing coin message ends with %{symbol} after a
 * colon, which lets it take one symbol or several.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'التبويبات',
  explorer_recommend_title: 'الخدمات',
  marketplace_service_disclaimer: 'تديرها جهات أخرى، وهي المسؤولة عنها.',
  explorer_web3_title: 'الاتصال',
  explorer_web3_des: 'استخدم هذه المحفظة مع موقع أو محفظة على شاشة أخرى.',
  explorer_dapps_title: 'مواقع شائعة',
  explorer_des_ofOthers: 'تدير هذه الخدمة جهة أخرى، وتسري فيها شروط تلك الجهة.',
  explorer_btn_go: 'متابعة',

  bridgeXyz_entranceModal_subtitle: 'التحويلات البنكية',
  bridgeXyz_entranceModal_tag: 'بنك',
  bridgeXyz_entranceModal_desMarkdown:
    'حوّل أموال حسابك البنكي إلى عملات رقمية، والعكس. اطّلع على [شروط الاستخدام](local://bridge-xyz-terms-of-use).',
  mk_btn_title_perpetualContracts: 'العقود الدائمة',
  mk_btn_des_perpetualContracts: 'تداول على صعود الأسعار وهبوطها، بضمان عملاتك.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'المبادلة بين السلاسل',
  browser_referral_woofi_des: 'مبادلة',
  recommend_evm_des: 'بادل عملات على سلسلة EVM بعملات على سلسلة أخرى.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'امسح ضوئيًا الرمز الذي يعرضه موقع على شاشة أخرى.',
  mk_btn_des_metamask: 'اجعل %{wallet} على هاتف آخر يطلب توقيع بطاقتك.',
  mk_pop_des_plzEnableCoin: 'أضف عملة أولًا',
  cmm_error_message_haveNotAddToWalletYet: 'تتطلّب هذه الخدمة وجود إحدى هذه العملات في محفظتك: %{symbol}',
};
