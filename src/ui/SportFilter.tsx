import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Menu } from './layers/Menu';

interface Props {
  selectedSport: string; // empty for all sports
  setSelectedSport: (sport: string) => void;
}

const sports: { title: string; value: string; icon: IconName }[] = [
  { title: 'All Sports', value: '', icon: 'sport-all' },
  { title: 'Padel', value: 'Padel', icon: 'sport-padel' },
  { title: 'Pickleball', value: 'Pickleball', icon: 'sport-pickleball' },
];

export const SportFilter = ({ selectedSport, setSelectedSport }: Props) => (
  <Menu
    label={selectedSport ? `Sport filter: ${selectedSport}` : 'Sport filter'}
    choices={sports.map(({ title, value, icon }) => ({
      title,
      icon,
      isChosen: value === selectedSport,
      onPress: () => setSelectedSport(value),
    }))}
  >
    {selectedSport !== '' && (
      <View style={styles.sport}>
        <Icon name={selectedSport === 'Padel' ? 'sport-padel' : 'sport-pickleball'} size={18} />
      </View>
    )}
    <Icon name="sliders-horizontal" />
  </Menu>
);

const styles = StyleSheet.create({ sport: { transform: [{ rotate: '315deg' }] } });
