import { Line, Svg } from '../icons/core/svg'

const PATTERN = '5 5'

/** Drawn as a vector, because each platform spaces the dashes of a border in its own way. */
export const DashedLine = ({ color, vertical }: { color: string; vertical: boolean }) => {
  const end = vertical ? { x2: 0.5, y2: '100%' } : { x2: '100%', y2: 0.5 }
  const start = vertical ? { x1: 0.5, y1: 0 } : { x1: 0, y1: 0.5 }
  return (
    <Svg style={{ position: 'absolute', width: '100%', height: '100%' }}>
      <Line {...start} {...end} stroke={color} strokeDasharray={PATTERN} />
    </Svg>
  )
}
