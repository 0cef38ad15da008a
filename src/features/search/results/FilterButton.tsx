import { optionsOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { FeedSearch, HitKind, SearchFilter } from '#/models/search/routes';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import styles from './FilterButton.module.css';

interface FilterButtonProps {
  readonly kind: HitKind;
  readonly search: FeedSearch;
  readonly onFilter: (filter: SearchFilter) => void;
}

export function FilterButton({ kind, search, onFilter }: FilterButtonProps) {
  const { people, groups, date, type } = search;
  const isFilterActive = [people, groups, date, type].some((choices) => choices.length > 0);
  const openFilter = async () => {
    const page = {
      messages: AppRouteInfo.searchFilterScreen,
      attachments: AppRouteInfo.searchFilterAttachmentScreen,
    }[kind];
    const filter = await appNavigator().push(page({ search }));
    if (filter) onFilter(filter);
  };
  return (
    <button type="button" className={styles.button} onClick={openFilter}>
      <span className={isFilterActive ? styles.activeIcon : styles.icon}>
        <Icon icon={optionsOutline} />
      </span>
      {text('filters')}
    </button>
  );
}
