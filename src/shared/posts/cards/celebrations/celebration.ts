import { formatTime, parseTime } from '#/core/format/dates';
import { decodeUserId } from '#/core/format/userIds';
import { toInteger, toText } from '#/core/records/conversions';
import { session } from '#/core/session/session';
import { joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { getPayload } from '../payload';

/** The day that is celebrated, as the service writes it; empty where it doesn't say. */
export function eventDateFromPayload(post: PostDetailsEntity): string {
  return toText(getPayload(post)[0]?.event_date) ?? '';
}

/** The day that is celebrated, in English everywhere, as the service has it. */
export function eventDayText(post: PostDetailsEntity): string {
  const date = parseTime(eventDateFromPayload(post).split('T', 1)[0]);
  return date ? formatTime(date, 'MMMM dd', 'en') : '';
}

/** A colleague's years with the company on a work anniversary, such as "3 years"; otherwise empty. */
export function anniversaryYearsText(post: PostDetailsEntity, person: TagsInfo): string {
  if (post.postType !== 'today_work_anniversary') return '';
  const id = decodeUserId(person.userId);
  const entry = getPayload(post).find(({ user_id }) => decodeUserId(toText(user_id) ?? '') === id);
  const years = toText(entry?.completed_year);
  if (!years) return '';
  return `${years} ${text(entry?.completed_year === 1 ? 'year' : 'years')}`;
}

/** The picture behind the people. Older anniversaries have none of their own, but one for each year. */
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
