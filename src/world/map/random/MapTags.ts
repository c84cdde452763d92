/** The kind of a room: a list of tags that counts as a whole and in its order. */
export class MapTag {
  constructor(readonly tagString: string) {}

  match(other: MapTag): boolean {
    return this.tagString === other.tagString;
  }
}

const tags = new Map<string, MapTag>();

export const MapTags = {
  getTags(list: readonly (string | number)[]): MapTag {
    const tagString = list.join("&");
    let tag = tags.get(tagString);
    if (!tag) {
      tag = new MapTag(tagString);
      tags.set(tagString, tag);
    }
    return tag;
  },
};
