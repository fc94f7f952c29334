/*
 * Presents a small random choice of an app's safety tips as audio cards, with the description as a
 * transcription to unfold. A tip with a recording becomes a player, one without becomes a card in
 * its error state. All cards stand within one audio provider, and playing, pausing and unfolding
 * are reported to analytics.
 */
import { useMemo } from 'react';
import { translate } from '~/config/translate';
import { AudioCard } from '~/kit/audio/AudioCard';
import { AudioPlayer } from '~/kit/audio/AudioPlayer';
import { AudioPlayerProvider } from '~/kit/audio/AudioPlayerProvider';
import { renderSanitizedHtml } from '~/shell/widgets/sanitizedHtml';
import type { SafetyTip } from '~/state/activity/appInsights/appDetailsRecord';
import {
  type AppInsightsTrackingData,
  trackRiskAudio,
  trackRiskTranscription,
} from './appInsightsTracking';
import { pickRandomSafetyTips } from './pickRandomSafetyTips';

interface RiskProps {
  readonly tip: SafetyTip;
  readonly trackingData: AppInsightsTrackingData;
}

function RiskAudioErrorMessage() {
  // The numbered marks in the text enclose the part that the function under the same number wraps
  // in strong, so a translation can move it within the sentence.
  const text = translate("Can't reproduce the audio. {1}Read transcription{/1}", {
    1: (content) => <strong>{content}</strong>,
  });
  return <span>{text}</span>;
}

function Risk({ tip, trackingData }: RiskProps) {
  const { safetyTipId: id, text, description, fileAudioUrl } = tip;
  // The description is HTML, so it goes through the sanitizer before it is rendered, and again
  // only when the text changes.
  const transcription = useMemo(() => renderSanitizedHtml(description), [description]);
  // Shared by both kinds of card, so a tip can be read even where it can't be played.
  const card = {
    id,
    title: text,
    errorMessage: <RiskAudioErrorMessage />,
    onExpandClick: (isExpanded: boolean) => trackRiskTranscription(trackingData, id, isExpanded),
    children: transcription,
  };
  // An empty address counts as a missing one.
  if (!fileAudioUrl) return <AudioCard {...card} visualState="error" />;
  return (
    <AudioPlayer
      {...card}
      url={fileAudioUrl}
      onPlay={() => trackRiskAudio(trackingData, id, 'Play')}
      onPause={() => trackRiskAudio(trackingData, id, 'Pause')}
    />
  );
}

interface AppInsightsPotentialRisksProps {
  readonly safetyTips: readonly SafetyTip[];
  readonly trackingData: AppInsightsTrackingData;
}

export function AppInsightsPotentialRisks({
  safetyTips,
  trackingData,
}: AppInsightsPotentialRisksProps) {
  // The choice is random, so it is kept between renders; otherwise the cards could change at each
  // one. A new safetyTips array draws again, even with the same tips in it.
  const shown = useMemo(() => pickRandomSafetyTips(safetyTips), [safetyTips]);
  return (
    <>
      <h2>{translate('Potential risks')}</h2>
      <p>
        {translate(
          'Apps help kids connect and explore but can also bring risks. Here are the key risks to watch for in this app.',
        )}
      </p>
      <AudioPlayerProvider>
        <div className="par-app-insights__risks">
          {shown.map((tip) => (
            <Risk key={tip.safetyTipId} tip={tip} trackingData={trackingData} />
          ))}
        </div>
      </AudioPlayerProvider>
    </>
  );
}
