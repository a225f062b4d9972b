import type { ReactNode } from 'react';

import { reportCrash } from '../platform/crashReports';
import { startOver } from '../platform/host';
import { Crashed } from '../shell/Crashed';
import { CrashListener, Guard } from '../ui/Guard';

// Reports what any guard catches, and is the last one itself: the user can start over instead of facing a blank page.
export const CrashGuard = ({ children }: { children: ReactNode }) => (
  <CrashListener value={reportCrash}>
    <Guard
      instead={tryAgain => (
        <Crashed
          onRetry={() => {
            startOver();
            tryAgain();
          }}
        />
      )}
    >
      {children}
    </Guard>
  </CrashListener>
);
