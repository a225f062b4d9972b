import Constants from 'expo-constants';
import { useState } from 'react';
import { Platform, View } from 'react-native';
import NativeMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import type { Position } from '../../store/records';
import { EmptyList } from '../../ui/EmptyList';
import { MAPSTYLE } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { Pin } from './Pin';

export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker {
  id: string;
  title: string;
  position: Position;
}

export interface MapProps {
  region: MapRegion; // shown until the user moves the map
  markers: MapMarker[];
  position?: Position; // the user's own: phones find it by themselves
  onMarker?: (id: string) => void;
  onPress?: () => void; // a map that stands still, and can be pressed anywhere
  label: string; // spoken
  height?: number; // all the room there is unless told
}

// Without the maps service's key the phone's map would take the app down.
const hasKey = Constants.expoConfig?.extra?.hasMapsKey === true;

export function MapView({ region, markers, onMarker, onPress, label, height }: MapProps) {
  const [kept, keep] = useState<MapRegion>(); // once the user has moved the map
  const isStill = onPress !== undefined;
  if (!hasKey) return isStill ? null : <EmptyList message="The map is not available." />;

  const map = (
    <NativeMap
      provider={PROVIDER_GOOGLE}
      customMapStyle={MAPSTYLE}
      mapType={isStill ? 'terrain' : 'standard'}
      // Android draws the map anew after each page that lay over it, and goes to its region. An iPhone always needs one.
      region={kept && Platform.OS === 'android' ? undefined : (kept ?? region)}
      onRegionChangeStart={(_, { isGesture }) => isGesture && keep(kept ?? region)}
      zoomControlEnabled={false} // Android's buttons count as no gesture: the next position would undo them
      showsUserLocation
      showsMyLocationButton={!isStill}
      toolbarEnabled={false}
      accessibilityLabel={label}
      style={height === undefined ? { flex: 1 } : { height }}
    >
      {markers.map(({ id, title, position }) => (
        <Marker key={id} coordinate={position} title={title} onPress={() => onMarker?.(id)}>
          <Pin />
        </Marker>
      ))}
    </NativeMap>
  );
  // A still map takes no touches itself: one on its pin counts once, and the page scrolls under a finger on it.
  return isStill ? (
    <Touch label={label} onPress={onPress}>
      <View pointerEvents="none">{map}</View>
    </Touch>
  ) : (
    map
  );
}
