import { useEffect, useState } from 'react';

export interface Search {
  text: string; // as it stands in the field
  words: string; // what a service is asked for: the text, once the typing has paused
  type: (text: string) => void;
}

export function useSearch(pause = 500): Search {
  const [text, setText] = useState('');
  const [words, setWords] = useState('');

  useEffect(() => {
    const waiting = setTimeout(() => setWords(text.trim()), pause);
    return () => clearTimeout(waiting);
  }, [text, pause]);

  function type(typed: string) {
    setText(typed);
    if (typed === '') setWords('');
  }

  return { text, words, type };
}
