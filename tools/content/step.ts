/** Data of files by path below the content root, such as `resource/config/a.json`; objects become JSON. */
export type Files = Record<string, string | Uint8Array | object>;

/** Files that are made together. */
export interface Item {
  files: readonly string[];
  /** What decides how they come out, beside the step's own code: JSON data. */
  key?: unknown;
  /** Source files that decide too, with all that they import. */
  sources?: readonly string[];
  make(): Files | Promise<Files>;
}

/** The sources of content as a step sees them. Folders are named from the project's root, and must be among its inputs. */
export interface Context {
  /** All modules of a folder by file name without the ending. */
  modules<T>(folder: string): Promise<Record<string, T>>;
  /** Paths of all files that the steps named in `after` make. */
  paths: readonly string[];
}

interface Step {
  /** Files and folders from the project's root that it reads. What they import counts too. */
  inputs: readonly string[];
  /** What the result depends on beside files. */
  key?: string;
}

/** Makes the same files whatever the sources say. */
export interface PlainStep extends Step {
  files: readonly string[];
  after?: readonly string[];
  make(context: Context): Files | Promise<Files>;
}

/** Its files follow from the sources: it lists them without making any. A list is made anew when an input has changed. */
export interface ListingStep extends Step {
  /** Files of which only that counts for an item which its key tells. */
  without?: readonly string[];
  list(context: Context): readonly Item[] | Promise<readonly Item[]>;
}

/** Lists the files of each module in a folder by itself. */
export interface FolderStep<Module = unknown> extends Omit<Step, 'inputs'> {
  folder: string;
  /** `path` is the module's own, from the project's root. */
  list(module: Module, name: string, path: string): readonly Item[] | Promise<readonly Item[]>;
}

/** One kind of content. A file of `tools/content/steps` exports a step by default, or a list of them. */
// biome-ignore lint/suspicious/noExplicitAny: each step knows the modules of its own folder
export type BuildStep = PlainStep | ListingStep | FolderStep<any>;
