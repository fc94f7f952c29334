import { translate } from '~/config/translate';

/** Why parents can't set the rules of the device that a child has from school, or not give them back. */
export type RulesRefusal = 'otherGuardian' | 'notAllowed' | 'notReturnable' | 'unlinked';

/** Short enough for a toast. */
export function describeRulesRefusal(refusal: RulesRefusal): string {
  switch (refusal) {
    case 'otherGuardian':
      return translate("Another parent or guardian sets the school device's rules");
    case 'notAllowed':
      return translate("The school doesn't let parents set rules for its device");
    case 'notReturnable':
      return translate("The school doesn't let you switch these rules off");
    case 'unlinked':
      return translate('The school account is no longer connected');
  }
}
