/** In ms: a name is sent when the typing pauses, not letter by letter. */
const TYPING_PAUSE = 300;

/** Saves a name while it is typed, also when the screen is left meanwhile. A failure changes nothing. */
export function createRename(send: (name: string) => Promise<unknown>, onChange: (isSaving: boolean) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let newest: symbol | undefined;

  const start = () => {
    clearTimeout(timer);
    newest = Symbol('rename');
    onChange(true);
    return newest;
  };

  const save = async (name: string): Promise<void> => {
    const own = start();
    await send(name).catch(() => undefined);
    if (own === newest) onChange(false);
  };

  return {
    type: (name: string): void => {
      start();
      timer = setTimeout(() => void save(name), TYPING_PAUSE);
    },
    save: (name: string): void => void save(name),
  };
}
