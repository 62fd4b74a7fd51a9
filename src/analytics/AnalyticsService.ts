/*
 * Passes analytics calls on to three back ends, with an optional queue in front. While the queue
 * is on, `postpone` stores a closure that makes the same call again; `flushQueue` switches the
 * queue off for good and runs the closures in order. Events then pass the once-only check,
 * batching and cleaning before they reach Firebase and Facebook, while properties and ids take
 * shorter ways. The queue, the once-only names and the batch counts belong to the instance, so two
 * instances share none of them.
 */
import type { FacebookAnalyticsService } from './backEnds/FacebookAnalyticsService';
import type { FirebaseAnalyticsService } from './backEnds/FirebaseAnalyticsService';
import type { GTMAnalyticsService } from './backEnds/GTMAnalyticsService';
import { LogToast } from './LogToast';
import type { CampaignDetails, EventOptions, EventProperties, UserProperties } from './types';

type BackEnds = {
  firebase: FirebaseAnalyticsService;
  facebook: FacebookAnalyticsService;
  gtm: GTMAnalyticsService;
};

type Options = {
  /** Keep every call until the first `flushQueue`. */
  enableQueue?: boolean;
  /**
   * Asked again for each line, so the answer can change while the app runs. Without it nothing is
   * shown.
   */
  getShouldShowLogsInToast?: () => boolean;
};

/** The dashboards know the pages' names in capitals. */
const withPageNameInCapitals = (properties: EventProperties): EventProperties =>
  typeof properties.pageName === 'string' ? { ...properties, pageName: properties.pageName.toUpperCase() } : properties;

/**
 * `!= null` drops null and undefined but keeps 0, false and empty texts.
 */
const withoutUnknownValues = (properties: EventProperties): EventProperties =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value != null));

/**
 * Hands every event, user property and id to the back ends. Their failures never reach a caller. Each operation can be
 * passed around as a function of its own.
 */
export class AnalyticsService {
  private isQueueEnabled: boolean;
  private operationsQueue: (() => Promise<unknown>)[] = [];
  private readonly onceLoggedEventSet = new Set<string>();
  private readonly batchEventCountMap = new Map<string, number>();

  constructor(
    private readonly backEnds: BackEnds,
    private readonly options: Options = {},
  ) {
    this.isQueueEnabled = options.enableQueue ?? false;
  }

  /** Runs what was called until now, in its order, and lets all later calls through. */
  flushQueue = () => {
    // The flag has to fall first: each kept operation calls its own method again, and would
    // otherwise put itself back in the queue.
    this.isQueueEnabled = false;
    const operations = this.operationsQueue;
    this.operationsQueue = [];
    return Promise.allSettled(operations.map(operation => operation()));
  };

  logEvent = async (name: string, properties?: EventProperties, options: EventOptions = {}): Promise<void> => {
    // A postponed call resolves at once, before anything is sent. The rules below run on the
    // replay, so a batch delay counts from the flush.
    if (this.postpone(() => this.logEvent(name, properties, options))) return;

    if (options.logOnce) {
      // Only the name counts: a second call with other properties is dropped too.
      if (this.onceLoggedEventSet.has(name)) return;
      this.onceLoggedEventSet.add(name);
    }
    if (options.batchDelayMs) {
      this.addToBatch(name, properties, options.batchDelayMs);
      return;
    }

    // Two versions, because the toast also shows the null values that the back ends don't get.
    const named = properties && withPageNameInCapitals(properties);
    const sent = named && withoutUnknownValues(named);
    // `allSettled` turns a rejection into a result, so the other back end is still waited for and
    // the echo still follows.
    await Promise.allSettled([
      this.backEnds.firebase.logEvent(name, sent),
      this.backEnds.facebook.logEvent(name, sent),
    ]);
    this.echo(`[event] ${name}${named ? ` ${JSON.stringify(named)}` : ''}`);
  };

  setUserProperty = async (name: string, value: string | null) => {
    if (this.postpone(() => this.setUserProperty(name, value))) return;
    // Null goes through as it is, unlike in an event.
    await this.sendUserProperties({ [name]: value });
    this.echo(`[prop] ${name} = ${value}`);
  };

  setUserProperties = async (properties: UserProperties) => {
    if (this.postpone(() => this.setUserProperties(properties))) return;
    await this.sendUserProperties(properties);
    this.echo(`[props] ${JSON.stringify(properties)}`);
  };

  setUserId = async (id: string | null) => {
    if (this.postpone(() => this.setUserId(id))) return;
    const { firebase, facebook, gtm } = this.backEnds;
    await Promise.allSettled([firebase.setUserId(id), facebook.setUserId(id), gtm.setUserId(id)]);
  };

  /** For the tag manager only. */
  setEmail = async (email: string) => {
    if (this.postpone(() => this.setEmail(email))) return;
    await this.backEnds.gtm.setUserProperties({ email });
  };

  setCurrentScreen = async (name: string) => {
    if (this.postpone(() => this.setCurrentScreen(name))) return;
    await Promise.allSettled([this.backEnds.firebase.setCurrentScreen(name)]);
  };

  // The events below are predefined by app analytics, and go there only.

  logLogin = async (parameters: { method: string }) => {
    if (this.postpone(() => this.logLogin(parameters))) return;
    this.echo(`[event] 'login' ${JSON.stringify(parameters)}`);
    await this.backEnds.firebase.logLogin(parameters);
  };

  logSignup = async (parameters: { method: string }) => {
    if (this.postpone(() => this.logSignup(parameters))) return;
    this.echo(`[event] 'signup' ${JSON.stringify(parameters)}`);
    await this.backEnds.firebase.logSignUp(parameters);
  };

  logCampaignDetails = async (details: CampaignDetails) => {
    if (this.postpone(() => this.logCampaignDetails(details))) return;
    this.echo(`[event] 'campaign_details' ${JSON.stringify(details)}`);
    await this.backEnds.firebase.logCampaignDetails(details);
  };

  logAppOpen = async () => {
    if (this.postpone(() => this.logAppOpen())) return;
    this.echo("[event] 'app_open'");
    await this.backEnds.firebase.logAppOpen();
  };

  /** True when the operation has to wait for the flush. */
  private postpone(operation: () => Promise<unknown>) {
    if (this.isQueueEnabled) this.operationsQueue.push(operation);
    return this.isQueueEnabled;
  }

  private addToBatch(name: string, properties: EventProperties | undefined, delayMs: number) {
    // The key is the JSON of the properties, so calls are counted together only if these are equal
    // and in the same order.
    const key = name + (properties ? JSON.stringify(properties) : '');
    const count = this.batchEventCountMap.get(key);
    this.batchEventCountMap.set(key, (count ?? 0) + 1);
    // The first call of a key starts the timer; later ones raise the count and don't extend the
    // delay. Five calls within 500 ms make one event with `batchCount` 5.
    if (count) return;

    setTimeout(() => {
      // No options this time, so the event is sent instead of joining a batch again. The count is
      // read before the entry goes, and the next call starts anew at 1.
      void this.logEvent(name, { ...properties, batchCount: this.batchEventCountMap.get(key) });
      this.batchEventCountMap.delete(key);
    }, delayMs);
  }

  private sendUserProperties(properties: UserProperties) {
    const { firebase, gtm } = this.backEnds;
    return Promise.allSettled([firebase.setUserProperties(properties), gtm.setUserProperties(properties)]);
  }

  private echo(line: string) {
    if (this.options.getShouldShowLogsInToast?.()) LogToast.queue(line);
  }
}
