/** Names an artifact by its kind, without an item behind it. */
export class ClassArtifactsSpec {
  cid = 0;
  star = 0;
  level = 0;
}
