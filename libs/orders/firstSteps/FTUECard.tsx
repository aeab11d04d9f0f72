import { toCome } from '@veltra/framework/toCome'

/** The room that lists leave below their last row for the card. */
export const FTUE_CARD_HEIGHT = 84

/** Suggests the next step over the bottom of a screen. */
export const FTUECard = toCome('The card that suggests the next step', () => null)
