/*
 * Thai is written without spaces between words, so phones look up in a dictionary where a line may end. It doesn't know
 * the words of a wallet, and takes many others for two: lines ended in the midst of วอลเล็ต (wallet), and between the
 * halves of ที่อยู่ (address), which then say "that is".
 */

/** Holds letters together, and lets a line end. Neither takes any room (Unicode's UAX #14). */
const JOINER = '\u2060';
const BREAK = '\u200b';

/** With a bar wherever the dictionary would part them. Letters of these are taken for a part of the word beside them. */
const LOST =
  'รายการ|ส|เตก การ|เลิก|ส|เตก การ|ส|เตก เลิก|ส|เตก ส|เตก วอลเล็ต โท|เค็น ส|เต|เบิล|คอย|น์ ค|ริ|ป|โต ค|ลา|วด์ โค|ลด์ ' +
  'แท็บ ลิ|มิต รหัส|ผ่าน ราคา ทราบ หนึ่ง';

const PARTED =
  'ที่|อยู่ ที่|นี่ ที่|นั่น เครือ|ข่าย กู้|คืน ผู้|ตรวจ|สอบ ตรวจ|สอบ ลง|นาม ลาย|เซ็น ลาย|นิ้ว|มือ เชื่อม|ต่อ ' +
  'เชื่อ|ถือ จับ|คู่ ผล|ตอบแทน ราย|ชื่อ ราย|ละเอียด คง|เหลือ ถัด|ไป ดำเนิน|การ อีก|ครั้ง ส่วน|ใหญ่ ข้อ|เสนอ ' +
  'ความ|ปลอดภัย ใกล้|มือ ปลด|ล็อก ว่าง|เปล่า หน้า|จอ สัก|ครู่ คัด|ลอก ร้าน|ค้า สำ|เนา กระ|ดาษ ออฟ|ไลน์ ตั้ง|ค่า ใช้|งาน ' +
  'ตอบ|สนอง เปรียบ|เทียบ ล่วง|หน้า พื้น|ฐาน ปาน|กลาง หนา|แน่น คลาด|เคลื่อน หลัง|ครบ เครื่อง|นี้ จ่าย|ซ้ำ โอน|ซ้ำ';

const toPattern = (words: string) => new RegExp(words.replaceAll('|', '').replaceAll(' ', '|'), 'g');
const lost = toPattern(LOST);
const parted = toPattern(PARTED);

const joined = new Map(
  `${LOST} ${PARTED}`.split(' ').map(word => [word.replaceAll('|', ''), word.replaceAll('|', JOINER)]),
);
const join = (word: string) => joined.get(word) ?? word;

/** "Not" and "don't" stay with what they deny. */
const denials = /(?:ไม่|อย่า(?!ง))(?=[ก-ฮเ-ไ])/g;

/** A number, and what it counts. */
const counted = /(\d|%\{\w+\}) (?=วัน|สัปดาห์|เดือน|ชั่วโมง|นาที|วินาที|ครั้ง|ชุด|คำ|หลัก|ใบ)/g;

/** Breaks that don't stand between two Thai letters, and all but the first of several. */
const needless = /(?<![ก-๎])\u200b|\u200b(?![ก-๎\u200b])/g;

/** A Thai text whose lines end between words. */
export const keepWordsWhole = (text: string): string =>
  text
    .replace(parted, join)
    .replace(lost, word => BREAK + join(word) + BREAK)
    .replace(denials, `$&${JOINER}`)
    .replace(counted, '$1\u00a0')
    .replace(needless, '');
