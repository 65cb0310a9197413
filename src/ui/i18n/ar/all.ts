/**
 * The words of Arabic here. One person is spoken to, in the masculine imperative ("أدخل", "اختر") and never with an
 * adjective of their own. Buttons and titles are verbal nouns ("إرسال", "إعادة المحاولة"), questions "هل تريد …؟", toasts
 * "تم …". A value has no gender: "رصيدك من X", "بعملة X", "توكن X", "البطاقة X". Quotation marks «», digits 0 to 9.
 * A number before Latin letters, and what follows them at an edge ("3…", "https://"), needs a mark: \u200e.
 *
 * - wallet محفظة, on the phone محفظة الهاتف; hot ساخنة, cold باردة; account (bank) حساب
 * - card بطاقة, primary الأساسية, backup الاحتياطية, set المجموعة; hold to the phone قرّب من الهاتف; have ready جهّز; use استخدم
 * - recovery phrase عبارة الاسترداد, short العبارة; its numbers أعداد (five digits أرقام each); write down دوّن
 * - restore استعادة, get back (deposit, stake) استرجاع; reset إعادة ضبط, erase محو, empty (a card) إفراغ
 * - password كلمة المرور, of a card كلمة مرور البطاقة, for pairing كلمة مرور الاقتران; character of it خانة
 * - pair إقران, paired مقترن; connect اتصال; firmware البرنامج الثابت; update تحديث; turn on شغّل
 * - address عنوان, contact جهة اتصال, recipient المستلم; memo رمز Memo, tag رمز Tag; code رمز
 * - scan مسح ضوئيًا, never مسح alone in a sentence: that also means to erase
 * - coin عملة, plural also العملات الرقمية beside money; token توكن, توكنات, custom مخصّص; currency العملة المحلية, its
 *   symbol رمز العملة; digital dollars دولارات رقمية, stablecoins عملات مستقرة; inscriptions نقوش
 * - network شبكة, chain سلسلة, chain ID معرّف السلسلة, RPC URL رابط RPC, block explorer مستكشف الكتل
 * - balance رصيد, amount مبلغ, Max الأقصى, fee رسوم, network fee رسوم الشبكة, gas الغاز, energy الطاقة, change (rest) الباقي
 * - send إرسال, receive استلام, buy شراء, swap مبادلة, provider المزوّد; price movement انزلاق السعر
 * - payment دفعة, transaction معاملة, its ID معرّف المعاملة, pending معلّقة
 * - what came and went حركات, history السجل, order and request طلب
 * - deposit إيداع, withdraw سحب, deposit that a network keeps مبلغ التأمين, reserve احتياطي, keep back احتجاز
 * - stake تكديس, staked قيد التكديس, unstake إلغاء التكديس, take back and collect استرجاع, claim تحصيل
 * - reward مكافأة, earn كسب, yield and the Earn tab العوائد, interest فائدة, a year سنويًا, APY stays; lend إقراض
 * - validator المدقّق, pool مجمّع, vault خزنة, share of it حصة, partner الشريك
 * - sign توقيع, confirm تأكيد, reject رفض; allow (a site, Bluetooth, new phones) سماح
 * - approve (spending) الموافقة على, approval موافقة, revoke it إلغاء الموافقة, spending limit حد الإنفاق; trust line خط ثقة
 * - smart contract عقد ذكي, perpetual contracts العقود الدائمة, MEV protection الحماية من MEV, NFT piece قطعة
 * - safe (coins) في أمان; lost يضيع or تفقد; go on متابعة; got it حسنًا; not now ليس الآن; learn more معرفة المزيد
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
