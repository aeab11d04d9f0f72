/** In browsers a copy of the control would fade, and fail where the screen around it closes at the same time. */
export const fadeAway = undefined
