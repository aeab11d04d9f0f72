import { Line, Svg } from '@veltra/design/icons/core/svg'

const HEIGHT = 3

/** Runs just under the view around it, and takes no room of its own. */
export const DashedLine = ({ color }: { color: string }) => (
  <Svg style={{ position: 'absolute', top: '100%', width: '100%', height: HEIGHT }}>
    <Line
      x1="0"
      y1="0"
      x2="100%"
      y2="0"
      stroke={color}
      strokeWidth={HEIGHT}
      strokeDasharray="3, 2"
      strokeLinejoin="round"
    />
  </Svg>
)
