/** Stands over the words that say that there is nothing. */
export function SummaryPicture({ src }: { readonly src: string }) {
  return <img src={src} alt="" width={64} height={64} />;
}
