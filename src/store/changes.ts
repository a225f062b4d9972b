import type { User } from '../services/accounts';
import type { Conversation } from '../services/chat';
import type { FrontEndConfig } from '../services/configuration';
import type { Lasting } from './lasting';
import type { NotificationMark, Place, Position } from './records';

// Every change that the store knows, with what it carries.
interface Payloads {
  RESTORED: Lasting; // by a restart, or after another window has changed it
  SESSION_STARTED: { accessToken: string; user: User };
  SESSION_ENDED: undefined;

  CURRENT_SCREEN: string;
  EVENT_FLYER_LAST_VIEWED: string;

  SET_USER_INFO: User;
  SAVECOVERFLOW: boolean;
  USER_RECENT_SEARCHED_LOCATION: Place;
  USER_PRESENT_LOCATION: Position;
  CHANGE_LOCATION: Place;
  REMOVE_LOCATION: Place;
  SOCIAL_CONFIG: FrontEndConfig;
  USER_CHATS: { privateChats: Conversation[]; publicGroups: Conversation[] };
  SERVER_DOWN: undefined;
  SERVER_UP: undefined;

  SELECTED_GAME_TYPE: string;
  NEW_NOTIFICATION: NotificationMark;
  EDIT_PROFILE: boolean;
  SET_CATEGORY_ID: Record<string, string>; // under its tournament's id
}

type Type = keyof Payloads;

export type Change = {
  [T in Type]: Payloads[T] extends undefined
    ? { type: T; payload?: undefined }
    : { type: T; payload: Payloads[T] };
}[Type];

type Rules<State> = { [T in Type]?: (payload: Payloads[T], state: State) => Partial<State> };

// A part of the store: its first state, and what each change it knows puts into it.
export const slice =
  <State extends object>(first: State, rules: Rules<State>) =>
  (state: State | undefined = first, change: Change): State => {
    const rule = rules[change.type] as ((payload: unknown, state: State) => Partial<State>) | undefined;
    return rule ? { ...state, ...rule(change.payload, state) } : state;
  };
