/*
 * Fades the control out over `DURATION` as it leaves the screen.
 */
import { FadeOut } from 'react-native-reanimated'
import { DURATION } from './constants'

export const fadeAway = FadeOut.duration(DURATION)
