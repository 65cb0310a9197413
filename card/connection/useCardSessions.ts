import { type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import type { CardSessions, ExecuteCardCommands, SessionState } from './cardSessions';

interface ShownSessions {
  session: SessionState;
  cancel: () => void;
}

/** A view's sessions: whoever holds the reference runs actions, and leaving the view gives up what still runs. */
export function useCardSessions(
  executeRef: RefObject<ExecuteCardCommands>,
  create: () => CardSessions,
): ShownSessions {
  const [sessions] = useState(create);
  useLayoutEffect(() => {
    executeRef.current = sessions.execute;
  }, [executeRef, sessions]);
  useUnmountEffect(sessions.cancel);
  return { session: useSyncExternalStore(sessions.subscribe, sessions.getState), cancel: sessions.cancel };
}
