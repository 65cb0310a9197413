/** The first heading of a Markdown text: its name for screen readers. */
export const titleOf = (markdownText: string): string => /^#+ (.+)$/m.exec(markdownText)?.[1] ?? '';
