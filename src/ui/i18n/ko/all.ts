/*
 * The words of the Korean texts. Who adds a text uses the same.
 *
 * The person is addressed politely and without a name for "you" (해요체): facts end in -아요/-어요, requests in -하세요;
 * what is "yours" is 내 (내 지갑). What somebody ticks to declare ends in -습니다/-합니다. No 당신, no -십시오.
 * Buttons are nouns (추가, 삭제, 저장) or end in -기 (보내기, 받기, 돌려받기); states end in -됨, -함 or 중.
 * After a value stands nothing that depends on its last sound (은/는, 이/가, 을/를, 로/으로): put a noun between
 * (%{symbol} 잔액이), or the value behind a colon. The names of coins and networks stay in Latin letters.
 *
 * wallet 지갑 (cold, hot wallet: 콜드 월렛, 핫 월렛) · card 카드 · primary card 메인 카드 · backup card 백업 카드
 * set of cards 세트 · card number 카드 번호 · hold to the phone 휴대폰에 대다, as a button 카드 인식하기
 * recovery phrase 복구 문구: of words 단어, or of five-digit numbers 숫자 · copy of it 사본 · key 키
 * password 비밀번호 · card password 카드 비밀번호 · pairing password 페어링 비밀번호 · pair 페어링 · firmware 펌웨어
 * restore 복구 · bring back 되찾다 · reset 초기화 · delete 삭제 · remove 제거 · erase 지우다 · lose 잃다
 * coin 코인 · token 토큰 · NFT · balance 잔액 · amount 금액 · price 가격 · currency 통화 · fee 수수료
 * network fee 네트워크 수수료 · gas 가스 · change 거스름돈 · reserve 준비금 · stablecoin 스테이블코인 · inscription 인스크립션
 * address 주소 · from 보내는 주소 · to 받는 주소 · recipient 받는 사람 · contact 연락처 · memo 메모 · tag 태그
 * network 네트워크 · chain 체인 · RPC URL · currency symbol 통화 기호 · block explorer 블록 탐색기
 * smart contract 스마트 컨트랙트, in short 컨트랙트 · custom token 커스텀 토큰 · MEV protection MEV 보호
 * send 보내기 · receive 받기 · buy 구매 · swap 스왑 · provider 제공업체 · vendor 판매처 · order 주문
 * transaction 거래 · payment to somebody 송금, in a shop or for an order 결제 · history 내역
 * confirm a payment 승인, "Got it" 확인 · sign 서명 · reject 거절 · transaction ID 거래 ID
 * allow, approve 허용 (승인 is the button) · revoke 허용 해제 · spending limit 허용 한도 · who may spend 상대방, 허용 대상
 * trust line 트러스트라인 · nothing was sent 전송된 것은 없어요 · nothing was paid 결제된 금액은 없어요
 * earn, yield 수익 · APY 연 수익률, 연 5% · stake 스테이킹 · unstake 스테이킹 해제 · take back 돌려받기 · reward 보상
 * claim 보상 받기 · validator 검증인 · pool 풀 · deposit that the network keeps 보증금 · partner 파트너
 * deposit with a partner 예치 · withdraw from one 인출 · vault 볼트 · share of it 지분 · share of a company 주식
 * bank account 계좌 · account on a chain 계정 · pay in 입금 · payout 출금 · identity check 본인 확인
 * payment that comes back 반환 · code by e-mail 인증 코드 · code to scan QR 코드
 * what a transaction will do 예상 결과 · "Sent" of any transaction 거래를 전송했어요, since it may bring coins or move none
 * terms of use 이용약관 · privacy policy 개인정보 처리방침 · support 고객센터 · learn more 자세히 보기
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
