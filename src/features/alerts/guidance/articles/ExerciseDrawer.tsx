/*
 * Shows one exercise of an alert's guidance in the shared article drawer. The parameters name a
 * category and an exercise; ArticleDrawer loads the content for the category, and the callback
 * given to it looks the exercise up by id. The variant of the exercise decides the label above the
 * title, the picture and the style of the drawer.
 */
import { translate } from '~/config/translate';
import type { SupportExercise } from '~/features/alerts/guidance/alertResourceContent';
import type { ExerciseVariant } from '~/features/alerts/guidance/alertResourceEntries';
import { getExerciseIllustration } from '~/features/alerts/guidance/illustrations';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { ArticleDrawer } from './ArticleDrawer';
import { ExerciseBlockView } from './ExerciseBlockView';

/**
 * Variants without a case of their own get the 'Take action' label.
 */
function getKindLabel(variant: ExerciseVariant): string {
  switch (variant) {
    case 'talk':
      return translate('Talk about it');
    case 'watch':
      return translate('Watch');
    case 'practice':
      return translate('Practice');
    default:
      return translate('Take action');
  }
}

/**
 * A component and not plain markup in findArticle, because it calls useDrawerTitleId: findArticle
 * runs only once content is there, and a hook may not be called conditionally.
 */
function Exercise({ exercise }: { readonly exercise: SupportExercise }) {
  const { variant, preTitle, title, body } = exercise;
  return (
    <>
      <span className="par-article-drawer__kind">{getKindLabel(variant)}</span>
      {preTitle && <p className="par-article-drawer__pre-title">{preTitle}</p>}
      <h1 id={useDrawerTitleId()}>{title}</h1>
      <div className="par-exercise">
        {body.map((block, index) => (
          <ExerciseBlockView key={index} block={block} />
        ))}
      </div>
    </>
  );
}

interface ExerciseParams {
  readonly category: GuidanceCategory;
  readonly exerciseId: string;
}

/** Something to do together with the child. */
export function ExerciseDrawer({ params, ...drawer }: DrawerProps<ExerciseParams>) {
  return (
    <ArticleDrawer
      {...drawer}
      category={params.category}
      findArticle={({ support }) => {
        // An id that no section has gives undefined, which ArticleDrawer answers by leaving the
        // drawer.
        const exercise = support.find(
          (section) => section.exercise.id === params.exerciseId,
        )?.exercise;
        // For the variant 'talk' the class becomes par-article-drawer--talk, so a new variant
        // needs its style under the matching name.
        return (
          exercise && {
            className: `par-article-drawer--${exercise.variant}`,
            picture: getExerciseIllustration(exercise.variant),
            children: <Exercise exercise={exercise} />,
          }
        );
      }}
    />
  );
}
