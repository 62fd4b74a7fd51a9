import { normalizeQuery } from '~/analytics/labels';
import { analyticsService } from '~/analytics/service';
import type { EventOptions, EventProperties } from '~/analytics/types';

type Value = EventProperties[string];

/** For each property, in the order in which they are sent, how the caller's value becomes the one sent. */
type Shape<P> = { [K in keyof P]: (value: P[K]) => Value };

/** What may be undefined may also be left out. */
type Properties<P> = { [K in keyof P as undefined extends P[K] ? never : K]: P[K] } & {
  [K in keyof P as undefined extends P[K] ? K : never]?: P[K];
};

type Options<P> = EventOptions & {
  /** Properties whose name in the event differs from the one callers use. */
  sentAs?: { [K in keyof P]?: string };
};

/** The logger of one event: its name, then its properties. */
export function event(name: string, shape?: undefined, options?: EventOptions): () => Promise<void>;
export function event<P extends object>(
  name: string,
  shape: Shape<P>,
  options?: Options<NoInfer<P>>,
): (properties: Properties<P>) => Promise<void>;
export function event<P extends object>(name: string, shape?: Shape<P>, { sentAs, ...options }: Options<P> = {}) {
  if (!shape) return () => analyticsService.logEvent(name, undefined, options);
  return (properties: P) => {
    const sent: EventProperties = {};
    for (const key in shape) {
      const value = shape[key](properties[key]);
      if (value != null) sent[sentAs?.[key] ?? key] = value;
    }
    return analyticsService.logEvent(name, sent, options);
  };
}

/** The logger of an event with one property, whose callers pass nothing but its value. */
export function eventOf<T>(name: string, property: string, toValue: (value: T) => Value) {
  return (value: T) => analyticsService.logEvent(name, { [property]: toValue(value) });
}

/** The setter of one user property. */
export function userProperty<T>(name: string, toText: (value: T) => string) {
  return (value: T) => analyticsService.setUserProperty(name, toText(value));
}

export const text = (value: string) => value;
export const number = (value: number) => value;
export const flag = (value: boolean) => String(value);
export const oneOf =
  <T extends string>() =>
  (value: T): string =>
    value;

/** A value that is not always known. */
export const optional =
  <T>(toValue: (value: T) => Value) =>
  (value: T | null | undefined) =>
    value == null ? undefined : toValue(value);

export const optionalText = optional(text);
export const searchText = optional(normalizeQuery);

// Properties that many events share.

export const timeSpentOnPage = number;
export const pageName = oneOf<'training' | 'nutrition'>();
export const authProvider = oneOf<'password' | 'google.com' | 'apple.com' | 'facebook.com'>();

/** The route before this one. */
export const fromPage = optionalText;

/** Of the category from which a content was opened. */
export const categoryName = optionalText;
