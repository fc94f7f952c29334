import { ColorType } from '~/kit/base/colorType';
import { Tag } from '~/kit/icons/Tag';
import { takeTopCategories } from '~/state/alerts/severity';

interface AlertCategoryTagsProps {
  /** The gravest first. */
  readonly categories: readonly string[] | undefined;
}

export function AlertCategoryTags({ categories = [] }: AlertCategoryTagsProps) {
  return takeTopCategories(categories).map((category) => (
    <Tag key={category} text={category} type={ColorType.secondary} />
  ));
}
