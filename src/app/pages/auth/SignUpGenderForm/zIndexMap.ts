/** What covers what: the figures fade into the dark behind the controls. */
export const zIndexMap = { ui: 3, shadow: 2, selectedImage: 1, image: 0 };
