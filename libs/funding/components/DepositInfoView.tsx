/*
 * Lists the rows that `useDepositInfo` gives for an asset, in its order. The hook is called inside
 * the JSX but on every render, so the order of hooks holds.
 */
import { DashedText } from '@veltra/common-components/info-rows/DashedText'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows/HorizontalInfoRow'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useDepositInfo, type DepositInfoRow } from './useDepositInfo'

/**
 * The label gets its dashes only if a press does something. `duoValue` and `value` don't exclude
 * each other: a row with both shows both.
 */
const Row = ({ label, value, duoValue, onPress }: DepositInfoRow) => (
  <HorizontalInfoRow
    left={
      <DashedText tone="neutral" showDashes={!!onPress} onPress={onPress}>
        {label}
      </DashedText>
    }
    right={
      <>
        {duoValue && <ZimTextDuo primaryText={duoValue.primary} secondaryText={duoValue.secondary} />}
        {!!value && <Text textAlign="right">{value}</Text>}
      </>
    }
  />
)

/** Fee, limits and times of the deposit method that the user has chosen for the asset. */
export const DepositInfoView = ({ asset }: { asset: string }) => (
  <Layout gap={5}>
    {useDepositInfo(asset).depositInfoList.map((row, place) => (
      <Row key={place} {...row} />
    ))}
  </Layout>
)
