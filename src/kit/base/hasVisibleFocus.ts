/** Whether the focus came by the keyboard. Safari before 15.4 can't tell, and throws when asked. */
export function hasVisibleFocus(element: Element | null | undefined): boolean {
  try {
    return element?.matches(':focus-visible') ?? false;
  } catch {
    return false;
  }
}
