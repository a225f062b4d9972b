import { getThumbnailAsync } from 'expo-video-thumbnails';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Photo } from './Photo';
import type { VideoStillProps } from './VideoStill';

// Here each player takes up to 131 MB, even one that stands still. A picture costs what a picture costs.
export const VideoStill = (still: VideoStillProps) => <Still key={still.address} {...still} />;

const known = new Map<string, string>(); // where the picture of a video lies

function Still({ address, fit }: VideoStillProps) {
  const [picture, setPicture] = useState(() => known.get(address));

  useEffect(() => {
    if (picture) return;
    let isNear = true;
    inTurn(async () => {
      if (!isNear) return;
      const { uri } = await getThumbnailAsync(address, { quality: 0.7 });
      known.set(address, uri);
      setPicture(uri);
    });
    return () => void (isNear = false);
  }, [address, picture]);

  return <Photo source={picture} fit={fit} style={StyleSheet.absoluteFill} />;
}

// Three at a time: for each a whole frame lies in memory. Android gives up on no video that stops coming, so the next one
// waits only so long.
const patience = () => new Promise<void>(done => setTimeout(done, 20_000));
const lanes = [0, 1, 2].map(() => Promise.resolve());
let begun = 0;

function inTurn(make: () => Promise<void>) {
  const lane = begun++ % lanes.length;
  lanes[lane] = lanes[lane]!.then(() => Promise.race([make(), patience()])).catch(error =>
    console.warn('A video has no picture', error),
  );
}
