import { formatTime, parseTime } from '#/core/format/dates';
import { decodeUserId } from '#/core/format/userIds';
import { toInteger, toText } from '#/core/records/conversions';
import { session } from '#/core/session/session';
import { joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { getPayload } from '../payload';

/** Returns the date of the event as the backend sends it, or an empty string. */
export function eventDateFromPayload(post: PostDetailsEntity): string {
  return toText(getPayload(post)[0]?.event_date) ?? '';
}

/** Returns the day of the event. Dates in these posts aren't translated. */
export function eventDayText(post: PostDetailsEntity): string {
  const date = parseTime(eventDateFromPayload(post).split('T', 1)[0]);
  return date ? formatTime(date, 'MMMM dd', 'en') : '';
}

/**
 * Returns the number of years in a post about a work anniversary, such as "3 years". Returns an empty
 * string for other posts.
 */
export function anniversaryYearsText(post: PostDetailsEntity, person: TagsInfo): string {
  if (post.postType !== 'today_work_anniversary') return '';
  const id = decodeUserId(person.userId);
  const entry = getPayload(post).find(({ user_id }) => decodeUserId(toText(user_id) ?? '') === id);
  const years = toText(entry?.completed_year);
  if (!years) return '';
  return `${years} ${text(entry?.completed_year === 1 ? 'year' : 'years')}`;
}

/**
 * Returns the background image. Older posts about work anniversaries have none, so they use an image for
 * the number of years.
 */
export function celebrationPicture(post: PostDetailsEntity): string {
  const { postType, workAnnFeedVersion, cardBgImage } = post;
  if (postType !== 'today_work_anniversary' || workAnnFeedVersion === 3) return cardBgImage;
  return anniversaryImageUrl(toInteger(getPayload(post)[0]?.completed_year) ?? 0);
}

const LAST_NUMBERED_PICTURE = 33;

function anniversaryImageUrl(years: number): string {
  const name = years > LAST_NUMBERED_PICTURE ? 'Anniversary' : `Anniversary-${years}`;
  const path = `/chef/media/download/birthday_anniversary/${name}.png`;
  return joinUrl(session().baseUrl, path).href;
}
