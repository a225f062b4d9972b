export { Help, MessageBox } from './conversation/MessageBox';
export { ChatGroupProfile } from './group/ChatGroupProfile';
export { ChatUserProfile } from './group/ChatUserProfile';
export { ChatList } from './list/ChatList';
export { ChatCreateGroup } from './players/ChatCreateGroup';
export { FindPlayers } from './players/FindPlayers';
