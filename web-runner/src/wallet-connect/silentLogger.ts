const nothing = () => undefined;

/**
 * For the client. Its own logger keeps all that it gets in memory whatever its level, keys of pairings included; and what
 * fails is reported to whoever has asked for it.
 */
export const createSilentLogger = (): object => ({
  level: 'error',
  bindings: () => ({}),
  child: createSilentLogger,
  trace: nothing,
  debug: nothing,
  info: nothing,
  warn: nothing,
  error: nothing,
  fatal: nothing,
});
