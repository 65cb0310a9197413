import { useCallback, useState } from 'react';
import { DappRequestRejectedError, requestEnded, tooManyRequests } from '@/features/requests/foreignRequest';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

interface OpenQuestion<Question> {
  question: Question;
  answer: () => void;
  refuse: (error: Error) => void;
}

/** A question of a page that needs no signature, such as a connection. There is one at a time. */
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
    /** The page has been left. */
    drop: useCallback(() => end(requestEnded()), [end]),
    accept() {
      latest.current?.answer();
      // The page may have the next one before this one is off the screen.
      latest.current = undefined;
      setOpen(undefined);
    },
    reject: () => end(new DappRequestRejectedError()),
  };
}
