import { afterFirstPaint } from './afterFirstPaint';

/** Adds another service's script to the page once the parent sees something. */
export async function addScript(address: string): Promise<void> {
  await afterFirstPaint();
  const script = document.createElement('script');
  script.src = address;
  script.async = true;
  document.head.append(script);
}
