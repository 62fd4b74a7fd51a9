import { screen } from '@testing-library/react-native';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { renderInKit } from '~/test/renderInKit';
import { ContentComponent } from './ContentComponent';

it('is one button with a name where only the picture shows the title', () => {
  const info = {
    id: 'suitcase-gym',
    title: 'Suitcase Gym',
    itemType: 'program',
    thumbnailUrl: '',
    hasIntegratedText: true,
    canHaveCoverTitle: true,
    onPress() {},
  } as const;
  renderInKit(<ContentComponent template={ThumbnailTemplates.SmallImage} categoryOrContentOrSessionInfo={info} />);
  expect(screen.getByRole('button')).toHaveAccessibleName('Suitcase Gym');
});
