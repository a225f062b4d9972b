import { StyleSheet, View } from 'react-native';

import type { Offer } from '../../services/homeContent';
import { navigateToScreen } from '../../shell/navigate';
import { share } from '../../shell/share';
import { Card, CardTitle } from '../../ui/Card';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { space } from '../../ui/theme';

export const OfferCard = ({ offer }: { offer: Offer }) => (
  <Card
    flush
    hasButtons
    label={offer.title}
    onPress={() => navigateToScreen('OfferDetails', { id: offer._id, data: offer })}
  >
    <CardTitle>
      <Picture source={offer.image} height={130} position="left" />
    </CardTitle>
    <View style={styles.share}>
      <IconButton
        icon="share-fat"
        label={`Share ${offer.title ?? 'this offer'}`}
        look="overPicture"
        onPress={() => share('offer', offer)}
      />
    </View>
  </Card>
);

const styles = StyleSheet.create({ share: { position: 'absolute', right: space.m, bottom: space.m } });
