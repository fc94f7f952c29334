/*
 * Describes each block type once for both the new-routine list and the edit screen, with as const
 * keeping the block values literal types.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';

/** The ways in which a routine can block everything. */
export const BLOCK_TYPES = [
  {
    block: 'POLICY_BLOCK_TYPE_LOCK_NAVIGATION',
    // A function, so that the text is looked up on render, not at import.
    getTitle: () => translate('Disconnect the internet'),
    getDescription: () => translate('Prevent web browsing and internet access'),
    icon: IconType.wifiSlash,
    testId: 'disconnect-internet',
  },
  {
    block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE',
    getTitle: () => translate('Lock devices'),
    getDescription: () => translate('Block apps and log out of active sessions'),
    icon: IconType.lock,
    testId: 'lock-device',
  },
] as const;
