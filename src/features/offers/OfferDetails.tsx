import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { clubTime } from '../../rules/clubTime';
import { getOffersById, type Offer } from '../../services/homeContent';
import { HtmlText, openWebAddress } from '../../shell/HtmlText';
import { Loaded } from '../../shell/Loaded';
import { useServiceQuery } from '../../shell/load';
import { goBack } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { Emphasis } from '../../ui/Emphasis';
import { EmptyList } from '../../ui/EmptyList';
import { FadingFoot } from '../../ui/FadingFoot';
import { Outlines } from '../../ui/Outlines';
import { PageTitle } from '../../ui/PageTitle';
import { Picture } from '../../ui/Picture';
import { Screen } from '../../ui/Screen';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { websiteOf } from './website';

interface Props {
  id?: string;
  data?: Offer; // from a list: nothing more is asked for
}

export default function OfferDetails({ id = '', data }: Props) {
  const loaded = useServiceQuery(getOffersById, [id], { when: !data && id !== '' });
  const offer = data ?? loaded.data;
  return (
    <Screen overPicture onBack={goBack} foot={<Button title="Dismiss" onPress={goBack} />}>
      <OfferPicture image={offer?.image} />
      {data || id ? (
        <Loaded of={{ ...loaded, data: offer }} name="The offer" outline={<Outlines />}>
          {shown => <About offer={shown} />}
        </Loaded>
      ) : (
        <EmptyList />
      )}
    </Screen>
  );
}

// Half the window, from edge to edge.
function OfferPicture({ image }: { image?: string }) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ height: height / 2, marginHorizontal: -0.05 * width }}>
      {image && (
        <FadingFoot>
          <Picture source={image} height={height / 2} />
        </FadingFoot>
      )}
    </View>
  );
}

function About({ offer }: { offer: Offer }) {
  const { type, title, description, start, end, website, phone_no, mail_id } = offer;
  const day = (date?: string) => date && clubTime(date, 'ddd, DD MMM');
  const link = websiteOf(website);
  const facts = [
    ['Start:', day(start)],
    ['End:', day(end)],
    ['Website: ', link && <Emphasis onPress={() => openWebAddress(link)}>{link}</Emphasis>],
    ['Contact:', phone_no && `+91 ${phone_no}`],
    ['Email:', mail_id],
  ] as const;
  return (
    <>
      <View>
        <Text tone="third" style={styles.deal}>
          Deal | {type} Promotion
        </Text>
        <PageTitle lines={2}>{title}</PageTitle>
      </View>
      <HtmlText html={description} color={Colors.light_blueGrey} />
      <View style={styles.facts}>
        {facts.map(
          ([label, value]) =>
            value && (
              <View key={label} style={styles.fact}>
                <Text tone="third" style={styles.label}>
                  {label}
                </Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ),
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  deal: { textTransform: 'capitalize' },
  facts: { gap: space.s },
  fact: { flexDirection: 'row', gap: space.m },
  label: { width: 70 },
  value: { flex: 1 },
});
