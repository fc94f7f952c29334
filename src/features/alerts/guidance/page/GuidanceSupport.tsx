/*
 * Lists the support part of the guidance: for each situation an optional heading, an audio player
 * and a banner for an exercise. Playing, pausing, reading the article and choosing the exercise
 * are reported together with the alert's origin. The last two also open a drawer, which gets the
 * category and an id instead of the content itself.
 */
import { translate } from '~/config/translate';
import type {
  AlertResourceContent,
  SupportExercise,
} from '~/features/alerts/guidance/alertResourceContent';
import {
  trackExercise,
  trackTalk,
  trackTranscription,
  type GuidanceOrigin,
} from '~/features/alerts/guidance/alertResourceTracking';
import { getExerciseIllustration } from '~/features/alerts/guidance/illustrations';
import { AudioPlayer } from '~/kit/audio/AudioPlayer';
import { AudioPlayerProvider } from '~/kit/audio/AudioPlayerProvider';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';

interface ExerciseBannerProps {
  readonly exercise: SupportExercise;
  readonly onClick: () => void;
}

/**
 * The whole banner is one button. Its picture has an empty alt because the text beside it already
 * names the exercise, so screen readers skip the image.
 */
function ExerciseBanner({ exercise, onClick }: ExerciseBannerProps) {
  return (
    <TransparentButton fillAvailableSpace className="par-exercise-banner" onClick={onClick}>
      <img src={getExerciseIllustration(exercise.variant, true)} alt="" />
      <span>
        {translate('Try this together')} <strong>{exercise.title}</strong>
      </span>
      <Icon type={IconType.chevronRight} />
    </TransparentButton>
  );
}

interface GuidanceSupportProps {
  readonly content: AlertResourceContent;
  /**
   * Goes whole to the tracking calls, while the drawers get just its category.
   */
  readonly origin: GuidanceOrigin;
}

/** For each situation a talk to listen to or to read, and something to do with the child. */
export function GuidanceSupport({ content, origin }: GuidanceSupportProps) {
  const dispatch = useAppDispatch();
  const { category } = origin;
  return (
    <>
      <h2>{translate('How to support your child')}</h2>
      <p>{translate('Tips and strategies for responding constructively.')}</p>
      <AudioPlayerProvider>
        {content.support.map(({ sectionTitle, audio, exercise }) => (
          <div key={audio.id} className="par-guidance__support">
            {sectionTitle && <h3>{sectionTitle}</h3>}
            <AudioPlayer
              id={audio.id}
              title={audio.title}
              url={audio.url}
              errorMessage={translate("Can't reproduce the audio.")}
              onPlay={() => trackTalk(origin, audio.title, 'play')}
              onPause={() => trackTalk(origin, audio.title, 'pause')}
              transcriptionAction={{
                label: translate('Read this article'),
                // The report names the talk by its title, the drawer by its id. That id is also
                // the key of the list, so it has to be unique within the content.
                onClick: () => {
                  trackTranscription(origin, content.id, audio.title);
                  const params = { category, audioId: audio.id };
                  dispatch(openDrawer({ drawer: 'AlertResourceTranscription', params }));
                },
              }}
            />
            <ExerciseBanner
              exercise={exercise}
              onClick={() => {
                // The report carries the origin and the content id; which exercise was chosen is
                // told to the drawer alone, through the params.
                trackExercise(origin, content.id);
                const params = { category, exerciseId: exercise.id };
                dispatch(openDrawer({ drawer: 'AlertResourceExercise', params }));
              }}
            />
          </div>
        ))}
      </AudioPlayerProvider>
    </>
  );
}
