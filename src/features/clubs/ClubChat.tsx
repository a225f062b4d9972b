/*
 * Offers a button that opens a club's chat through createFacilityChat; without a user it draws no
 * button.
 */
import { createFacilityChat } from '../../services/chat';
import type { Facility } from '../../services/clubs';
import { useUser } from '../../store/store';
import { ChatButton } from '../chat';

export function ClubChat({ club }: { club: Facility }) {
  const user = useUser();
  return user && <ChatButton overPicture open={() => createFacilityChat(user, club)} />;
}
