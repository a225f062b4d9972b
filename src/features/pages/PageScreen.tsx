import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo } from '../../shell/navigate';
import { FailedCard } from '../../ui/FailedCard';
import { IconButton } from '../../ui/IconButton';
import { useScreenFocus } from '../../ui/layers/navigation';
import { Screen } from '../../ui/Screen';
import { edge, space } from '../../ui/theme';
import { WebPage, type WebPageSteps } from '../../ui/WebPage';

interface Props {
  title: string;
  link: string;
  hasSteps?: boolean; // back and forward within the page
}

// Whoever comes back to a page finds it at its start.
export function PageScreen({ title, link, hasSteps }: Props) {
  const page = useRef<WebPageSteps>(null);
  const isInUse = useScreenFocus();
  const [hasFailed, setFailed] = useState(false);
  return (
    <Screen
      title={title}
      onBack={goBack}
      scroll={false}
      foot={
        hasSteps &&
        !hasFailed && (
          <View style={styles.steps}>
            <IconButton icon="arrow-left" label="Page before" onPress={() => page.current?.goBack()} />
            <IconButton icon="arrow-right" label="Page after" onPress={() => page.current?.goForward()} />
          </View>
        )
      }
    >
      {hasFailed ? (
        <View style={styles.failed}>
          <FailedCard
            title="The page did not load"
            reason="Check your connection and try once more."
            onRetry={() => setFailed(false)}
          />
        </View>
      ) : (
        isInUse && (
          <WebPage
            ref={page}
            title={title}
            address={link}
            onLink={address => goTo({ address })}
            onFail={() => setFailed(true)}
          />
        )
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  failed: { paddingTop: space.m, paddingHorizontal: edge },
  steps: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.m },
});
