import { type ComponentType, lazy } from 'react';

/** A page that is loaded when it is first opened, given by its file and its name there. */
export const openLater = <Name extends string, Props>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazy(async () => ({ default: (await loadOnceReachable(load))[name] }));

/** A browser fetches the file of a page, and may be without a network just then. */
async function loadOnceReachable<Module>(load: () => Promise<Module>): Promise<Module> {
  try {
    return await load();
  } catch (error) {
    if (!(error instanceof Error && error.name === 'AsyncRequireError')) throw error;
    await new Promise(resolve => setTimeout(resolve, 1000));
    return loadOnceReachable(load);
  }
}
