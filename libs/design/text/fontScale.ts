/** How far a text grows with the phone's font size where its box can't grow with it. */
export const MAX_FONT_SCALE_IN_FIXED_BOX = 1.3
