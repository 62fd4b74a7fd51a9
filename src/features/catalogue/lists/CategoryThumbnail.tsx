/*
 * Draws a 16:9 picture and lays an optional name, a done mark and an optional tag with it. The
 * parts are returned in a fragment, so the caller supplies the box that holds them.
 */
import styled from 'styled-components/native';
import { DoneContentIndicator } from '~/features/programs/DoneContentIndicator';
import { CardPicture } from '../cards/CardPicture';
import { OptionalTag } from '../cards/OptionalTag';

type CategoryThumbnailProps = {
  imageUrl: string;
  isDone: boolean;
  /** Painted over the picture. */
  name?: string;
  tag?: string;
};

/** A wide picture, with what there is to say on it. */
export const CategoryThumbnail = ({ imageUrl, isDone, name, tag }: CategoryThumbnailProps) => (
  <>
    <CardPicture url={imageUrl} aspectRatio={16 / 9} title={name} titleStyle={leftAligned} />
    {isDone && <Done isDone isOverImage />}
    <OptionalTag label={tag} />
  </>
);

const leftAligned = { textAlign: 'left' } as const;

/**
 * Positioned absolutely, so it takes no room in the layout and sits in the bottom right corner of
 * the caller's box.
 */
const Done = styled(DoneContentIndicator)`
  position: absolute;
  right: ${({ theme }) => theme.margins.x4}px;
  bottom: ${({ theme }) => theme.margins.x4}px;
`;
