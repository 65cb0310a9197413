/*
 * Offers the Thai text for viewing, sorting, hiding and sending NFTs held on Ethereum, with errors
 * for amounts that are not whole or exceed what is owned.
 */
import type { nft as english } from '../en/nft';

/**
 * ETH is fixed in nft_des_floorPrice, so only the number is filled in: price 0.5 reads as 0.5 ETH.
 * The count in nft_label_amount is the total owned, not the amount being sent.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'เกี่ยวกับ NFT',
  aboutNft_des:
    'NFT คือสิ่งที่มีเจ้าของบนบล็อกเชน เช่น รูปภาพ ตั๋ว หรือชื่อ แอปนี้แสดง NFT ที่อยู่บน Ethereum',
  nft_empty_title: 'ยังไม่มี NFT',
  nft_empty_des: 'NFT ที่ส่งมายังที่อยู่ Ethereum ของคุณจะแสดงที่นี่',
  nft_gone_title: 'NFT นี้ไม่อยู่ที่นี่แล้ว',
  nft_gone_des: 'ถูกส่งออกไปแล้ว หรืออยู่ในที่อยู่อื่นของคุณ',
  nft_des_floorPrice: 'เริ่มต้น %{price} ETH',
  nft_btn_hide: 'ซ่อน %{name}',
  nft_btn_show: 'แสดง %{name}',
  nft_des_cannotSend: 'แอปยังส่ง NFT ประเภทนี้ไม่ได้',
  nft_label_amount: 'จำนวน จากทั้งหมด %{count}',
  nft_error_wholeAmount: 'ใส่เป็นจำนวนเต็ม',
  nft_error_notEnough: 'คุณมีน้อยกว่านั้น',
  btn_back: 'กลับ',
  selectSorting_title: 'จัดเรียงตาม',
  ct_0_title_fieldContractAddr: 'สัญญา',
  cmm_blockChain: 'เครือข่าย',
  cmm_send: 'ส่ง',
  cmm_sendNft: 'ส่ง NFT',
  nftDetail_title_nftStandard: 'มาตรฐาน',
  nftCollections_sort_floorPrice_desc: 'ราคาสูงสุดก่อน',
  nftCollections_sort_floorPrice_asc: 'ราคาต่ำสุดก่อน',
  nftCollections_sort_acquiredAt_desc: 'ใหม่สุดก่อน',
};
