import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { appVersion } from '../../platform/device';
import { getFlyer, makeUserGotFlyer, type Flyer } from '../../services/homeContent';
import { destinationOf } from '../../shell/destinations';
import { HtmlText } from '../../shell/HtmlText';
import { goTo } from '../../shell/navigate';
import { isPressing } from '../../shell/renew';
import { errorToast } from '../../shell/toast';
import { store } from '../../store/store';
import { Button } from '../../ui/Button';
import { Overlay } from '../../ui/layers/Overlay';
import { Picture } from '../../ui/Picture';
import { radius, space } from '../../ui/theme';
import { flyerToShow } from './flyerToShow';

// What the operator wants a player to see on coming in: an event, a club, or a newer version of the app.
export function FlyerOverlay({ userId }: { userId: string }) {
  const [flyer, setFlyer] = useState<Flyer>();

  useEffect(() => {
    let isOver = false;
    getFlyer(userId).then(answer => {
      if (!answer.ok || isOver || isPressing()) return; // a payment isn't covered: it comes with the next start
      const lastViewed = store.getState().AuthReducer.eventFlyerLastViewed;
      const shown = flyerToShow(answer.data ?? undefined, {
        version: appVersion,
        lastViewed,
        time: Date.now(),
      });
      if (shown === 'current') return markViewed();
      if (!shown) return;
      setFlyer(shown);
      setTimeout(() => makeUserGotFlyer(shown._id, userId), shown.flyer_for === 'App_Upgrade' ? 1000 : 2000);
    });
    return () => {
      isOver = true;
    };
  }, [userId]);

  if (!flyer) return null;

  const destination = destinationOf({ flyer });

  function close() {
    markViewed();
    setFlyer(undefined);
  }

  function press(pressed: Flyer) {
    markViewed();
    if (pressed.external_link) {
      return destination ? goTo(destination) : errorToast('Cannot open this URL');
    }
    close();
    goTo(destination);
  }

  return (
    <Overlay label="News" onClose={flyer.force_update ? undefined : close}>
      {flyer.type === 'image' && <Picture source={flyer.image} ratio={1} round={radius.sheet} />}
      {flyer.type === 'text' && <HtmlText html={flyer.text} />}
      <View style={styles.button}>
        <Button
          title={flyer.button_text || (flyer.flyer_for === 'facility' ? 'Book Now' : 'Register Now')}
          onPress={() => press(flyer)}
        />
      </View>
    </Overlay>
  );
}

const markViewed = () =>
  store.dispatch({ type: 'EVENT_FLYER_LAST_VIEWED', payload: new Date().toISOString() });

const styles = StyleSheet.create({ button: { marginVertical: space.l } });
