/*
 * Words what a pause will leave out for a child, as one sentence or null. getPauseInfoContext
 * gathers the facts about devices and school hours, pauseInfoTree reduces them to the name of a
 * case, and the switch turns that name into text. Which case applies is thus settled in the tree;
 * here the context only fills in names, counts and times, or picks between wordings.
 */
import { translate } from '~/config/translate';
import { formatFamilyTime } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import { getPauseInfoContext } from '~/state/now/pause/pauseInfoSelectors';
import { pauseInfoTree } from '~/state/now/pause/pauseInfoTree';

/** What a pause of so many minutes from now will not do; nothing when it holds everywhere. */
export function getPauseInfoText(
  state: RootState,
  profileId: string | number,
  minutes: number,
): string | null {
  const context = getPauseInfoContext(state, profileId, minutes);
  const { devicesWithSafeNetworkActive: safeDevices } = context;
  const { schoolStartDatetime: start, schoolEndDatetime: end } = context;
  // Only the texts for a single device use this name, so the first entry is enough.
  const deviceName = safeDevices[0]?.name ?? '';
  const schoolHours = {
    schoolStartTime: start ? formatFamilyTime(state, start) : '',
    schoolEndTime: end ? formatFamilyTime(state, end) : '',
  };

  switch (pauseInfoTree(context)) {
    case 'SCHOOL_CAN_UNPAUSE':
      // On holidays there are no school hours to speak of.
      if (!start || !end) return null;
      return translate(
        'School can unpause the internet during school hours ({{schoolStartTime}} - {{schoolEndTime}})',
        schoolHours,
      );
    case 'SCHOOL_INSIDE_CANT_PAUSE':
      return translate("School device is in school hours and can't be paused");
    // With school from 8:00, a pause from 7:00 gets the text with the hours. One that begins at
    // 8:00 sharp or later, or without a known start, gets the text about after school.
    case 'SCHOOL_OUTSIDE_PAUSE':
      // Before school, the pause holds at once, and school interrupts it.
      return start && context.pauseStart < start
        ? translate(
            "School device can't be paused during school hours ({{schoolStartTime}} - {{schoolEndTime}})",
            schoolHours,
          )
        : translate('School device will be paused after school hours');
    case 'SAFE_NETWORK_SINGLE_DEVICE':
      return translate("{{deviceName}} is connected to a Safe Network and can't be paused", {
        deviceName,
      });
    case 'SAFE_NETWORK_MULTIPLE_DEVICES':
      return translate(
        "{{numDevices}} devices are connected to a Safe Network and can't be paused",
        {
          numDevices: safeDevices.length,
        },
      );
    case 'SAFE_NETWORK_SCHOOL_INSIDE_SINGLE_DEVICE':
      return translate("School device and {{deviceName}} can't be paused right now", {
        deviceName,
      });
    // Two devices on a Safe Network make the text say 3.
    case 'SAFE_NETWORK_SCHOOL_INSIDE_MULTIPLE_DEVICES':
      // The school's device is one more.
      return translate('{{numDevices}} devices will be paused after school hours', {
        numDevices: safeDevices.length + 1,
      });
    case 'STUDENT_DELEGATED_TO_OTHER_GUARDIAN':
      return translate("School device can't be paused");
    // A case that the tree gains later ends here without a word from the type checker, and shows
    // nothing until it has a text above.
    default:
      return null;
  }
}
