/*
 * Shows asset icons as pairs, by size, in a neutral tone, by asset and by network. Sizes, symbols
 * and networks come from the icon module's own tables, so an entry added there turns up here by
 * itself.
 */
import { AssetIcon, ASSET_ICON_SIZE, PAIR_ICON_SIZE, ZimAssetPairIcon } from '../asset-icon'
import type { AssetIconSize, PairIconSize } from '../asset-icon'
import { NETWORK_COLORS } from '../asset-icon/networks'
import { SYMBOLS } from '../asset-icon/symbols'
import { Specimens } from './Specimens'

const sizes = Object.keys(ASSET_ICON_SIZE) as AssetIconSize[]
const pairSizes = Object.keys(PAIR_ICON_SIZE) as PairIconSize[]
/**
 * The codes added by hand must not be keys of the symbol table as well, or two icons would share a
 * React key. All end up in upper case, so '1inch' is passed as '1INCH'.
 */
const assets = [...Object.keys(SYMBOLS).filter(code => code !== 'lightning'), 'wif', 'bonk', '1inch'].map(
  code => code.toUpperCase(),
)

export const AssetIconGallery = () => (
  <>
    <Specimens title="pairs">
      {pairSizes.map(size => (
        <ZimAssetPairIcon key={size} base="BTC" quote="USD" size={size} />
      ))}
      {['EUR', 'USDT', 'ETH', 'XBT'].map(quote => (
        <ZimAssetPairIcon key={quote} base="SOL" quote={quote} />
      ))}
    </Specimens>
    <Specimens title="sizes">
      {sizes.map(size => (
        <AssetIcon key={size} asset="ETH" size={size} />
      ))}
      {sizes.map(size => (
        <AssetIcon key={size} asset="WIF" size={size} />
      ))}
    </Specimens>
    <Specimens title="monochrome">
      <AssetIcon asset="XBT" size="lg" tone="neutral" />
    </Specimens>
    <Specimens title="assets">
      {assets.map(asset => (
        <AssetIcon key={asset} asset={asset} size="lg" />
      ))}
    </Specimens>
    <Specimens title="networks">
      {Object.keys(NETWORK_COLORS).map(network => (
        <AssetIcon key={network} asset={network} isNetwork size="lg" />
      ))}
    </Specimens>
  </>
)
