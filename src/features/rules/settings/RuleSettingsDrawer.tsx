/*
 * Gives the settings drawers of the rules a common frame: header, title, body and a button that
 * closes. It loads the rules of the child named in the params and passes them to a render
 * function, with placeholder rows in between.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';

/**
 * The id may be text or a number, as callers may take it from a path or from a profile.
 */
export type RuleSettingsParams = { readonly profileId: string | number };

interface RuleSettingsDrawerProps extends Pick<
  DrawerProps<RuleSettingsParams>,
  'params' | 'onDrawerClose' | 'onDrawerGoBack'
> {
  readonly testId?: string;
  /**
   * Falls back to the general settings title when left out.
   */
  readonly title?: string;
  /** Draws the switches, once the rules have arrived. */
  readonly children: (rules: ProfileRulesRecord) => ReactNode;
}

/** The frame of the settings that a rule's page keeps in a drawer. */
export function RuleSettingsDrawer({
  params,
  onDrawerClose,
  onDrawerGoBack,
  testId,
  title = translate('Settings'),
  children,
}: RuleSettingsDrawerProps) {
  // The frame part carries the loading state for RulesFrame. The rules may still be missing, so
  // the children are called only once they exist and need no check of their own.
  const { rules, frame } = useDrawerRules(params.profileId);
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} testId={testId} />
      <DrawerBody>
        <DrawerTitle title={title} titleRenderAs="h1" />
        <RulesFrame {...frame} placeholder={<PlaceholderRows discSize={0} />}>
          {rules && children(rules)}
        </RulesFrame>
      </DrawerBody>
      <DrawerFooter>
        <Button block size={ButtonSize.medium} onClick={onDrawerClose}>
          {translate('Done')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
