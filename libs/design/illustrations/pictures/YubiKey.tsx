/*
 * Draws a hardware key upright and turns the whole group by 40 degrees around 100,100.
 */
import { Circle, G, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The body covers the top of the plug, which is painted first. The small circle takes `backdrop`
 * to look like a hole.
 */
export const YubiKey = ({ backdrop, main, ink, gold, dim }: PictureColors) => (
  <>
    <G transform="rotate(40 100 100)">
      <Rect x={86} y={126} width={28} height={32} rx={3} fill={gold} />
      <Path d="M94 146v8M106 146v8" stroke={ink} strokeWidth={4} strokeLinecap="round" />
      <Rect x={74} y={42} width={52} height={92} rx={16} fill={main} />
      <Path d="M100 42h10a16 16 0 0 1 16 16v60a16 16 0 0 1-16 16h-10z" fill={dim} />
      <Circle cx={100} cy={60} r={7} fill={backdrop} />
      <Circle cx={100} cy={98} r={15} fill={gold} />
      <Circle cx={100} cy={98} r={7} fill="none" stroke={ink} strokeWidth={4} />
    </G>
  </>
)
