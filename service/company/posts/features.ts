import { daysBefore } from '../company';
import { attach, photos } from './attaching';
import type { Pen } from './pen';
import type { Poll } from './post';
import { articles, exhibits, polls, quizzes } from './texts/features';

const day = 86_400_000;

export function pollPosts(pen: Pen): void {
  const { company, random, everyone } = pen;
  for (const { question, options, hasPictures, daysAgo, daysOpen, votes } of polls) {
    const writtenAt = daysBefore(company, daysAgo);
    const pictures = hasPictures ? photos(company, random, options.length) : [];
    const poll: Poll = {
      id: random.hex(24),
      question,
      options: options.map((text, index) => ({
        id: random.hex(24),
        text,
        picture: pictures[index]?.source ?? '',
      })),
      endsAt: new Date(writtenAt.getTime() + daysOpen * day),
      votes: new Map(),
    };
    for (const person of random.some(pen.membersOf(everyone), votes)) {
      poll.votes.set(person.id, random.pick(poll.options).id);
    }
    pen.write({ kind: 'poll', text: '', writtenAt, poll });
  }
}

export function quizPosts(pen: Pen): void {
  for (const { title, description } of quizzes) {
    const url = `https://quiz.fernhill.example/${pen.random.hex(6)}`;
    const link = { title, description, picture: '', url, type: 'quiz' };
    pen.write({ kind: 'quiz', text: '', link });
  }
}

export function articlePosts(pen: Pen): void {
  const { company, random } = pen;
  for (const { text, title, description, isVideo } of articles) {
    const [photo] = photos(company, random, 1);
    const film = isVideo ? attach(company, random, `${title}.mp4`).source : '';
    const link = {
      title,
      description,
      picture: photo?.source ?? '',
      url: film || `https://reading.fernhill.example/${random.hex(6)}`,
      type: isVideo ? 'video' : 'link',
    };
    pen.write({ kind: 'post', text, link });
  }
}

export function exhibitPosts(pen: Pen): void {
  const { company, random } = pen;
  for (const { text, files } of exhibits) {
    pen.write({
      kind: 'post',
      text,
      attachments: files.map((name) => attach(company, random, name)),
    });
  }
}
