import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenDestination } from '../../shell/destinations/destination';
import { goBack, goTo, goToStart } from '../../shell/navigate';
import { useWithoutNotice } from '../../shell/useWithoutNotice';
import { Button } from '../../ui/Button';
import { pageInUse } from '../../ui/layers/navigation';
import { PageTitle } from '../../ui/PageTitle';
import { Screen } from '../../ui/Screen';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';

interface Props {
  returnTo?: ScreenDestination; // where "Try Again" leads: to the screen before unless told
  matchId?: string; // of which the services push the same news
}

// Shown only when nothing was paid. Only "Try Again" leads back to the checkout, going back leads past it.
export default function PaymentFailed({ returnTo, matchId }: Props) {
  useWithoutNotice(push => matchId !== undefined && push.matchId === matchId);
  const triesAgain = useRef(false);
  const page = useNavigation();
  useEffect(() => {
    const checkout = page.getState()?.routes.at(-2)?.key ?? '';
    return () => {
      if (!triesAgain.current && pageInUse().includes(checkout)) goToStart(); // else a push or a tab has led elsewhere
    };
  }, [page]);

  function tryAgain() {
    triesAgain.current = true;
    if (returnTo) goTo(returnTo);
    else goBack();
  }

  return (
    <Screen>
      <View style={styles.place}>
        <View style={styles.badge}>
          <Text aria-hidden style={styles.mark}>
            !
          </Text>
        </View>
        <PageTitle center style={styles.title}>
          Payment Failed
        </PageTitle>
        <Text center style={styles.reason}>
          Your transaction failed due to a technical error. Please try again.
        </Text>
        <Button title="Try Again" size="small" onPress={tryAgain} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: space.m },
  badge: {
    width: 70,
    height: 70,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grey2,
  },
  mark: { fontFamily: Fonts.bold, fontSize: 44, lineHeight: 52 },
  title: { fontFamily: Fonts.semiBold, fontSize: 26, lineHeight: 32 },
  reason: { marginBottom: space.m, fontFamily: Fonts.light, fontSize: 16, lineHeight: 22 },
});
