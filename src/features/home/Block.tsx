import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { reportCrash } from '../../platform/crashReports';
import { space } from '../../ui/theme';

interface Props {
  of?: unknown; // the answer that the section is drawn from
  untitled?: boolean;
  children: ReactNode;
}

// Keeps sections 24 apart. A title brings half of that itself. One that can not be drawn is left out until its next answer.
export class Block extends Component<Props, { hasCrashed: boolean }> {
  state = { hasCrashed: false };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  componentDidCatch(error: unknown) {
    reportCrash(error);
  }

  componentDidUpdate({ of }: Props) {
    if (this.state.hasCrashed && of !== this.props.of) this.setState({ hasCrashed: false });
  }

  render() {
    if (this.state.hasCrashed) return null;
    return <View style={this.props.untitled ? styles.untitled : styles.titled}>{this.props.children}</View>;
  }
}

const styles = StyleSheet.create({
  untitled: { marginTop: space.xl },
  titled: { marginTop: space.m },
});
