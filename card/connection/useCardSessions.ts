import { type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import type { CardSessions, ExecuteCardCommands, SessionState } from './cardSessions';

interface ShownSessions {
  session: SessionState;
  cancel: () => void;
}

/**
 * Creates a component's sessions and puts their `execute` into the ref. When the component unmounts, the running
 * session is cancelled.
 */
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
