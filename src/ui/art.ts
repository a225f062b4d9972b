/*
 * Gathers the SVG drawings into one object, so that a drawing can be picked by a string key
 * instead of an import of its own.
 */
import avatar from '../../assets/art/avatar.svg';
import club from '../../assets/art/club.svg';
import coaches from '../../assets/art/coaches.svg';
import coin from '../../assets/art/coin.svg';
import createMatch from '../../assets/art/create-match.svg';
import empty from '../../assets/art/empty.svg';
import firstStart1 from '../../assets/art/first-start-1.svg';
import firstStart2 from '../../assets/art/first-start-2.svg';
import firstStart3 from '../../assets/art/first-start-3.svg';
import logo from '../../assets/art/logo.svg';
import mark from '../../assets/art/mark.svg';
import newBadge from '../../assets/art/new.svg';
import padelCourt from '../../assets/art/padel-court.svg';
import pickleballCourt from '../../assets/art/pickleball-court.svg';
import start from '../../assets/art/start.svg';
import tourAccount from '../../assets/art/tour-account.svg';
import tourChat from '../../assets/art/tour-chat.svg';
import tourEvents from '../../assets/art/tour-events.svg';
import tourPlay from '../../assets/art/tour-play.svg';

/**
 * The keys follow the file names, hyphens included, which an imported name can't have. "new" is a
 * reserved word for a variable but not for a property, hence newBadge. A further drawing needs
 * both an import and an entry here, and its key then joins keyof typeof art.
 */
export const art = {
  avatar,
  club,
  coaches,
  coin,
  'create-match': createMatch,
  empty,
  'first-start-1': firstStart1,
  'first-start-2': firstStart2,
  'first-start-3': firstStart3,
  logo,
  mark,
  new: newBadge,
  'padel-court': padelCourt,
  'pickleball-court': pickleballCourt,
  start,
  'tour-account': tourAccount,
  'tour-chat': tourChat,
  'tour-events': tourEvents,
  'tour-play': tourPlay,
};
