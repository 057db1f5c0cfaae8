export interface PickedDocument {
  name: string;
  text: string;
}
