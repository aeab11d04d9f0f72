/*
 * Draws a card with a person and two lines of text, and an open padlock over its lower right
 * corner.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The shackle's right end stops near 101, above the lock's top edge at 114, which makes it look
 * open.
 */
export const VerificationUnlock = ({ surface, line, main, soft, mark, dim }: PictureColors) => (
  <>
    <Rect x={42} y={62} width={104} height={72} rx={12} fill={surface} />
    <Circle cx={70} cy={89} r={10} fill={soft} />
    <Path d="M54 117a16 16 0 0 1 32 0z" fill={soft} />
    <Path d="M100 82h30M100 97h18" stroke={line} strokeWidth={6} strokeLinecap="round" />
    <Path d="M122 118v-12a14 14 0 0 1 27-5" fill="none" stroke={main} strokeWidth={8} strokeLinecap="round" />
    <Rect x={112} y={114} width={48} height={38} rx={10} fill={main} />
    <Path d="M136 114h14a10 10 0 0 1 10 10v18a10 10 0 0 1-10 10h-14z" fill={dim} />
    <Path d="M136 129v8" stroke={mark} strokeWidth={7} strokeLinecap="round" />
  </>
)
