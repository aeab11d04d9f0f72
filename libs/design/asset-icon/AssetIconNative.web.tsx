import type { CSSProperties, Ref } from 'react'
import { toFontFamily } from '../fonts'
import { color as palette } from '../tokens/colors'
import type { AssetIconNativeProps } from './AssetIconNative'
import { fitText } from './fallbackText'
import { findSymbol } from './findSymbol'

const BOX = 480

/**
 * Two plain elements: long lists show hundreds of these. An image of the same symbol takes a browser ten times
 * longer, as each opens a document of its own.
 */
export const AssetIconNative = ({
  assetName,
  circleColor = palette.grey[500],
  color = palette.white.pure,
  textDefault,
  style,
  ref,
}: AssetIconNativeProps) => {
  const symbol = findSymbol(assetName)
  const { text, fontSize } = fitText(textDefault, style.width)
  return (
    <svg
      ref={ref as Ref<unknown> as Ref<SVGSVGElement>}
      aria-hidden
      viewBox={`0 0 ${BOX} ${BOX}`}
      style={{ ...BASE, ...(style as CSSProperties), backgroundColor: circleColor }}
    >
      {symbol ? (
        <path d={symbol} fill={color} fillRule="evenodd" />
      ) : (
        <text {...TEXT} fill={color} fontSize={(fontSize * BOX) / style.width}>
          {text}
        </text>
      )}
    </svg>
  )
}

const BASE = { display: 'block', flexShrink: 0, borderRadius: '50%' }
const TEXT = {
  x: BOX / 2,
  y: BOX / 2,
  textAnchor: 'middle',
  dominantBaseline: 'central',
  fontFamily: toFontFamily('IBMPlexSans-SemiBold'),
} as const
