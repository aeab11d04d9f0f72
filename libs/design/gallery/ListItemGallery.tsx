/*
 * Shows ListItem with its labels, icons, badges and switch, along with LegalNotice and the asset
 * icons used in text fields. Selection and the switch live in small components with their own
 * state, so one specimen doesn't affect another. Where a press has nothing to do, a handler that
 * does nothing is passed, so that the item still gets an onPress.
 */
import { useState } from 'react'
import { getAssetIconIcon, getAssetPairIconIcon } from '../asset-icon'
import { Bank } from '../icons/Bank'
import { Bell } from '../icons/Bell'
import { InfoCircle } from '../icons/InfoCircle'
import { TextInput } from '../input'
import { Layout } from '../layout'
import { LegalNotice } from '../legal-notice'
import { ListItem } from '../list-item'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Handler for presses, links and closing that leaves the specimen as it is.
 */
const ignore = () => undefined

/**
 * With as const the rows are typed as pairs of literals, so destructuring gives a code and a name
 * rather than a loose string array.
 */
const CURRENCIES = [
  ['XBT', 'Bitcoin'],
  ['ETH', 'Ethereum'],
  ['USD', 'US Dollar'],
] as const

/**
 * Single choice: one code is held, and a row is selected when its code equals it. Pressing ETH
 * therefore deselects XBT without further work, and pressing the selected row again changes
 * nothing.
 */
const CurrencyPicker = () => {
  const [selected, setSelected] = useState('XBT')
  return (
    <Layout flex>
      {CURRENCIES.map(([asset, name]) => (
        <ListItem
          key={asset}
          icon={<ListItem.AssetIcon asset={asset} />}
          selected={asset === selected}
          onPress={() => setSelected(asset)}
          showDivider
        >
          <ListItem.Left>
            <ListItem.LeftPrimaryLabel>{name}</ListItem.LeftPrimaryLabel>
          </ListItem.Left>
          <ListItem.Right>
            <ListItem.RightPrimaryLabel tone="neutral">0.0251</ListItem.RightPrimaryLabel>
          </ListItem.Right>
        </ListItem>
      ))}
    </Layout>
  )
}

/**
 * The row has no onPress; the switch alone changes isOn. The two uses in the gallery each have
 * their own state, both starting on. The disabled flag is handed to ListItem, not to the switch
 * inside it.
 */
const NotificationSetting = ({ disabled }: { disabled?: boolean }) => {
  const [isOn, setIsOn] = useState(true)
  return (
    <ListItem icon={<ListItem.CircleIcon icon={Bell} tone="neutral" />} disabled={disabled}>
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel>Price alerts</ListItem.LeftPrimaryLabel>
        <ListItem.SecondaryLabel>On this phone</ListItem.SecondaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        <ListItem.Switch selected={isOn} onChange={setIsOn} accessibilityLabel="Price alerts" />
      </ListItem.Right>
    </ListItem>
  )
}

/**
 * Puts a row under pressure: a name too long for most widths, a second line that asks to be
 * shortened in the middle so that both ends stay readable, and badges on both sides.
 */
const BankAccount = ({ disabled }: { disabled?: boolean }) => (
  <ListItem
    icon={<ListItem.CircleIcon icon={Bank} tone="primary" />}
    onPress={ignore}
    disabled={disabled}
    showNavigationHint
  >
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel>Savings account with a very long name of its own</ListItem.LeftPrimaryLabel>
      <ListItem.SecondaryLabel ellipsizeMode="middle">DE89 3704 0044 0532 0130 00</ListItem.SecondaryLabel>
      <ListItem.LeftBadge text="Recommended" tone="positive" />
    </ListItem.Left>
    <ListItem.Right>
      <ListItem.RightBadge text="New" tone="primary" />
    </ListItem.Right>
  </ListItem>
)

/**
 * Note the two ways of passing an icon: ListItem is given an element, while TextInput is given
 * what getAssetIconIcon or getAssetPairIconIcon returns for the codes. The codes are separate
 * arguments, whereas the market field's own text, 'ETH/USD', is plain content.
 */
export const ListItemGallery = () => (
  <>
    <Specimens title="selected, with dividers">
      <CurrencyPicker />
    </Specimens>
    <Specimens title="badges and navigation hint; disabled">
      <Layout flex>
        <BankAccount />
        <BankAccount disabled />
      </Layout>
    </Specimens>
    <Specimens title="switch; disabled">
      <Layout flex>
        <NotificationSetting />
        <NotificationSetting disabled />
      </Layout>
    </Specimens>
    <Specimens title="short, with a pair">
      <Layout flex>
        <ListItem shortWrapper icon={<ListItem.ZimAssetPairIcon base="XBT" quote="USD" />} onPress={ignore}>
          <ListItem.Left>
            <ListItem.LeftPrimaryLabel>BTC/USD</ListItem.LeftPrimaryLabel>
          </ListItem.Left>
        </ListItem>
      </Layout>
    </Specimens>
    <Specimens title="legal notice: plain, and a link that can be closed">
      <Layout flex>
        <LegalNotice>
          <Text type="caption1">Crypto is volatile. You can lose all that you invest.</Text>
        </LegalNotice>
        <LegalNotice iconStart={InfoCircle} iconTone="neutral" onLinkPress={ignore} onClose={ignore}>
          <Text type="caption1">Crypto is volatile. You can lose all that you invest. Read more</Text>
        </LegalNotice>
      </Layout>
    </Specimens>
    <Specimens title="icons of assets in fields">
      <Layout flex gap={3}>
        <TextInput label="Amount" value="0.25" icon={getAssetIconIcon('XBT')} />
        <TextInput label="Market" value="ETH/USD" icon={getAssetPairIconIcon('ETH', 'USD')} readOnly />
      </Layout>
    </Specimens>
  </>
)
