import { useCallback, useState } from 'react';
import { DappRequestRejectedError, requestEnded, tooManyRequests } from '@/features/requests/foreignRequest';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

interface OpenQuestion<Question> {
  question: Question;
  answer: () => void;
  refuse: (error: Error) => void;
}

/** A page's question that needs no signature, for example to connect. Only one can be open at a time. */
export function useQuestion<Question>() {
  const [open, setOpen] = useState<OpenQuestion<Question>>();
  const latest = useLatestRef(open);
  const end = useCallback(
    (error: Error) => {
      latest.current?.refuse(error);
      latest.current = undefined;
      setOpen(undefined);
    },
    [latest],
  );

  const ask = useCallback(
    async (question: Question): Promise<void> => {
      if (latest.current) throw tooManyRequests();
      await new Promise<void>((answer, refuse) => {
        latest.current = { question, answer, refuse };
        setOpen(latest.current);
      });
    },
    [latest],
  );
  useUnmountEffect(() => latest.current?.refuse(requestEnded()));

  return {
    question: open?.question,
    ask,
    /** Called when the user leaves the page. */
    drop: useCallback(() => end(requestEnded()), [end]),
    accept() {
      latest.current?.answer();
      // Clear this at once, because the page may ask again before the sheet has closed.
      latest.current = undefined;
      setOpen(undefined);
    },
    reject: () => end(new DappRequestRejectedError()),
  };
}
