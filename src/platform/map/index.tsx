import NativeMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import type { Position } from '../../store/records';
import { MAPSTYLE } from '../../ui/theme';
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
  region: MapRegion;
  markers: MapMarker[];
  position?: Position; // the user's own: phones find it by themselves
  onMarker?: (id: string) => void;
  onPress?: () => void; // a map that stands still, and can be pressed anywhere
  label: string; // spoken
  height?: number; // all the room there is unless told
}

export function MapView({ region, markers, onMarker, onPress, label, height }: MapProps) {
  const isStill = onPress !== undefined;
  return (
    <NativeMap
      provider={PROVIDER_GOOGLE}
      customMapStyle={MAPSTYLE}
      mapType={isStill ? 'terrain' : 'standard'}
      region={region}
      showsUserLocation
      showsMyLocationButton={!isStill}
      followsUserLocation={!isStill}
      scrollEnabled={!isStill}
      zoomEnabled={!isStill}
      rotateEnabled={!isStill}
      pitchEnabled={!isStill}
      toolbarEnabled={false}
      accessibilityLabel={label}
      onPress={onPress}
      style={height === undefined ? { flex: 1 } : { height }}
    >
      {markers.map(({ id, title, position }) => (
        <Marker key={id} coordinate={position} title={title} onPress={onPress ?? (() => onMarker?.(id))}>
          <Pin />
        </Marker>
      ))}
    </NativeMap>
  );
}
