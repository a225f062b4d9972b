/*
 * Keeps short-lived sharing between players: one call lists stories, one posts them, and one turns
 * a reaction into a chat message. Stories are read through storiesOf with the time of the request,
 * so what counts as current is settled at reading. A reaction leaves the stories alone and goes
 * through the conversations and the chat channel instead.
 */
import { z } from 'zod';

import { ping, tellRoom } from '../chatChannel.ts';
import { addMessage, conversations, messageShown, openConversation } from '../conversations.ts';
import { keepFile, kindOf, megabyte } from '../media.ts';
import { Answer, operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { socialUserOf, stories, storiesOf } from '../posts.ts';
import { aboutPair } from './chat.ts';
import { pushToOthers } from './chatMessages.ts';
import { medium, place } from './feed.ts';
import { followedBy } from './follows.ts';

export const storyOperations = [
  operation({
    call: 'GET social feed/followers-who-posted-stories',
    // Followed players with nothing to show are dropped, while the user's own list is sent even
    // when empty.
    answer: ({ user, now }) => ({
      mine: storiesOf(user._id, now),
      followers: followedBy(user._id)
        .map(id => ({ ...socialUserOf(id), stories: storiesOf(id, now) }))
        .filter(author => author.stories.length > 0),
    }),
  }),
  operation({
    call: 'POST social feed/stories-of-user',
    body: z.object({ userId: z.string() }),
    answer: ({ body, now }) => new Answer(storiesOf(body.userId, now)),
  }),
  operation({
    call: 'POST social feed/post-story',
    largest: 81 * megabyte,
    body: z.object({ file: medium, location: place }),
    // The file is kept first, because the story stores what keepFile returns and not the upload.
    answer({ user, body: { file, location }, now }) {
      const shown = { media: keepFile('stories', file), mediaType: kindOf(file) };
      return { storyId: stories.add({ userId: user._id, ...shown, location, timestamp: now.getTime() })._id };
    },
  }),
  // An answer to a story is a message in the conversation of the two, with the story's picture or video.
  operation({
    call: 'POST main chat/social-story-reaction',
    body: z.object({
      emoji: z.string().trim().min(1, 'There is nothing to send.').max(5000),
      reciever: z.string(),
      image: z.string().max(1000).optional(),
      video: z.string().max(1000).optional(),
    }),
    // What is left in story after emoji and reciever is the optional image or video, which is
    // spread into the message.
    answer({ user, body: { emoji, reciever, ...story } }) {
      if (reciever === user._id || !users.get(reciever)) refuse(404, 'There is no such player.');
      const both = [reciever, user._id];
      const pair = {
        about: aboutPair(both),
        chatname: 'sender',
        is_group: false,
        users: both,
        group_admin: user._id,
      };
      // The pair is written out in full because a first reaction may have to open the
      // conversation; otherwise its about finds the existing one.
      const conversation = conversations.find({ about: pair.about }) ?? openConversation(pair);
      const message = addMessage(conversation._id, user._id, { content: emoji, ...story });
      tellRoom(conversation._id, 'chat', [{ ...messageShown(message), room: conversation._id }]);
      ping([reciever], user._id);
      pushToOthers(conversation, user, message);
    },
  }),
];
