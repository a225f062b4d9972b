// How players of video sites talk to the page that embeds them: JSON texts. State 0 is the end of the video.
export const listening = JSON.stringify({ event: 'listening' });

export function hasEnded(message: unknown) {
  try {
    const { event, info } = JSON.parse(String(message)) as { event?: string; info?: unknown };
    return event === 'onStateChange' && info === 0;
  } catch {
    return false;
  }
}
