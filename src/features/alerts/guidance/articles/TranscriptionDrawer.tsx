/*
 * Shows the written version of a recorded talk in the shared article drawer. ArticleDrawer checks
 * the category and loads its guidance; the callback then finds the recording by id and supplies
 * the picture and the text. The label under the title comes from the category in the parameters,
 * not from the recording.
 */
import type { SupportAudio } from '~/features/alerts/guidance/alertResourceContent';
import { getAlertResourceLabel } from '~/features/alerts/guidance/alertResourceLabel';
import { getLifestyleIllustration } from '~/features/alerts/guidance/illustrations';
import { ColorType } from '~/kit/base/colorType';
import { Tag } from '~/kit/icons/Tag';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { renderSanitizedHtml } from '~/shell/widgets/sanitizedHtml';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { ArticleDrawer } from './ArticleDrawer';

interface TranscriptionProps {
  readonly audio: SupportAudio;
  readonly label: string;
}

/**
 * Rendered as a component so that useDrawerTitleId runs on each of its renders, which it could not
 * do inside the conditional findArticle.
 */
function Transcription({ audio, label }: TranscriptionProps) {
  return (
    <>
      <h1 id={useDrawerTitleId()}>{audio.title}</h1>
      <Tag text={label} type={ColorType.booster} variant="rounded" size="large" />
      <div className="par-article-drawer__text">{renderSanitizedHtml(audio.transcription)}</div>
    </>
  );
}

interface TranscriptionParams {
  readonly category: GuidanceCategory;
  readonly audioId: string;
}

/** A recorded talk, to read. */
export function TranscriptionDrawer({ params, ...drawer }: DrawerProps<TranscriptionParams>) {
  const { category, audioId } = params;
  return (
    <ArticleDrawer
      {...drawer}
      category={category}
      findArticle={({ support, lifestyleVariant }) => {
        // Matches the id of the recording, not that of the exercise in the same section. An
        // unknown id yields undefined, and ArticleDrawer then leaves the drawer.
        const audio = support.find((section) => section.audio.id === audioId)?.audio;
        return (
          audio &&
          category && {
            picture: getLifestyleIllustration(lifestyleVariant),
            children: <Transcription audio={audio} label={getAlertResourceLabel(category)} />,
          }
        );
      }}
    />
  );
}
