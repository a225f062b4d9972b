/*
 * Shows one of the user's current memberships, found by id in the list of all of them. The shared
 * page does the layout; here the name, the dates and the days used are filled in.
 */
import { getUserCurrentMemberships } from '../../../services/plans';
import { useServiceQuery } from '../../../shell/load';
import { useUser } from '../../../store/store';
import { Emphasis } from '../../../ui/Emphasis';
import { Colors } from '../../../ui/theme';
import { useNow } from '../../../ui/useNow';
import { BoughtPage, oneOf } from './BoughtPage';
import { membershipUsage } from './usage';
import { UsageGauge } from './UsageGauge';

export function MyMemberships({ id }: { id: string }) {
  const userId = useUser()?._id ?? '';
  // One moment for the whole drawing, so that card and gauge agree on the days left.
  const now = new Date(useNow());
  const memberships = useServiceQuery(getUserCurrentMemberships, [userId]);
  return (
    <BoughtPage
      of={oneOf(memberships, id)}
      name="Your membership"
      card={membership => ({
        title: (
          <Emphasis weight="bold" color={Colors.active}>
            {membership.membership_id?.name}
          </Emphasis>
        ),
        lines: membershipUsage(membership, now).lines,
      })}
      gauge={membership => {
        // The ring runs from 232 degrees over 260 to 132, which leaves 100 open around the foot.
        const { share, days } = membershipUsage(membership, now);
        return <UsageGauge share={share} from={232} sweep={260} label="Session Details" value={days} />;
      }}
    />
  );
}
