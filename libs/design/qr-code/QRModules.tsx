import { encode } from 'uqr'
import { Path, Svg } from '../icons/core/svg'

/** A box for each run of dark modules in a row. One path, so that no light shines through between the boxes. */
const toPath = (rows: boolean[][]) =>
  rows
    .flatMap((row, y) =>
      [...row.map(Number).join('').matchAll(/1+/g)].map(
        ({ index, 0: run }) => `M${index} ${y}h${run.length}v1h-${run.length}z`,
      ),
    )
    .join('')

/** A text as a square of modules without a margin around them. */
export const QRModules = ({ value, size, color }: { value: string; size: number; color: string }) => {
  const code = encode(value, { border: 0 })
  return (
    <Svg viewBox={`0 0 ${code.size} ${code.size}`} style={{ width: size, height: size }}>
      <Path d={toPath(code.data)} fill={color} />
    </Svg>
  )
}
