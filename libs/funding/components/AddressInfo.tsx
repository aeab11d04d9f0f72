/*
 * Shows one withdrawal address as a card, in lists and in forms, or a skeleton while it loads. The
 * props go through `useAddressInfo`, which yields the texts, badges and flags that the card lays
 * out. Over the card's corner lie either a menu, which navigates and dispatches by itself, or
 * plain buttons, which hand the address to the caller's callbacks. The width of these actions is
 * measured and fed back as a margin, so that the texts keep clear of them.
 */
import { isEqual } from 'es-toolkit/predicate'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { useLayout } from '@veltra/design/hooks'
import { IconButton } from '@veltra/design/icon-button'
import { Bank } from '@veltra/design/icons/Bank'
import { Edit } from '@veltra/design/icons/Edit'
import { Trash } from '@veltra/design/icons/Trash'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { FaceContext } from '@veltra/design/touchable/FaceContext'
import { buildConfig } from '@veltra/framework/buildConfig'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showDialog } from '@veltra/platform/dialogs'
import { clearNewWithdrawalAddressInfo, deleteWithdrawalAddress } from '../withdrawals/actions'
import { AddressInfoDropdownButton, AddressInfoDropdownButtonMenuOption } from './AddressInfoDropdownButton'
import { AddressInfoLoader } from './AddressInfoLoader'
import { ChangeButton } from './ChangeButton'
import { useAddressInfo } from './useAddressInfo'

export interface AddressInfoProps {
  /** Absent while nothing is chosen. */
  address?: WithdrawalAddress
  /** By its exchange code; the address names its own. */
  assetId?: string
  /**
   * While true, the skeleton is drawn and the other props have no effect.
   */
  loading?: boolean
  /**
   * Gets undefined when the card is pressed with nothing chosen. The deep comparison of the props
   * takes functions by reference, so a callback made anew on each render makes the card render
   * again.
   */
  onPress?: (address?: WithdrawalAddress) => void
  /**
   * Without it there is no edit button. With `hasDropdown` it isn't called, as the menu opens the
   * edit screen itself.
   */
  onEdit?: (address: WithdrawalAddress) => void
  /**
   * Called straight from the press: the dialog that asks first belongs to the menu, so a caller
   * who wants one has to show it.
   */
  onDelete?: (address: WithdrawalAddress) => void
  /** Stands in a form for what is chosen, which can be chosen anew. */
  isAddressSelector?: boolean
  /** Offers in a menu what can be done with the address. */
  hasDropdown?: boolean
}

/**
 * The props once an address is there, with the asset code already settled by the card.
 */
type Shown = AddressInfoProps & { address: WithdrawalAddress; assetId: string }

const Menu = ({ address, assetId }: Shown) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const dispatch = useDispatch()
  const { method } = useAddressInfo(assetId, address)

  // Keyed by the options of the menu. A new option needs an entry here, or the lookup in
  // `onSelect` has nothing to call.
  const actions = {
    [AddressInfoDropdownButtonMenuOption.View]: () =>
      navigate(Routes.CryptoWithdrawalFullAddressPanel, { address }),
    [AddressInfoDropdownButtonMenuOption.Edit]: () => {
      // Details that were typed for another one would be sent with it, and lead the money there.
      dispatch(clearNewWithdrawalAddressInfo())
      navigate(Routes.AddressDescriptionInput, { assetId, address, method })
    },
    [AddressInfoDropdownButtonMenuOption.Delete]: () =>
      void showDialog({
        title: t('Funding.manageAddresses.removeAddressAlert', { name: address.id }),
        buttons: [
          { text: t('Shared.cancel'), style: 'cancel' },
          {
            text: t('Shared.remove'),
            style: 'destructive',
            // The menu dispatches the removal from this button alone, so cancelling leaves the
            // address as it is.
            onPress: () => void dispatch(deleteWithdrawalAddress(address)),
          },
        ],
      }),
  }
  return <AddressInfoDropdownButton onSelect={option => actions[option]()} />
}

/**
 * The menu wins over the callbacks. With neither, nothing is drawn, yet the texts still keep the
 * margin of `ACTIONS_GAP`, because the card only looks at whether there is an address outside a
 * form.
 */
