/*
 * Wraps a medium so that tapping it can like its post. `useTaps` sorts the taps between the like
 * and `onTap`. A like puts an object into `heart`, which draws the icon and starts the timer that
 * takes it away again.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { Pressable } from '../../../ui/Pressable';
import { Colors } from '../../../ui/theme';
import { toggleLike } from '../posts/changes';
import { wishFor } from '../posts/knownPosts';
import type { KnownPost } from '../posts/post';
import { useTaps } from './useTaps';

interface Props {
  post: KnownPost;
  label: string; // spoken
  isHidden?: boolean; // out of sight, in a carousel
  onTap?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

// A medium of a post: a double tap likes or unlikes it, and shows a heart for a moment.
export function Likeable({ post: { postId }, label, isHidden, onTap, style, children }: Props) {
  // An object and not a boolean: a second double tap makes a new one, so the effect runs again and
  // the two seconds start over.
  const [heart, setHeart] = useState<{ isLiked?: boolean }>();
  const tap = useTaps(() => {
    void toggleLike(postId);
    // Read right after the toggle has begun, without waiting for it, so the heart's colour follows
    // the wish and not the service's answer.
    setHeart({ isLiked: wishFor(postId) });
  }, onTap);

  useEffect(() => {
    if (!heart) return;
    const hiding = setTimeout(() => setHeart(undefined), 2000);
    // Stops the old timer when a new heart comes, which it would otherwise hide too early, and
    // when the medium goes away.
    return () => clearTimeout(hiding);
  }, [heart]);

  // Without `onTap` the medium is announced as an image and can't be focused; a hidden one can't
  // be either.
  return (
    <Pressable
      role={onTap ? 'button' : 'img'}
      aria-label={label}
      aria-hidden={isHidden}
      tabIndex={onTap && !isHidden ? 0 : -1}
      dim={onTap ? 0.85 : 1}
      onPress={tap}
      style={[styles.middle, style]}
    >
      {children}
      {heart && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Icon name="heart" size={50} filled color={heart.isLiked ? Colors.active : Colors.white} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
