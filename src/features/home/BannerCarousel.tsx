import { useWindowDimensions } from 'react-native';

import type { HomeBanner } from '../../services/homeContent';
import { destinationOf } from '../../shell/destinations';
import { opener } from '../../shell/opens';
import { Carousel } from '../../ui/Carousel';
import { Picture } from '../../ui/Picture';
import { Pressable } from '../../ui/Pressable';
import { radius } from '../../ui/theme';
import { useOpenClub } from '../clubs';

export const bannerHeight = 150;

export function BannerCarousel({ banners }: { banners: readonly HomeBanner[] }) {
  const { width } = useWindowDimensions();
  const openClub = useOpenClub();
  const edge = width * 0.05;

  function press(banner: HomeBanner) {
    if (banner.url_type === 'internal' && banner.screen === 'Facility') return () => openClub(banner.prop);
    return opener(destinationOf({ banner }));
  }

  return (
    <Carousel
      count={banners.length}
      width={width - 36}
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
            <Picture source={banner?.image} height={bannerHeight} round={radius.card} position="left" />
          </Pressable>
        );
      }}
    />
  );
}
