type DrawnForm = 'app' | 'category' | 'screen' | 'video';

export function slugOf(name: string): string {
  return name.toLowerCase().replace(/[^a-z0-9]+/g, '-');
}

/** Pictures that nobody has drawn: the service makes them up from the name. */
export function pictureOf(form: DrawnForm, name: string): string {
  return `/static/img/drawn/${form}/${slugOf(name)}.svg`;
}
