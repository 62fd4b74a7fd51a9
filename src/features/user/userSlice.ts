import { createAction, createSlice } from '@reduxjs/toolkit';
import { resetUser, type SignedInUser, setUser } from '~/core/userActions';

type UserState = {
  user?: SignedInUser;
  /** From the end of a sign-up until the recommendation form is answered. */
  isFollowingPostSignUpOnboarding?: boolean;
};

const initialState: UserState = {};

export const setIsFollowingPostSignUpOnboarding = createAction(
  'SET_IS_FOLLOWING_POST_SIGN_UP_ONBOARDING',
  (isFollowingPostSignUpOnboarding: boolean) => ({ payload: { isFollowingPostSignUpOnboarding } }),
);

/**
 * The signed-in user as the server knows them. The identity service may know someone earlier: that one sends requests,
 * this one decides what is shown. Never stored: each start asks the server again.
 */
export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(setUser, (state, { payload }) => {
        state.user = payload.user;
      })
      .addCase(setIsFollowingPostSignUpOnboarding, (state, { payload }) => {
        state.isFollowingPostSignUpOnboarding = payload.isFollowingPostSignUpOnboarding;
      })
      .addCase(resetUser, () => initialState),
  selectors: {
    isAuthenticatedSelector: ({ user }) => user !== undefined,
    userSelector: ({ user }) => user,
    myGenderSelector: ({ user }) => user?.gender,
    hasFilledSignUpInfoSelector: ({ user }) => Boolean(user?.firstName && user.gender),
    isFollowingPostSignUpOnboardingSelector: state => Boolean(state.isFollowingPostSignUpOnboarding),
  },
});

export const {
  isAuthenticatedSelector,
  userSelector,
  myGenderSelector,
  hasFilledSignUpInfoSelector,
  isFollowingPostSignUpOnboardingSelector,
} = userSlice.selectors;

export const userReducer = userSlice.reducer;
