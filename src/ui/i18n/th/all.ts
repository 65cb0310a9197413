/*
 * The words of this language.
 *
 * The person is คุณ, and in what they confirm themselves ฉัน. No ครับ or ค่ะ, no โปรด, no full stop, no question mark:
 * a space parts sentences, ไหม or หรือยัง ends a question. A space stands around Latin letters, digits and values.
 * Years are of the Buddhist era, as phones write them. Where lines may end is in ../thaiWords.ts.
 *
 * wallet วอลเล็ต · on this phone วอลเล็ตในโทรศัพท์ · card การ์ด (ใบ) · primary card การ์ดหลัก · backup card การ์ดสำรอง ·
 * set ชุด · hold to the phone แนบการ์ดกับโทรศัพท์ · have ready เตรียม…ไว้ · pair จับคู่ · pairing password รหัสผ่านจับคู่ · firmware เฟิร์มแวร์
 * recovery phrase วลีกู้คืน, then วลี · its words คำ · its numbers ตัวเลข (ชุด) · restore กู้คืน · password รหัสผ่าน ·
 * card password รหัสผ่านการ์ด · key คีย์ · code by e-mail รหัส · QR code คิวอาร์โค้ด, then โค้ด · enter ใส่ · write down จด
 * address ที่อยู่ · of a page URL · contact รายชื่อติดต่อ · Memo, Tag, Chain ID, Vault, Inscription,
 * RPC URL, Block explorer, Trust line, MEV, APY stay
 * coin เหรียญ · token โทเค็น · custom ที่กำหนดเอง · digital dollars ดอลลาร์ดิจิทัล (สเตเบิลคอยน์) ·
 * currency symbol สัญลักษณ์สกุลเงิน · balance ยอดคงเหลือ · assets สินทรัพย์ · network เครือข่าย · chain เชน
 * fee ค่าธรรมเนียม · network fee ค่าธรรมเนียมเครือข่าย · gas แก๊ส · energy พลังงาน · burn เผา · change เงินทอน
 * transaction ธุรกรรม · its ID รหัสธุรกรรม · payment in a list รายการ · payment of coins การโอน · pay for something จ่าย · exchange ศูนย์ซื้อขายคริปโต
 * sign ลงนาม · signature ลายเซ็น · confirm ยืนยัน · allow (a permission) อนุญาต · approve, approval (of spending) อนุมัติ,
 * การอนุมัติ · revoke it เพิกถอนการอนุมัติ · spending limit วงเงินอนุมัติ · smart contract สัญญาอัจฉริยะ, then สัญญา
 * stake สเตก · unstake เลิกสเตก · take back, collect รับคืน · reward รางวัล · claim it รับรางวัล · validator ผู้ตรวจสอบ ·
 * kept deposit เงินมัดจำ · earn, yield ผลตอบแทน · with a partner (พาร์ตเนอร์): deposit ฝาก, withdraw ถอน · share of a vault หน่วย
 * swap แลก · a swap รายการแลก · provider ผู้ให้บริการ · price movement ราคาคลาดเคลื่อน
 * bank: deposit ฝากเงิน, payout ถอนเงิน · share of a company หุ้น · reserve เงินสำรอง
 *
 * remove (can be added again) นำออก · delete, erase ลบ · reset รีเซ็ต · is lost สูญหาย · only มีเพียง…เท่านั้น
 * Nothing was sent ไม่มีอะไรถูกส่งออกไป · nothing was paid ไม่มีการจ่ายใดๆ · try again ลองอีกครั้ง · got it เข้าใจแล้ว
 * go on, continue ดำเนินการต่อ (in a narrow button ทำต่อ) · next ถัดไป · not now ไว้ทีหลัง · done เสร็จ · learn more ดูเพิ่มเติม · settings การตั้งค่า
 */
export * from './accounts';
export * from './bankRamp';
export * from './banners';
export * from './browser';
export * from './cardBackups';
export * from './cardPassword';
export * from './cardSetup';
export * from './cards';
export * from './coins';
export * from './common';
export * from './confirmation';
export * from './diagnosis';
export * from './doppler';
export * from './earn';
export * from './energyRental';
export * from './errors';
export * from './explore';
export * from './firmware';
export * from './gauntlet';
export * from './history';
export * from './lombard';
export * from './market';
export * from './networks';
export * from './nft';
export * from './notices';
export * from './notifications';
export * from './onboarding';
export * from './overlays';
export * from './partnerStaking';
export * from './pay';
export * from './purchase';
export * from './qrLink';
export * from './receive';
export * from './roSetup';
export * from './security';
export * from './send';
export * from './settings';
export * from './signing';
export * from './signMessage';
export * from './softwareWallet';
export * from './staking';
export * from './start';
export * from './swap';
export * from './tokenPage';
export * from './wallet';
export * from './walletConnect';
export * from './webPage';
