import { area } from './company';
import type { Person } from './people/person';

/** The colleagues who let the company post on their LinkedIn page, and what it has posted there. */
class Linkedin {
  private readonly connected = new Set<number>();
  readonly shared: { readonly personId: number; readonly postId: string; readonly text: string }[] =
    [];

  isConnected({ id }: Person): boolean {
    return this.connected.has(id);
  }

  connect({ id }: Person): void {
    this.connected.add(id);
  }

  disconnect({ id }: Person): void {
    this.connected.delete(id);
  }

  share({ id: personId }: Person, postId: string, text: string): void {
    this.shared.push({ personId, postId, text });
  }
}

export const linkedin = area('linkedin', () => new Linkedin());
