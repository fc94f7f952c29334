type Tags = Readonly<Record<string, string>>;

let reportTags: Tags = {};

/** From now on every crash report carries these tags, beside those that it has. */
export function setReportTags(tags: Tags): void {
  reportTags = { ...reportTags, ...tags };
}

export function getReportTags(): Tags {
  return reportTags;
}
