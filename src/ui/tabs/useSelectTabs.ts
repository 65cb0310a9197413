import { useRef, useState } from 'react';

interface Options {
  tabs: readonly { key: string }[];
  defaultTabIndex?: number;
  /** Called with the key of every newly selected tab, whether its label was pressed or its page swiped in. */
  onTabPressed?: (key: string) => void;
}

/** Keeps the selected tab and its swiped page in step. */
export function useSelectTabs({ tabs, defaultTabIndex = 0, onTabPressed }: Options) {
  const [tabIndex, setTabIndex] = useState(defaultTabIndex);
  // Two changes within one event must see each other, which the state alone does not let them.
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
