import { Component, createContext, type ContextType, type ReactNode } from 'react';

// Who hears of what the guards catch.
export const CrashListener = createContext<(error: unknown) => void>(() => {});

interface Props {
  of?: unknown; // what it is drawn from: with another one it is tried again
  instead?: (tryAgain: () => void) => ReactNode; // nothing unless told
  children: ReactNode;
}

// What can not be drawn, most often for an odd record, takes nothing around it along.
export class Guard extends Component<Props, { hasCrashed: boolean; of?: unknown }> {
  static contextType = CrashListener;

  state = { hasCrashed: false };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  static getDerivedStateFromProps = ({ of }: Props, state: { of?: unknown }) =>
    Object.is(of, state.of) ? null : { of, hasCrashed: false };

  componentDidCatch(error: unknown) {
    (this.context as ContextType<typeof CrashListener>)(error);
  }

  render() {
    const { instead, children } = this.props;
    return this.state.hasCrashed ? instead?.(() => this.setState({ hasCrashed: false })) : children;
  }
}
