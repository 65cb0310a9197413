/*
 * Supplies the Korean texts of the built-in page view: its buttons, its notices and the two
 * reasons a page does not open in place.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: '이전 페이지',
  webPage_btn_forward: '다음 페이지',
  webPage_btn_refresh: '새로고침',
  webPage_btn_share: '링크 공유',
  webPage_toast_linkCopied: '링크를 복사했어요',
  webPage_toast_download: '다운로드 중',
  webPage_toast_noDownload: '이 휴대폰에서는 페이지의 파일을 저장할 수 없어요.',
  webPage_title_notAPage: '웹페이지가 아니에요',
  webPage_des_notAPage: 'https://로 시작하는 주소만 여기서 열려요.',
  webPage_title_elsewhere: '이 페이지는 별도의 탭이 필요해요',
  webPage_des_elsewhere:
    '휴대폰에서는 바로 여기에 표시돼요. 브라우저에서는 이 페이지가 지갑과 분리되어 열려요.',
  webPage_btn_elsewhere: '새 탭에서 열기',
};
