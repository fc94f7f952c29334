const ENGLISH = {
  back: 'Back',
  chooseTime: 'Choose a time',
  clear: 'Clear',
  close: 'Close',
  editProfile: 'Edit profile',
  flagged: 'Flagged message:',
  /** "{{index}}" and "{{slidesLength}}" are filled in, here and in `slide`. */
  goToSlide: 'Go to slide {{index}}',
  help: 'Help',
  hidePassword: 'Hide password',
  hours: 'Hours',
  minutes: 'Minutes',
  next: 'Next',
  nextSlide: 'Next slide',
  pause: 'Pause',
  picture: 'Picture',
  play: 'Play',
  previous: 'Previous',
  previousSlide: 'Previous slide',
  readLess: 'Read Less',
  readMore: 'Read More',
  remove: 'Remove',
  search: 'Search',
  showPassword: 'Show password',
  slide: '{{index}} / {{slidesLength}}',
  transcription: 'Transcription',
  voiceAudio: 'Voice audio',
};

export type KitLabels = Readonly<typeof ENGLISH>;

let readLabels = (): KitLabels => ENGLISH;

/** What the kit says by itself, mostly names of buttons that show only an icon. Handed in once, at start-up. */
export function setKitLabels(read: () => KitLabels): void {
  readLabels = read;
}

export function kitLabels(): KitLabels {
  return readLabels();
}
