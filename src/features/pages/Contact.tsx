import { StyleSheet, View } from 'react-native';

import { supportEmail, website } from '../../services/settings';
import { openWebAddress } from '../../shell/HtmlText';
import { goBack } from '../../shell/navigate';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Line } from '../../ui/Line';
import { Picture } from '../../ui/Picture';
import { Row } from '../../ui/Row';
import { Screen } from '../../ui/Screen';
import { Section } from '../../ui/Section';
import { Text } from '../../ui/Text';
import { radius, space } from '../../ui/theme';
import { writeToSupport } from '.';

export default function Contact() {
  return (
    <Screen title="Contact Us" onBack={goBack}>
      <Picture art="padel-court" height={200} round={radius.card} />
      <Card style={styles.card}>
        <View style={styles.words}>
          <Text role="heading" look="heading">
            Send us a message
          </Text>
          <Text tone="second">Hello, we value your feedback.</Text>
          <Text tone="second">You can contact us at {supportEmail}</Text>
        </View>
        <IconButton
          icon="envelope-simple"
          label="Write a mail"
          look="accent"
          size={44}
          onPress={writeToSupport}
        />
      </Card>
      <Line />
      <Section title="Website">
        <Row title={website} left={<Icon name="globe" />} onPress={() => openWebAddress(website)} />
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
});
