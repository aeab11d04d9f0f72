import { PlaidSvg } from '@veltra/common-components/brand-marks'
import * as shared from '@veltra/funding/components/ConnectionView'

/** One of the steps by which a bank is linked. */
export const ConnectionView = (props: Omit<shared.ConnectionViewProps, 'logo'>) => (
  <shared.ConnectionView logo={<PlaidSvg size={72} />} {...props} />
)
