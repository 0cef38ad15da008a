/*
 * Previews the first quick links in their given order and leads to the page with all of them.
 */
import { text } from '#/messages/text';
import type { QuicklinkData } from '#/models/home/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { SectionHeading } from '#/views/small/SectionHeading';
import card from '#/views/theme/card.module.css';
import { QuickLinkRow } from './QuickLinkRow';

const MAX_VISIBLE_LINKS = 3;

export function FirstQuickLinks({ links }: { readonly links: readonly QuicklinkData[] }) {
  // Only offered if links are left out: with 3 links, all are visible and there is no "see all";
  // with 4, three rows and the button appear.
  const openAll = () => void appNavigator().push(AppRouteInfo.seeAllQuickLinksPage());
  return (
    <section>
      <SectionHeading
        title={text('quick_links')}
        onSeeAll={links.length > MAX_VISIBLE_LINKS ? openAll : undefined}
      />
      <div className={card.rows}>
        {links.slice(0, MAX_VISIBLE_LINKS).map((link) => (
          <QuickLinkRow key={link.id || link.linkUrl} link={link} />
        ))}
      </div>
    </section>
  );
}
