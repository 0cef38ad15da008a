import type { SharedRecord } from './unreliableBackend';

/** The form of the shared record. Its topics are a list, because lists are merged by entry. */
export interface GroupForm {
  readonly name: string;
  readonly about: string;
  readonly posts: string;
  readonly topics: readonly string[];
}

const allTopics = ['running', 'chess'];

export function toGroupForm(record: SharedRecord): GroupForm {
  const { name = '', about = '', posts = '' } = record;
  return { name, about, posts, topics: allTopics.filter((topic) => record[topic] === 'on') };
}

export function toSharedRecord({ topics, ...fields }: GroupForm): SharedRecord {
  const topicFields = allTopics.map((topic) => [topic, topics.includes(topic) ? 'on' : 'off']);
  return { ...fields, ...Object.fromEntries(topicFields) };
}
