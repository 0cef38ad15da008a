import { text } from '#/messages/text';
import type { Relation } from '#/models/search/routes';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { relationIcons, relationLabels } from './relations';

interface RelationOptionsProps {
  readonly onRelation: (relation: Relation) => void;
}

/** Looks for somebody instead of words: what they wrote, or what names them. */
export const RelationOptions = ({ onRelation }: RelationOptionsProps) =>
  (['tagged', 'posted'] as const).map((each) => (
    <SheetOptionRow
      key={each}
      icon={<Icon icon={relationIcons[each]} />}
      label={text(relationLabels[each])}
      onPress={() => onRelation(each)}
    />
  ));
