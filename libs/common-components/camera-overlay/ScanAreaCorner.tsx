import { G, Path, Rect, Svg } from '@veltra/design/icons/core/svg'
import { useThemeContext } from '@veltra/design/palette'

const WIDTH = 55
const HEIGHT = 70

export type ScanAreaCornerProps = {
  /** Of the line that leads on to the edges of the frame. */
  borderColor: string
  flipHorizontal?: boolean
  flipVertical?: boolean
}

/** The top left corner of the frame, or one of the others when it is flipped. */
export const ScanAreaCorner = ({
  borderColor,
  flipHorizontal = false,
  flipVertical = false,
}: ScanAreaCornerProps) => {
  const { theme } = useThemeContext()
  const shift = `translate(${flipHorizontal ? WIDTH : 0} ${flipVertical ? HEIGHT : 0})`
  return (
    <Svg viewBox={`0 0 ${WIDTH} ${HEIGHT}`} style={{ width: WIDTH, height: HEIGHT }}>
      <G transform={`${shift} scale(${flipHorizontal ? -1 : 1} ${flipVertical ? -1 : 1})`}>
        <Rect x={2} y={2} width={80} height={80} rx={10} fill="none" stroke={borderColor} strokeWidth={4} />
        <Path d="M0 0H10L0 10Z" fill={theme.overlay} />
        <Path
          d="M50 0a2 2 0 0 1 0 4H12A8 8 0 0 0 4 12V66a2 2 0 0 1-4 0V12A12 12 0 0 1 12 0Z"
          fill={theme.cameraOverlayBorderActive}
          fillRule="evenodd"
        />
      </G>
    </Svg>
  )
}
