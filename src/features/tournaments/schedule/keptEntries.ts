import { useEffect } from 'react';

import { draft } from '../../../store/drafts';

// What is entered for a category's schedule waits on the device: the form's fields, and the points of its rounds.
export const formDraft = (categoryId: string) => `schedule ${categoryId}`;
export const pointsDraft = (categoryId: string) => `winner points ${categoryId}`;

// It ends with the draw, whichever phone has made that.
export function useKeptUntil(isDrawn: boolean, categoryId: string) {
  useEffect(() => {
    if (!isDrawn) return;
    for (const name of [formDraft(categoryId), pointsDraft(categoryId)]) {
      const entries = draft(name, {});
      if (Object.keys(entries.now()).length > 0) entries.put({});
    }
  }, [isDrawn, categoryId]);
}
