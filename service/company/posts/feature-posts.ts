import { daysBeforeStart } from '../company';
import { createAttachment, createPhotos } from './attachments';
import type { Poll } from './post';
import type { PostWriter } from './post-writer';
import { articles, filePosts, polls, quizzes } from './texts/features';

const DAY_MS = 86_400_000;

export function createPollPosts(writer: PostWriter): void {
  const { company, random, companyGroup } = writer;
  for (const { question, options, hasPictures, daysAgo, daysOpen, votes } of polls) {
    const writtenAt = daysBeforeStart(company, daysAgo);
    const pictures = hasPictures ? createPhotos(company, random, options.length) : [];
    const poll: Poll = {
      id: random.hex(24),
      question,
      options: options.map((text, index) => ({
        id: random.hex(24),
        text,
        picture: pictures[index]?.source ?? '',
      })),
      endsAt: new Date(writtenAt.getTime() + daysOpen * DAY_MS),
      votes: new Map(),
    };
    for (const person of random.sample(writer.groupMembers(companyGroup), votes)) {
      poll.votes.set(person.id, random.pick(poll.options).id);
    }
    writer.write({ kind: 'poll', text: '', writtenAt, poll });
  }
}

export function createQuizPosts(writer: PostWriter): void {
  for (const { title, description } of quizzes) {
    const url = `https://quiz.fernhill.example/${writer.random.hex(6)}`;
    const link = { title, description, picture: '', url, type: 'quiz' };
    writer.write({ kind: 'quiz', text: '', link });
  }
}

export function createArticlePosts(writer: PostWriter): void {
  const { company, random } = writer;
  for (const { text, title, description, isVideo } of articles) {
    const [photo] = createPhotos(company, random, 1);
    const film = isVideo ? createAttachment(company, random, `${title}.mp4`).source : '';
    const link = {
      title,
      description,
      picture: photo?.source ?? '',
      url: film || `https://reading.fernhill.example/${random.hex(6)}`,
      type: isVideo ? 'video' : 'link',
    };
    writer.write({ kind: 'post', text, link });
  }
}

export function createFilePosts(writer: PostWriter): void {
  const { company, random } = writer;
  for (const { text, files } of filePosts) {
    writer.write({
      kind: 'post',
      text,
      attachments: files.map((name) => createAttachment(company, random, name)),
    });
  }
}
