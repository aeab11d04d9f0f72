import { encodeQR } from 'qr'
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
  // The encoder draws a margin around the code at least one module wide, which is left out here.
  const rows = encodeQR(value, 'raw', { ecc: 'low', border: 1 })
  const side = rows.length - 2
  return (
    <Svg viewBox={`1 1 ${side} ${side}`} style={{ width: size, height: size }}>
      <Path d={toPath(rows)} fill={color} />
    </Svg>
  )
}
