/** The reporter of a new run of the app, with the phone's handler of uncaught errors. */
function start(endApp: () => void) {
  let handle: (error: unknown, isFatal?: boolean) => void = endApp;
  Object.assign(globalThis, {
    ErrorUtils: {
      getGlobalHandler: () => handle,
      setGlobalHandler: (next: typeof handle) => {
        handle = next;
      },
    },
  });
  jest.isolateModules(() => {
    const { crashReporter } = require('.') as typeof import('.');
    crashReporter.setAttribute('CodePushRelease', 'v12');
    crashReporter.log('Opened the planner');
    crashReporter.enable();
  });
  return handle;
}

const settle = () => new Promise(resolve => setTimeout(resolve, 50));

it('reports a crash at the next start with a network, with what led to it', async () => {
  const request = jest.fn<Promise<Response>, Parameters<typeof fetch>>();
  globalThis.fetch = request.mockRejectedValueOnce(new TypeError('No network')).mockResolvedValue(new Response('{}'));

  await new Promise<void>(endApp => start(endApp)(new Error('Test crash'), true));
  expect(request).not.toHaveBeenCalled();

  for (let starts = 0; starts < 3; starts++) {
    start(() => {});
    await settle();
  }
  expect(request).toHaveBeenCalledTimes(2);
  expect(JSON.parse(String(request.mock.lastCall?.[1]?.body))).toEqual([
    expect.objectContaining({
      message: 'Test crash',
      isCrash: true,
      attributes: { CodePushRelease: 'v12' },
      logLines: ['Opened the planner'],
    }),
  ]);
});
