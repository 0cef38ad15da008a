import { text } from '#/messages/text';
import type { Relation } from '#/models/search/routes';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { relationIcons, relationLabels } from './relations';

interface RelationOptionsProps {
  readonly onRelation: (relation: Relation) => void;
}

/** Searches by person instead of text: for posts that a person has written, or that mention them. */
export const RelationOptions = ({ onRelation }: RelationOptionsProps) =>
  (['tagged', 'posted'] as const).map((relation) => (
    <SheetOptionRow
      key={relation}
      icon={<Icon icon={relationIcons[relation]} />}
      label={text(relationLabels[relation])}
      onPress={() => onRelation(relation)}
    />
  ));
