export { ChatButton } from './ChatButton';
export { membersOf, partnerIn, pictureOf, titleOf } from './chats';
export { sendInto } from './thread/announce';
export { useChats } from './useChats';
export { useOpenChat } from './ways';
