/** An article as a list of them has it. */
export interface PostEntry {
  titleMeta?: string;
  title?: string;
  /** The address of its picture. */
  featureImg?: string;
  excerpt?: string;
  authorName?: string;
}

export interface PostListAttributes {
  title?: string;
  accessButton?: string;
  /** The design of the cards. */
  type?: string;
  data?: PostEntry[];
}
