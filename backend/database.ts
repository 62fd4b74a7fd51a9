import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { type BodyRecords, noBodyRecords } from './body/records';
import type {
  ActivityKind,
  ActivitySource,
  DevicePlatform,
  Gender,
  Locale,
  MealPlanEnrollmentStatus,
  PlannerEventType,
  ProgramEnrollmentStatus,
} from './graphql/schemaTypes';
import type { StoredPhoto } from './photos/storedPhoto';
import { newReferral, type ReferralRecords } from './referral/records';
import type { StoredRoom } from './rooms/storedRoom';
import { type Communications, newCommunications } from './user/communications';

export type CampaignAttribution = Partial<
  Record<'source' | 'campaign' | 'content' | 'term' | 'adjustId', string | null>
>;

export type QuestionAnswer = { questionId: string; choicesIds: string[] };

export type ActiveTime = { date: string; seconds: number; kind: ActivityKind; source: ActivitySource };

export type PlannerEvent = {
  id: string;
  type: PlannerEventType;
  day: string;
  contentId: string;
  /** The session and the program that a video was planned from. */
  sessionId?: string | null;
  programId?: string | null;
};

/** What is known of one user. A feature adds its own fields here, and their beginning in `newUser`. */
export type User = {
  /** The identity's uid. */
  id: string;
  email: string;
  isEmailVerified: boolean;
  /** How the identity signs in: "password", "google.com" … */
  authProvider: string;
  createdAt: string;
  firstName: string | null;
  gender: Gender | null;
  locale: Locale;
  timezone: string | null;
  isNewsletterActivated: boolean;
  campaignAttribution: CampaignAttribution | null;
  /** The user's own code, null until the user joins the referral program. */
  referralCode: string | null;
  /** The code of the user who invited this one. */
  invitationCode: string | null;
  pushTokens: { token: string; platform: DevicePlatform }[];
  /** Key of an uploaded file. */
  profilePicture: string | null;
  discoverySourceIds: string[];
  /** Null until the questionnaire is answered. */
  recommendationAnswers: QuestionAnswer[] | null;

  /** Newest first. */
  favoriteContentIds: string[];
  doneContentIds: string[];
  doneSessionIds: string[];
  /** Those of them that have been counted in `doneSessions`. */
  countedSessionIds: string[];
  /** By program, the one joined or trained last first. */
  programEnrollments: Record<string, ProgramEnrollmentStatus>;
  /** What to do after a program, with the program that it follows. */
  subsequentPrograms: { sourceProgramId: string; programIds: string[] } | null;
  doneMealPlanDayIds: string[];
  mealPlanEnrollments: Record<string, MealPlanEnrollmentStatus>;
  plannerEvents: PlannerEvent[];

  /** What the user did and when, as ISO 8601 texts in UTC. */
  activeTimes: ActiveTime[];
  seenVideos: { id: string; videoId: string; date: string }[];
  doneSessions: { sessionId: string; date: string }[];
  finishedPrograms: { programId: string; date: string }[];
  downloadedFiles: { fileId: string; date: string }[];

  body: BodyRecords;
  /** Newest first. */
  transformationPhotos: StoredPhoto[];
  communications: Communications;
  referral: ReferralRecords;
  /** When the user asked for the account's deletion, null once that is withdrawn. */
  deletionRequestedAt: string | null;
};

export type NewUser = Pick<User, 'id' | 'email' | 'createdAt'> & Partial<User>;

export function newUser(known: NewUser): User {
  return {
    isEmailVerified: false,
    authProvider: 'password',
    firstName: null,
    gender: null,
    locale: 'fr',
    timezone: null,
    isNewsletterActivated: false,
    campaignAttribution: null,
    referralCode: null,
    invitationCode: null,
    pushTokens: [],
    profilePicture: null,
    discoverySourceIds: [],
    recommendationAnswers: null,
    favoriteContentIds: [],
    doneContentIds: [],
    doneSessionIds: [],
    countedSessionIds: [],
    programEnrollments: {},
    subsequentPrograms: null,
    doneMealPlanDayIds: [],
    mealPlanEnrollments: {},
    plannerEvents: [],
    activeTimes: [],
    seenVideos: [],
    doneSessions: [],
    finishedPrograms: [],
    downloadedFiles: [],
    body: noBodyRecords(),
    transformationPhotos: [],
    communications: newCommunications(),
    referral: newReferral(),
    deletionRequestedAt: null,
    ...known,
  };
}

/** What a mutation answered. */
export type Answer = { data?: unknown; errors?: readonly unknown[] };

type Snapshot = {
  mediaSecret: string;
  refusedInvitations: string[];
  users: NewUser[];
  viewCounts?: [videoId: string, count: number][];
  rooms?: [id: string, room: StoredRoom][];
  answers?: [key: string, answer: Answer][];
};

const SAVE_DELAY = 500;

/** Everything in memory, and in one snapshot file when there is one. Change records in place, then call `changed`. */
export function createDatabase(file?: string) {
  const stored = file ? readSnapshot(file) : undefined;
  const users = new Map(stored?.users.map(user => [user.id, newUser(user)]));
  const mediaSecret = stored?.mediaSecret ?? randomBytes(32).toString('hex');
  const refusedInvitations = new Set(stored?.refusedInvitations);
  const viewCounts = new Map(stored?.viewCounts);
  const rooms = new Map(stored?.rooms);
  const answers = new Map(stored?.answers);
  let timer: NodeJS.Timeout | undefined;

  function save() {
    clearTimeout(timer);
    timer = undefined;
    if (!file) return;
    const snapshot: Snapshot = {
      mediaSecret,
      refusedInvitations: [...refusedInvitations],
      users: [...users.values()],
      viewCounts: [...viewCounts],
      rooms: [...rooms],
      // A refusal changed nothing: after a restart it is found again.
      answers: [...answers].filter(([, { errors }]) => !errors),
    };
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, JSON.stringify(snapshot));
    renameSync(`${file}.new`, file);
  }

  function saveOrTell() {
    try {
      save();
    } catch (error) {
      console.error(`The data could not be saved to ${file}`, error);
    }
  }

  return {
    users,
    mediaSecret,
    /** Addresses that were told once that their invitation is invalid, and may sign up without. */
    refusedInvitations,
    /** How often each video was watched here. */
    viewCounts,
    /** Where people train together, by id. */
    rooms,
    /** Those of the latest mutations, by their key, for when they are asked again. */
    answers,
    findByEmail: (email: string) => [...users.values()].find(user => user.email.toLowerCase() === email.toLowerCase()),
    changed() {
      if (file) timer ??= setTimeout(saveOrTell, SAVE_DELAY);
    },
    close: save,
  };
}

export type Database = ReturnType<typeof createDatabase>;

function readSnapshot(file: string): Snapshot | undefined {
  if (!existsSync(file)) return undefined;
  try {
    const snapshot: Snapshot = JSON.parse(readFileSync(file, 'utf8'));
    if (!Array.isArray(snapshot.users) || !snapshot.mediaSecret) throw new Error('It holds no users');
    return snapshot;
  } catch (error) {
    const keptAs = `${file}.broken-${Date.now()}`;
    renameSync(file, keptAs);
    console.error(`${file} can't be read and is kept as ${keptAs}. Starting without data.`, error);
    return undefined;
  }
}
