/*
 * Renders fixed samples through the Markdown, link and highlight components, without any state.
 * The notice gets its link rule passed in, while the description text is given none.
 */
import { View } from 'react-native';
import { LinkText } from '@/ui/link/LinkText';
import { DescriptionMarkdownText } from '@/ui/markdown/DescriptionMarkdownText';
import { linkRule } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { HighlightText } from '@/ui/search/HighlightText';

/**
 * The lines start at the left edge because indentation has a meaning in Markdown: the three spaces
 * put the bullets inside step 2 instead of starting a new list.
 */
const NOTICE = `# Before you stake
Your coins stay **yours**, but they are *locked* for ~~14~~ 21 days.

1. Choose a validator
2. Confirm on your card
   - Hold it close
   - Press its button

> Rewards are paid every day.

[Read how staking works](https://example.com/staking)`;

export function MarkdownGallery() {
  return (
    <View style={{ gap: 24 }}>
      <MarkdownText markdownText={NOTICE} rules={{ link: linkRule }} />
      <DescriptionMarkdownText
        markdownText={
          'The network decides how long it takes. See [its status](https://example.com) first.\n\n[What is a fee?](https://example.com)'
        }
      />
      <LinkText text="By continuing you agree to the <a>terms of use</a> of this application." />
      <HighlightText message="Send [[0.25 ETH]] now" delimiter={['[[', ']]']} />
    </View>
  );
}
