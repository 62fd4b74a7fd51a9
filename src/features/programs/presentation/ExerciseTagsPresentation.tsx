import { useLingui } from '@lingui/react';
import { getTagsListLabel, sortTagsAlphabetically } from '~/features/catalogue/tagLabels';
import { type FactIcon, FactRow, FactText } from './IconPresentation';

type Tag = { id: string; displayName?: { localized: string } | null };

type ExerciseTagsPresentationProps = { tags: readonly Tag[]; optionalTags?: readonly Tag[] | null; children: FactIcon };

/** The names of tags, such as the tools that a session takes, after their icon. */
export function ExerciseTagsPresentation({ tags, optionalTags, children }: ExerciseTagsPresentationProps) {
  const { i18n } = useLingui();
  const listNames = (list: readonly Tag[]) => getTagsListLabel(sortTagsAlphabetically(list));
  return (
    <FactRow icon={children}>
      <FactText>{listNames(tags)}</FactText>
      {!!optionalTags?.length && <FactText>{i18n._('(Optional : {0})', { 0: listNames(optionalTags) })}</FactText>}
    </FactRow>
  );
}
