import { NavigationContext } from '@react-navigation/native';
import { type RefObject, use, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import type { CardSessions, ExecuteCardCommands, SessionState } from './cardSessions';

interface ShownSessions {
  session: SessionState;
  cancel: () => void;
}

/**
 * Creates a component's sessions and puts their `execute` into the ref. When the component unmounts, the running
 * session is cancelled, and so is one that hasn't reached a card when another screen opens above.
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
  // The covered sheet can't be seen or cancelled, and the next screen's session would have to wait for it.
  const navigation = use(NavigationContext);
  useEffect(
    () =>
      navigation?.addListener('blur', () => {
        const { phase } = sessions.getState();
        if (phase === 'waiting' || phase === 'connecting') sessions.cancel();
      }),
    [navigation, sessions],
  );
  return { session: useSyncExternalStore(sessions.subscribe, sessions.getState), cancel: sessions.cancel };
}
