/*
 * Frames one part of an alert's guidance as a drawer for reading: header, picture and text. The
 * caller passes a category and a findArticle function; the category is checked, its content is
 * loaded, and findArticle then picks the part to show. If the category is not a known one, or the
 * loaded content has no such part, LeaveDrawer is rendered in place of the drawer.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import type { AlertResourceContent } from '~/features/alerts/guidance/alertResourceContent';
import { LeaveDrawer } from '~/features/alerts/guidance/LeaveDrawer';
import { useAlertResourceContent } from '~/features/alerts/guidance/useAlertResourceContent';
import { kitClassNames } from '~/kit/base/classNames';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import { isAlertResourceCategory, type GuidanceCategory } from '~/state/alerts/guidanceCategories';
import './ArticleDrawer.css';

/** A part of the guidance, laid out to be read. */
interface Article {
  readonly className?: string;
  readonly picture: string;
  readonly children: ReactNode;
}

interface ArticleDrawerProps extends Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'> {
  readonly category: GuidanceCategory | undefined;
  /** Nothing when the guidance holds no such part. */
  readonly findArticle: (content: AlertResourceContent) => Article | undefined;
}

/**
 * Kept apart from ArticleDrawer because of its hook: hooks may not follow an early return, and
 * this one must receive a category that has passed the check.
 */
function LoadedArticle({
  category,
  findArticle,
  onDrawerClose,
  onDrawerGoBack,
}: ArticleDrawerProps & { readonly category: GuidanceCategory }) {
  const { status, content, retry } = useAlertResourceContent(category);
  // Stays undefined until there is content, so findArticle can rely on its argument. It runs again
  // on each render and should therefore be cheap and free of side effects.
  const article = content && findArticle(content);
  // Only content that has arrived without the part leads away. While there is no content yet, the
  // drawer below stays open, and LoadFrame gets the status and the retry.
  if (content && !article) return <LeaveDrawer onLeave={onDrawerClose} />;
  return (
    <DrawerContainer
      className={kitClassNames('par-article-drawer', article?.className)}
      onClickOutside={onDrawerClose}
    >
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody noSidePaddings paddingBottom="0">
        <article className="par-article-drawer__card">
          <LoadFrame
            status={status}
            hasData={article !== undefined}
            placeholder={<PlaceholderText lines={6} />}
            errorText={translate('This text could not be loaded.')}
            onRetry={retry}
          >
            {article && (
              <>
                <img className="par-article-drawer__picture" src={article.picture} alt="" />
                {article.children}
              </>
            )}
          </LoadFrame>
        </article>
      </DrawerBody>
    </DrawerContainer>
  );
}

/** Shows only what the app itself holds: a link may choose the text, never bring one. */
export function ArticleDrawer({ category, ...props }: ArticleDrawerProps) {
  // The category comes from the drawer's parameters, so its type alone proves nothing at run time.
  // The check also narrows it from possibly undefined to GuidanceCategory for the component below.
  if (!isAlertResourceCategory(category)) return <LeaveDrawer onLeave={props.onDrawerClose} />;
  return <LoadedArticle {...props} category={category} />;
}
