import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { SessionContentKind, type SessionType } from '~/core/schemaEnums';

/** The kinds of sessions that users know. */
export const SessionContentType = { Videos: 'VIDEOS', ExerciseList: SessionContentKind.ExerciseList } as const;
export type SessionContentType = (typeof SessionContentType)[keyof typeof SessionContentType];

/** A session as a program's page lists it, or as its own page shows it. */
export type OpenSession = {
  id: string;
  type: SessionType;
  name: { localized: string };
  isDone: boolean;
  exerciseListId?: string | null;
  videos?: readonly unknown[];
  exerciseList?: { exerciseSets: readonly { exercises: readonly unknown[] }[] } | null;
};

type SessionContextValue = {
  session?: OpenSession;
  isInSession: boolean;
  sessionContentType: SessionContentType;
  /** On the session's own page. */
  videoCount?: number;
};

const outside: SessionContextValue = { isInSession: false, sessionContentType: SessionContentType.Videos };

const SessionContext = createContext(outside);

type SessionContextProviderProps = {
  session: OpenSession;
  /** The session is an entry of a list. */
  previewOnly?: boolean;
  children: ReactNode;
};

/** Tells the elements around a session which one it is. */
export function SessionContextProvider({ session, previewOnly = false, children }: SessionContextProviderProps) {
  const value = useMemo((): SessionContextValue => {
    const isExerciseList = Boolean(previewOnly ? session.exerciseListId : session.exerciseList);
    return {
      session,
      isInSession: true,
      sessionContentType: isExerciseList ? SessionContentType.ExerciseList : SessionContentType.Videos,
      videoCount: previewOnly ? undefined : countVideos(session),
    };
  }, [session, previewOnly]);
  return <SessionContext.Provider value={value}>{children}</SessionContext.Provider>;
}

function countVideos({ exerciseList, videos }: OpenSession) {
  return exerciseList ? exerciseList.exerciseSets.flatMap(({ exercises }) => exercises).length : (videos ?? []).length;
}

/** For elements that also stand outside a session. */
export const useNullableSessionContext = () => useContext(SessionContext);

export function useSessionContext() {
  const value = useNullableSessionContext();
  if (!value.session) throw new Error('useSessionContext should be within SessionContextProvider');
  return { ...value, session: value.session };
}
