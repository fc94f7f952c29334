/**
 * Gives a function that runs tasks of one name one after another, whatever becomes of them. Two
 * changes of the same thing on the road at once could arrive the other way round.
 */
export function createInOrder() {
  const last = new Map<string, Promise<unknown>>();

  return async function inOrder<Result>(name: string, task: () => Promise<Result>) {
    const earlier = last.get(name);
    const result = earlier ? earlier.then(task, task) : task();
    last.set(name, result);
    try {
      return await result;
    } finally {
      if (last.get(name) === result) last.delete(name);
    }
  };
}
