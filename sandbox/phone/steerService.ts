/** Tells the service behind the app what is to be, and gives its answer. */
export async function steerService<Answer>(path: string, body?: object): Promise<Answer> {
  const request = body && { method: 'POST', body: JSON.stringify(body) };
  const answer = await fetch(`/sandbox/${path}`, request);
  if (!answer.ok) throw new Error(`${path}: ${await answer.text()}`);
  return answer.status === 204 ? (null as Answer) : ((await answer.json()) as Answer);
}
