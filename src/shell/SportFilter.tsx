import { StyleSheet, View } from 'react-native';

import { sportOf, sports } from '../rules/sports';
import { Icon } from '../ui/Icon';
import { Menu } from '../ui/layers/Menu';

interface Props {
  selectedSport: string; // its title; empty for all sports
  setSelectedSport: (sport: string) => void;
}

const choices = [
  { title: 'All Sports', value: '', icon: 'sport-all' } as const,
  ...sports.map(({ title, icon }) => ({ title, value: title, icon })),
];

export const SportFilter = ({ selectedSport, setSelectedSport }: Props) => (
  <Menu
    label={selectedSport ? `Sport filter: ${selectedSport}` : 'Sport filter'}
    choices={choices.map(({ title, value, icon }) => ({
      title,
      icon,
      isChosen: value === selectedSport,
      onPress: () => setSelectedSport(value),
    }))}
  >
    {selectedSport !== '' && (
      <View style={styles.sport}>
        <Icon name={sportOf(selectedSport).icon} size={18} />
      </View>
    )}
    <Icon name="sliders-horizontal" />
  </Menu>
);

const styles = StyleSheet.create({ sport: { transform: [{ rotate: '315deg' }] } });
