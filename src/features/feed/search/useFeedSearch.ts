import { useState } from 'react';

export const searchTabs = ['Feed', 'People/Players', 'Tags'] as const;

interface Search {
  tab: (typeof searchTabs)[number];
  text: string; // as it stands in the field
  words?: string; // what the posts were searched for: clearing the field keeps them
  isForHashtag?: boolean;
}

export type FeedSearch = ReturnType<typeof useFeedSearch>;

// It outlives its sheet: who comes back from a result goes on where they were.
export function useFeedSearch() {
  const [search, setSearch] = useState<Search>({ tab: 'People/Players', text: '' });
  const change = (news: Partial<Search>) => setSearch(before => ({ ...before, ...news }));
  return {
    ...search,
    begin: (hashtag?: string) =>
      setSearch(before =>
        hashtag
          ? { tab: 'Tags', text: hashtag, words: hashtag, isForHashtag: true }
          : { ...before, text: before.isForHashtag ? '' : before.text, isForHashtag: false },
      ),
    type: (text: string) => change(text.trim() ? { text, words: text } : { text }),
    submit: () => change({ words: search.text }),
    choose: (tab: Search['tab']) => change({ tab }),
  };
}
