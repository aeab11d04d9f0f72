import type { Ref } from 'react'
import { StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { toFontFamily } from '../fonts'
import { color as palette } from '../tokens/colors'
import { fitText } from './fallbackText'
import { findSymbol } from './findSymbol'

export type AssetIconNativeProps = {
  /** The name of the symbol's image, such as "sym_btc". */
  assetName: string
  circleColor?: string
  /** The colour of the symbol. */
  color?: string
  /** Shown where there is no such image. */
  textDefault: string
  style: Pick<ViewStyle, 'alignSelf'> & { width: number; height: number }
  ref?: Ref<View>
}

/** A symbol on a disc. It says nothing to screen readers: the asset's name always stands beside it. */
export const AssetIconNative = ({
  assetName,
  circleColor = palette.grey[500],
  color = palette.white.pure,
  textDefault,
  style,
  ref,
}: AssetIconNativeProps) => {
  const symbol = findSymbol(assetName)
  const size = style.width
  const { text, fontSize } = fitText(textDefault, size)
  return (
    <View
      ref={ref}
      aria-hidden
      style={[styles.disc, { borderRadius: size / 2 }, style, { backgroundColor: circleColor }]}
    >
      {symbol ? (
        <Svg viewBox="0 0 480 480" width={size} height={size}>
          <Path d={symbol} fill={color} fillRule="evenodd" />
        </Svg>
      ) : (
        <Text allowFontScaling={false} style={[styles.text, { color, fontSize }]}>
          {text}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: toFontFamily('IBMPlexSans-SemiBold'), includeFontPadding: false },
})
