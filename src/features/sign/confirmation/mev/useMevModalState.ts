import { useEffect, useState } from 'react';

const LEAVE_MS = 500;

/** The modal is unmounted only after its closing animation, and is mounted again each time. */
export function useMevModalState() {
  const [isMevModalVisible, setIsMevModalVisible] = useState(false);
  const [isMevModalMounted, setIsMevModalMounted] = useState(false);
  useEffect(() => {
    if (isMevModalVisible) {
      setIsMevModalMounted(true);
      return;
    }
    const timer = setTimeout(() => setIsMevModalMounted(false), LEAVE_MS);
    return () => clearTimeout(timer);
  }, [isMevModalVisible]);
  return { isMevModalVisible, setIsMevModalVisible, isMevModalMounted };
}
