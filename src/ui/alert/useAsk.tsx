import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Alert } from './Alert';

export interface Question {
  title?: string;
  message?: string;
  /** What the button on the right does: "Delete", never "OK". Without it, there is only something to read. */
  yes?: string;
  /** "Cancel" beside an action; "Got it" below a message. */
  no?: string;
  isDestructive?: boolean;
  yesTestId?: string;
}

export interface Asking {
  /** True once the user has agreed. False if they cancelled, or left the page, or another question replaced this one. */
  ask(question: Question): Promise<boolean>;
  /** Belongs somewhere in the page. */
  question: ReactNode;
}

/** Asks the user something: `if (await ask({ message, yes, isDestructive: true })) remove();` */
export function useAsk(): Asking {
  const { t } = useTranslation();
  const [asked, setAsked] = useState<Question>({});
  const [isOpen, setIsOpen] = useState(false);
  const answer = useRef<(agreed: boolean) => void>(undefined);

  const { ask, close } = useMemo(() => {
    const close = (agreed: boolean) => {
      setIsOpen(false);
      answer.current?.(agreed);
      answer.current = undefined;
    };
    const ask = (question: Question) => {
      answer.current?.(false);
      setAsked(question);
      setIsOpen(true);
      return new Promise<boolean>(resolve => {
        answer.current = resolve;
      });
    };
    return { ask, close };
  }, []);
  useEffect(() => () => answer.current?.(false), []);

  const { yes, no, yesTestId, ...texts } = asked;
  const buttons = yes
    ? {
        leftButtonText: no ?? t('btn_cancel'),
        onLeftButtonClicked: () => close(false),
        rightButtonText: yes,
        rightButtonTestId: yesTestId,
        onRightButtonClicked: () => close(true),
      }
    : { centerButtonText: no ?? t('cmm_gotIt'), onCenterButtonClicked: () => close(false) };
  return { ask, question: <Alert isVisible={isOpen} {...texts} {...buttons} /> };
}
