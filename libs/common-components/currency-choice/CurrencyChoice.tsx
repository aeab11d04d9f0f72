/*
 * Draws a row for each currency and reports the code of the one pressed. The two halves of a pair
 * have separate uses: the id is the row's key and finds the subtitle through the store, while the
 * asset code gives the icon and the title, marks the chosen row and goes to `onChoose`.
 */
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Check } from '@veltra/design/icons/Check'
import { Text } from '@veltra/design/text'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

interface CurrencyChoiceProps {
  /** Ids with the codes by which the exchange knows them. */
  currencies: readonly (readonly [id: string, asset: string])[]
  /**
   * Compared with the asset code, not with the id. Null, undefined or a code that isn't in the
   * list leaves all rows unmarked.
   */
  chosen?: string | null
  onChoose: (asset: string) => void
}

export const CurrencyChoice = ({ currencies, chosen, onChoose }: CurrencyChoiceProps) => {
  const getName = useSelector(AssetNameGetter)
  return (
    <AccountContainer spacingHorizontal={3}>
      {currencies.map(([id, asset], index) => (
        <AccountSectionItem
          key={id}
          left={<AssetIcon asset={asset} size="lg" spacingEnd={3} />}
          title={getCommonAssetName(asset)}
          subtitle={
            <Text type="body2" tone="neutral">
              {getName(id)}
            </Text>
          }
          right={asset === chosen && <Check tone="primary" />}
          isSelected={asset === chosen}
          isLastItem={index === currencies.length - 1}
          onPress={() => onChoose(asset)}
        />
      ))}
    </AccountContainer>
  )
}