const Actions = (props: Shown) => {
  const { t } = useTranslation()
  const { address, hasDropdown, onEdit, onDelete } = props
  if (hasDropdown) return <Menu {...props} />
  const look = { size: 'sm', tone: 'neutral', emphasis: 'medium' } as const
  // The id is also the name that the user sees; in the labels it tells a screen reader's user
  // which card a button belongs to.
  const name = address.id
  return (
    <>
      {onEdit && (
        <IconButton
          {...look}
          icon={Edit}
          accessibilityLabel={t('Funding.editNamed', { name })}
          onPress={() => onEdit(address)}
        />
      )}
      {onDelete && (
        <IconButton
          {...look}
          icon={Trash}
          accessibilityLabel={t('Shared.removeNamed', { name })}
          onPress={() => onDelete(address)}
        />
      )}
    </>
  )
}

/**
 * Bank accounts can be pressed at any time, coin addresses only once they no longer wait for
 * verification, unless the card stands in a form. A waiting coin address in a list thus gets no
 * `onPress`, while its actions stay usable.
 */
const AddressCard = (props: AddressInfoProps) => {
  const { address, onPress, isAddressSelector = false } = props
  // The address's own asset goes first; the prop counts while nothing is chosen.
  const assetId = address?.asset ?? props.assetId ?? ''
  const { isFiat, isWaiting, isAtFidor, title, details, tag, badges } = useAddressInfo(assetId, address)
  const { layout, onLayout } = useLayout()
  const { isScreenNarrow } = useScreenSize()

  // In a form, a press leads to the other addresses.
  const isUsable = isFiat || !isWaiting || isAddressSelector
  // In a form, a coin address loses its badges, while a bank account keeps them.
  const shownBadges = isFiat || !isAddressSelector ? badges : []
  // A form has the change button inside the card instead. The actions are a sibling laid over the
  // card, because an accessible card is read as one element, and buttons inside it couldn't be
  // reached on their own.
  const hasActions = address && !isAddressSelector
  const icon = isFiat ? Bank : Wallet
  return (
    <View>
      <Card
        accessible={!buildConfig.E2E_MODE}
        // In a form, the button to change it is a part of the name.
        accessibilityLabel={
          isAddressSelector
            ? undefined
            : [title, details, tag, ...shownBadges.map(({ text }) => text)].filter(Boolean).join(', ')
        }
        onPress={isUsable && onPress ? () => onPress(address) : undefined}
      >
        <Layout horizontal align={shownBadges.length > 0 ? 'start' : 'center'} gap={5}>
          {!isScreenNarrow && <CircleIcon icon={isAtFidor && isAddressSelector ? Warning : icon} />}
          <Layout flex>
            <View style={hasActions && { marginEnd: layout.width + ACTIONS_GAP }}>
              <Text>{title}</Text>
              {!!details && (
                <Text type="body2" tone="neutral" numberOfLines={1} ellipsizeMode="middle">
                  {details}
                </Text>
              )}
              {!!tag && (
                <Text type="body2" tone="neutral">
                  {tag}
                </Text>
              )}
            </View>
            {shownBadges.length > 0 && (
              <Layout horizontal wrap gap={3} spacingTop={3}>
                {shownBadges.map(badge => (
                  <Badge key={badge.text} size="md" emphasis="low" {...badge} />
                ))}
              </Layout>
            )}
          </Layout>
          {address && isAddressSelector && (
            <FaceContext value>
              <ChangeButton />
            </FaceContext>
          )}
        </Layout>
      </Card>
      {hasActions && (
        <View style={styles.actions} onLayout={onLayout}>
          <Actions {...props} address={address} assetId={assetId} />
        </View>
      )}
    </View>
  )
}

/** Where withdrawals can go: an address of a coin, or an account at a bank. Most loads bring the same addresses again. */
export const AddressInfo = memo(
  (props: AddressInfoProps) => (props.loading ? <AddressInfoLoader /> : <AddressCard {...props} />),
  isEqual,
)

/**
 * The constants from here down are read only when a component renders, after the whole module has
 * run, so they may stand below their users.
 */
const { spacing } = Foundation

/** Between the texts and what can be pressed beside them. */
const ACTIONS_GAP = spacing[7]

/**
 * Being absolute, the actions take no room in the card's layout, which is why the texts need a
 * margin. `end` here and `marginEnd` there switch sides together in right-to-left languages.
 */
const styles = StyleSheet.create({
  actions: {
    position: 'absolute',
    top: spacing[5],
    end: spacing[5],
    flexDirection: 'row',
    gap: spacing[3],
  },
})
