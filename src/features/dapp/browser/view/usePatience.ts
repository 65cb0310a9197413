import { useState } from 'react';
import { DappRequestRejectedError, tooManyRequests } from '@/features/requests/foreignRequest';
import { Patience } from '@/features/requests/patience';

export type Patiently = <T>(ask: () => Promise<T>) => Promise<T>;

/** Whatever a page puts before the person, it rests for a while once they have said no too often. */
export function usePatience(): Patiently {
  const [patience] = useState(() => new Patience());
  return async ask => {
    if (patience.isOver) throw tooManyRequests();
    try {
      return await ask();
    } catch (error) {
      if (error instanceof DappRequestRejectedError) patience.noteRefusal();
      throw error;
    }
  };
}
