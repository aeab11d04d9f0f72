import { PlaidSvg } from '@veltra/common-components/brand-marks'
import { ConnectionView, type ConnectionViewProps } from '@veltra/funding/components/ConnectionView'

/** One of the steps by which a bank is linked. */
export const PlaidConnectionView = (props: Omit<ConnectionViewProps, 'logo'>) => (
  <ConnectionView logo={<PlaidSvg size={72} />} {...props} />
)
