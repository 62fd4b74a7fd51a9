import type { ToFormFile } from './types';

export const toFormFile: ToFormFile = async ({ uri, name, type }) => {
  const content = await fetch(uri);
  return new File([await content.blob()], name, { type });
};
