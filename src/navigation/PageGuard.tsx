import { useNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Crashed } from '../shell/Crashed';
import { goBack, goToStart } from '../shell/navigate';
import { Guard } from '../ui/Guard';

interface Props {
  route: { key: string; params?: object };
  children: ReactNode;
}

// A page that crashes leaves the tabs and the pages under it alive. Trying again begins at the tab's first page.
export function PageGuard({ route, children }: Props) {
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === route.key);
  return (
    <Guard
      of={route.params}
      instead={tryAgain =>
        isFirst ? <Crashed onRetry={tryAgain} /> : <Crashed onBack={goBack} onRetry={goToStart} />
      }
    >
      {children}
    </Guard>
  );
}
