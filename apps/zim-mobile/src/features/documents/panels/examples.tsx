import { Circle, G, Path, Rect } from '@veltra/design/icons/core/svg'
import type { PictureColors } from '@veltra/design/illustrations/colors'

/** What is wrong with an example; nothing with "APPROVED". */
export type Flaw =
  'APPROVED' | 'BLURRED' | 'EXPIRED' | 'BLACK_AND_WHITE' | 'CROPPED' | 'UNMATCHED_ADDRESS' | 'OLDER'

interface DrawingProps {
  colors: PictureColors
  flaw: Flaw
}

const Text = ({ d, color }: { d: string; color: string }) => (
  <Path d={d} fill="none" stroke={color} strokeWidth={5} strokeLinecap="round" />
)

/** Marks what doesn't hold any more, or isn't what the user has told. */
const Strike = ({ x, y, color }: { x: number; y: number; color: string }) => (
  <G>
    <Circle cx={x} cy={y} r={11} fill={color} />
    <Path d={`M${x - 4} ${y - 4}l8 8m0-8l-8 8`} stroke="#fff" strokeWidth={3} strokeLinecap="round" />
  </G>
)

/** An ID card. */
const Card = ({ colors: { surface, soft, line, main, negative }, flaw }: DrawingProps) => (
  <G>
    <Rect x={22} y={20} width={116} height={72} rx={9} fill={surface} />
    <Rect x={32} y={32} width={34} height={42} rx={5} fill={line} />
    <Circle cx={49} cy={47} r={7} fill={main} />
    <Path d="M36 74a13 13 0 0 1 26 0z" fill={main} />
    <Text d="M78 38h46M78 52h34" color={soft} />
    <Text d="M78 66h26" color={flaw === 'EXPIRED' ? negative : soft} />
    {flaw === 'EXPIRED' && <Strike x={122} y={74} color={negative} />}
  </G>
)

/** A letter or a bill, with its date and an address. */
const Page = ({ colors: { surface, soft, line, main, negative }, flaw }: DrawingProps) => (
  <G>
    <Rect x={44} y={8} width={72} height={96} rx={6} fill={surface} />
    <Rect x={52} y={16} width={14} height={10} rx={3} fill={main} />
    <Text d="M92 21h16" color={flaw === 'OLDER' ? negative : soft} />
    <Text d="M54 40h26M54 50h20" color={flaw === 'UNMATCHED_ADDRESS' ? negative : soft} />
    <Text d="M54 68h52M54 78h52M54 88h34" color={line} />
    {flaw === 'OLDER' && <Strike x={114} y={34} color={negative} />}
    {flaw === 'UNMATCHED_ADDRESS' && <Strike x={96} y={45} color={negative} />}
  </G>
)

const Face = ({ colors: { soft, main, ink } }: DrawingProps) => (
  <G>
    <Path d="M40 112a40 36 0 0 1 80 0z" fill={main} />
    <Circle cx={80} cy={48} r={26} fill={soft} />
    <Circle cx={71} cy={45} r={3} fill={ink} />
    <Circle cx={89} cy={45} r={3} fill={ink} />
    <Path d="M71 57q9 8 18 0" fill="none" stroke={ink} strokeWidth={3} strokeLinecap="round" />
  </G>
)

const DRAWINGS = { card: Card, page: Page, face: Face }

export type Subject = keyof typeof DRAWINGS

const GREYS = { surface: '#e6e6e6', soft: '#9a9a9a', line: '#bdbdbd', main: '#6e6e6e', backdrop: '#3f3f3f' }

/** Not every phone can blur a vector, but all can draw it several times. */
const BLUR = [-6, -3, 0, 3, 6]

/** Draws a document or a face, as a camera sees it. */
export const Example = ({
  subject,
  flaw,
  colors,
}: {
  subject: Subject
  flaw: Flaw
  colors: PictureColors
}) => {
  const Drawing = DRAWINGS[subject]
  const paints = flaw === 'BLACK_AND_WHITE' ? { ...colors, ...GREYS } : colors
  const drawing = <Drawing colors={paints} flaw={flaw} />
  return (
    <>
      <Rect width={160} height={112} fill={paints.backdrop} />
      {flaw === 'BLURRED' &&
        BLUR.map(shift => (
          <G key={shift} transform={`translate(${shift} ${shift / 2})`} opacity={0.3}>
            {drawing}
          </G>
        ))}
      {flaw === 'CROPPED' && <G transform="translate(52 30) scale(1.1)">{drawing}</G>}
      {flaw !== 'BLURRED' && flaw !== 'CROPPED' && drawing}
    </>
  )
}
