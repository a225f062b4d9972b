import { useEffect, useState, type ComponentType } from 'react';

// A part whose code is fetched when it is first shown. Without a connection `Missing` takes its place, and the next
// showing asks again.
export function onceFetched<Props extends object>(
  fetch: () => Promise<{ default: ComponentType<Props> }>,
  Missing: ComponentType<Props>,
) {
  const fetched: { part?: ComponentType<Props> } = {};

  return function OnceFetched(props: Props) {
    const [Part, setPart] = useState(() => fetched.part);
    useEffect(() => {
      fetch().then(
        ({ default: part }) => {
          fetched.part = part;
          setPart(() => part);
        },
        () => setPart(() => Missing),
      );
    }, []);
    return Part && <Part {...props} />;
  };
}
