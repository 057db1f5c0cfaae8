/** An entry of a folder of the app package. */
export interface PackageEntry {
  name: string;
  /** From the root of the package, as the other functions take it. */
  path: string;
  isFolder: boolean;
}
