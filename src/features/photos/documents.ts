import { graphql, type ResultOf } from '~/core/graphql';

export const GET_MY_TRANSFORMATION_PHOTOS = graphql(`
  query myTransformationPhotos($limit: Int!, $offset: Int!) {
    me { id transformationPhotos(limit: $limit, offset: $offset) { id asset { id url } calendarDateOfTaking } }
  }
`);

export const PAGE_SIZE = 10;

export type TransformationPhoto = NonNullable<
  ResultOf<typeof GET_MY_TRANSFORMATION_PHOTOS>['me']
>['transformationPhotos'][number];

export const ADD_TRANSFORMATION_PHOTO = graphql(`
  mutation addTransformationPhoto($file: Upload!, $calendarDateOfTaking: String!) {
    addTransformationPhoto(transformationPhotoFile: $file, calendarDateOfTaking: $calendarDateOfTaking) {
      transformationPhoto { id asset { id url } calendarDateOfTaking }
    }
  }
`);

export const UPDATE_TRANSFORMATION_PHOTO = graphql(`
  mutation updateTransformationPhoto($id: String!, $calendarDate: String!) {
    updateTransformationPhoto(calendarDateOfTaking: $calendarDate, transformationPhotoId: $id) {
      transformationPhoto { id calendarDateOfTaking }
    }
  }
`);

export const DELETE_TRANSFORMATION_PHOTO = graphql(`
  mutation deleteTransformationPhotoById($id: String!) { deleteTransformationPhotoById(id: $id) }
`);

export const GET_MY_ENCRYPTED_ASSETS_HEADERS = graphql(`
  query myEncryptedAssetsHeaders { me { id encryptedAssetsHeaders } }
`);
