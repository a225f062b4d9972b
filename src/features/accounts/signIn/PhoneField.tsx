import indianFlag from 'country-flag-icons/string/3x2/IN';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Field } from '../../../ui/Field';
import { Icon } from '../../../ui/Icon';
import { useLayer } from '../../../ui/layers/useLayer';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { CountrySheet } from './CountrySheet';
import { Flag } from './Flag';
import type { TypedNumber } from './usePhoneNumber';

const allFlags = () => import('country-flag-icons/string/3x2');

export function PhoneField({ text, setText, country, setCountry, problem }: TypedNumber) {
  const sheet = useLayer();
  const [flags, setFlags] = useState<Record<string, string>>({ IN: indianFlag });

  // They are many, and most people never look at them.
  function open() {
    sheet.open();
    allFlags().then(setFlags, () => {});
  }

  return (
    <>
      <Field
        label="Phone number"
        isLabelHidden
        value={text}
        onChange={setText}
        error={problem}
        placeholder="Enter Phone number"
        inputMode="tel"
        autoComplete="tel-national"
        returnKeyType="done"
        style={styles.number}
        left={
          <>
            <Touch
              label={`Country: ${country.name}`}
              width={50}
              height={50}
              onPress={open}
              style={styles.country}
            >
              <Flag svg={flags[country.code]} />
              <Icon name="caret-down" size={14} />
            </Touch>
            <View style={styles.line} />
            <Text tone="second" style={styles.code}>
              {country.callingCode}
            </Text>
          </>
        }
      />
      <CountrySheet
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        flags={flags}
        chosen={country}
        onChoose={choice => {
          sheet.close();
          setCountry(choice);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  country: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  line: { width: 1, height: 24, backgroundColor: Colors.opwhite2 },
  code: { marginLeft: space.xs, fontFamily: Fonts.medium, fontSize: 18, lineHeight: 24 },
  number: { height: 50, fontFamily: Fonts.medium, fontSize: 18 },
});
