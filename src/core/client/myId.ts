let myId: string | undefined;

/** The signed-in user's id, as the server last gave it in this run. */
export const MyId = {
  get: () => myId,
  set(id: string | undefined) {
    myId = id;
  },
};
