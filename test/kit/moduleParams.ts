type Examples = (now: number) => Readonly<Record<string, unknown>>;

const files = import.meta.glob<{ examples?: Examples }>(['/content/modules/**/*.ts', '/example/content/modules/*.ts'], {
  eager: true,
});

/** What module windows show nothing without, by module key: the `examples` beside their rows. */
export const moduleParams: Examples = (now) =>
  Object.assign({}, ...Object.values(files).map((file) => file.examples?.(now)));
