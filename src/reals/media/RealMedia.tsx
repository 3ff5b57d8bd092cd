import { getAbsoluteMediaUrl, isYouTubeUrl } from '../../platform/mediaAddress';
import { type Real, zonesOf } from '../records';
import { PhotoMedia } from './PhotoMedia';
import { VideoMedia } from './VideoMedia';
import { YouTubeMedia } from './YouTubeMedia';
import { ZoneCarousel } from './ZoneCarousel';

/** What a post shows between its head and its buttons: zones, one picture, one video, or nothing. */
export function RealMedia({ real }: { real: Real }) {
  const zones = zonesOf(real);
  if (zones) return zones.map((zone) => <ZoneCarousel key={zone.id_zone} zone={zone} />);

  const { id_real, titre_real: title, video_url, image_url, image_ratio } = real;
  if (isYouTubeUrl(video_url)) return <YouTubeMedia reference={video_url ?? ''} title={title} />;
  const picture = getAbsoluteMediaUrl(image_url) ?? getAbsoluteMediaUrl(real.background_url);
  const video = getAbsoluteMediaUrl(video_url);
  if (video)
    return (
      <VideoMedia
        key={video}
        id={id_real}
        address={video}
        poster={picture ?? undefined}
        ratio={image_ratio}
      />
    );
  return picture && <PhotoMedia address={picture} ratio={image_ratio} title={title} />;
}
