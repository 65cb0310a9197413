import type { ComponentProps } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SearchInput } from '@/ui/search/SearchInput';

/** A field for an address or a search. */
export function BrowserUrlInput(props: ComponentProps<typeof SearchInput>) {
  const { t } = useTranslation();
  return (
    <SearchInput
      placeholder={t('browser_search')}
      selectTextOnFocus
      numberOfLines={1}
      inputMode="url"
      keyboardType="web-search"
      textContentType="URL"
      enterKeyHint="go"
      {...props}
    />
  );
}
