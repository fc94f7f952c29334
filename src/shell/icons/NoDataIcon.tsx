import noDataPicture from '~/shell/illustrations/no-data.svg';

/** For a card or drawer that has nothing to tell; the words stand beside it. */
export function NoDataIcon() {
  return <img src={noDataPicture} alt="" width={64} height={64} />;
}
