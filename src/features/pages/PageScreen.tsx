import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack } from '../../shell/navigate';
import { IconButton } from '../../ui/IconButton';
import { useScreenFocus } from '../../ui/layers/navigation';
import { Screen } from '../../ui/Screen';
import { space } from '../../ui/theme';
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
  return (
    <Screen
      title={title}
      onBack={goBack}
      scroll={false}
      foot={
        hasSteps && (
          <View style={styles.steps}>
            <IconButton icon="arrow-left" label="Page before" onPress={() => page.current?.goBack()} />
            <IconButton icon="arrow-right" label="Page after" onPress={() => page.current?.goForward()} />
          </View>
        )
      }
    >
      {isInUse && <WebPage ref={page} title={title} address={link} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.m },
});
