import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';

interface OpenItemField {
  /** Whether the store names this item as the one whose menu is open. */
  readonly isOpen: (state: RootState) => boolean;
  readonly open: () => UnknownAction | AppThunk;
  readonly close: () => UnknownAction;
}

/**
 * Lets the store say which item's menu is open, so that a press on the item can open it too. What
 * leaves the screen takes its open menu with it.
 */
export function useOpenItem({ isOpen, open, close }: OpenItemField) {
  const dispatch = useAppDispatch();
  const active = useSelector(isOpen);
  const onClose = () => {
    dispatch((_dispatch, getState) => {
      if (isOpen(getState())) dispatch(close());
    });
  };
  const leave = useEffectEvent(onClose);
  useEffect(() => () => leave(), []);

  return {
    active,
    onOpen: () => {
      if (!active) dispatch(open() as UnknownAction);
    },
    onClose,
  };
}
