import type { ReactNode } from 'react';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';

interface SchoolNoteProps {
  readonly testId: string;
  readonly children: ReactNode;
}

/** What a child's school allows or refuses, above the page that it is about. */
export function SchoolNote({ testId, children }: SchoolNoteProps) {
  return (
    <AlertBox
      type={AlertBoxType.info}
      icon={<Icon type={IconType.graduationCap} family={IconFamily.solid} />}
      fullWidth
      testId={testId}
    >
      {children}
    </AlertBox>
  );
}
