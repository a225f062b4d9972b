import { Component, type ReactNode } from 'react';

import { reportCrash } from '../platform/crashReports';
import { FailedCard } from '../ui/FailedCard';
import { Screen } from '../ui/Screen';

// A fault in a screen is reported, and the user can start over instead of facing a blank page.
export class CrashGuard extends Component<{ children: ReactNode }, { hasCrashed: boolean }> {
  state = { hasCrashed: false };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  componentDidCatch(error: unknown) {
    reportCrash(error);
  }

  render() {
    if (!this.state.hasCrashed) return this.props.children;
    return (
      <Screen>
        <FailedCard
          title="Something went wrong"
          reason="Please try once more."
          onRetry={() => this.setState({ hasCrashed: false })}
        />
      </Screen>
    );
  }
}
