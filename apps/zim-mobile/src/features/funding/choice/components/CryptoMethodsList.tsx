import { Layout } from '@veltra/design/layout'
import { MethodCardButton } from '@veltra/funding/components/MethodCardButton'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'

interface CryptoMethodsListProps {
  methods: readonly FundingSDKListItem[]
  onPress: (method: FundingSDKListItem) => void
}

/** The ways by which a coin travels over one network. */
export const CryptoMethodsList = ({ methods, onPress }: CryptoMethodsListProps) => (
  <Layout gap={4}>
    {methods.map(method => (
      <MethodCardButton key={method.itemTitle} method={method} onPress={onPress} />
    ))}
  </Layout>
)
