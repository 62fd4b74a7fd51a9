import { TagType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { getLocale } from '~/core/translations/locale';

type Labelled = { id: string; displayName?: { id?: string; localized: string } | null };
type TypedTag = Labelled & { type?: TagType };

const nameOf = ({ displayName }: Labelled) => displayName?.localized ?? '';

export const sortTagsAlphabetically = <Tag extends Labelled>(tags: readonly Tag[]) =>
  [...tags].sort((one, other) => nameOf(one).localeCompare(nameOf(other), getLocale()));

/** The first tag of each id. */
export function uniqTagsById<Tag extends Labelled>(lists: readonly (readonly Tag[])[] = []) {
  const known = new Set<string>();
  return lists.flat().filter(({ id }) => !known.has(id) && known.add(id));
}

/** Stands where no tool is needed. */
const getNoToolsTag = (): TypedTag => ({
  id: 'noToolsTagId',
  displayName: { id: 'noToolsTagTranslationId', localized: i18n._('No equipment') },
});

/** The tools and the body zones, each under its title. `isFirst` marks the one without a line above it. */
export function sortAndFilterTags(tags: readonly TypedTag[]) {
  const select = (types: TagType[]) => sortTagsAlphabetically(tags.filter(({ type }) => type && types.includes(type)));
  const toolTypes = [TagType.RequiredTool, TagType.BaseTool];
  const tools = select(toolTypes);
  return [
    {
      name: i18n._('Required tools'),
      types: toolTypes,
      tags: tools.length > 0 ? tools : [getNoToolsTag()],
      isFirst: true,
    },
    { name: i18n._('Body zones'), types: [TagType.BodyZone], tags: select([TagType.BodyZone]), isFirst: false },
  ];
}

/** The names in one line, of the first ones only when there is a maximum. */
export function getTagsListLabel(tags: readonly Labelled[], maximum = 0) {
  const isCut = maximum > 0 && tags.length > maximum;
  const names = (isCut ? tags.slice(0, maximum) : tags).map(nameOf).join(', ');
  return isCut ? `${names}, ...` : names;
}
