import { useWindowDimensions } from 'react-native';

import type { HomeBanner } from '../../services/homeContent';
import { destinationOf } from '../../shell/destinations';
import { opener } from '../../shell/opens';
import { Carousel } from '../../ui/Carousel';
import { Outline } from '../../ui/Outline';
import { Picture } from '../../ui/Picture';
import { Pressable } from '../../ui/Pressable';
import { radius } from '../../ui/theme';
import { useOpenClub } from '../clubs';

function useSizes() {
  const { width } = useWindowDimensions();
  const step = width - 36; // the next banner's beginning shows
  // Wider than a phone, a strip of the same height would cut the pictures' words off.
  return { step, edge: width * 0.05, height: Math.max(150, step * 0.37) };
}

export const BannerOutline = () => <Outline height={useSizes().height} round={radius.card} />;

export function BannerCarousel({ banners }: { banners: readonly HomeBanner[] }) {
  const { step, edge, height } = useSizes();
  const openClub = useOpenClub();

  function press(banner: HomeBanner) {
    if (banner.url_type === 'internal' && banner.screen === 'Facility') return () => openClub(banner.prop);
    return opener(destinationOf({ banner }));
  }

  return (
    <Carousel
      count={banners.length}
      width={step}
      pace={3000}
      style={{ marginHorizontal: -edge }}
      slide={(index, isCopy) => {
        const banner = banners[index];
        const open = banner && press(banner);
        return (
          <Pressable
            role={open ? 'button' : 'img'}
            aria-label={`News ${index + 1} of ${banners.length}`}
            aria-hidden={isCopy}
            tabIndex={isCopy ? -1 : undefined}
            disabled={!open}
            onPress={open}
            style={{ paddingLeft: edge }}
          >
            <Picture source={banner?.image} height={height} round={radius.card} position="left" />
          </Pressable>
        );
      }}
    />
  );
}
