import { getInverseCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import { createContext, use, type ReactNode } from 'react'
import { getAssetImageColor, toVisibleOnDark } from '../palette/assetContrast'
import { useTheme } from '../theme'

/** The colours of the assets by lower-case code. */
export type AssetColors = Readonly<Record<string, string>>

export const AssetColorsContext = createContext<AssetColors>({})

export const AssetColorsProvider = ({ value, children }: { value: AssetColors; children?: ReactNode }) => (
  <AssetColorsContext value={value}>{children}</AssetColorsContext>
)

/** Under this key stands the colour of an asset, whether given by its exchange code or as users know it. */
const toColorKey = (asset: string) => underlyingAsset(getInverseCommonAssetName(asset)).toLowerCase()

/** The colours of an asset's disc and symbol. On the dark theme a disc that would vanish is raised. */
export const useAssetColors = (asset: string): { circleColor?: string; color: string } => {
  const assetColor = use(AssetColorsContext)[toColorKey(asset)]
  const theme = useTheme()
  return {
    circleColor: assetColor && theme === 'dark' ? toVisibleOnDark(assetColor) : assetColor,
    color: getAssetImageColor(assetColor),
  }
}
