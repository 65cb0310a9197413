/*
 * Thai has no spaces between words, so phones use a dictionary to find possible line breaks. It doesn't know
 * words about wallets and splits others in the wrong place: วอลเล็ต (wallet), or ที่อยู่ (address), whose
 * halves then mean "that is".
 */

/** Invisible characters that prevent or allow a line break (Unicode's UAX #14). */
const JOINER = '\u2060';
const BREAK = '\u200b';

/** The dictionary splits these at each bar. It takes some letters for a part of the next word. */
const LOST =
  'รายการ|ส|เตก การ|เลิก|ส|เตก การ|ส|เตก เลิก|ส|เตก ส|เตก วอลเล็ต โท|เค็น ส|เต|เบิล|คอย|น์ ค|ริ|ป|โต ค|ลา|วด์ โค|ลด์ ' +
  'แท็บ ลิ|มิต รหัส|ผ่าน ราคา ทราบ หนึ่ง';

const PARTED =
  'ที่|อยู่ ที่|นี่ ที่|นั่น ที่|อื่น เครือ|ข่าย กู้|คืน รับ|คืน ผู้|ตรวจ|สอบ ตรวจ|สอบ ลง|นาม ลาย|เซ็น ลาย|นิ้ว|มือ เชื่อม|ต่อ ' +
  'เชื่อ|ถือ จับ|คู่ ผล|ตอบแทน ราย|ชื่อ ราย|ละเอียด คง|เหลือ ถัด|ไป ดำเนิน|การ อีก|ครั้ง ส่วน|ใหญ่ ข้อ|เสนอ ' +
  'ความ|ปลอดภัย ใกล้|มือ ปลด|ล็อก ว่าง|เปล่า หน้า|จอ สัก|ครู่ คัด|ลอก ร้าน|ค้า สำ|เนา กระ|ดาษ ออฟ|ไลน์ ตั้ง|ค่า ใช้|งาน ' +
  'ตอบ|สนอง เปรียบ|เทียบ ล่วง|หน้า พื้น|ฐาน ปาน|กลาง หนา|แน่น คลาด|เคลื่อน หลัง|ครบ เครื่อง|นี้ จ่าย|ซ้ำ โอน|ซ้ำ ' +
  'ค่า|ธรรมเนียม น้อย|ลง ความ|เป็น|ส่วน|ตัว คำ|สั่ง ให้|บริการ ภาย|หลัง เพิ่ม|เติม ตัว|อักษร สกุล|เงิน ข้อ|กำหนด ผล|รวม ' +
  'ถูก|ต้อง ขั้น|ต่ำ ผิด|พลาด หลอก|ลวง ความ|เสี่ยง ตัดสิน|ใจ เกิด|ขึ้น กลาง|คัน เพิก|ถอน ล้ม|ละลาย ล้ม|เหลว ' +
  'บก|พร่อง คว่ำ|บาตร คอล|เลก|ชัน เจล|เบรก รี|ส|ตาร์ต ตอน|นี้ เหล่า|นี้ วัน|นี้ พรุ่ง|นี้ ของ|คุณ กลับ|มา หรือ|ยัง กี่|วินาที กี่|นาที';

const toPattern = (words: string) => new RegExp(words.replaceAll('|', '').replaceAll(' ', '|'), 'g');
const lost = toPattern(LOST);
const parted = toPattern(PARTED);

const joined = new Map(
  `${LOST} ${PARTED}`.split(' ').map(word => [word.replaceAll('|', ''), word.replaceAll('|', JOINER)]),
);
const join = (word: string) => joined.get(word) ?? word;

/** "Not" and "don't" stay with the next word. */
const denials = /(?:ไม่|อย่า(?!ง))(?=[ก-ฮเ-ไ])/g;

/** A number stays with its unit. */
const counted = /(\d|%\{\w+\}) (?=วัน|สัปดาห์|เดือน|ชั่วโมง|นาที|วินาที|ครั้ง|ชุด|คำ|หลัก|ใบ)/g;

/** Breaks that aren't between two Thai letters, and repeated ones. */
const needless = /(?<![ก-๎])\u200b|\u200b(?![ก-๎\u200b])/g;

/** Changes a Thai text so that lines only break between words. */
export const keepWordsWhole = (text: string): string =>
  text
    .replace(parted, join)
    .replace(lost, word => BREAK + join(word) + BREAK)
    .replace(denials, `$&${JOINER}`)
    .replace(counted, '$1\u00a0')
    .replace(needless, '');
