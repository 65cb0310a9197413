/*
 * Arabic wording for viewing, sorting, hiding and sending the NFTs held on an Ethereum address,
 * including the case where a piece is no longer there.
 */
import type { nft as english } from '../en/nft';

/**
 * The amount texts work together for pieces held in several copies. With count 5 the label asks
 * how many of 5 to send; 2.5 calls for nft_error_wholeAmount and 6 for nft_error_notEnough. The
 * price text means "from", as a floor price is the lowest asking price and not a valuation.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'عن NFT',
  aboutNft_des:
    'NFT هو قطعة يملكها شخص على بلوكشين: صورة أو تذكرة أو اسم. يعرض التطبيق القطع الموجودة على Ethereum.',
  nft_empty_title: 'لا توجد NFT بعد',
  nft_empty_des: 'تظهر هنا القطع التي تُرسل إلى عنوانك على Ethereum.',
  nft_gone_title: 'لم تعد هذه القطعة هنا',
  nft_gone_des: 'تم إرسالها، أو أنها تخصّ عنوانًا آخر من عناوينك.',
  nft_des_floorPrice: 'ابتداءً من %{price} ETH',
  nft_btn_hide: 'إخفاء %{name}',
  nft_btn_show: 'إظهار %{name}',
  nft_des_cannotSend: 'لا يستطيع التطبيق إرسال هذا النوع من NFT بعد.',
  nft_label_amount: 'كم قطعة من أصل %{count}',
  nft_error_wholeAmount: 'أدخل عددًا صحيحًا.',
  nft_error_notEnough: 'لديك أقل من ذلك.',
  btn_back: 'رجوع',
  selectSorting_title: 'الترتيب حسب',
  ct_0_title_fieldContractAddr: 'العقد',
  cmm_blockChain: 'الشبكة',
  cmm_send: 'إرسال',
  cmm_sendNft: 'إرسال NFT',
  nftDetail_title_nftStandard: 'المعيار',
  nftCollections_sort_floorPrice_desc: 'الأعلى سعرًا أولًا',
  nftCollections_sort_floorPrice_asc: 'الأقل سعرًا أولًا',
  nftCollections_sort_acquiredAt_desc: 'الأحدث أولًا',
};
