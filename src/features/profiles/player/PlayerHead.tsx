/*
 * Puts together the head of a player's page from the portrait, the bio, the counters and a row of
 * buttons. The buttons depend on whether the id is the user's, not on the view, so users who look
 * at themselves as others do keep their own buttons.
 */
import { cut } from '../../../rules/cut';
import { told } from '../../../rules/told';
import type { SocialProfile } from '../../../services/profiles';
import { share } from '../../../shell/share';
import { useUser } from '../../../store/store';
import { Bio } from '../frame/Bio';
import { Counters } from '../frame/Counters';
import { Portrait } from '../frame/Portrait';
import type { BioEditor } from '../frame/useBioEditor';
import { bioText } from '../words';
import { countersOf } from './figures';
import { OthersButtons, OwnButtons } from './PlayerButtons';
import { RatingChips } from './RatingChips';

interface Props {
  id: string;
  profile: SocialProfile;
  city: string;
  editor?: BioEditor;
  showsCoach: boolean;
  onSwitch: () => void; // between the player's and the coach's details
}

export function PlayerHead({ id, profile, city, editor, ...view }: Props) {
  const isUser = useUser()?._id === id;
  // Metadata may be missing; the ratings are then an empty list and the role check gives false.
  const { name, photo, bio, rating = [], roles } = profile.metadata ?? {};
  // The rest of the props, showsCoach and onSwitch, become what the buttons take as coach.
  const coach = { ...view, isCoach: roles?.includes('Coach') ?? false };
  const onShare = () => share(isUser ? 'ownProfile' : 'profile', id);
  // The editor is passed on only with a bio to show or a draft begun. The draft is compared with
  // undefined because a field that was just emptied holds "", which is still a draft and must not
  // close the editor.
  return (
    <>
      <Portrait
        id={id}
        name={told(name)}
        title={cut(told(name), 17, 14)}
        picture={told(photo) || undefined}
        place={city}
        onShare={onShare}
      >
        <RatingChips ratings={rating} />
      </Portrait>
      <Bio text={bioText(bio)} editor={bioText(bio) || editor?.draft !== undefined ? editor : undefined} />
      <Counters counters={countersOf(id, profile)} />
      {isUser ? (
        <OwnButtons coach={coach} onShare={onShare} />
      ) : (
        <OthersButtons id={id} profile={profile} coach={coach} />
      )}
    </>
  );
}
