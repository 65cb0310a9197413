import { useRef, useState } from 'react';

interface Options {
  tabs: readonly { key: string }[];
  defaultTabIndex?: number;
  /** Called with the key of each newly selected tab, after a press or a swipe. */
  onTabPressed?: (key: string) => void;
}

/** Synchronises the selected tab with its page. */
export function useSelectTabs({ tabs, defaultTabIndex = 0, onTabPressed }: Options) {
  const [tabIndex, setTabIndex] = useState(defaultTabIndex);
  // State only updates at the next render, but there can be two changes in one event.
  const latest = useRef(defaultTabIndex);

  const select = (index: number) => {
    const tab = tabs[index];
    if (!tab || index === latest.current) return;
    latest.current = index;
    setTabIndex(index);
    onTabPressed?.(tab.key);
  };

  return {
    tabIndex,
    onTabIndexChanged: select,
    onTabChanged: (key: string) => select(tabs.findIndex(tab => tab.key === key)),
  };
}
