/** The place of an item among its likes, which shape their corners by it. */
export type GroupPosition = 'first' | 'middle' | 'last' | 'single'
