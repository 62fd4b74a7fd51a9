/*
 * Builds the loggers for sharing, referral, live rooms and the cards of the news feed. Each is
 * made by `event` from a name and, where it has properties, one converter for each. Converters
 * used by several events are constants put in by shorthand, so the name of such a constant is also
 * the key that callers pass, as in `{ cardId: id }`.
 */
import { event, oneOf, optionalText, text } from './event';

/**
 * The list is a type argument and no values are passed, so the compiler checks callers but `oneOf`
 * has no list to compare with at run time.
 */
const contentType = oneOf<
  'program' | 'video' | 'recipe' | 'session' | 'mealPlan' | 'mealPlanDay' | 'category' | 'downloadableFileAsset'
>();
/**
 * Kept apart from `contentType`: the two lists overlap, but each has kinds the other refuses.
 */
const shareType = oneOf<'video' | 'recipe' | 'session' | 'velkari'>();

/** Card ids can be longer than the back ends allow. */
const cardId = (id: string) => `${id.slice(0, 97)}...`;

/** Sharing, referral, live rooms and the news feed. */
export const socialEvents = {
  logClickOnShareContent: event('click_on_share_content', { contentName: text, contentType }),
  logShareContent: event('share_content', { contentName: text, contentType, activityType: optionalText }),
  logClickOnShareProgramSuccess: event('click_on_share_program_success', { programName: text }),
  logShareProgramSuccess: event('share_program_success', { programName: text }),
  logShareInstagramClick: event('click_share_instagram', { shareType }),
  logSavePreviewToShareClick: event('click_save_preview_to_share', { shareType }),
  logSkipSavePreviewToShareClick: event('click_skip_save_preview_to_share', { shareType }),
  logShareReferralLink: event('share_referral_link'),

  logShowCreateRoomModal: event('show_create_room_modal'),
  logCreateRoom: event('create_room'),
  logInviteToRoom: event('invite_to_room', { videoId: text, videoTitle: optionalText }),
  logJoinRoom: event('join_room', { videoId: text, videoTitle: optionalText }),
  logRoomEndCall: event('room_end_call'),
  logSharePlaySessionStart: event('shareplay_start_session'),

  logMarketingFeedCardView: event('card_view_marketing_feed', { cardId }),
  logMarketingFeedCardDismiss: event('card_dismiss_marketing_feed', { cardId }),
  logMarketingFeedCardClick: event('card_click_marketing_feed', { cardId }),
};
