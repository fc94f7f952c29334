import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SelectionCircleIcon } from '~/shell/icons/SelectionCircleIcon';
import { GUIDANCE_CATEGORIES, type GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { getAlertResourceLabel } from './alertResourceLabel';
import './ReviewDrawer.css';

interface ReviewState {
  readonly reviewedCategories?: readonly GuidanceCategory[];
}

/** For those who check the guidance: leads through all of it, and remembers what was opened. */
export function ReviewDrawer({
  drawerState,
  onDrawerUpdateState,
  onDrawerOpen,
  onDrawerClose,
}: DrawerProps<object, ReviewState>) {
  const reviewed = drawerState?.reviewedCategories ?? [];
  const next = GUIDANCE_CATEGORIES.find((category) => !reviewed.includes(category));

  const review = (category: GuidanceCategory) => {
    const reviewedCategories = [...new Set([...reviewed, category])];
    onDrawerUpdateState((state: ReviewState) => ({ ...state, reviewedCategories }));
    onDrawerOpen({ drawer: 'AlertResource', params: { category } });
  };

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader title={translate('Alert resources')} onClose={onDrawerClose} />
      <DrawerBody>
        <p>
          {translate('{{reviewed}}/{{total}} reviewed', {
            reviewed: reviewed.length,
            total: GUIDANCE_CATEGORIES.length,
          })}
        </p>
        <ul className="par-guidance-review">
          {GUIDANCE_CATEGORIES.map((category) => {
            const isReviewed = reviewed.includes(category);
            return (
              <BaseListItem
                key={category}
                padding="16"
                borderRadius="300"
                backgroundColor={isReviewed ? 'brand-200' : 'brand-neutral-100'}
                onClick={() => review(category)}
              >
                <BaseListItem.Middle>
                  <strong>{getAlertResourceLabel(category)}</strong>
                  {category}
                </BaseListItem.Middle>
                <BaseListItem.Right>
                  <SelectionCircleIcon selected={isReviewed} />
                </BaseListItem.Right>
              </BaseListItem>
            );
          })}
        </ul>
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          disabled={!next}
          onClick={() => {
            if (next) review(next);
          }}
        >
          {translate('Next')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
