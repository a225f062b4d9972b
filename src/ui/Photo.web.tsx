import { useId, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PhotoProps } from './Photo';

// The browser fetches a photo when it comes near the window: expo-image would only add to the start.
export function Photo({
  source,
  fit = 'cover',
  position,
  tint,
  label = '',
  onShown,
  onLost,
  style,
}: PhotoProps) {
  const tintId = useId();
  return (
    <View style={[styles.frame, style]}>
      {source !== undefined && (
        <img
          key={String(source)}
          src={String(source)}
          alt={label}
          loading="lazy"
          decoding="async"
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            onShown?.({ width, height })
          }
          onError={({ currentTarget }) => {
            currentTarget.style.visibility = 'hidden';
            onLost?.();
          }}
          style={{ ...filling, objectFit: fit, objectPosition: position, filter: tint && `url(#${tintId})` }}
        />
      )}
      {tint && (
        <svg width={0} height={0} aria-hidden>
          <filter id={tintId}>
            <feFlood floodColor={tint} />
            <feComposite in2="SourceAlpha" operator="in" />
          </filter>
        </svg>
      )}
    </View>
  );
}

const filling: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
