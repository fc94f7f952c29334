/** Takes the focus to what has to be put right, which is then also read out. */
export function focusFirstError(form: Element | undefined): void {
  // The errors show by then.
  requestAnimationFrame(() => form?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus());
}
