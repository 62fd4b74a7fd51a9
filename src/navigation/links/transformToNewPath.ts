import { ZumoModuleName } from '~/core/schemaEnums';
import { getPageContextFromZumoModuleName } from '../NavigationTabRef';

const MODULE_SEGMENT = new RegExp(`module/(${Object.values(ZumoModuleName).join('|')})/`);

/** Older links name a content module where the tab stands today, and may bring the path of today along. */
export function transformToNewPath(path: string) {
  if (!MODULE_SEGMENT.test(path)) return path;
  const newPaths = new URLSearchParams(path.split('?').slice(1).join('?')).getAll('newNavLink');
  if (newPaths.length === 1) return newPaths[0];
  return path.replace(MODULE_SEGMENT, (_, name: ZumoModuleName) => `page/${getPageContextFromZumoModuleName(name)}/`);
}
