import { type ComponentType, lazy } from 'react';

/** A page that is loaded when it is first opened, given by its file and its name there. */
export const openLater = <Name extends string, Props>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazy(async () => ({ default: (await load())[name] }));
