import { afterFirstPage } from './afterFirstPage';

/** Adds another service's script to the page once the parent sees something. */
export async function addScript(address: string): Promise<void> {
  await afterFirstPage();
  const script = document.createElement('script');
  script.src = address;
  script.async = true;
  document.head.append(script);
}
