import { openModal } from './modals';

export function openDelegationEnabled() {
  return openModal('modal/DelegationEnabled');
}

export function openDelegationRuleInfo() {
  return openModal('modal/DelegationRuleInfo');
}

export function openDelegationOptOut() {
  return openModal('modal/DelegationOptOut');
}
