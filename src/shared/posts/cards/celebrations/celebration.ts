import { joinAddress } from '#/core/addresses/address';
import { formatTime, readTime } from '#/core/format/dates';
import { plainUserId } from '#/core/format/plainUserId';
import { asText, wholeNumber } from '#/core/records/conversions';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { payloadOf } from '../payload';

/** The day that is celebrated, as the service writes it; empty where it doesn't say. */
export function eventDateFromPayload(post: PostDetailsEntity): string {
  return asText(payloadOf(post)[0]?.event_date) ?? '';
}

/** The day that is celebrated, in English everywhere, as the service has it. */
export function eventDay(post: PostDetailsEntity): string {
  const date = readTime(eventDateFromPayload(post).split('T', 1)[0]);
  return date ? formatTime(date, 'MMMM dd', 'en') : '';
}

/** A colleague's years with the company on a work anniversary, such as "3 years"; otherwise empty. */
export function anniversaryYearsText(post: PostDetailsEntity, person: TagsInfo): string {
  if (post.postType !== 'today_work_anniversary') return '';
  const id = plainUserId(person.userId);
  const entry = payloadOf(post).find(({ user_id }) => plainUserId(asText(user_id) ?? '') === id);
  const years = asText(entry?.completed_year);
  if (!years) return '';
  return `${years} ${text(entry?.completed_year === 1 ? 'year' : 'years')}`;
}

/** The picture behind the people. Older anniversaries have none of their own, but one for each year. */
export function celebrationPicture(post: PostDetailsEntity): string {
  const { postType, workAnnFeedVersion, cardBgImage } = post;
  if (postType !== 'today_work_anniversary' || workAnnFeedVersion === 3) return cardBgImage;
  return anniversaryImageUrl(wholeNumber(payloadOf(post)[0]?.completed_year) ?? 0);
}

const LAST_NUMBERED_PICTURE = 33;

function anniversaryImageUrl(years: number): string {
  const name = years > LAST_NUMBERED_PICTURE ? 'Anniversary' : `Anniversary-${years}`;
  const path = `/chef/media/download/birthday_anniversary/${name}.png`;
  return joinAddress(session().baseUrl, path).href;
}
